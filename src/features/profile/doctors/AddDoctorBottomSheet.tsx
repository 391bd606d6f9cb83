/*
 * Shows a form for a doctor's name and number, which are typed or taken from a contact. `save`
 * cleans and checks them, `addOnce` sends them, and `finish` reports the doctor, closes the sheet
 * and empties the form. After a failure the texts stay, and `isInDoubt` decides whether the next
 * try first looks for the doctor in the account.
 */
import { useRef, useState, type RefObject } from 'react'
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Doctor } from '@/core/api/doctorRecords'
import { addDoctor, getDoctors } from '@/core/api/doctorsApi'
import { isRefusal } from '@/core/http/apiError'
import { showErrorToast } from '@/core/messages/toast'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { untilLogout } from '@/core/store/session'
import { useAppSelector } from '@/core/store/state'
import { compareStrings, plainName, plainTypedName } from '@/core/text'
import { selectMobileNumber } from '@/core/user/userSlice'
import { ContactBookButton } from '@/features/profile/contacts/ContactBookButton'
import { ContactPicker, type PickedContact } from '@/features/profile/contacts/ContactPicker'
import { doctorFault } from '@/features/profile/doctors/doctorFault'
import { PressableCustomButton } from '@/ui/buttons/PressableCustomButton'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'

const TITLE = 'Add Your Doctor'

type AddDoctorBottomSheetProps = {
  addDoctorSheetRef: RefObject<SheetMethods | null>
  /** Called when the doctor has been saved. The caller then fetches its doctors again. */
  onSaveDoctor: () => void
  /** Given if the caller takes the new doctor as its choice. */
  setSelectedDoctor?: (doctor: Doctor) => void
}

/** The customer adds a doctor to the account. The typed text stays until it has been saved. */
export function AddDoctorBottomSheet(props: AddDoctorBottomSheetProps) {
  const { addDoctorSheetRef, onSaveDoctor, setSelectedDoctor } = props
  const { height } = useWindowDimensions()
  // Holds the text as typed. The cleaned name is worked out in `save` and never written back, so a
  // refused text stays in the field as the customer left it.
  const [name, setName] = useState('')
  const [number, setNumber] = useState('')
  const [isPicking, setPicking] = useState(false)
  const [isSaving, run] = useOneAtATime()
  // Needed just for the lookup after a lost answer.
  const ownNumber = useAppSelector(selectMobileNumber)
  /** The answer to the last try was lost, so the doctor may have been added. */
  const isInDoubt = useRef(false)

  // Replaces both fields, whatever was typed before. The title is cut off because the field has
  // its own "Dr.", so "Dr. Rao" becomes "Rao". "Drake" stays whole, since the title must end at a
  // word boundary.
  function fill(contact: PickedContact) {
    setName(withoutTitle(plainName(contact.name)))
    setNumber(contact.phoneNumber)
    setPicking(false)
  }

  // The name is cleaned before it is checked, so the dots in "Dr. S. Rao" are no fault and "S Rao"
  // is sent. A name that consists of blanks gets past the disabled button, which looks for empty
  // texts, and is stopped here by `doctorFault`.
  function save() {
    const plain = withoutTitle(plainTypedName(name)).trim()
    const fault = doctorFault(plain, number)
    if (fault) return complain(fault)
    run(() =>
      untilLogout(addOnce(plain)).then(finish, (error: unknown) => {
        // An error that counts as a refusal leaves no doubt, and the next try posts at once. After
        // any other error the doctor may be in the account already, so the next try has to look
        // there first.
        isInDoubt.current = !isRefusal(error)
        complain('Something went wrong, please try again')
      }),
    )
  }

  // Outside of doubt the list stays empty, nothing is found and the doctor is posted directly. In
  // doubt, a doctor with the same name and number is returned as if just added, which spares the
  // account a duplicate. If the lookup itself fails, nothing is posted.
  async function addOnce(doctor_name: string) {
    const doctors = isInDoubt.current ? await getDoctors(ownNumber, 'v2') : []
    // Both name and number must match. An account can hold the number under either field, and `||`
    // also passes over an empty `mobile_number`. `String` makes the comparison with the typed text
    // work for a number value too.
    const added = doctors.find(
      doctor =>
        compareStrings(doctor.name, doctor_name) && String(doctor.mobile_number || doctor.number) === number,
    )
    return added ?? addDoctor({ doctor_name, doctor_number: number })
  }

  // The choice is reported before `onSaveDoctor`, so the caller has its new doctor when it starts
  // to fetch the list again. Without a doctor in the answer, just the saving is reported. This is
  // the one place where the typed texts are cleared.
  function finish(doctor?: Doctor) {
    isInDoubt.current = false
    if (doctor) setSelectedDoctor?.(doctor)
    onSaveDoctor()
    addDoctorSheetRef.current?.close()
    Keyboard.dismiss()
    setName('')
    setNumber('')
  }

  return (
    <AppBottomSheet ref={addDoctorSheetRef} modal title={TITLE} maxDynamicContentSize={height - 200}>
      <View style={styles.form}>
        <Heading style={styles.title}>{TITLE}</Heading>
        <InputWithIconAndLabel
          label="Doctor name"
          required
          testID="order-doctor-name"
          placeholder="Enter Name"
          autoCapitalize="words"
          autoComplete="off"
          autoCorrect={false}
          value={name}
          onChangeText={setName}
          leftIconVisible
          leftIcon={<Text>Dr.</Text>}
          rightIconVisible
          rightIcon={<ContactBookButton size={33} onPress={() => setPicking(true)} />}
        />
        <InputWithIconAndLabel
          label="Doctor Contact Number"
          required
          testID="order-doctor-number"
          placeholder="Enter number"
          keyboardType="phone-pad"
          textContentType="telephoneNumber"
          value={number}
          onChangeText={text => setNumber(held => PhoneNumberHelper.getTypedNumber(held, text))}
          leftIconVisible
          leftIcon={<Text>+91</Text>}
        />
        <PressableCustomButton
          primary
          fullWidth
          height={44}
          label="Add Doctor"
          disabled={name === '' || number === ''}
          isLoading={isSaving}
          onPress={save}
        />
      </View>
      {isPicking ? (
        <ContactPicker onClose={() => setPicking(false)} onSelectionComplete={fill} />
      ) : (
        // A second tap on the picker's "Select" would hit "Add Doctor".
        <DoubleTapShield />
      )}
    </AppBottomSheet>
  )
}

/** The field already shows "Dr.". */
const withoutTitle = (name: string) => name.replace(/^\s*(dr|doctor)\b[.\s]*/i, '')

const complain = (text: string) => showErrorToast(text, 'top')

const styles = StyleSheet.create({
  form: { gap: 20, paddingTop: 8 },
  title: { fontSize: 18, lineHeight: 26 },
})
