import { FlashList } from '@shopify/flash-list'
import { useEffect, useState } from 'react'
import { Keyboard, StyleSheet, TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { selectImportedContacts, type ImportedContact } from '@/core/user/userSlice'
import { findContacts } from '@/features/profile/contacts/findContacts'
import { getUpdateContacts } from '@/features/profile/contacts/getUpdateContacts'
import { UserSelectionCard } from '@/features/profile/contacts/UserSelectionCard'
import { dismissKeyboardOnDrag } from '@/platform/device/input/pressing'
import { DarkClock } from '@/ui/bars/DarkClock'
import { BasePressable } from '@/ui/basics/BasePressable'
import { SheetTextInput } from '@/ui/basics/SheetTextInput'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { ScreenModal } from '@/ui/dialogs/ScreenModal'
import { AppInput } from '@/ui/inputs/AppInput'
import { Colors } from '@/ui/kit/colors'
import { FormBack } from '@/ui/pictures/signs'
import { Heading } from '@/ui/text/Heading'

const TITLE = 'Select Contact'
const BUTTON = { width: 310, height: 70, lift: 30 }
/** Without this, the list would still show the row that was on top before a search. */
const STARTS_AT_TOP = { disabled: true }

export type PickedContact = ImportedContact & { phoneNumber: string }

/** The caller hides the picker after either call. */
type ContactPickerProps = { onClose: () => void; onSelectionComplete: (contact: PickedContact) => void }

/** Covers the whole app. The customer chooses one of the phone's contacts. */
export function ContactPicker({ onClose, onSelectionComplete }: ContactPickerProps) {
  const insets = useSafeAreaInsets()
  const dispatch = useAppDispatch()
  const contacts = useAppSelector(selectImportedContacts)
  const [searchText, setSearchText] = useState('')
  const [chosen, setChosen] = useState<ImportedContact>()
  const shown = findContacts(contacts, searchText)

  useEffect(() => void dispatch(getUpdateContacts()), [dispatch])

  function toggle(contact: ImportedContact) {
    Keyboard.dismiss()
    setChosen(before => (before?.recordId === contact.recordId ? undefined : contact))
  }

  return (
    <ScreenModal
      aria-label={TITLE}
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <DarkClock />
      <View style={[styles.window, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <View style={styles.header}>
          <BasePressable accessibilityLabel="Back" testID="go-back" onPress={onClose}>
            <FormBack size={52} />
          </BasePressable>
          <Heading testID="select-contact-header" style={styles.title}>
            {TITLE}
          </Heading>
        </View>
        {/* A sheet behind the picker must not move with this field's keyboard. */}
        <SheetTextInput value={TextInput}>
          <AppInput
            noShadow
            width="auto"
            accessibilityLabel="Search Contacts"
            testID="search-contacts"
            placeholder="Search Contacts"
            autoCorrect={false}
            returnKeyType="search"
            value={searchText}
            onChangeText={setSearchText}
            style={styles.search}
          />
        </SheetTextInput>
        <FlashList
          data={shown}
          // The list doesn't redraw a row for a new position alone.
          extraData={shown}
          keyExtractor={({ recordId }) => recordId}
          renderItem={({ item, index }) => (
            <UserSelectionCard
              isSelected={item.recordId === chosen?.recordId}
              onSelection={() => toggle(item)}
              avatarSource={item.avatar}
              text1={item.name}
              text2={item.mobile_number}
              buttonProps={{ testID: `select-user-${index}` }}
            />
          )}
          maintainVisibleContentPosition={STARTS_AT_TOP}
          keyboardShouldPersistTaps="handled"
          {...dismissKeyboardOnDrag}
          contentContainerStyle={styles.rows}
        />
        {chosen && (
          <View style={[styles.select, { bottom: insets.bottom + BUTTON.lift }]}>
            <SubmitButton
              buttonText="Select"
              testID="select"
              onSubmit={() => onSelectionComplete({ ...chosen, phoneNumber: chosen.formattedPhoneNumber })}
            />
          </View>
        )}
      </View>
    </ScreenModal>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: Colors.white },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  title: { flex: 1, fontSize: 18 },
  search: { height: 48, marginHorizontal: 16, marginBottom: 4, paddingHorizontal: 16, borderRadius: 12 },
  // Rows can scroll clear of the button.
  rows: { paddingHorizontal: 16, paddingBottom: BUTTON.lift + BUTTON.height },
  select: {
    position: 'absolute',
    alignSelf: 'center',
    width: BUTTON.width,
    maxWidth: '90%',
    height: BUTTON.height,
  },
})
