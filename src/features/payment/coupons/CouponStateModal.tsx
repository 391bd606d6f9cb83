/*
 * Shows the outcome of a coupon in a dialog. The status picks a row of a table, and that row
 * supplies the animation, the message component and the button's label. The message gets the code
 * and the discount from the remaining props. Visibility belongs to the parent: the button and the
 * dialog's own close request run the same callback, which reports `false` and changes nothing
 * here.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CouponStatus } from '@/features/payment/coupons/voucherOutcome'
import { couponAcceptedAnimation, couponRefusedAnimation } from '@/features/payment/pictures/couponAnimations'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { AppButton } from '@/ui/buttons/AppButton'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type Coupon = {
  voucher?: string
  /** In rupees. */
  discount?: number
}

type CouponStateModalProps = Coupon & {
  showCouponStateModal: boolean
  updateShowCouponStateModal: (isShown: boolean) => void
  status: CouponStatus
}

/** Tells whether a coupon's code was accepted. */
export function CouponStateModal(props: CouponStateModalProps) {
  const { showCouponStateModal, updateShowCouponStateModal, status, ...coupon } = props
  // `Message` has a capital because JSX takes a lower-case tag for a built-in element, not for a
  // variable.
  const { animation, Message, button } = OUTCOMES[status]
  const close = () => updateShowCouponStateModal(false)

  return (
    <DialogWindow isVisible={showCouponStateModal} accessibilityLabel="Coupon" onClose={close}>
      <View style={styles.card}>
        <AnimationPlayer document={animation} loop style={styles.animation} />
        <Message {...coupon} />
        <AppButton
          type="primary"
          size="small"
          label={button}
          onPress={close}
          shadowStyle={styles.buttonPlace}
          buttonStyle={styles.button}
        />
      </View>
    </DialogWindow>
  )
}

/**
 * With a discount of 150 the title reads "₹150 savings with this coupon". A missing discount shows
 * as ₹0.
 */
const Savings = ({ voucher, discount = 0 }: Coupon) => (
  <>
    <Heading style={styles.title}>
      <Text style={styles.savings}> ₹{discount} savings</Text> with this coupon
    </Heading>
    <Text style={styles.code}>{voucher} coupon applied</Text>
  </>
)

/**
 * Ignores the coupon that it is rendered with, so a refused code isn't repeated to the customer.
 */
const Refusal = () => <Heading style={styles.title}>This Coupon is not valid</Heading>

type Outcome = { animation: object; Message: ComponentType<Coupon>; button: string }

/**
 * The `Record` type makes a new status a compile error until it has a row here. The table must
 * stay below `Savings` and `Refusal`, which it reads while the module loads. The modal may stand
 * above it, as it reads the table on rendering.
 */
const OUTCOMES: Record<CouponStatus, Outcome> = {
  applied: { animation: couponAcceptedAnimation, Message: Savings, button: 'Proceed' },
  notValid: { animation: couponRefusedAnimation, Message: Refusal, button: 'Try another coupon' },
}

/**
 * The button's width of 232 is the card's 280 less the padding of 24 on both sides, so these
 * numbers change together.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', width: 280, padding: 24, borderRadius: 16, backgroundColor: Colors.white },
  animation: { width: 75, height: 75, marginBottom: V(12) },
  title: { fontSize: H(16), lineHeight: H(24), textAlign: 'center' },
  savings: { fontFamily: Fonts.montserratBold, color: Colors.green140 },
  code: {
    marginTop: V(4),
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    color: Colors.slate,
    textAlign: 'center',
  },
  buttonPlace: { width: 232, minHeight: 48, marginTop: V(20) },
  button: { width: 232, minHeight: 48 },
})
