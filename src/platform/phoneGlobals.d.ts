// Globals that phones have but React Native's types lack, for tsconfig.phones.json.

declare function btoa(bytes: string): string
declare function fetch(input: RequestInfo | URL, init?: RequestInit): Promise<Response>
declare function requestIdleCallback(work: () => void, options?: { timeout: number }): number

interface TextEncoder {
  encode(text?: string): Uint8Array<ArrayBuffer>
}
// eslint-disable-next-line no-var, @typescript-eslint/no-redeclare -- in this shape it agrees with the browser's types.
declare var TextEncoder: { prototype: TextEncoder; new (): TextEncoder }

// Expo adds it to React Native's forms.
interface FormData {
  entries(): Iterable<[string, unknown]>
}
