/** The data that the app's web views share. */
export type WebData = {
  /**
   * Deletes all data that can be deleted without a page, and so without a connection. On phones that is all that pages
   * have stored, and all cookies, even those that scripts may not see. On iPhones it is also the kept answers to the
   * app's own requests. In a browser it is nothing.
   */
  clear(): Promise<void>
}
