/**
 * For work that may start again before it has ended. `begin` aborts the signal of the run before. Use an answer only if
 * its run's signal isn't aborted, and give the signal to requests, so that they end early. Phones don't know
 * `signal.reason`.
 */
export function createNewestRun() {
  let newest = new AbortController()
  return {
    begin(): AbortSignal {
      newest.abort()
      newest = new AbortController()
      return newest.signal
    },
    end: () => newest.abort(),
  }
}
