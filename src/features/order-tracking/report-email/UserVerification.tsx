import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { clockText } from '@/core/dates/countdown'
import { OtpBoxes } from '@/features/auth/code/OtpBoxes'
import { CloseButton } from '@/ui/buttons/CloseButton'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'
import { useCountdown } from '@/ui/useCountdown'

const TITLE = 'User Verification'
const CODE_LENGTH = 4
const PAUSE_SECONDS = 59

type UserVerificationProps = { showModal: boolean; hideModal: () => void; contactNo: string }

/**
 * The app doesn't use this at present.
 * A sheet for the code that would confirm a new e-mail address. Nothing checks the code.
 */
export function UserVerification({ showModal, hideModal, contactNo }: UserVerificationProps) {
  const sheet = useRef<SheetMethods>(null)
  useEffect(() => {
    if (showModal) sheet.current?.present()
    else sheet.current?.dismiss()
  }, [showModal])
  return (
    <AppBottomSheet ref={sheet} modal accessibilityLabel={TITLE} onClose={hideModal}>
      <CodeEntry contactNo={contactNo} onClose={() => sheet.current?.dismiss()} />
    </AppBottomSheet>
  )
}

function CodeEntry({ contactNo, onClose }: { contactNo: string; onClose: () => void }) {
  const [code, setCode] = useState('')
  const [secondsLeft] = useCountdown(PAUSE_SECONDS)
  return (
    <View style={styles.content}>
      <View style={styles.header}>
        <Heading>{TITLE}</Heading>
        <CloseButton onPress={onClose} />
      </View>
      <Text style={styles.text}>
        To update your email id, please enter the OTP sent to <Text style={styles.number}>{contactNo}</Text>
      </Text>
      <OtpBoxes value={code} length={CODE_LENGTH} onChange={setCode} isWrong={false} autoFocus />
      <View style={styles.footer}>
        <View>
          <Text style={styles.text}>Time left</Text>
          <Text style={styles.number}>{clockText(secondsLeft)}</Text>
        </View>
        <SubmitButton
          isSecondary
          buttonText="Resend OTP"
          testID="resend-otp"
          buttonStyle={styles.resend}
          textStyle={styles.resendText}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: V(16), paddingTop: V(8) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: H(12) },
  text: { color: Colors.grey80, fontSize: H(14), lineHeight: H(21) },
  number: { color: Colors.grey100, fontFamily: Fonts.montserratSemiBold, fontSize: H(14) },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  resend: { width: 'auto', height: 'auto', minHeight: 44, paddingHorizontal: H(16) },
  resendText: { fontSize: H(14) },
})
