/*
 * Lets the customer type a doctor's name and optional number, or fill them from the phone's
 * contacts. The text of both fields lives in `useCustomerAutocompleteList`, which also supplies
 * the suggestions and holds the errors. Typing, a tapped suggestion and the contact picker all
 * write to that hook, and saving reads from it, builds a doctor, checks it and hands it to
 * `onSave`.
 */
import { useRef, useState } from 'react'
import { Keyboard, ScrollView, StyleSheet, View, type TextInput } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { useAppSelector } from '@/core/store/state'
import { selectImportedContacts } from '@/core/user/userSlice'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import { typedDoctor, validateDoctorDetails } from '@/features/member-details/doctor/doctorRules'
import { Information } from '@/features/member-details/doctor/pictures/doctorSigns'
import { useFocusSoon } from '@/features/member-details/doctor/sheet/useFocusSoon'
import { AutoCompleteList } from '@/features/member-details/doctor/suggestions/AutoCompleteList'
import {
  useCustomerAutocompleteList,
  type GivenDetails,
} from '@/features/member-details/doctor/suggestions/useCustomerAutocompleteList'
import { ContactBookButton } from '@/features/profile/contacts/ContactBookButton'
import { ContactPicker } from '@/features/profile/contacts/ContactPicker'
import { findContacts } from '@/features/profile/contacts/findContacts'
import { mayReadContacts } from '@/features/profile/contacts/getUpdateContacts'
import { AppButton } from '@/ui/buttons/AppButton'
import { DoubleTapShield } from '@/ui/dialogs/DoubleTapShield'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * Limits the name field; the check on saving just asks that the name is not empty.
 */
const LONGEST_NAME = 40

type DoctorFormProps = { start: DoctorDetails; isLoading: boolean; onSave: (doctor: DoctorDetails) => void }

