/*
 * Draws small stateless parts for a member's card: an accent bar, a price and a report time. The
 * bar is positioned absolutely, so it takes no room and needs a parent whose left edge it can sit
 * on.
 */
import { StyleSheet, View } from 'react-native'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** Marks the beginning of a new person or part. */
export const AccentBar = () => <View style={styles.bar} />

/**
 * Both amounts are printed as given, without rounding. 500 and 400 show ₹500 struck out before
 * ₹400, while equal amounts show one price. A list price of 0 still counts, since the check is for
 * undefined.
 */
type PriceProps = { listRupees?: number; rupees: number }

/** The price to pay. If the list price is different, it stands before it. */
export const Price = ({ listRupees, rupees }: PriceProps) => (
  <View style={styles.prices}>
    {listRupees !== undefined && listRupees !== rupees && <Text style={styles.listPrice}>₹{listRupees}</Text>}
    <Text style={styles.price}>₹{rupees}</Text>
  </View>
)

type ReportTimeProps = { label: string; tat: string }

/**
 * The time is a Text inside a Text, so it wraps with the label as one paragraph and changes just
 * font and colour.
 */
export const ReportTime = ({ label, tat }: ReportTimeProps) => (
  <Text style={styles.report}>
    {label} <Text style={styles.reportTime}>{formatTimeToIST(tat, 'MMM Do, h:mm A')}</Text>
  </Text>
)

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: H(16),
    left: 0,
    width: 4,
    height: H(22),
    borderTopRightRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: Colors.orange80,
  },
  prices: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    columnGap: H(6),
  },
  listPrice: {
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(20),
    color: Colors.stone,
    textDecorationLine: 'line-through',
  },
  price: { fontFamily: Fonts.manropeExtraBold, fontSize: H(14), lineHeight: H(20) },
  report: {
    flexShrink: 1,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(18),
    color: Colors.slate,
  },
  reportTime: { fontFamily: Fonts.manropeBold, color: Colors.grey100 },
})
