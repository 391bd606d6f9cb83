/** The synchronous key-value store, encrypted on phones. It holds the sign-in tokens. */
export type FastStore = {
  /** On a full or locked phone a text may be gone after a restart, but not before. */
  setText(key: string, text: string): void
  getText(key: string): string | undefined
  remove(key: string): void
}
