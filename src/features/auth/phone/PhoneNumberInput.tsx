/*
 * Draws the field for an Indian mobile number, with the country code as a fixed label beside the
 * input. The parent owns the text: each change goes up through handleNumberInput and comes back as
 * value. Only the focus is kept here, and together with err it decides the border.
 */
import { useState, type Ref } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { fieldBorder, placeholderColor } from '@/ui/inputs/fieldBorder'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type PhoneNumberInputProps = {
  /**
   * Lets the form put the focus back into the field after a failed request.
   */
  ref?: Ref<TextInput>
  value: string
  /**
   * Gets the text just as it was typed or pasted. Taking the number out of it is the parent's
   * task.
   */
  handleNumberInput: (text: string) => void
  /**
   * Only its presence counts here, for the border. The form draws the words below the field.
   */
  err?: string
  autoFocus?: boolean
  onSubmit?: () => void
}

/** A pasted number may come with spaces and a country code, so the field takes more than ten characters. */
const LONGEST_TEXT = 20

/**
 * A pasted '+91 98765 43210' has 15 characters and arrives whole. A limit of ten would cut it to
 * '+91 98765 '.
 */
export function PhoneNumberInput(props: PhoneNumberInputProps) {
  const { ref, value, handleNumberInput, err, autoFocus, onSubmit } = props
  const [isFocused, setFocused] = useState(false)
  return (
    <View style={[styles.row, fieldBorder({ isFocused, isWrong: Boolean(err) })]}>
      <Text style={styles.country}>+91</Text>
      <View style={styles.divider} />
      <BaseTextInput
        ref={ref}
        testID="mobile-number"
        accessibilityLabel="Mobile number"
        placeholder="Mobile number"
        placeholderTextColor={placeholderColor}
        value={value}
        onChangeText={handleNumberInput}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        onSubmitEditing={onSubmit}
        submitBehavior="submit"
        autoFocus={autoFocus}
        keyboardType="phone-pad"
        maxLength={LONGEST_TEXT}
        autoComplete="off"
        autoCorrect={false}
        customStyle={[styles.field, value !== '' && styles.number]}
      />
    </View>
  )
}

/**
 * Shared by the country code and the input, so that both read as one number.
 */
const text = { color: Colors.grey100, fontSize: H(16) }

/**
 * The input stretches to the row's full height, against the row's centring, so a touch above or
 * below the text still reaches it. The number style applies only to a filled field, which leaves
 * the placeholder without the extra letter spacing.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: V(52),
    paddingLeft: H(16),
    borderRadius: H(12),
    backgroundColor: Colors.white,
  },
  country: { ...text, fontFamily: Fonts.montserratSemiBold },
  divider: { width: 1, height: V(24), marginHorizontal: H(12), backgroundColor: Colors.grey20 },
  field: {
    ...text,
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingRight: H(16),
    fontFamily: Fonts.montserratMedium,
  },
  number: { fontFamily: Fonts.montserratSemiBold, letterSpacing: 1 },
})
