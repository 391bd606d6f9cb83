/**
 * The asynchronous key-value store, for larger things and for flags that may come late. All of it belongs to the
 * customer, so each logout clears it.
 */
export type SlowStore = {
  /** Rejects when the phone is full. The text can be read all the same, until the app ends. */
  setText(key: string, text: string): Promise<void>
  getText(key: string): Promise<string | undefined>
  remove(key: string): Promise<void>
  clear(): Promise<void>
}
