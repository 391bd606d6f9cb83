/** The asynchronous key-value store, for larger things and flags that nobody waits for. */
export type SlowStore = {
  setText(key: string, text: string): Promise<void>
  getText(key: string): Promise<string | undefined>
  remove(key: string): Promise<void>
  clear(): Promise<void>
}
