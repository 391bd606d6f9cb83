/** The payment SDK. It speaks in JSON texts, both ways. */
export type PaymentSdk = {
  createHyperServices(): void
  initiate(request: string): void
  process(request: string): void
  onEvent(listener: (event: string) => void): () => void
}
