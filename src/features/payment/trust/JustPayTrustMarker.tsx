import { StyleSheet, View } from 'react-native'
import { PaymentProviderLogo } from '@/features/payment/pictures/PaymentProviderLogo'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export const JustPayTrustMarker = () => (
  <View accessible aria-label="Payments secured by Juspay" style={styles.marker}>
    <Text style={styles.text}>PAYMENTS SECURED BY</Text>
    <PaymentProviderLogo />
  </View>
)

const styles = StyleSheet.create({
  marker: { alignItems: 'center', gap: H(8), marginTop: 50 },
  text: { fontFamily: Fonts.manropeSemiBold, fontSize: H(10), letterSpacing: 2, color: Colors.slate },
})
