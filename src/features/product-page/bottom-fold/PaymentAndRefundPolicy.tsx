/*
 * Shows a panel with fixed payment and refund terms and, under it, the reviewer's note in small
 * grey text. The terms are part of the app, and only the note depends on the props.
 */
import { StyleSheet, View } from 'react-native'
import type { RichText } from '@/features/product-page/content/contentDocument'
import { MarkedText, type TextLook } from '@/features/product-page/content/MarkedText'
import { panelStyles } from '@/features/product-page/requisites/panelStyles'
import { Remarks } from '@/features/product-page/requisites/Remarks'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

const POLICY = [
  'We do not accept cash payments',
  'All modes of online payment are accepted',
  'Refunds will be credited back to the source of payment within 3 hours of order cancellation.',
]

/**
 * Bold text and links share one face here. `hasDeadLinks` keeps a link's words but makes them
 * plain text, so there is nothing to tap.
 */
const NOTE: TextLook = {
  style: { marginHorizontal: 20, fontSize: H(12), lineHeight: H(18) },
  color: Colors.grey80,
  boldFace: Fonts.manropeSemiBold,
  linkFace: Fonts.manropeSemiBold,
  hasDeadLinks: true,
}

/**
 * A missing note is passed on as undefined, so MarkedText has to cope with that.
 */
export const PaymentAndRefundPolicy = ({ reviewedBy }: { reviewedBy?: RichText }) => (
  <View style={styles.area}>
    <View style={[panelStyles.panel, styles.panel]}>
      <Text accessibilityRole="header" style={panelStyles.heading}>
        Payment & Refund Policy
      </Text>
      <Remarks texts={POLICY} />
    </View>
    <MarkedText richText={reviewedBy} look={NOTE} />
  </View>
)

/**
 * Sets the background for this panel alone. It comes after `panelStyles.panel` in the style array,
 * so it wins and the shared style stays untouched.
 */
const styles = StyleSheet.create({
  area: { gap: H(16), paddingHorizontal: H(20), paddingVertical: H(12), backgroundColor: Colors.white },
  panel: { backgroundColor: Colors.grey05 },
})
