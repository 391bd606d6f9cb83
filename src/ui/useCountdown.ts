import { useEffect, useState, useSyncExternalStore } from 'react'
import { createCountdown } from '@/core/dates/countdown'

/** Whole seconds, down to 0, and a function that begins anew. */
export function useCountdown(fromSeconds = 0) {
  const [{ secondsLeft, start, stop }] = useState(createCountdown)
  const [firstSeconds] = useState(fromSeconds)
  useEffect(() => {
    start(firstSeconds)
    return stop
  }, [start, stop, firstSeconds])
  return [useSyncExternalStore(secondsLeft.subscribe, secondsLeft.current) ?? firstSeconds, start] as const
}
