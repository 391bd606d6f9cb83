/*
 * Lists an order's number, total, collection time and address as headed rows in a card. Each value
 * is worked out as a text or as something falsy, and Row leaves out the falsy ones, so the card
 * itself needs no conditions around its rows.
 */
import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import type { OrderRecord } from '@/core/api/orderRecords'
import { addressLine } from '@/features/order-tracking/details/orderTexts'
import { visitTime } from '@/features/order-tracking/status/orderTimes'
import { Card } from '@/features/payment/Card'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The facts about the whole order. If it couldn't be loaded, only its number is known. */
export function RequestDetails({ requestId, order }: { requestId: RecordId; order?: OrderRecord }) {
  const { total_price = 0, status, collection_time, address } = order ?? {}
  // Only the first collection time counts; a missing or empty list leaves both times undefined.
  const { preferred_collection_time, confirmed_collection_time } = collection_time?.[0] ?? {}
  // At most one of the two time rows appears: the preferred time while the status is "initiated",
  // and the confirmed time for any other status, even an undefined one.
  const isInitiated = status === 'initiated'
  return (
    <Card cartStyle={styles.card}>
      <Row heading="Request ID #" value={String(requestId)} />
      <Row heading="Total Amount" value={total_price > 0 && `₹${total_price}`} />
      <Row heading="Preferred collection time" value={isInitiated && visitTime(preferred_collection_time)} />
      <Row heading="Collection time" value={!isInitiated && visitTime(confirmed_collection_time)} />
      <Row heading="Address" value={addressLine(address?.[0])} />
    </Card>
  )
}

/**
 * Boolean() matters for an empty text: the component then returns false, which React draws as
 * nothing, and not the empty string itself.
 */
const Row = ({ heading, value }: { heading: string; value?: string | false }) =>
  Boolean(value) && (
    <View>
      <Text style={styles.heading}>{heading}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  )

const styles = StyleSheet.create({
  card: { gap: H(14), padding: H(16) },
  heading: { color: Colors.slate, fontSize: H(12), lineHeight: H(18) },
  value: { fontFamily: Fonts.montserratSemiBold, fontSize: H(14), lineHeight: H(22) },
})
