/** Reads the one-time code from an incoming SMS, where the phone allows it. */
export type SmsCodeReader = {
  /** The marks by which an SMS is recognised as meant for this app; empty where codes can't be read. */
  appHashes(): Promise<string[]>
  /** Gives back the function that stops the reading. */
  listen(options: { digits: number; onCode(code: string): void; onTimeout(): void }): () => void
}
