/*
 * Shows the text inputs, the tap selections and the check boxes of the kit. The inputs are given
 * no state here: each starts from its defaultValue or with a placeholder, and errors are fixed
 * texts. The choices do hold state, one selection and one flag, and some examples share it, so a
 * press on one can change the look of another.
 */
import { useState } from 'react'
import { TapSelect, type TapSelection } from '@/ui/buttons/TapSelect'
import { Row } from '@/ui/gallery/basics/Row'
import { AppError } from '@/ui/inputs/AppError'
import { AppInput } from '@/ui/inputs/AppInput'
import { CheckBox } from '@/ui/inputs/CheckBox'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { Colors } from '@/ui/kit/colors'
import { RoundCheckOff, RoundCheckOn, SquareCheckOff, SquareCheckOn } from '@/ui/pictures/checks'
import { Pin } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/**
 * Made once, outside the component, as it depends on no props. It stands beside the age as its
 * unit.
 */
const years = <Text style={{ color: Colors.grey80, fontSize: 12 }}>Years</Text>

/**
 * Nothing here checks what is typed: the number "12345" is shown as wrong because its error is
 * passed in. The last entry is an AppError on its own, without an input that it belongs to.
 */
export const Fields = () => (
  <>
    <Row name="with a label: empty, filled, wrong, with icons, small with a unit" style={{ gap: 16 }}>
      <InputWithIconAndLabel label="Full name" required placeholder="Enter name" shadow />
      <InputWithIconAndLabel
        label="Address"
        defaultValue="House no. 34, Block A, Lotus Towers, 9th main road"
      />
      <InputWithIconAndLabel
        label="Mobile number"
        required
        defaultValue="12345"
        error="Enter a mobile number with 10 digits"
        showTextError
      />
      <InputWithIconAndLabel
        size="extra-medium"
        placeholder="Search for area, street name..."
        leftIcon={<Pin size={20} color={Colors.orange100} />}
        leftIconVisible
      />
      <InputWithIconAndLabel
        size="small"
        label="Age"
        defaultValue="34"
        rightIcon={years}
        rightIconVisible
        rightIconType="assistive"
      />
    </Row>
    <Row name="plain: empty, flat, disabled, of several lines" style={{ gap: 16 }}>
      <AppInput accessibilityLabel="Search" placeholder="Search tests, health checkups..." width="100%" />
      <AppInput accessibilityLabel="Flat" placeholder="Enter coupon code" width="100%" noShadow />
      <AppInput
        accessibilityLabel="Off"
        defaultValue="Not to be changed"
        width="100%"
        disabled
        editable={false}
      />
      <AppInput accessibilityLabel="Notes" placeholder="Tell us more" width="100%" multiline />
      <AppError error="Tell us the reason, so that we can do better next time" />
    </Row>
  </>
)

/**
 * Value and label are the same word: "Male" becomes { value: 'Male', label: 'Male' }.
 */
const genders = ['Male', 'Female', 'Other'].map(value => ({ value, label: value }))

/**
 * The three selections differ in what they do with a choice. The first writes it to gender. The
 * one for several values is given no value and drops each update. The disabled one reads gender
 * too, so it follows the first while its own updates are dropped.
 */
export function Choices() {
  // A selection is a list even where one value is chosen, and its entry can do without the label
  // that the options have.
  const [gender, setGender] = useState<TapSelection<string>>([{ value: 'Female' }])
  // The first two check boxes share this flag, and the second shows its opposite. So one of them
  // is selected at a time, and a press on either swaps them. The disabled one is given no
  // isSelected.
  const [isChecked, setChecked] = useState(true)
  return (
    <>
      <Row name="one of, several of, disabled">
        <TapSelect options={genders} value={gender} onUpdate={setGender} />
        <TapSelect options={genders} multi onUpdate={() => undefined} />
        <TapSelect options={genders} value={gender} disabled onUpdate={() => undefined} />
      </Row>
      <Row name="check boxes" style={{ gap: 8 }}>
        <CheckBox
          isSelected={isChecked}
          selectedIcon={<SquareCheckOn />}
          defaultIcon={<SquareCheckOff />}
          label="Testing for myself"
          onPress={() => setChecked(!isChecked)}
        />
        <CheckBox
          isSelected={!isChecked}
          selectedIcon={<RoundCheckOn />}
          defaultIcon={<RoundCheckOff />}
          label="A label too long for its line is cut at its end"
          onPress={() => setChecked(!isChecked)}
        />
        <CheckBox
          isDisabled
          selectedIcon={<SquareCheckOn />}
          defaultIcon={<SquareCheckOff />}
          label="Not to be had"
          onPress={() => setChecked(!isChecked)}
        />
      </Row>
    </>
  )
}
