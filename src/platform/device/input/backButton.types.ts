/** Android's back button, and the browser's. The newest listener is asked first; true means it dealt with the press. */
export type BackButton = {
  onPress(listener: () => boolean): () => void
  leaveApp(): void
}
