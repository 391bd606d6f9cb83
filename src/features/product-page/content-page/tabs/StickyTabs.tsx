import { useSyncExternalStore, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Observable } from '@/core/observable'
import { Unreachable } from '@/platform/views/unreachable'

/** Whether the list is scrolled so far that the tabs stick to its upper edge. */
type IsStuck = { isStuck: Observable<boolean> }

/** The tabs in their row. While they stick, screen readers and the keyboard are to find the copy alone. */
export function TabsInRow({ isStuck, children }: IsStuck & { children: (isReplaced: boolean) => ReactNode }) {
  const isReplaced = useSyncExternalStore(isStuck.subscribe, isStuck.current)
  return (
    <Unreachable when={isReplaced} aria-hidden={isReplaced} keepsKeyboard>
      {children(isReplaced)}
    </Unreachable>
  )
}

/** Their copy, to draw after the list. A list that sticks rows by itself vanishes on iPhones above the first of them. */
export function StuckTabs({ isStuck, children }: IsStuck & { children: ReactNode }) {
  return (
    useSyncExternalStore(isStuck.subscribe, isStuck.current) && <View style={styles.top}>{children}</View>
  )
}

const styles = StyleSheet.create({ top: { position: 'absolute', top: 0, left: 0, right: 0 } })
