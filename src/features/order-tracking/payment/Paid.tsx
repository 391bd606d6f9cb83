/*
 * Shows a check mark beside a sentence that names the order's total, if it is known. Only an
 * undefined total is left out; a total of 0 is still written.
 */
import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/core/api/orderRecords'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RoundCheckOn } from '@/ui/pictures/checks'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** Confirms that the order's payment has come in. */
export const Paid = ({ order }: { order: OrderRecord }) => (
  <View style={styles.row}>
    <View role="img" aria-label="paid">
      <RoundCheckOn size={24} />
    </View>
    <Text style={styles.text}>
      Your payment{order.total_price !== undefined && <Amount rupees={order.total_price} />} is received.
    </Text>
  </View>
)

/**
 * The word "of" belongs here so that it goes away together with the amount, which leaves "Your
 * payment is received." It is a string in braces because JSX would trim the spaces around plain
 * text on a line of its own.
 */
const Amount = ({ rupees }: { rupees: number }) => (
  <>
    {' of '}
    <Text style={styles.amount}>{` ₹ ${rupees}`}</Text>
  </>
)

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(10),
    paddingHorizontal: H(16),
    paddingVertical: H(10),
    borderRadius: 12,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 12px ${withOpacity(Colors.black, 0.08)}`,
  },
  text: {
    flex: 1,
    color: Colors.grey100,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    lineHeight: H(20),
  },
  amount: { color: Colors.grey100, fontFamily: Fonts.manropeBold },
})
