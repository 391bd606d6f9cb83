/*
 * Offers a new code once the waiting time is over and shows the remaining seconds until then.
 * `useResend` keeps the time and sends the request for the given phone.
 */
import { StyleSheet, View } from 'react-native'
import { useResend } from '@/features/auth/code/useResend'
import { SmallLink, smallLine } from '@/features/auth/SmallLink'
import { Text } from '@/ui/text/Text'

export function OtpResend({ phone, onResend }: { phone: string; onResend: () => void }) {
  const { showResend, resendTimerInSeconds, getOtp } = useResend(phone)

  // The old code is cleared first, so the customer starts with empty boxes when the new one is
  // requested.
  function resend() {
    onResend()
    getOtp()
  }

  return (
    <View style={smallLine.row}>
      <Text style={smallLine.text}>Didn&apos;t receive OTP?</Text>
      {showResend ? (
        <SmallLink title="Resend OTP" testID="resend-otp" onPress={resend} style={styles.link} />
      ) : (
        <Text style={smallLine.text}>Resend in 0:{resendTimerInSeconds}</Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } })
