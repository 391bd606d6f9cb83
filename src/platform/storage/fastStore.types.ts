/** The synchronous key-value store, encrypted on phones. It holds the sign-in tokens. */
export type FastStore = {
  /** A full or locked phone costs the customer what a restart would bring back, never the work under way. */
  setText(key: string, text: string): void
  getText(key: string): string | undefined
  remove(key: string): void
}
