/*
 * Draws the form for a new customer's full name, both for the onboarding screen and for the sheet
 * over the welcome. The text, the error and the sending live in useFullNameForm, and this
 * component keeps only the focus, which it needs for the border. The keyboard's "done" key and the
 * button run the same submit, so both go through the same checks.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FieldError } from '@/features/auth/FieldError'
import { useFullNameForm } from '@/features/auth/name/useFullNameForm'
import { StepHeader } from '@/features/auth/StepHeader'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { GradientSubmitButton } from '@/ui/buttons/GradientSubmitButton'
import { fieldBorder, placeholderColor } from '@/ui/inputs/fieldBorder'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'

type FullNameProps = {
  /**
   * The onboarding screen sets this, the sheet leaves it out.
   */
  autoFocus?: boolean
  /** Called when the company has accepted the name. */
  onSaved?: () => void
}

export function FullNameComponent({ autoFocus, onSaved }: FullNameProps) {
  // The hook gets onSaved and calls it itself, once the server has confirmed the onboarding. The
  // field's ref comes from the hook, too, so that it can focus the field after a refusal.
  const { field, name, error, isLoading, updateName, submit } = useFullNameForm(onSaved)
  const [isFocused, setFocused] = useState(false)
  return (
    <View style={styles.form}>
      <StepHeader title="Please let us know your full name" />
      <View>
        <BaseTextInput
          ref={field}
          testID="enter-fullname"
          accessibilityLabel="Full Name"
          placeholder="Full Name"
          placeholderTextColor={placeholderColor}
          value={name}
          onChangeText={updateName}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          onSubmitEditing={submit}
          autoFocus={autoFocus}
          autoComplete="name"
          autoCapitalize="words"
          autoCorrect={false}
          returnKeyType="done"
          customStyle={[
            styles.field,
            name !== '' && styles.name,
            fieldBorder({ isFocused, isWrong: Boolean(error) }),
          ]}
        />
        <FieldError error={error} testID="er-fullname" />
      </View>
      <GradientSubmitButton buttonText="Done" testID="save" isLoading={isLoading} onSubmit={submit} />
    </View>
  )
}

/**
 * The name style follows the field style in the input's list and so replaces its font. An empty
 * field keeps the medium font for the placeholder, and the first character switches to semi-bold.
 */
const styles = StyleSheet.create({
  form: { gap: V(20) },
  field: {
    minHeight: V(52),
    paddingHorizontal: H(16),
    borderRadius: H(12),
    backgroundColor: Colors.white,
    color: Colors.grey100,
    fontFamily: Fonts.montserratMedium,
    fontSize: H(16),
  },
  name: { fontFamily: Fonts.montserratSemiBold },
})
