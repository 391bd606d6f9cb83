/*
 * Draws the rows for a member's personal details and keeps no state of its own. Values come from
 * `formData`, and edits go back through `handleChange`. The parent also holds which list is open
 * and whether the date picker is shown. The relationship "self" changes the rows: it adds the
 * e-mail address, fixes the relationship and, in edit mode, locks the contact number.
 */
import dayjs from 'dayjs'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { toTitleCase } from '@/core/text'
import { relationshipOptions } from '@/core/user/memberOptions'
import { ChoiceRow, DialogRow, InputRow, Panel } from '@/features/health-profile/member-editor/formRows'
import {
  BLOOD_TYPES,
  calculateAge,
  isValidBloodType,
  OTHER_BLOOD_TYPE,
  type HandleChange,
  type MemberFormData,
} from '@/features/health-profile/member-editor/memberForm'
import { SelectButton, SelectButtonStraight } from '@/features/health-profile/member-editor/SelectButtons'

type PersonalInfoProps = {
  formData: MemberFormData
  handleChange: HandleChange
  setShowDatePicker: (isShown: boolean) => void
  /** The field whose options are open. */
  accordian: string
  /**
   * Takes an empty text to close the open list.
   */
  setAccordian: (field: string) => void
  isEditMode: boolean
}

export function PersonalInfo(props: PersonalInfoProps) {
  const { formData, handleChange, setShowDatePicker, accordian, setAccordian, isEditMode } = props
  const { name, dob, gender, email, bloodType, contactNo, relationship } = formData
  const isSelf = relationship === 'self'
  // A blood type outside the list shares the form's one field with the listed ones. So "Hh" is
  // handed on as typed text, while "O+" and the bare "Other" give an empty text field.
  const typedBloodType = isValidBloodType(bloodType) ? '' : bloodType
  // The props that tie a `ChoiceRow` to `accordian`. Opening "gender" while "bloodType" is open
  // replaces the held name, so both rows change at once.
  const list = (field: string) => ({
    isOpen: accordian === field,
    setOpen: (isOpen: boolean) => setAccordian(isOpen ? field : ''),
  })
  // Without a date this stays null, not an empty text, because `DialogRow` shows its placeholder
  // only for null or undefined. With 2 April 1990 and an age of 30 it reads "02 Apr 1990 (30)".
  const born = dob && `${dayjs(dob).format('DD MMM YYYY')} (${calculateAge(dob)})`

  return (
    <Panel>
      <InputRow
        label="Full Name"
        isRequired
        placeholder="John"
        autoCapitalize="words"
        autoCorrect={false}
        value={name}
        onChangeText={text => handleChange('name', text)}
      />
      <DialogRow
        label="Date of Birth"
        isRequired
        value={born}
        placeholder="DD / MMM / YYYY"
        onPress={() => setShowDatePicker(true)}
      />
      <ChoiceRow label="Gender" isRequired value={gender} placeholder="Select" {...list('gender')}>
        {['Male', 'Female'].map(value => (
          <SelectButton key={value} field="gender" selected={gender === value} {...{ value, handleChange }} />
        ))}
      </ChoiceRow>
      {isSelf && (
        <InputRow
          label="Email"
          multiline
          // A long address wraps, but the customer can't add a line break.
          submitBehavior="blurAndSubmit"
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          value={email}
          onChangeText={text => handleChange('email', text)}
        />
      )}
      <ChoiceRow label="Blood Type" value={bloodType} placeholder="Not Set" {...list('bloodType')}>
        {BLOOD_TYPES.map(value => {
          const isOther = value === OTHER_BLOOD_TYPE
          // An empty blood type also counts as "Other". This keeps the text field in place while
          // the customer erases the last typed letter. Typing a listed type such as "A+" selects
          // that option instead, and the text field goes away.
          const selected = bloodType === value || (isOther && !isValidBloodType(bloodType))
          return (
            <SelectButtonStraight
              key={value}
              field="bloodType"
              renderTextField={isOther && selected}
              initialTextFieldValue={isOther ? typedBloodType : undefined}
              {...{ value, handleChange, selected }}
            />
          )
        })}
      </ChoiceRow>
      <InputRow
        label="Contact No."
        placeholder="000-000-0000"
        keyboardType="phone-pad"
        editable={!(isSelf && isEditMode)}
        value={contactNo}
        onChangeText={text => handleChange('contactNo', PhoneNumberHelper.getTypedNumber(contactNo, text))}
      />
      <ChoiceRow
        label="Relationship"
        value={toTitleCase(relationship)}
        placeholder="Select"
        isFixed={isSelf}
        {...list('relationship')}
      >
        {relationshipOptions.map(({ value }) => (
          <SelectButtonStraight
            key={value}
            field="relationship"
            capitalizeLabel
            selected={relationship === value}
            {...{ value, handleChange }}
          />
        ))}
      </ChoiceRow>
    </Panel>
  )
}
