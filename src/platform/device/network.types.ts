/** null while the phone doesn't know yet. */
export type Connectivity = boolean | null

export type Network = {
  isConnected(): Connectivity
  onChange(listener: (isConnected: Connectivity) => void): () => void
}
