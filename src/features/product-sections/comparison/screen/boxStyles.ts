import { StyleSheet } from 'react-native'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'

/** The common style of the comparison's grey boxes. */
export const boxStyles = StyleSheet.create({
  box: { marginTop: 8, borderRadius: 12, backgroundColor: Colors.grey05, overflow: 'hidden' },
  head: { gap: 10, paddingVertical: 14 },
  title: {
    paddingHorizontal: 12,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(14),
    color: Colors.grey140,
    textAlign: 'center',
  },
  strong: {
    fontFamily: Fonts.manropeBold,
    fontSize: H(12),
    lineHeight: H(17),
    color: Colors.grey140,
    textAlign: 'center',
  },
  plain: {
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(17),
    color: Colors.grey80,
    textAlign: 'center',
  },
})
