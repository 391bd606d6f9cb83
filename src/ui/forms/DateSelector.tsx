import { useRef, useState } from 'react'
import { StyleSheet, View, type StyleProp, type TextInput, type ViewStyle } from 'react-native'
import { isShortened } from '@/core/text'
import { system } from '@/platform/device/system'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { selectorCard } from '@/ui/forms/SelectorCard'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type TypedDate = { date: string; month: string; year: string }

type DateSelectorProps = {
  date: TypedDate
  updateDate: (change: (previous: TypedDate) => TypedDate) => void
  /** Called when any of the three fields loses the focus. */
  autoSaveBirthDate?: () => void
  containerStyles?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
}

const FIELDS = [
  { part: 'date', testID: 'date-input', placeholder: 'DD', label: 'Day', length: 2, width: 44 },
  { part: 'month', testID: 'month-input', placeholder: 'MM', label: 'Month', length: 2, width: 44 },
  { part: 'year', testID: 'year-input', placeholder: 'YYYY', label: 'Year', length: 4, width: 60 },
] as const

/** The fields grow with the user's text size. */
const GROWTH = Math.max(1, system.fontScale)

/**
 * A date of birth in three fields. The focus moves on by itself, and moves back when a field is emptied. A day or month
 * of one digit gets its zero at once, but the field shows it only when it is left: a second digit may follow.
 */
export function DateSelector(props: DateSelectorProps) {
  const { date, updateDate, autoSaveBirthDate, containerStyles, contentStyle } = props
  const inputs = useRef<(TextInput | null)[]>([])
  const [typed, setTyped] = useState<Partial<TypedDate>>({})
  const shown = { ...date, ...typed }
  return (
    <View style={[selectorCard.card, styles.card, containerStyles]}>
      <View style={[styles.fields, contentStyle]}>
        {FIELDS.map(({ part, testID, placeholder, label, length, width }, index) => (
          <View key={part} style={styles.field}>
            {index > 0 && <Text>-</Text>}
            <BaseTextInput
              ref={input => {
                inputs.current[index] = input
              }}
              testID={testID}
              accessibilityLabel={label}
              value={shown[part]}
              placeholder={placeholder}
              placeholderTextColor={Colors.slate}
              maxLength={length}
              keyboardType="number-pad"
              onChangeText={text => {
                // One that is left over from deleting isn't a day or month yet.
                const isWhole = length === 2 && /^[1-9]$/.test(text) && !isShortened(shown[part], text)
                setTyped({ [part]: text })
                updateDate(previous => ({ ...previous, [part]: isWhole ? `0${text}` : text }))
                if (text.length === length) inputs.current[index + 1]?.focus()
              }}
              onKeyPress={({ nativeEvent }) => {
                // A browser deletes a sign after this event, in the field that has the focus by then.
                if (nativeEvent.key === 'Backspace' && shown[part].length <= 1)
                  setTimeout(() => inputs.current[index - 1]?.focus(), 0)
              }}
              onBlur={() => {
                setTyped({})
                autoSaveBirthDate?.()
              }}
              customStyle={[styles.input, { width: width * GROWTH }]}
            />
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { justifyContent: 'center', paddingHorizontal: 8 },
  fields: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  field: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  input: {
    flexShrink: 1,
    minWidth: 0,
    minHeight: 44,
    padding: 0,
    fontFamily: Fonts.montserratMedium,
    fontSize: 14,
    color: Colors.black,
    textAlign: 'center',
  },
})
