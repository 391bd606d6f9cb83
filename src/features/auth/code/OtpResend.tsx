import { StyleSheet } from 'react-native'
import { useResend } from '@/features/auth/code/useResend'
import { smallLinks } from '@/features/auth/smallLinks'
import { moderateHorizontalScale as H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export function OtpResend({ phone }: { phone: string }) {
  const { showResend, resendTimerInSeconds, getOtp } = useResend(phone)
  return (
    <Text style={styles.row}>
      Didn&apos;t receive OTP?{' '}
      {showResend ? (
        <Text accessibilityRole="link" testID="resend-otp" onPress={getOtp} style={styles.link}>
          Resend OTP
        </Text>
      ) : (
        `Resend in 0:${resendTimerInSeconds}`
      )}
    </Text>
  )
}

const styles = StyleSheet.create({
  row: { ...smallLinks.line, fontSize: H(13) },
  link: { ...smallLinks.link, fontSize: H(13), textDecorationLine: 'underline' },
})
