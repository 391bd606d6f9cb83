import { useEffect, useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'

/** All bars in sight. The newest stands over the others. */
const bars = createObservable<readonly { height: number }[]>([])

/** While a bar of this height is seen at the lower edge, messages open above it. */
export function useBottomBar(height: number, isSeen: boolean): void {
  useEffect(() => {
    if (!isSeen) return
    const bar = { height }
    bars.set([...bars.current(), bar])
    return () => bars.set(bars.current().filter(other => other !== bar))
  }, [height, isSeen])
}

export const useBottomBarHeight = () =>
  useSyncExternalStore(bars.subscribe, () => bars.current().at(-1)?.height ?? 0)
