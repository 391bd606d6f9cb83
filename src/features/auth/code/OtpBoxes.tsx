import { useRef, useState } from 'react'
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

/**
 * One field that looks like a box for each digit: typing, deleting, pasting and the phone's own offer all work. A
 * refused code stays to be mended, but the first digit that is added to it begins a new code.
 */
export function OtpBoxes({ value, length, onChange, isWrong, autoFocus }: OtpBoxesProps) {
  const [isFocused, setFocused] = useState(false)
  const boxInFocus = isFocused ? Math.min(value.length, length - 1) : -1
  // Kept, since a phone may report the next digits before the refused ones have gone from its field.
  const refused = useRef('')

  function read(text: string) {
    if (isWrong && value.length === length) refused.current = value
    const added = withoutOldCode(text, refused.current)
    if (added === text || /\d/.test(added)) onChange(readCode(added, length))
  }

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
        onChangeText={read}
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

/** What was added to the old code, usually at its end. If the old code has changed, this is the whole text. */
function withoutOldCode(text: string, old: string) {
  const count = text.length - old.length
  const places = [old.length, ...Array.from(old, (_, index) => index)]
  const place = places.find(at => count > 0 && text.slice(0, at) + text.slice(at + count) === old)
  return place === undefined ? text : text.slice(place, place + count)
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
