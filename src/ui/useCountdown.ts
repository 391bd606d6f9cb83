import { useEffect, useState } from 'react'

type Wait = { seconds: number; waitedMs: number; countedAt: number }

const begin = (seconds: number): Wait => ({ seconds, waitedMs: 0, countedAt: Date.now() })

/**
 * Counted by the clock: a phone stops the app's timers while the customer looks elsewhere. A clock that is set back
 * takes nothing away.
 */
const waitingUntil =
  (now: number) =>
  (wait: Wait): Wait => ({
    ...wait,
    waitedMs: wait.waitedMs + Math.max(0, now - wait.countedAt),
    countedAt: now,
  })

/** Whole seconds, down to 0, and a function that begins anew. */
export function useCountdown(fromSeconds = 0) {
  const [{ seconds, waitedMs }, setWait] = useState(() => begin(fromSeconds))
  const secondsLeft = Math.max(0, seconds - Math.floor(waitedMs / 1_000))
  const isOver = secondsLeft === 0

  useEffect(() => {
    if (isOver) return
    const ticking = setInterval(() => setWait(waitingUntil(Date.now())), 1_000)
    return () => clearInterval(ticking)
  }, [isOver])

  return [secondsLeft, (newSeconds: number) => setWait(begin(newSeconds))] as const
}
