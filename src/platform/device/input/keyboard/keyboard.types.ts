export type KeyboardFacility = {
  /** Tells when typing is over. Moving from one field into another hides nothing. */
  onHide(listener: () => void): () => void
  /** Tells how many points the keyboard covers whenever that changes, in dialogs too; 0 when it has gone. */
  onHeight(listener: (height: number) => void): () => void
  /**
   * Android moves the whole screen until a field that is typed in shows, and knows nothing of one in a web view. Until
   * the returned function is called it leaves the screen where it is: then the screen itself makes room.
   */
  holdScreen(): () => void
}
