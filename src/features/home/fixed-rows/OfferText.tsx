/*
 * Turns a configured message with placeholders into one centred text with bold parts, followed by
 * a separator. The message and its bold parts come separately and are joined only while drawing.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { CouponMessage } from '@/core/config/documents/pages/pageConfig'
import { OfferSeparator } from '@/features/home/fixed-rows/pictures/OfferSeparator'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** "{1}" stands for the bold text at index 1. Unlike the header's promotion, every customer sees this offer. */
export function OfferText({ offer, style }: { offer?: CouponMessage; style: StyleProp<ViewStyle> }) {
  // Without a message, the separator is left out too, so the row takes no height.
  if (!offer?.couponMessage) return null
  // Plain texts and placeholders' numbers alternate.
  const parts = offer.couponMessage.split(/\{(\d)\}/)
  // "Get {0} off" with ["20%"] splits into "Get ", "0" and " off": even places are plain, and
  // place 1 looks up "20%". A leading placeholder yields an empty text first, so the alternation
  // holds. Only one digit is matched, so "{12}" stays plain text; an index without an entry draws
  // nothing.
  return (
    <View style={[style, styles.row]}>
      <Text style={styles.plain}>
        {parts.map((part, place) =>
          place % 2 === 0 ? (
            part
          ) : (
            <Text key={place} style={styles.bold}>
              {offer.boldTextArray?.[Number(part)]}
            </Text>
          ),
        )}
      </Text>
      <OfferSeparator />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: V(6), paddingTop: V(4) },
  plain: {
    paddingHorizontal: H(20),
    color: Colors.white,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(14),
    lineHeight: H(20),
    textAlign: 'center',
  },
  bold: { color: Colors.orange60, fontFamily: Fonts.manropeExtraBold, fontSize: H(14) },
})
