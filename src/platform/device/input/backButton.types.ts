/** Android's back button, and the browser's. The newest listener is asked first; true means it dealt with the press. */
export type BackButton = {
  /** While a listener is there `withEscape`, a browser's Escape key is a back button too. */
  onPress(listener: () => boolean, options?: { withEscape?: boolean }): () => void
  /** For a layer over the whole app. Its listener is asked before all others, even newer ones. */
  takeOver(listener: () => boolean): () => void
  leaveApp(): void
}
