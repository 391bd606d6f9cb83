const LONGEST_WAIT_MS = 30_000
const LONGEST_UPLOAD_MS = 300_000

/**
 * The platform's fetch, which alone would wait for ever: connections of phones die without a word. What has no answer
 * by then fails like a request that found no way.
 */
export const fetchInTime: typeof fetch = async (input, init) => {
  const limit = new AbortController()
  const end = () => limit.abort()
  const ofCaller = init?.signal ?? (input instanceof Request ? input.signal : undefined)
  if (ofCaller?.aborted) end()
  ofCaller?.addEventListener('abort', end)
  const timer = setTimeout(end, init?.body instanceof FormData ? LONGEST_UPLOAD_MS : LONGEST_WAIT_MS)
  try {
    return await fetch(input, { ...init, signal: limit.signal })
  } finally {
    clearTimeout(timer)
  }
}
