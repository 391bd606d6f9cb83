import { useEffect, useSyncExternalStore } from 'react'

/** Of all bars in sight. The newest stands over the others. */
const heights = new Map<symbol, number>()
const listeners = new Set<() => void>()

const tell = () => listeners.forEach(listener => listener())

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** While a bar of this height is seen at the lower edge, messages open above it. */
export function useBottomBar(height: number, isSeen: boolean): void {
  useEffect(() => {
    if (!isSeen) return
    const bar = Symbol()
    heights.set(bar, height)
    tell()
    return () => {
      heights.delete(bar)
      tell()
    }
  }, [height, isSeen])
}

export const useBottomBarHeight = () =>
  useSyncExternalStore(subscribe, () => [...heights.values()].at(-1) ?? 0)
