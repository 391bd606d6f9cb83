/*
 * Holds the page colour, the card width and the shared styles of the order summary, so that
 * headings, cards and loading placeholders line up at one width.
 */
import { StyleSheet } from 'react-native'
import { system } from '@/platform/device/system'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'

/** The grey on which the cards lie. */
export const PAGE_COLOR = Colors.grey05
/**
 * Measured once at import. With the left margin of H(16) in sectionMargins, as much is left free
 * on the right.
 */
export const CARD_WIDTH = system.windowSize().width - H(32)

/**
 * Takes the height unscaled, since V is applied here.
 */
export const shimmerStyle = (height = 100) => ({
  width: CARD_WIDTH,
  height: V(height),
  marginBottom: 8,
  borderRadius: 8,
})

export const orderSummaryStyles = StyleSheet.create({
  section: { gap: V(8) },
  sectionMargins: { marginTop: V(16), marginLeft: H(16) },
  sectionHeading: { flexDirection: 'row', alignItems: 'center', gap: H(12), width: CARD_WIDTH },
  sectionTitle: {
    flex: 1,
    fontFamily: Fonts.manropeSemiBold,
    fontSize: H(13),
    lineHeight: H(18),
    color: Colors.slate,
  },
  shadow: { width: CARD_WIDTH },
  card: { justifyContent: 'center', borderRadius: 12, backgroundColor: Colors.white },
})
