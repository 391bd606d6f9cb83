/** The app waits this long for the documents when it starts. Then it uses the built-in ones. */
export const FETCH_TIMEOUT_MS = 10_000

/** The service that delivers configuration documents. Every operation may reject; the app then keeps what it has. */
export type RemoteConfigService = {
  setDefaults(documents: Record<string, unknown>): Promise<void>
  setMinimumFetchInterval(ms: number): Promise<void>
  fetchAndActivate(): Promise<void>
  /** Every delivered document as its text. The defaults are left out: the app has them already. */
  getAll(): Promise<Record<string, string>>
}
