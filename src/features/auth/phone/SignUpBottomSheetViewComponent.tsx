/*
 * Puts together the first step of signing in: the title, the number field, its error, the button
 * and the legal line. usePhoneForm holds the state and the request, and this component only
 * connects it to the parts. The same error colours the field's border and appears as words below
 * it.
 */
import { StyleSheet, View } from 'react-native'
import { FieldError } from '@/features/auth/FieldError'
import { LegalLine } from '@/features/auth/LegalLine'
import { PhoneNumberInput } from '@/features/auth/phone/PhoneNumberInput'
import { usePhoneForm, type PhoneFormOptions } from '@/features/auth/phone/usePhoneForm'
import { StepHeader } from '@/features/auth/StepHeader'
import { GradientSubmitButton } from '@/ui/buttons/GradientSubmitButton'
import { V } from '@/ui/scale'

type FormProps = PhoneFormOptions & {
  /**
   * The screen sets this, the sheet leaves it out.
   */
  autoFocus?: boolean
  /** Called before a page of the company opens. */
  onLeave?: () => void
}

/** The form for the number, on a sheet or on a screen of its own. */
export function SignUpBottomSheetViewComponent({ autoFocus, onLeave, ...options }: FormProps) {
  // The remaining props go to the hook untouched, so a new option in PhoneFormOptions needs no
  // change here.
  const { field, text, error, isLoading, handleNumberInput, submit } = usePhoneForm(options)
  return (
    <View style={styles.form}>
      <StepHeader title="Signup to place order" subtitle="To proceed, please verify your contact details" />
      <View>
        <PhoneNumberInput
          ref={field}
          value={text}
          handleNumberInput={handleNumberInput}
          err={error}
          autoFocus={autoFocus}
          onSubmit={submit}
        />
        <FieldError error={error} testID="mobile-no-err" />
      </View>
      <GradientSubmitButton buttonText="Continue" testID="login" isLoading={isLoading} onSubmit={submit} />
      <LegalLine onLeave={onLeave} />
    </View>
  )
}

const styles = StyleSheet.create({ form: { gap: V(20) } })
