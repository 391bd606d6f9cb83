import { useSyncExternalStore, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Observable } from '@/core/observable'
import { Unreachable } from '@/platform/views/unreachable'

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
  return (
    useSyncExternalStore(isStuck.subscribe, isStuck.current) && <View style={styles.top}>{children}</View>
  )
}

const styles = StyleSheet.create({ top: { position: 'absolute', top: 0, left: 0, right: 0 } })
