/** Whether this event of the payment SDK says that a payment is over, with or without success. */
export function endsPayment(event: string): boolean {
  try {
    return (JSON.parse(event) as { event?: unknown } | null)?.event === 'process_result'
  } catch {
    // An iPhone sends an empty text where it has nothing to say.
    return false
  }
}
