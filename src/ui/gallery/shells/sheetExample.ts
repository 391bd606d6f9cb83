/*
 * Holds the styles that the sheet examples share, so that their contents look alike and
 * differences between them come from the sheets.
 */
import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'

/**
 * Paddings and minimum heights here feed into the height of sheets that size themselves by their
 * content.
 */
export const sheetExample = StyleSheet.create({
  content: { gap: 12, padding: 24 },
  heading: { fontFamily: Fonts.manropeBold, fontSize: 16, textAlign: 'center' },
  input: {
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Colors.grey20,
    fontFamily: Fonts.montserratMedium,
    borderRadius: 8,
  },
  row: { padding: 16, borderBottomWidth: 1, borderBottomColor: Colors.grey10 },
  footer: { paddingVertical: 12 },
})
