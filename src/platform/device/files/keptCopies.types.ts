/**
 * The copies that the app's libraries keep by themselves: of shown pictures and documents, of taken photos, and of
 * picked files. `clear` also removes unread notifications, ends downloads, and forgets the addresses of saved files.
 * The saved files themselves belong to the customer, and stay.
 */
export type KeptCopies = {
  /** Call this when nobody is signed in: it also drops a file that is being shown or picked. */
  clear(): Promise<void>
}
