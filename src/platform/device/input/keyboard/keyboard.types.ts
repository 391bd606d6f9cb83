export type KeyboardFacility = {
  /** Tells when typing is over. Moving from one field into another hides nothing. */
  onHide(listener: () => void): () => void
  /** Tells how many points it covers whenever that changes, in dialogs too; 0 when it has gone. */
  onHeight(listener: (height: number) => void): () => void
}
