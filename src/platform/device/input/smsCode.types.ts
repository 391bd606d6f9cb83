/** Reads the one-time code from an incoming SMS, where the phone allows it. */
export type SmsCodeReader = {
  /** The marks by which the phone knows that an SMS is for this app. Empty if the phone can't read codes. */
  appHashes(): Promise<string[]>
  /** Gives back the function that stops the reading. */
  listen(options: { digits: number; onCode(code: string): void; onTimeout(): void }): () => void
}
