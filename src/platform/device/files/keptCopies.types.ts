/**
 * The copies that the app's libraries keep by themselves: of pictures and documents that were shown, of photos that
 * were taken, and of files that were picked. With them go the notifications that nobody has pressed, what is still
 * being downloaded, and the addresses of the files that the customer has saved; those files themselves are theirs, and
 * stay.
 */
export type KeptCopies = {
  /** For when nobody is signed in: what is shown or picked just then is dropped too. */
  clear(): Promise<void>
}
