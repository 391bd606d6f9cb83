/**
 * The copies that the app's libraries keep by themselves: of pictures and documents that were shown, of photos that
 * were taken, and of files that were picked.
 */
export type KeptCopies = {
  /** For when nobody is signed in: what is shown or picked just then is dropped too. */
  clear(): Promise<void>
}
