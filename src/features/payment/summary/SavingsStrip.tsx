/*
 * Shows the saving in one strip, or nothing when it is missing, zero or negative.
 */
import { StyleSheet, View } from 'react-native'
import { DiscountSeal } from '@/features/cart/pictures/DiscountSeal'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The customer's total saving, in rupees. */
export const SavingsStrip = ({ rupees = 0 }: { rupees?: number }) =>
  rupees > 0 && (
    <View accessible style={styles.strip}>
      <DiscountSeal size={H(20)} />
      <Text style={styles.text}>
        You will save <Text style={styles.amount}>₹{rupees}</Text> on this order.
      </Text>
    </View>
  )

/**
 * Shared by the sentence and the sum inside it, so both keep one size and colour and only the font
 * differs.
 */
const text = { fontFamily: Fonts.manropeMedium, fontSize: H(13), color: Colors.green140 } as const

/**
 * The text may shrink, so a long sentence wraps beside the seal, and the height is a minimum, so
 * the strip can grow with it.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: H(8),
    minHeight: V(40),
    paddingHorizontal: H(16),
    backgroundColor: Colors.green20,
  },
  text: { ...text, flexShrink: 1 },
  amount: { ...text, fontFamily: Fonts.manropeExtraBold },
})
