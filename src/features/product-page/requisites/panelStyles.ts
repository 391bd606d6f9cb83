import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'

/** Each block of the page's header keeps this distance from the one above it. */
export const BLOCK_GAP = H(12)

export const panelStyles = StyleSheet.create({
  panel: {
    marginTop: BLOCK_GAP,
    paddingVertical: H(16),
    borderRadius: H(16),
    backgroundColor: Colors.white,
  },
  heading: {
    marginHorizontal: 20,
    marginBottom: H(12),
    color: Colors.grey140,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(16),
    lineHeight: H(22),
  },
})
