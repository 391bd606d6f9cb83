/** The synchronous key-value store, encrypted on phones. It holds the sign-in tokens. */
export type FastStore = {
  setText(key: string, text: string): void
  getText(key: string): string | undefined
  remove(key: string): void
}
