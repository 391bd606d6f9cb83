/*
 * Draws the form that adds a family member or edits one. The route's `relative` decides which: if
 * `memberIn` finds a member in it, the form edits that member, otherwise it adds one.
 * `useMemberForm` holds the fields, their errors and the requests, and gets `goBack` to leave the
 * screen. The inputs report through `change`, while this component keeps just the question before
 * a removal.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { toastAlertMessage } from '@/core/messages/snackbar'
import type { ScreenProps } from '@/core/navigation/routes'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { CapitalizeFirstLetter } from '@/core/text'
import { GENDER_MAP, relationshipOptions } from '@/core/user/memberOptions'
import { memberIn } from '@/features/profile/personal-details/familyMemberFields'
import { GenderChoice } from '@/features/profile/personal-details/GenderChoice'
import { useMemberForm } from '@/features/profile/personal-details/useFamilyMemberForm'
import { CommonDialog } from '@/ui/dialogs/CommonDialog'
import { DateSelector } from '@/ui/forms/DateSelector'
import { FieldValue, FormField } from '@/ui/forms/FormField'
import { FormScreen } from '@/ui/forms/FormScreen'
import { FormSubmit } from '@/ui/forms/FormSubmit'
import { HeaderAction } from '@/ui/forms/HeaderAction'
import { SingleSelector } from '@/ui/forms/SingleSelector'
import { AppInput } from '@/ui/inputs/AppInput'
import { Colors } from '@/ui/kit/colors'
import { Bin } from '@/ui/pictures/signs'

/**
 * Counts characters and not digits, so spaces or a plus sign use it up too.
 */
const LONGEST_NUMBER = 20
/**
 * The order here is the order of the choices. `as const` keeps the letters as literal types, so
 * they can index `GENDER_MAP`.
 */
const GENDERS = (['m', 'f', 'o'] as const).map(value => ({ value, label: GENDER_MAP[value].label }))

/**
 * A short form for a family member, without their health details. The general profile of a customer without a family
 * opens it, and the configuration can; everybody else opens `EditMemberScreen`.
 */
export function FamilyMemberEdit({ navigation, route }: ScreenProps<'FamilyMemberEdit'>) {
  // Read once, when the screen mounts. The member stays the same object through all renders, and
  // later changes of the route's params don't reach the form.
  const [member] = useState(() => memberIn(route.params?.relative))
  const form = useMemberForm(member, navigation.goBack)
  const { fields, errors, change } = form
  const [isAskingToRemove, setAskingToRemove] = useState(false)

  // The question closes before the request starts; after that, the header button shows the
  // progress through `isRemoving`. The check satisfies the types, since the button that asks isn't
  // there without a member.
  function remove() {
    setAskingToRemove(false)
    if (member) form.remove(member.id)
  }

  // The selector gets an empty label because `renderValue` draws the chosen relationship itself,
  // with a capital letter. A pick that isn't an object changes nothing. Both ways of declining the
  // removal just close the question, and `remove` runs from the dialog's confirming button alone.
  return (
    <FormScreen
      title={member ? 'Edit Information' : 'Add family member'}
      action={
        // The account holder can only be deleted with the account.
        member &&
        member.relationship !== 'self' && (
          <HeaderAction
            label="Delete"
            color={Colors.red100}
            icon={<Bin size={16} color={Colors.red100} />}
            isBusy={form.isRemoving}
            onPress={() => setAskingToRemove(true)}
          />
        )
      }
    >
      <FormField label="Relationship *" error={errors.relationship}>
        <SingleSelector
          titleText="Relationship"
          selectableValues={relationshipOptions}
          selectedValue={{ value: fields.relationship, label: '' }}
          onSelect={picked => typeof picked === 'object' && change({ relationship: String(picked.value) })}
          buttonProps={{ accessibilityLabel: `Relationship ${fields.relationship}` }}
          renderValue={() => (
            <FieldValue
              value={CapitalizeFirstLetter(fields.relationship)}
              placeholder="Select relationship"
            />
          )}
        />
      </FormField>
      <FormField label="Name *" error={errors.name}>
        <AppInput
          accessibilityLabel="Name"
          placeholder="Member's name"
          autoCapitalize="words"
          autoCorrect={false}
          value={fields.name}
          onChangeText={name => change({ name })}
          style={styles.input}
        />
      </FormField>
      <FormField label="Date of birth" error={errors.dob}>
        <DateSelector date={fields.dob} updateDate={form.updateDate} />
      </FormField>
      <FormField label="Mobile number" error={errors.mobileNumber}>
        <AppInput
          accessibilityLabel="Mobile number"
          placeholder="Mobile number (if any)"
          keyboardType="phone-pad"
          textContentType="telephoneNumber"
          autoComplete="off"
          maxLength={LONGEST_NUMBER}
          value={fields.mobileNumber}
          onChangeText={typed => change({ mobileNumber: numberAfter(fields.mobileNumber, typed) })}
          style={styles.input}
        />
      </FormField>
      <FormField label="Gender *" error={errors.gender}>
        <GenderChoice options={GENDERS} value={fields.gender} onChoose={gender => change({ gender })} />
      </FormField>
      <FormSubmit buttonText="Save" isLoading={form.isSaving} onSubmit={form.submitForm} />
      <CommonDialog
        isVisible={isAskingToRemove}
        closeModal={() => setAskingToRemove(false)}
        heading="Are you sure you want to remove this member?"
        noAction={() => setAskingToRemove(false)}
        yesAction={remove}
        yesActionText="DELETE"
      />
    </FormScreen>
  )
}

/**
 * Gives the number that the form holds after an edit. The field shows the held number and not the
 * raw text, so whatever this returns replaces what was typed.
 */
function numberAfter(held: string, typed: string) {
  const number = PhoneNumberHelper.getTypedNumber(held, typed)
  // A number that is still incomplete passes without a message, as otherwise the customer would be
  // interrupted while typing. Just a number that can't become valid any more goes on to the helper
  // that can show a toast.
  if (PhoneNumberHelper.canBecomeValid(number)) return number
  return PhoneNumberHelper.getValidPhoneNumberWithFeedback(held, typed, toastAlertMessage)
}

const styles = StyleSheet.create({
  input: { width: '100%', marginTop: 8 },
})
