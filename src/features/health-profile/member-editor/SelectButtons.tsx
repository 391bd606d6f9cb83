/*
 * Draws the radio options that stand inside an open choice row, either half as wide as the row or
 * over its whole width. Both kinds report a press through `handleChange` with their field and
 * value, and show as checked only when the parent passes `selected`. The wide kind can also hold a
 * text field, which writes to the same form field as the option itself.
 */
import { StyleSheet, View } from 'react-native'
import { CapitalizeFirstLetter } from '@/core/text'
import type { HandleChange, TextField } from '@/features/health-profile/member-editor/memberForm'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { RadioMark } from '@/ui/pictures/checks'
import { Text } from '@/ui/text/Text'

type SelectButtonProps = {
  /**
   * The date of birth is excluded by this type, since an option's value is a text.
   */
  field: TextField
  /** The field gets this value when the option is chosen. */
  value: string
  handleChange: HandleChange
  /**
   * The buttons don't remember a press. The parent must work this out again from the changed form.
   */
  selected: boolean
}

/** One of two options side by side. */
export const SelectButton = ({ field, value, handleChange, selected }: SelectButtonProps) => (
  <BasePressable
    role="radio"
    aria-checked={selected}
    onPress={() => handleChange(field, value)}
    customStyle={[styles.option, styles.half, selected && styles.chosen]}
  >
    <RadioMark isChosen={selected} />
    <Text style={styles.label}>{value}</Text>
  </BasePressable>
)

type SelectButtonStraightProps = SelectButtonProps & {
  /**
   * Changes only the label. The form still gets `value` as it stands, for example "sibling" under
   * the label "Sibling".
   */
  capitalizeLabel?: boolean
  /** Shows a text field beside the option, for any other value. */
  renderTextField?: boolean
  /**
   * The text field's value at every render, not just the first. What the customer types stays
   * visible only if the parent passes the changed text back here.
   */
  initialTextFieldValue?: string
}

/** An option over the whole width. */
export function SelectButtonStraight(props: SelectButtonStraightProps) {
  const { field, value, handleChange, selected, capitalizeLabel, renderTextField } = props
  // The default matters to the press below. With an empty text the press stores `value`, and with
  // a typed "Hh" it stops at that text and `handleChange` isn't called. Options without a text
  // field get the default, so a press on them goes through.
  const { initialTextFieldValue = '' } = props
  return (
    <View style={styles.whole}>
      <BasePressable
        role="radio"
        aria-checked={selected}
        // A press on the option must not delete the text that the customer has typed beside it.
        onPress={() => initialTextFieldValue || handleChange(field, value)}
        customStyle={[styles.press, !renderTextField && styles.wide]}
      >
        <RadioMark isChosen={selected} />
        <Text style={styles.label}>{capitalizeLabel ? CapitalizeFirstLetter(value) : value}</Text>
      </BasePressable>
      {renderTextField && (
        <BaseTextInput
          accessibilityLabel={`${value} value`}
          placeholder="Enter value"
          placeholderTextColor={Colors.flint}
          value={initialTextFieldValue}
          onChangeText={text => handleChange(field, text)}
          customStyle={styles.input}
        />
      )}
    </View>
  )
}

/**
 * `wide` stretches the pressable part over the row. It is dropped when a text field is shown, so
 * that `input` can take the rest of the width.
 */
const styles = StyleSheet.create({
  option: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: 10,
    backgroundColor: Colors.snow,
  },
  half: { flexGrow: 1, flexBasis: '40%' },
  whole: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: 12 },
  chosen: { borderColor: Colors.green60, backgroundColor: Colors.green05 },
  press: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  wide: { flex: 1 },
  label: { fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20 },
  input: {
    flex: 1,
    height: 36,
    paddingVertical: 0,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Colors.grey05,
    color: Colors.grey100,
    fontFamily: Fonts.manropeSemiBold,
  },
})
