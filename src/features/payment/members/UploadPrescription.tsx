/*
 * Draws a bordered row with a sign, a fixed label and a file name that is cut after one line. The
 * outer view is one accessible element, so a screen reader meets label and name together. The name
 * gets at most H(179) of width while room is kept for a button, and H(210) otherwise.
 */
import { StyleSheet, View } from 'react-native'
import { PrescriptionSign } from '@/features/cart/pictures/cartSigns'
import { system } from '@/platform/device/system'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type UploadPrescriptionProps = {
  /** Only the order summary has a prescription to show. */
  isPaymentPage: true
  prescriptionFileName: string
  /** Leaves room for a delete button. */
  deleteEnabled?: boolean
}

/** Names the prescription that is attached to an order. */
export const UploadPrescription = ({
  prescriptionFileName,
  deleteEnabled = true,
}: UploadPrescriptionProps) => (
  <View accessible style={styles.box}>
    <View>
      <PrescriptionSign size={H(18)} />
    </View>
    <Text style={styles.label}>Prescription:</Text>
    <Text
      numberOfLines={1}
      style={[styles.name, { maxWidth: H(deleteEnabled ? 179 : 210), fontFamily: Fonts.manropeSemiBold }]}
    >
      {prescriptionFileName}
    </Text>
  </View>
)

/**
 * Evaluated once at import, so the box keeps the window width of that moment; a later change of
 * the window doesn't reach it.
 */
const styles = StyleSheet.create({
  box: {
    width: system.windowSize().width - H(32),
    minHeight: V(32),
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(6),
    paddingHorizontal: H(8),
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: H(8),
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 6px ${withOpacity(Colors.black, 0.06)}`,
  },
  label: { fontFamily: Fonts.manropeMedium, fontSize: H(12), color: Colors.grey80 },
  name: { flexShrink: 1, fontSize: H(12) },
})
