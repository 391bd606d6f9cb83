/** The app store's own question about the app. */
export type InAppReview = {
  /** Never rejects. */
  isAvailable(): Promise<boolean>
  /** Whether the flow ran to its end. No store tells what was answered, or if it asked at all. Never rejects. */
  request(): Promise<boolean>
}
