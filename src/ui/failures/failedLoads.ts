import { useEffect, useEffectEvent } from 'react'

const failedLoads = new Set<() => void>()

/**
 * For whatever couldn't be loaded, while it is missing: it is loaded when the connection returns, and by the "Try again"
 * of the sheet that tells of its loss. `PageFailed`, `SectionFailed` and their like do so by themselves.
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

export const retryFailedLoads = () => [...failedLoads].forEach(load => load())
