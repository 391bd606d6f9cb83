/*
 * Runs the import of contacts against a fresh store and checks which contacts end up in it. The
 * address book, and where needed the permissions, are replaced by spies.
 */
import { getUpdateContacts } from '@/features/profile/contacts/getUpdateContacts'
import { addressBook } from '@/platform/device/contacts/addressBook'
import { permissions } from '@/platform/device/permissions'
import { freshStore } from '@/testing/freshStore'

/**
 * The returned function keeps using one store, so a second import meets the list that the first
 * one left. A single import is written `start()()`.
 */
function start() {
  const store = freshStore()
  return async (options?: { silentOnFailure: boolean }) => {
    await store.dispatch(getUpdateContacts(options))
    return store.getState().user.importedContacts
  }
}

/**
 * Returns the spy, so that a test can let a later read fail.
 */
const withNumbers = (numbers: string[]) =>
  jest
    .spyOn(addressBook, 'readAll')
    .mockResolvedValue([
      { id: '1', givenName: 'Amma', middleName: '', familyName: '', thumbnail: '', numbers },
    ])

afterEach(() => jest.restoreAllMocks())

// In the seventh row the second number would do, but the first starts with 5, so the contact is
// dropped.
test.each([
  [['+91 98450-11223'], ['9845011223']],
  [['098450 11223'], ['9845011223']],
  [['919845011223'], ['9845011223']],
  [['91984501122'], []],
  [['984501122'], []],
  [['98450.11223'], []],
  [['5845011223', '9845011223'], []],
  [[''], []],
  [[], []],
])('a contact with %j is imported as %j', async (numbers, expected) => {
  withNumbers(numbers)
  expect((await start()())?.map(contact => contact.formattedPhoneNumber)).toEqual(expected)
})

// The name ends in a blank because the empty family name is still joined on after one.
test('a failed read keeps the former list', async () => {
  const read = withNumbers(['9845011223'])
  const importContacts = start()
  await importContacts()
  read.mockRejectedValue(new Error('failed'))
  expect(await importContacts()).toMatchObject([{ name: 'Amma ' }])
})

// The list is emptied before the permission is asked for. It holds one contact again after
// "limited", but stays empty if the request is refused or, with `silentOnFailure`, never made.
test.each([
  ['is granted in part', 'limited', false, 1],
  ['stays refused', 'blocked', false, 0],
  ['must not be asked for', 'granted', true, 0],
] as const)('a permission that was taken back and %s', async (_name, answer, silentOnFailure, kept) => {
  withNumbers(['9845011223'])
  const importContacts = start()
  await importContacts()
  jest.spyOn(permissions, 'check').mockResolvedValue('denied')
  jest.spyOn(permissions, 'request').mockResolvedValue(answer)
  expect(await importContacts({ silentOnFailure })).toHaveLength(kept)
})
