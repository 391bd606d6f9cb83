/*
 * Fetches an address ahead of the frame and turns the outcome into an answer. The address and the
 * number of the try form a question, and an answer counts only while its question is the current
 * one. A new address or try is thus `awaited` in the very render that brings it, with no state to
 * reset.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { WebViewProps } from './webView.types'

type Answer = 'awaited' | 'came' | 'failed'

const askFor = (url: string, signal: AbortSignal): Promise<Answer> =>
  fetch(url, { signal, cache: 'no-store' }).then(
    ({ ok, body }) => {
      // The status is enough, so the rest of the download is stopped.
      void body?.cancel()
      return ok ? 'came' : 'failed'
    },
    () => 'failed',
  )

/** Asks for a page before a frame shows it. Tells how the page answered, and lets the caller ask again. */
export function usePageAnswer({ url, isAskedFirst = false, onLoadFailed }: WebViewProps) {
  const [tries, setTries] = useState(1)
  const question = `${tries} ${url}`
  const [heard, setHeard] = useState<{ question: string; answer: Answer }>()
  const tellOfFailure = useEffectEvent(() => onLoadFailed?.())

  useEffect(() => {
    if (!isAskedFirst) return
    const asking = new AbortController()
    void askFor(url, asking.signal).then(answer => {
      // An aborted fetch rejects too and arrives here as `failed`, though nothing went wrong with
      // the page.
      if (asking.signal.aborted) return
      setHeard({ question, answer })
      if (answer === 'failed') tellOfFailure()
    })
    return () => asking.abort()
  }, [url, question, isAskedFirst])

  const answer = heard?.question === question ? heard.answer : 'awaited'
  return { answer: isAskedFirst ? answer : 'came', askAgain: () => setTries(tries + 1) } as const
}
