export type KeyboardFacility = {
  /** Tells when typing is over. Moving from one field into another hides nothing. */
  onHide(listener: () => void): () => void
}
