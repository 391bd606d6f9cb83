/**
 * For work that may be begun anew before it has ended: `begin` aborts the signal of the run before. An answer counts
 * unless its run's `signal.aborted`; a request that is given the signal is cut short. Phones know no `signal.reason`.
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
