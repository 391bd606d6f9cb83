export type KeyboardFacility = {
  /** Tells when typing is over. Moving from one field into another hides nothing. */
  onHide(listener: () => void): () => void
  /** Tells how many points the keyboard covers whenever that changes, in dialogs too; 0 when it has gone. */
  onHeight(listener: (height: number) => void): () => void
  /**
   * Android moves the whole screen until the field with the caret shows, but it doesn't know the fields in a web view.
   * This leaves the screen where it is, until the returned function is called. The screen then has to make room itself.
   */
  holdScreen(): () => void
}
