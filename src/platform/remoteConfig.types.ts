/** The start waits for the documents, but not for ever: the built-in ones then serve. */
export const FETCH_TIMEOUT_MS = 10_000

/** The service that delivers configuration documents. Every operation may reject; the app then keeps what it has. */
export type RemoteConfigService = {
  setDefaults(documents: Record<string, unknown>): Promise<void>
  setMinimumFetchInterval(ms: number): Promise<void>
  fetchAndActivate(): Promise<void>
  /** Every value as the text that was delivered. */
  getAll(): Promise<Record<string, string>>
}
