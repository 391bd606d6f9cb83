import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { fieldBorder } from '@/ui/inputs/fieldBorder'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type OtpBoxesProps = {
  value: string
  length: number
  onChange: (code: string) => void
  isWrong: boolean
  autoFocus?: boolean
}

/** One field that looks like a box for each digit: typing, deleting, pasting and the phone's own offer all work. */
export function OtpBoxes({ value, length, onChange, isWrong, autoFocus }: OtpBoxesProps) {
  const [isFocused, setFocused] = useState(false)
  const boxInFocus = isFocused ? Math.min(value.length, length - 1) : -1
  return (
    <View style={styles.row}>
      {Array.from({ length }, (_, index) => (
        <View
          key={index}
          aria-hidden
          style={[styles.box, fieldBorder({ isFocused: index === boxInFocus, isWrong })]}
        >
          <Text style={styles.digit}>{value[index]}</Text>
        </View>
      ))}
      <BaseTextInput
        testID="otp"
        accessibilityLabel={`One-time password, ${length} digits`}
        value={value}
        autoFocus={autoFocus}
        onChangeText={text => onChange(readCode(text, length))}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        importantForAutofill="yes"
        caretHidden
        selectionColor="transparent"
        customStyle={styles.field}
      />
    </View>
  )
}

/** The customer may paste the whole message. */
const readCode = (text: string, length: number) =>
  new RegExp(`\\d{${length}}`).exec(text)?.[0] ?? text.replace(/\D/g, '').slice(0, length)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: H(12) },
  box: {
    flex: 1,
    minHeight: V(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: H(12),
    backgroundColor: Colors.white,
  },
  digit: { fontFamily: Fonts.montserratBold, fontSize: H(22), lineHeight: H(28) },
  field: {
    ...StyleSheet.absoluteFill,
    width: '100%',
    height: '100%',
    backgroundColor: 'transparent',
    color: 'transparent',
  },
})
