/** The app store's own question about the app. */
export type InAppReview = {
  /** Never rejects. */
  isAvailable(): Promise<boolean>
  /**
   * Whether the flow ran to its end. The stores don't say what the customer answered, or whether they asked at all.
   * Never rejects.
   */
  request(): Promise<boolean>
}