export function DoctorForm({ start, isLoading, onSave }: DoctorFormProps) {
  const contacts = useAppSelector(selectImportedContacts)
  // Searches the contacts already in the store. It is async because the hook expects a promise
  // with a `result`.
  const suggest = async (name: string) => ({ result: findContacts(contacts, name) })
  // Without imported contacts the hook gets no lookup function at all, rather than one that finds
  // nothing.
  const {
    customerDetails,
    customerList,
    err,
    updateErr,
    updateCustomerDetails,
    onCustomerSelection,
    closeCustomerList,
  } = useCustomerAutocompleteList({
    start: { name: start.name ?? '', phoneNumber: start.phoneNumber ?? '' },
    getCustomerDetails: contacts?.length ? suggest : undefined,
    errorMessage: "Couldn't load doctors",
    // Errors that the hook reports here are dropped, since the doctor can still be typed in by
    // hand.
    showError: () => undefined,
  })
  const { name, phoneNumber } = customerDetails
  // Goes to true once a contact has supplied a number, and later typing does not set it back.
  const [isAutoCompleted, setAutoCompleted] = useState(start.isAutoCompleted ?? false)
  const [isContactPickerVisible, setContactPickerVisible] = useState(false)
  // Lower edge of the name field inside the scrolled content, measured on layout. The suggestions
  // hang from it, so they move down when an error line makes the field taller.
  const [nameBottom, setNameBottom] = useState(0)
  const nameField = useRef<TextInput>(null)
  const phoneField = useRef<TextInput>(null)
  // Starts at the first thing still to be filled in. Coming from the search with "Rao", the name
  // is there and the phone field gets the focus; with no name, the name field does.
  useFocusSoon(start.name ? phoneField : nameField)

  // Hands over an empty set of errors with each edit, so messages from the last attempt to save do
  // not stay beside changed text.
  function type(details: GivenDetails) {
    updateCustomerDetails(details)
    updateErr({})
  }

  /** Fills the form from a contact, or from the last row of the suggestions, which has only the typed name. */
  function fill({ name: picked = '', formattedPhoneNumber }: GivenDetails) {
    // A pick without a formatted number keeps the number in the form: with "98765" typed, tapping
    // the last row changes the name and leaves "98765" alone.
    onCustomerSelection({
      name: picked.trim(),
      phoneNumber: formattedPhoneNumber ?? phoneNumber,
      isAutoCompleted: true,
    })
    // The last row gives just the name that was typed, so it must not mark the doctor as filled
    // from a contact.
    if (formattedPhoneNumber) setAutoCompleted(true)
    setContactPickerVisible(false)
  }

  // The keyboard goes first, so that it does not stand over the system's question or the picker.
  // If access is refused, the picker stays closed and nothing else changes.
  async function openContactPicker() {
    Keyboard.dismiss()
    const isGranted = await mayReadContacts()
    // Wait until the system's question has gone.
    requestAnimationFrame(() => setContactPickerVisible(isGranted))
  }

  // The check runs on the built doctor, whose texts are already trimmed, so a name of blanks
  // fails. An empty number passes, while "12345" gives the 10 digit error and stops here. `onSave`
  // and the event run just for a valid doctor; the event carries the number as it stands in the
  // field.
  function save() {
    const doctor = typedDoctor({ name, phoneNumber, isAutoCompleted })
    if (!validateDoctorDetails(doctor, updateErr)) return
    onSave(doctor)
    sendToAllButFirebase(EventNames.appMemberDoctorTrustNewDoctorAdded, {
      doctorName: doctor.name,
      doctorNumber: phoneNumber,
    })
  }

  // With "handled", a tap on a suggestion or on "Save" counts at once even while the keyboard is
  // up. The suggestions come after the name field in the tree but take no room there, being placed
  // absolutely. The picker and the tap shield replace each other, so closing the picker mounts a
  // fresh shield.
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <View onLayout={({ nativeEvent: { layout } }) => setNameBottom(layout.y + layout.height)}>
          <InputWithIconAndLabel
            ref={nameField}
            label="Name"
            required
            testID="order-doctor-name"
            placeholder="Enter name"
            maxLength={LONGEST_NAME}
            autoCapitalize="words"
            autoComplete="off"
            autoCorrect={false}
            value={name}
            onChangeText={text => type({ name: text })}
            onBlur={closeCustomerList}
            error={err.name}
            showTextError
            rightIconVisible
            rightIcon={<ContactBookButton onPress={() => void openContactPicker()} />}
          />
        </View>
        <AutoCompleteList
          customerList={customerList}
          onCustomerSelection={fill}
          style={[styles.suggestions, { top: nameBottom }]}
        />
        <Hint>Will be displayed in the report</Hint>
        <InputWithIconAndLabel
          ref={phoneField}
          label="Phone Number"
          testID="order-doctor-number"
          placeholder="Enter phone number"
          keyboardType="phone-pad"
          autoComplete="off"
          value={phoneNumber}
          onChangeText={text => type({ phoneNumber: PhoneNumberHelper.getTypedNumber(phoneNumber, text) })}
          error={err.phoneNumber}
          showTextError
          leftIconVisible
          leftIcon={<Text style={[styles.prefix, !phoneNumber && styles.idlePrefix]}>+91 </Text>}
          customInputStyle={styles.number}
        />
        <Hint>Will be used to share the report</Hint>
        <View testID="add_doctor" style={styles.save}>
          <AppButton type="primary" size="large" label="Save" isLoading={isLoading} onPress={save} />
        </View>
      </ScrollView>
      {isContactPickerVisible ? (
        <ContactPicker onClose={() => setContactPickerVisible(false)} onSelectionComplete={fill} />
      ) : (
        // "Save" stands where the search's last row and the picker's "Select" were.
        <DoubleTapShield />
      )}
    </>
  )
}

const Hint = ({ children }: { children: string }) => (
  <View style={styles.hint}>
    <Information size={H(14)} color={Colors.grey80} />
    <Text style={styles.hintText}>{children}</Text>
  </View>
)

/**
 * `suggestions` is passed to the list after its own style, so its `maxHeight` of 200 wins over the
 * 300 there, and `zIndex` lifts it above the fields below. `flexGrow` on the form and the
 * automatic top margin on `save` push the button to the bottom when there is room to spare.
 */
const styles = StyleSheet.create({
  form: { flexGrow: 1, padding: H(16) },
  suggestions: {
    position: 'absolute',
    zIndex: 1,
    left: H(16),
    right: H(16),
    maxHeight: 200,
    marginTop: H(4),
  },
  hint: { flexDirection: 'row', alignItems: 'center', gap: H(4), margin: H(8), marginBottom: H(18) },
  hintText: { flex: 1, color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: H(11) },
  prefix: { fontSize: H(14) },
  idlePrefix: { color: Colors.stone },
  number: { paddingLeft: H(4) },
  save: { marginTop: 'auto', alignItems: 'center' },
})
