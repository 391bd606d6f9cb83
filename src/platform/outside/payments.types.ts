/** The payment SDK. It speaks in JSON texts, both ways. */
export type PaymentSdk = {
  /** false in a build without it: such an app pays by an order's link. */
  isAvailable(): boolean
  createHyperServices(): void
  initiate(request: string): void
  /** Shows a payment over the app. Its end is told by one event, "process_result". */
  process(request: string): void
  onEvent(listener: (event: string) => void): () => void
}
