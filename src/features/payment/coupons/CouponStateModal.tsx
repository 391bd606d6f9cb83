import { StyleSheet, View } from 'react-native'
import { couponAcceptedAnimation, couponRefusedAnimation } from '@/features/payment/pictures/couponAnimations'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { AppButton } from '@/ui/buttons/AppButton'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type CouponStateModalProps = {
  showCouponStateModal: boolean
  updateShowCouponStateModal: (isShown: boolean) => void
  /** "notValid" for a refused code; anything else for an accepted one. */
  status?: string
  voucher?: string
  /** In rupees. */
  discount?: number
}

/** Tells what became of a coupon's code. */
export function CouponStateModal(props: CouponStateModalProps) {
  const { showCouponStateModal, updateShowCouponStateModal, status, voucher, discount = 0 } = props
  const isRefused = status === 'notValid'
  const close = () => updateShowCouponStateModal(false)

  return (
    <DialogWindow isVisible={showCouponStateModal} accessibilityLabel="Coupon" onClose={close}>
      <View style={styles.card}>
        <AnimationPlayer
          document={isRefused ? couponRefusedAnimation : couponAcceptedAnimation}
          loop
          style={styles.animation}
        />
        {isRefused ? (
          <Heading style={styles.title}>This Coupon is not valid</Heading>
        ) : (
          <>
            <Heading style={styles.title}>
              <Text style={styles.savings}> ₹{discount} savings</Text> with this coupon
            </Heading>
            <Text style={styles.code}>{voucher} coupon applied</Text>
          </>
        )}
        <AppButton
          type="primary"
          size="small"
          label={isRefused ? 'Try another coupon' : 'Proceed'}
          onPress={close}
          shadowStyle={styles.buttonPlace}
          buttonStyle={styles.button}
        />
      </View>
    </DialogWindow>
  )
}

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
