import type { ImportedContact } from '@/core/user/userSlice'

/** Finds the contacts whose names contain the text. They are sorted by character codes, so capitals come first. */
export function findContacts(contacts: ImportedContact[] | undefined, text: string): ImportedContact[] {
  const sought = text.toLowerCase()
  return (contacts ?? [])
    .filter(({ name }) => name.toLowerCase().includes(sought))
    .sort((one, other) => Number(one.name > other.name) - Number(one.name < other.name))
}
