/*
 * Sets a small caption above whatever children it is given, with the same outer margins for each
 * example. The caller's style goes to the inner view around the children, so a horizontal layout
 * there leaves the caption on its own line.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** One component in one state, with the state's name above it. */
export function Row({ name, style, children }: RowProps) {
  return (
    <View style={styles.row}>
      <Text style={styles.name}>{name}</Text>
      <View style={style}>{children}</View>
    </View>
  )
}

type RowProps = { name: string; style?: StyleProp<ViewStyle>; children: ReactNode }

const styles = StyleSheet.create({
  row: { marginHorizontal: 16, marginBottom: 20 },
  name: { marginBottom: 6, color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: 11 },
})
