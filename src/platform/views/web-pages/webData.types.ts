/** What the app's web views keep between them. */
export type WebData = {
  /**
   * Drops what can be dropped without a page, and so without a connection. On phones that is all that pages have stored
   * and all cookies, also those which scripts may not see. In a browser it is nothing.
   */
  clear(): Promise<void>
}
