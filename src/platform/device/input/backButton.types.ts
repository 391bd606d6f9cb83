/** Android's back button, and the browser's. The newest listener is asked first; true means it dealt with the press. */
export type BackButton = {
  /** While a listener is there `withEscape`, a browser's Escape key is a back button too. */
  onPress(listener: () => boolean, options?: { withEscape?: boolean }): () => void
  /** For what lies over the whole app: it is asked before all others, also those that come later. */
  takeOver(listener: () => boolean): () => void
  leaveApp(): void
}
