export type Random = {
  /** A new random UUID, version 4. */
  uuid(): string
}
