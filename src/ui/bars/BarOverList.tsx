import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/**
 * Lies over the top of a list, and is read before it. Browsers read in the order of the code, so it stands before the
 * list there. Phones read by place, so it begins a point further up and further left.
 */
export const BarOverList = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>{children}</View>
)

const AHEAD = 1

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    top: -AHEAD,
    left: -AHEAD,
    right: 0,
    paddingTop: AHEAD,
    paddingLeft: AHEAD,
    pointerEvents: 'box-none',
  },
})
