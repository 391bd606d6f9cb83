import type { ImportedContact } from '@/core/user/userSlice'

/** Those whose name holds the text, in the order of their characters' codes: capitals come first. */
export function findContacts(contacts: ImportedContact[] | undefined, text: string): ImportedContact[] {
  const sought = text.toLowerCase()
  return (contacts ?? [])
    .filter(({ name }) => name.toLowerCase().includes(sought))
    .sort((one, other) => Number(one.name > other.name) - Number(one.name < other.name))
}
