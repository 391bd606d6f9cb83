/*
 * Reads the listed fields of the phone's contacts in one call and replaces what is missing by an
 * empty text or list. A number without text stays in the list as an empty one, so the others keep
 * their positions.
 */
import { Contact, ContactField } from 'expo-contacts'
import type { AddressBook } from './addressBook.types'

export const addressBook: AddressBook = {
  async readAll() {
    const { GIVEN_NAME, MIDDLE_NAME, FAMILY_NAME, THUMBNAIL, PHONES } = ContactField
    const entries = await Contact.getAllDetails([GIVEN_NAME, MIDDLE_NAME, FAMILY_NAME, THUMBNAIL, PHONES])
    return entries.map(({ id, givenName, middleName, familyName, thumbnail, phones }) => ({
      id,
      givenName: givenName ?? '',
      middleName: middleName ?? '',
      familyName: familyName ?? '',
      thumbnail: thumbnail ?? '',
      // Whatever the library's type says, both phones may give null for the list.
      numbers: phones?.map(({ number }) => number ?? '') ?? [],
    }))
  },
}
