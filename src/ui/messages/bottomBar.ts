import { useEffect, useSyncExternalStore } from 'react'

let shownHeight = 0
const listeners = new Set<() => void>()

function show(height: number) {
  shownHeight = height
  listeners.forEach(listener => listener())
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** While a bar of this height is seen at the lower edge, messages open above it. */
export function useBottomBar(height: number, isSeen: boolean): void {
  useEffect(() => {
    if (!isSeen) return
    show(height)
    return () => show(0)
  }, [height, isSeen])
}

export const useBottomBarHeight = () => useSyncExternalStore(subscribe, () => shownHeight)
