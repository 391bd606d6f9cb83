export type RealtimeValue = { exists: boolean; value: unknown }

/**
 * Phones keep no copy of it: it would lie there unencrypted and outlive a logout, and with an order's token anyone can
 * cancel the visit.
 */
export type RealtimeDatabase = {
  read(path: string): Promise<RealtimeValue>
  watch(path: string, listener: (value: RealtimeValue) => void): () => void
}
