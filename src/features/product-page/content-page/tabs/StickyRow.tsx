import { useLayoutEffect, useSyncExternalStore, type ReactNode } from 'react'
import type { Observable } from '@/core/observable'
import { Unreachable } from '@/platform/views/unreachable'

type StickyRowProps = {
  isCopy: boolean
  isStuck: Observable<boolean>
  children: (isReplaced: boolean) => ReactNode
}

/** The list sticks a row by drawing it a second time. Screen readers and the keyboard are to find only one of the two. */
export function StickyRow({ isCopy, isStuck, children }: StickyRowProps) {
  const hasCopy = useSyncExternalStore(isStuck.subscribe, isStuck.current)
  useLayoutEffect(() => {
    if (!isCopy) return
    isStuck.set(true)
    return () => isStuck.set(false)
  }, [isCopy, isStuck])
  const isReplaced = hasCopy && !isCopy
  return (
    <Unreachable when={isReplaced} aria-hidden={isReplaced} keepsKeyboard>
      {children(isReplaced)}
    </Unreachable>
  )
}
