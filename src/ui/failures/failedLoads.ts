import { useEffect, useEffectEvent } from 'react'

const failedLoads = new Set<() => void>()

/**
 * For data that couldn't be loaded. `retry` is called when the connection returns, and when the customer presses "Try
 * again" on the sheet about the lost connection. `PageFailed`, `SectionFailed` and similar components do this by
 * themselves.
 */
export function useFailedLoad(retry: (() => void) | false | undefined): void {
  const hasFailed = Boolean(retry)
  const load = useEffectEvent(() => retry && retry())
  useEffect(() => {
    if (!hasFailed) return
    const again = () => load()
    failedLoads.add(again)
    return () => void failedLoads.delete(again)
  }, [hasFailed])
}

/** Stands in place of missing data while the phone is offline. `useFailedLoad` keeps its promise. */
export const WITHOUT_CONNECTION = {
  title: 'No connection',
  text: 'This will load by itself once you’re back online.',
}

export const retryFailedLoads = () => [...failedLoads].forEach(load => load())
