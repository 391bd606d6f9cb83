/**
 * For work that may be asked for anew before it has ended: `begin` ends the run before, whose signal is aborted. Whoever
 * gets an answer asks `signal.aborted` whether it still counts; a request that is given the signal is cut short.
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
