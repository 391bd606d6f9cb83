/** What the app's web views keep between them. */
export type WebData = {
  /**
   * Drops what can be dropped without a page, and so without a connection: on iPhones everything, and the kept answers
   * to the app's own requests with it, on Android all cookies, in a browser nothing. That includes the cookies which
   * scripts may not see.
   */
  clear(): Promise<void>
}
