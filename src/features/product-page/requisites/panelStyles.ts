import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ms } from '@/ui/scale'

/** Each block of the page's header keeps this distance from the one above it. */
export const BLOCK_GAP = ms(12)

export const panelStyles = StyleSheet.create({
  panel: {
    marginTop: BLOCK_GAP,
    paddingVertical: ms(16),
    borderRadius: ms(16),
    backgroundColor: Colors.white,
  },
  heading: {
    marginHorizontal: 20,
    marginBottom: ms(12),
    color: Colors.grey140,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: ms(16),
    lineHeight: ms(22),
  },
})
