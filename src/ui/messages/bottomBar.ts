import { useEffect, useSyncExternalStore } from 'react'
import { createObservable } from '@/core/observable'

/** All bars in sight. They share the lower edge, so the tallest counts. */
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
  useSyncExternalStore(bars.subscribe, () => Math.max(0, ...bars.current().map(bar => bar.height)))
