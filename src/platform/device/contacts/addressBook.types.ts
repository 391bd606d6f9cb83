/** A text that the entry lacks is empty. */
export type DeviceContact = {
  id: string
  givenName: string
  middleName: string
  familyName: string
  /** The address of its small picture. */
  thumbnail: string
  /** In the book's order, and as it writes them. */
  numbers: string[]
}

/** The phone's contacts. Reading them fails without the permission "contacts". */
export type AddressBook = { readAll(): Promise<DeviceContact[]> }
