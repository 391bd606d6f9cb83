/** The payment SDK. It speaks in JSON texts, both ways. */
export type PaymentSdk = {
  /** false in a build without the SDK. Such an app opens an order's payment link. */
  isAvailable(): boolean
  createHyperServices(): void
  initiate(request: string): void
  /** Shows a payment over the app. The event "process_result" tells its end. */
  process(request: string): void
  onEvent(listener: (event: string) => void): () => void
}
