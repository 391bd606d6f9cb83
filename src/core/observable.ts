/** A value outside React that screens follow with useSyncExternalStore. */
export type Observable<Value> = {
  current(): Value
  subscribe(listener: () => void): () => void
  set(value: Value): void
}

export function createObservable<Value>(initial: Value): Observable<Value> {
  let value = initial
  const listeners = new Set<() => void>()
  return {
    current: () => value,
    subscribe(listener) {
      // A Set holds a function once, so a listener subscribed twice is called once, and either
      // unsubscribe function removes it.
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    set(next) {
      // The value changes before the listeners run, since they read it through current.
      value = next
      listeners.forEach(listener => listener())
    },
  }
}
