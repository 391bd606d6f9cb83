// Time that runs out: until a held slot is lost, a payment is due or another password may be asked for.

import { createObservable } from '@/core/observable'

/** 125 seconds: "02:05". */
export const clockText = (seconds: number, separator = ':'): string =>
  [Math.floor(seconds / 60), seconds % 60].map(count => String(count).padStart(2, '0')).join(separator)

export type Countdown = ReturnType<typeof createCountdown>

type CountdownLinks = {
  /** Called every second. */
  isPaused?: () => boolean
  onOver?: () => void
}

/**
 * Counts whole seconds down to 0; undefined while there is nothing to count. It reads the clock, since a phone stops
 * the app's timers while the customer uses another app. If the clock is set back, no time is lost.
 */
export function createCountdown({ isPaused, onOver }: CountdownLinks = {}) {
  const secondsLeft = createObservable<number | undefined>(undefined)
  let leftMs = 0
  let countedAt = 0
  let ticking: ReturnType<typeof setInterval> | undefined

  const stop = () => clearInterval(ticking)

  function show(ms: number) {
    leftMs = ms
    countedAt = Date.now()
    const seconds = Math.max(0, Math.ceil(leftMs / 1_000))
    secondsLeft.set(seconds)
    if (seconds > 0) return
    stop()
    onOver?.()
  }

  function tick() {
    const passedMs = isPaused?.() ? 0 : Math.max(0, Date.now() - countedAt)
    show(leftMs - passedMs)
  }

  function start(seconds?: number) {
    stop()
    if (seconds === undefined) return secondsLeft.set(undefined)
    if (seconds > 0) ticking = setInterval(tick, 1_000)
    show(seconds * 1_000)
  }

  return { secondsLeft, start, stop }
}
