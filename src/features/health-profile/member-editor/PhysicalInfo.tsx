/*
 * Draws the rows for height, weight, body mass index and waist size. The two height fields can be
 * typed in at once, while weight and waist size show their value as text until they are pressed.
 * The parent holds which of those two is being typed in `focus`. Edits go out through
 * `handleChange`, and the body mass index is worked out again from `formData` at each render.
 */
import type { Dispatch, SetStateAction } from 'react'
import { StyleSheet, View } from 'react-native'
import { Panel, Row, rowStyles } from '@/features/health-profile/member-editor/formRows'
import {
  bmiOf,
  type HandleChange,
  type MemberFormData,
} from '@/features/health-profile/member-editor/memberForm'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput, type BaseTextInputProps } from '@/ui/basics/BaseTextInput'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/** A measure. A press on it turns it into a text field. */
export type MeasureField = 'weight' | 'waistSize'
/**
 * The empty text means that neither measure is being typed.
 */
type Focus = MeasureField | ''

type PhysicalInfoProps = {
  formData: MemberFormData
  handleChange: HandleChange
  focus: Focus
  /**
   * Must accept an updater function as well as a value, because the blur handler decides by the
   * focus held at that moment.
   */
  setFocus: Dispatch<SetStateAction<Focus>>
}

export function PhysicalInfo({ formData, handleChange, focus, setFocus }: PhysicalInfoProps) {
  // Ties one measure to the form and to `focus`. A press sets `focus`, the row then swaps its text
  // for an input that takes the keyboard by `autoFocus`, and a blur swaps it back.
  const measure = (field: MeasureField) => ({
    value: formData[field],
    isTyped: focus === field,
    onChangeText: (text: string) => handleChange(field, text),
    onPress: () => setFocus(field),
    // The customer may have pressed the other measure already.
    onBlur: () => setFocus(held => (held === field ? '' : held)),
  })
  // For 5 ft 6 in and 70 kg, the height is 5.5 × 0.3048 = 1.6764 m, and 70 / 1.6764² is shown as
  // "24.9". With an empty height, `bmiOf` gives 0 and the row shows "0.0".
  return (
    <Panel>
      <Row label="Height">
        <View style={styles.measures}>
          <MeasureInput
            label="Feet"
            unit="ft"
            placeholder="00"
            maxLength={2}
            value={formData.heightft}
            onChangeText={text => handleChange('heightft', text)}
          />
          <MeasureInput
            label="Inches"
            unit="in"
            placeholder="00"
            maxLength={2}
            value={formData.heightin}
            onChangeText={text => handleChange('heightin', text)}
          />
        </View>
      </Row>
      <MeasureRow
        label="Weight"
        unit="kg"
        placeholder="000"
        maxLength={3}
        keyboardType="phone-pad"
        {...measure('weight')}
      />
      <Row label="BMI">
        <Text style={rowStyles.value}>{bmiOf(formData).toFixed(1)}</Text>
      </Row>
      <MeasureRow label="Waist Size" unit="in" placeholder="00" maxLength={5} {...measure('waistSize')} />
    </Panel>
  )
}

/**
 * `customStyle` is left out because `MeasureInput` sets its own, and `onPress` because
 * `MeasureRow` uses that name for the press that starts typing.
 */
type MeasureProps = Omit<BaseTextInputProps, 'customStyle' | 'ref' | 'onPress'> & {
  label: string
  unit: string
}

/**
 * The caller's props are spread after the defaults, so the weight's "phone-pad" replaces the
 * "numeric" keyboard. The style comes last and can't be replaced.
 */
const MeasureInput = ({ label, unit, ...input }: MeasureProps) => (
  <View style={styles.measure}>
    <BaseTextInput
      accessibilityLabel={label}
      keyboardType="numeric"
      placeholderTextColor={Colors.flint}
      {...input}
      customStyle={styles.input}
    />
    <Text style={styles.unit}>{unit}</Text>
  </View>
)

type MeasureRowProps = MeasureProps & { value: string; isTyped: boolean; onPress: () => void }

/**
 * A weight of "70" is shown as "70 kg", and an empty one as "Not Set" in the placeholder's style.
 * The label and value are also read out together.
 */
const MeasureRow = ({ isTyped, onPress, ...measure }: MeasureRowProps) => (
  <Row label={measure.label}>
    <View style={styles.measures}>
      {isTyped ? (
        <MeasureInput autoFocus {...measure} />
      ) : (
        <BasePressable
          accessibilityLabel={`${measure.label} ${measure.value || 'Not Set'}`}
          hitSlop={10}
          onPress={onPress}
          customStyle={styles.shown}
        >
          <Text style={[rowStyles.value, styles.text, !measure.value && rowStyles.placeholder]}>
            {measure.value ? `${measure.value} ${measure.unit}` : 'Not Set'}
          </Text>
        </BasePressable>
      )}
    </View>
  </Row>
)

const styles = StyleSheet.create({
  measures: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', gap: 14 },
  measure: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  input: {
    width: 56,
    height: 36,
    paddingVertical: 0,
    paddingHorizontal: 6,
    borderRadius: 8,
    backgroundColor: Colors.grey05,
    color: Colors.grey100,
    fontFamily: Fonts.manropeSemiBold,
    textAlign: 'center',
  },
  unit: { fontFamily: Fonts.manropeMedium, fontSize: 14, lineHeight: 20, color: Colors.grey80 },
  shown: { minHeight: 36, justifyContent: 'center' },
  text: { flex: 0 },
})
