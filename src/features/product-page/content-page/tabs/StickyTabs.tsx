import { useSyncExternalStore, type ReactNode } from 'react'
import type { Observable } from '@/core/observable'
import { Unreachable } from '@/platform/views/unreachable'
import { BarOverList } from '@/ui/bars/BarOverList'

/** Whether the list is scrolled so far that the tabs stick to its upper edge. */
type IsStuck = { isStuck: Observable<boolean> }

/** The tabs in their row. While their copy sticks, screen readers and the keyboard find only that. */
export function TabsInRow({ isStuck, children }: IsStuck & { children: (isReplaced: boolean) => ReactNode }) {
  const isReplaced = useSyncExternalStore(isStuck.subscribe, isStuck.current)
  return (
    <Unreachable when={isReplaced} aria-hidden={isReplaced} keepsKeyboard>
      {children(isReplaced)}
    </Unreachable>
  )
}

/** The tabs' copy, drawn over the list. On iPhones, rows above a list's own sticky row would vanish. */
export function StuckTabs({ isStuck, children }: IsStuck & { children: ReactNode }) {
  return useSyncExternalStore(isStuck.subscribe, isStuck.current) && <BarOverList>{children}</BarOverList>
}
