import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Colors } from '@/ui/kit/colors'

type HalvesProps = { left: ReactNode; right: ReactNode; halfStyle?: StyleProp<ViewStyle> }

/** One row of the comparison: the first plan's content, a thin line, and the second plan's content. */
export const Halves = ({ left, right, halfStyle }: HalvesProps) => (
  <View style={styles.row}>
    <View style={[styles.half, styles.divided, halfStyle]}>{left}</View>
    <View style={[styles.half, halfStyle]}>{right}</View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  half: { width: '50%', alignItems: 'center' },
  divided: { borderRightWidth: 1, borderRightColor: Colors.grey20 },
})
