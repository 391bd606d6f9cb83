/*
 * A plain view that takes the space its flex parent leaves; no gesture library is involved.
 */
import { StyleSheet, View } from 'react-native'
import type { GestureRootProps } from './gestureRoot.types'

export function GestureRoot({ children }: GestureRootProps) {
  return <View style={styles.root}>{children}</View>
}

const styles = StyleSheet.create({ root: { flex: 1 } })
