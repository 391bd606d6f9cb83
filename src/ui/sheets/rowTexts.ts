import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'

/** The two lines of a row for a person or a file. They look the same in every list of a sheet. */
export const rowTexts = StyleSheet.create({
  both: { flex: 1, gap: 2 },
  name: { fontFamily: Fonts.manropeBold, fontSize: 15, lineHeight: 22 },
  details: { fontFamily: Fonts.manropeMedium, fontSize: 13, lineHeight: 18, color: Colors.grey80 },
})
