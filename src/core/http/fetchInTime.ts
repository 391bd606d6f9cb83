const LONGEST_WAIT_MS = 30_000
const LONGEST_UPLOAD_MS = 300_000

/**
 * The platform's fetch, which alone would wait for ever: connections of phones die without a word. What has not
 * answered to the last byte by then fails like a request that found no way.
 */
export const fetchInTime: typeof fetch = (input, init) => {
  const limit = AbortSignal.timeout(init?.body instanceof FormData ? LONGEST_UPLOAD_MS : LONGEST_WAIT_MS)
  const ofCaller = init?.signal ?? (input instanceof Request ? input.signal : undefined)
  return fetch(input, { ...init, signal: ofCaller ? AbortSignal.any([limit, ofCaller]) : limit })
}
