/** An empty text means that the entry lacks it. */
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
