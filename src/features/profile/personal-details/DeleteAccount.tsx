/*
 * Draws the page that leads through the deletion of an account. The state lives in
 * `useAccountDeletion`: its `step` decides whether the dialog is open and what it holds. The
 * button calls `requestCode`, `VerifyOTP` calls `confirm` once the code is verified, and
 * `AccountDeletedModal` follows at the step 'deleted'.
 */
import type { ReactNode } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { AccountDeletedModal } from '@/features/profile/personal-details/AccountDeletedModal'
import { useAccountDeletion } from '@/features/profile/personal-details/useAccountDeletion'
import { VerifyOTP } from '@/features/profile/personal-details/VerifyOTP'
import { BasePressable } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { FormScreen } from '@/ui/forms/FormScreen'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Bin, Notice } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'
import { withOwnLines } from '@/ui/text/withOwnLines'
import { useKeyboardHeight } from '@/ui/useKeyboardHeight'

/** Tells what the customer would lose, and deletes the account once a one-time password confirms it. */
export function DeleteAccount({ navigation }: ScreenProps<'DeleteAccount'>) {
  const { step, mobileNumber, requestCode, confirm, cancel } = useAccountDeletion()
  // Becomes the dialog's bottom padding, so that the keyboard doesn't cover the field for the
  // code.
  const paddingBottom = useKeyboardHeight()
  // The window is open for each step but 'reading'. From 'code' to 'deleted' `isVisible` therefore
  // stays true, and just the content and the label change. A new step would open the window too,
  // and would need content of its own. A tap beside the dialog puts the keyboard away and doesn't
  // cancel, so a stray tap doesn't end the verification. The button discards what `requestCode`
  // returns, so a rejection wouldn't be caught here.
  return (
    <FormScreen
      title="Delete my account"
      // With `merge`, the form still knows from where it was opened.
      onBack={() => navigation.navigate(RouteNames.GENERAL_PROFILE_EDIT, undefined, { merge: true })}
    >
      <View style={styles.card}>
        <Text style={styles.heading}>Deleting your account will</Text>
        <Loss>Delete your account from Velzin Labs</Loss>
        <Loss>
          {withOwnLines('You will lose access to your health\nrecords (reports, prescriptions & invoices)')}
        </Loss>
        <Text style={styles.advice}>Please download your records before proceeding</Text>
      </View>
      <View style={styles.card}>
        <Text style={styles.text}>To delete your account, please click on the button below</Text>
        <BasePressable onPress={() => void requestCode()} customStyle={styles.button}>
          <Text style={styles.buttonText}>DELETE MY ACCOUNT</Text>
          <Bin size={20} color={Colors.red100} />
        </BasePressable>
      </View>
      {/* Both dialogs share one window, since an iPhone can't open a window while another one is closing. */}
      <DialogWindow
        isVisible={step !== 'reading'}
        accessibilityLabel={step === 'deleted' ? 'Account Deleted' : 'OTP Verification'}
        onClose={cancel}
        onPressBeside={Keyboard.dismiss}
        isBlurred
        style={{ paddingBottom }}
      >
        {step === 'code' && <VerifyOTP mobileNumber={mobileNumber} onVerified={confirm} onClose={cancel} />}
        {step === 'deleted' && <AccountDeletedModal />}
      </DialogWindow>
    </FormScreen>
  )
}

/**
 * One line of the list of losses. The text must take the rest of the row: without `flex: 1` a long
 * one would run past the edge instead of wrapping beside the sign.
 */
const Loss = ({ children }: { children: ReactNode }) => (
  <View style={styles.loss}>
    <Notice size={20} color={Colors.red100} />
    <Text style={[styles.text, styles.beside]}>{children}</Text>
  </View>
)

/**
 * The shadow is spread last in `card`, so its properties win over those above it. The button has a
 * minimum height and not a fixed one, so it can grow when its label wraps.
 */
const styles = StyleSheet.create({
  card: {
    gap: 16,
    padding: 20,
    borderRadius: 12,
    backgroundColor: Colors.white,
    ...elevationShadowStyle(3),
  },
  heading: { fontFamily: Fonts.montserratSemiBold, fontSize: 16 },
  loss: { flexDirection: 'row', gap: 10 },
  text: { fontSize: 12, lineHeight: 20 },
  beside: { flex: 1 },
  advice: {
    padding: 12,
    borderRadius: 8,
    backgroundColor: Colors.mist,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
  },
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.red100,
    borderRadius: 8,
  },
  buttonText: { flexShrink: 1, color: Colors.red100, fontFamily: Fonts.montserratSemiBold, fontSize: 14 },
})
