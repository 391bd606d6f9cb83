/*
 * Shows a fixed message for an empty coupon list, without props or state. Its hint speaks of a
 * coupon box "above", so it has to be placed below one.
 */
import { StyleSheet } from 'react-native'
import { NoCouponsPicture } from '@/features/payment/pictures/NoCouponsPicture'
import { PageMessage } from '@/ui/basics/PageMessage'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export const NoCoupons = () => (
  <PageMessage
    style={styles.place}
    picture={<NoCouponsPicture width={H(200)} />}
    title="No coupons available"
    text="Got a coupon code?"
  >
    <Text style={styles.hint}>You can enter it in the coupon box above.</Text>
  </PageMessage>
)

/**
 * The transparent background lets the colour of the page behind show through.
 */
const styles = StyleSheet.create({
  place: { backgroundColor: 'transparent' },
  hint: { color: Colors.grey80, fontSize: H(14), lineHeight: H(21), textAlign: 'center' },
})
