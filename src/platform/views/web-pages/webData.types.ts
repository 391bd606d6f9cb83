/** The data that the app's web views share. */
export type WebData = {
  /**
   * Deletes all data that can be deleted without a page, and so without a connection. On iPhones that is everything,
   * and also the kept answers to the app's own requests. On Android it is all cookies, in a browser nothing. The
   * cookies include those that scripts may not see.
   */
  clear(): Promise<void>
}
