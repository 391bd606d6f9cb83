import { useEffect, useState, useSyncExternalStore } from 'react'
import { createCountdown } from '@/core/dates/countdown'

/** The whole seconds that are left, down to 0, and a function that starts the countdown again. */
export function useCountdown(fromSeconds = 0) {
  const [{ secondsLeft, start, stop }] = useState(createCountdown)
  const [firstSeconds] = useState(fromSeconds)
  useEffect(() => {
    start(firstSeconds)
    return stop
  }, [start, stop, firstSeconds])
  return [useSyncExternalStore(secondsLeft.subscribe, secondsLeft.current) ?? firstSeconds, start] as const
}
