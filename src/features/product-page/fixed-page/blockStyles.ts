/*
 * Holds the tint and the text, spacing and icon-row styles that the blocks of the fixed page
 * share.
 */
import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'

export const PAGE_TINT = Colors.deepGreen05

/**
 * `flexShrink` on `text` lets a long sentence wrap beside an icon or a dot instead of running out
 * of the row.
 */
export const blockStyles = StyleSheet.create({
  block: { paddingHorizontal: H(16), paddingVertical: V(16) },
  heading: { fontFamily: Fonts.montserratSemiBold, fontSize: 14, lineHeight: 20 },
  text: { flexShrink: 1, fontFamily: Fonts.montserratMedium, fontSize: 12, lineHeight: 18 },
  withIcon: { flexDirection: 'row', alignItems: 'center', gap: 10 },
})
