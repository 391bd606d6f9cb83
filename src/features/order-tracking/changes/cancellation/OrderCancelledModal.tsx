/*
 * Tells the customer that the order is cancelled and offers two ways on from a ConfirmationDialog:
 * the button calls `onProceed`, the underlined link calls `onBookAnotherOrder`. No state is kept
 * here, so the owner decides through `visible` when the dialog shows and has to act on both
 * callbacks.
 */
import { StyleSheet } from 'react-native'
import { ConfirmationDialog } from '@/features/order-tracking/ConfirmationDialog'
import { orderCancelledAnimation } from '@/features/order-tracking/pictures/calendarAnimations'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type OrderCancelledModalProps = {
  visible: boolean
  /** The order was paid. */
  isRefundProcessing?: boolean
  onProceed: () => void
  onBookAnotherOrder: () => void
}

/**
 * With `isRefundProcessing` the button's label changes and a note on the refund appears, but its
 * `name` stays 'Proceed' and a press still runs `onProceed`.
 */
export const OrderCancelledModal = ({
  visible,
  isRefundProcessing = false,
  onProceed,
  onBookAnotherOrder,
}: OrderCancelledModalProps) => (
  <ConfirmationDialog
    isVisible={visible}
    animation={orderCancelledAnimation}
    size={80}
    title="Order Cancelled"
    button={{
      label: isRefundProcessing ? 'View Refund Status' : 'Proceed',
      name: 'Proceed',
      onPress: onProceed,
    }}
    link={
      <BasePressable onPress={onBookAnotherOrder} customStyle={styles.link}>
        <Text style={styles.linkText}>Place another order</Text>
      </BasePressable>
    }
  >
    {isRefundProcessing && (
      <Text style={styles.text}>Refund process is initiated and will be processed in 3-4 working days</Text>
    )}
  </ConfirmationDialog>
)

/**
 * The link's negative bottom margin takes back its own bottom padding, so the wider touch area
 * adds no space beneath it.
 */
const styles = StyleSheet.create({
  text: { marginTop: V(8), color: Colors.grey80, fontSize: H(14), lineHeight: H(22), textAlign: 'center' },
  link: { marginTop: V(8), marginBottom: -H(12), padding: H(12) },
  linkText: {
    color: Colors.green140,
    fontFamily: Fonts.montserratSemiBold,
    fontSize: H(14),
    textDecorationLine: 'underline',
  },
})
