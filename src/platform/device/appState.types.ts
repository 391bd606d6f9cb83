export type AppStateName = 'active' | 'inactive' | 'background'

export type AppStateWatch = {
  current(): AppStateName
  /** Gives back the function that ends the watching. */
  onChange(listener: (state: AppStateName) => void): () => void
}
