export type RealtimeValue = { exists: boolean; value: unknown }

export type RealtimeDatabase = {
  keepOffline(): void
  read(path: string): Promise<RealtimeValue>
  watch(path: string, listener: (value: RealtimeValue) => void): () => void
}
