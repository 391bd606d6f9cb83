import { act, screen, userEvent, within } from '@testing-library/react-native'
import { createRef, useState } from 'react'
import type { Role } from 'react-native'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import type { CustomerRelation, MembersList, RecordId } from '@/core/api/customerRecords'
import { logoutUser } from '@/core/auth/authSlice'
import { Toast } from '@/core/messages/toast'
import { getPatientMemberList } from '@/core/user/userOperations'
import { updateUser } from '@/core/user/userSlice'
import { FamilySheets } from '@/features/profile/family/FamilySheets'
import { MergeModal } from '@/features/profile/family/merge/MergeModal'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { openRoutes, showScreen } from '@/testing/showScreen'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

jest.mock('@/analytics/EventBroadcaster')

const FARHAN = { id: 7, first_name: 'Farhan', last_name: 'Qureshi', gender: 'male', age: 42 }
const member = (id: number, name: string, fields: Partial<CustomerRelation> = {}): CustomerRelation => ({
  id,
  name,
  relationship: 'parent',
  gender: 'f',
  age: 68,
  ...fields,
})
const ZAINAB = member(1, 'Zainab')
const BEGUM = member(2, 'Begum')
const NOOR = member(3, 'Noor', { relationship: 'child', age: 5 })
const LATIF = member(4, 'Latif', { relationship: 'child', age: 9 })

let store: ReturnType<typeof freshStore>
let answer: (request: SentRequest) => Answer | Promise<Answer>
let sent: SentRequest[]

beforeAll(loadSheets)
beforeEach(() => {
  jest.useFakeTimers()
  answer = () => [500]
  sent = pretendServer(request => answer(request))
  store = freshStore()
  jest.spyOn(Toast, 'show').mockReset()
})

afterEach(() => jest.clearAllTimers())

const tell = (list: MembersList) =>
  act(async () => void store.dispatch(getPatientMemberList.fulfilled(list, '')))

async function showFamily(list: MembersList) {
  store.dispatch(updateUser(FARHAN))
  store.dispatch(getPatientMemberList.fulfilled(list, ''))
  const sheet = createRef<SheetMethods>()
  await showScreen(<FamilySheets familyAndFriendsSheetRef={sheet} />, {
    name: 'Profile',
    store,
    leadsTo: ['GeneralProfileEdit', 'HealthProfileEditMemberScreen'],
  })
  await act(async () => sheet.current?.present())
}

const sheet = (name: string) => within(screen.getByLabelText(name))
const MERGE = 'Select profiles to merge'
const PRIMARY = 'Choose Primary Profile'
const DELETE = 'Select profiles to delete'

type Place = ReturnType<typeof sheet>
const press = (name: string, place: Place, role: Role = 'button') =>
  userEvent.press(place.getByRole(role, { name: saying(name) }))
const choose = async (names: RegExp[], place: Place, role: Role = 'checkbox') => {
  for (const name of names) await userEvent.press(place.getByRole(role, { name: saying(name) }))
}

/** The sheet's handle does the same as dragging the sheet down. */
const drag = (name: string) => userEvent.press(sheet(name).getAllByRole('button', { name: 'Close' })[0]!)
const pressClose = (name: string) =>
  userEvent.press(sheet(name).getAllByRole('button', { name: 'Close' }).at(-1)!)

async function openFromMenu(entry: string) {
  await press('Family options', screen)
  await press(entry, screen, 'menuitem')
}

const toast = () => jest.mocked(Toast.show).mock.lastCall?.[0]
const events = () =>
  jest
    .mocked(EventBroadcaster)
    .mock.calls.map(([{ eventNameObject }]) =>
      Object.keys(EventNames).find(key => EventNames[key as keyof typeof EventNames] === eventNameObject),
    )
const requests = () =>
  sent.map(({ method, address, body }) => [method, address.replace(/.*relation/, ''), body])

test('the family is listed under its suggestions, without those who are being merged away', async () => {
  await showFamily({
    members: [ZAINAB, BEGUM, NOOR],
    member_groups: [{ customer: 7, members: [3], match_algo_version: 'v1' }],
    member_groups_under_merge: [{ master_member: 1, merge_members: [2] }],
  })
  await act(async () => void store.dispatch(updateUser({ membersUnderMerge: [2] })))
  const family = sheet('Family and Friends')
  expect(
    family.getAllByRole('button', { name: /^Edit / }).map(each => each.props.accessibilityLabel),
  ).toEqual(['Edit Farhan Qureshi', 'Edit Zainab', 'Edit Noor'])
  expect(family.getByText('Zainab’s profile was merged')).toBeVisible()
  expect(family.getByText('Noor has 1 profiles. Do you want to merge them?')).toBeVisible()
  for (const box of family.getAllByRole('checkbox')) expect(box).toBeChecked()
})

test('a member who is being merged away is in no suggestion: another merge could remove the other one', async () => {
  const suggestion = { members: [1, 2], match_algo_version: 'v1' }
  answer = () => [
    200,
    {
      members: [ZAINAB, BEGUM, NOOR],
      member_groups: [suggestion],
      member_groups_under_merge: [{ master_member: 2, merge_members: [1] }],
    },
  ]
  await showFamily({ members: [ZAINAB, BEGUM, NOOR], member_groups: [suggestion] })
  await press('Merge Profiles', screen)
  await choose([/^Begum/], sheet(PRIMARY), 'radio')
  await press('Confirm', sheet(PRIMARY))
  expect(screen.getByText('Begum’s profile was merged')).toBeVisible()
  expect(screen.queryByRole('button', { name: saying('Merge Profiles') })).toBeNull()
})

test('a suggestion about other people starts with their ticks', async () => {
  const suggest = (members: number[]) => ({
    members: [ZAINAB, BEGUM, NOOR],
    member_groups: [{ members, match_algo_version: 'v1' }],
  })
  await showFamily(suggest([1, 2]))
  await choose([/^Begum/], screen)
  expect(screen.getByRole('button', { name: saying('Merge Profiles') })).toBeDisabled()
  await tell(suggest([2, 3]))
  expect(screen.getByRole('checkbox', { name: /^Begum/ })).toBeChecked()
  expect(screen.getByRole('button', { name: saying('Merge Profiles') })).toBeEnabled()
})

test.each([
  [
    'the customer’s own record',
    'Edit Farhan Qureshi',
    ['Profile', 'GeneralProfileEdit'],
    { from: 'Profile' },
  ],
  ['a member', 'Edit Noor', ['HealthProfileEditMemberScreen'], { userId: 3, from: 'HealthProfile' }],
  ['a new member', 'Add New Member', ['HealthProfileEditMemberScreen'], { from: 'Profile' }],
])('the way to the form of %s', async (_who, button, routes, params) => {
  await showFamily({ members: [NOOR] })
  await press(button, screen)
  expect(openRoutes()?.map(({ name }) => name)).toEqual(routes)
  expect(openRoutes()?.at(-1)?.params).toEqual(params)
})

test('only ticks of listed people count', async () => {
  answer = ({ method }) => (method === 'DELETE' ? [204] : [200, { members: [ZAINAB] }])
  await showFamily({ members: [ZAINAB, BEGUM, NOOR] })
  await openFromMenu('Delete Members')
  await choose([/^Begum/, /^Noor/], sheet(DELETE))
  await drag(DELETE)
  await tell({ members: [ZAINAB, NOOR] })
  await openFromMenu('Delete Members')
  expect(sheet(DELETE).getByRole('checkbox', { name: /^Noor/ })).toBeChecked()
  await press('Delete', sheet(DELETE))
  expect(requests()[0]).toEqual(['DELETE', '/?members=3', undefined])
  expect(toast()).toMatchObject({ text1: '1 Members deleted successfully' })
  expect(screen.queryByLabelText(DELETE)).toBeNull()

  await openFromMenu('Merge Profiles')
  await choose([/^Farhan/, /^Zainab/], sheet(MERGE))
  await tell({ members: [NOOR] })
  expect(sheet(MERGE).getByRole('button', { name: saying('Merge Profiles') })).toBeDisabled()
})

test('after a logout, no message tells of a deletion, and nothing is fetched', async () => {
  let succeed = (_answer: Answer) => {}
  answer = () => new Promise(resolve => (succeed = resolve))
  await showFamily({ members: [BEGUM, NOOR] })
  await openFromMenu('Delete Members')
  await choose([/^Begum/], sheet(DELETE))
  await press('Delete', sheet(DELETE))
  await act(async () => void store.dispatch(logoutUser()))
  await act(async () => succeed([204]))
  expect(toast()).toBeUndefined()
  expect(sent).toHaveLength(1)
})

test('people without an age can be merged, old records without the field can’t', async () => {
  const { age: _, ...old } = BEGUM
  await showFamily({ members: [{ ...ZAINAB, age: null }, old] })
  await openFromMenu('Merge Profiles')
  expect(sheet(MERGE).getByText('Female • Parent')).toBeVisible()
  expect(sheet(MERGE).getAllByRole('checkbox')).toHaveLength(2)
  await pressClose(MERGE)
  await openFromMenu('Delete Members')
  expect(sheet(DELETE).getAllByRole('checkbox')).toHaveLength(2)
})

test('before the customer’s record has come nobody can be merged into them', async () => {
  await showFamily({ members: [ZAINAB, BEGUM] })
  await act(async () => void store.dispatch(updateUser({ id: undefined })))
  await openFromMenu('Merge Profiles')
  expect(sheet(MERGE).getAllByRole('checkbox')).toHaveLength(2)
})

test('when the customer takes part, only their profile can remain', async () => {
  answer = () => [400]
  await showFamily({ members: [ZAINAB, BEGUM] })
  await openFromMenu('Merge Profiles')
  await choose([/^Zainab/, /^Farhan/], sheet(MERGE))
  await press('Merge Profiles', sheet(MERGE))
  const step = sheet(PRIMARY)
  expect(step.getByRole('radio', { name: /^Zainab/ })).toBeDisabled()
  expect(step.getByRole('button', { name: 'Confirm' })).toBeDisabled()
  expect(step.queryByText('Primary')).toBeNull()
  await choose([/^Farhan/], step, 'radio')
  expect(step.getByText('Will be removed')).toBeVisible()
  await press('Confirm', step)
  expect(requests()).toEqual([
    ['POST', '/merge/', { master_customer: 7, merge_members: [1], is_manual: true }],
  ])
  expect(toast()).toMatchObject({ errorToast: true, text1: expect.stringMatching(/^Unable to merge/) })
  expect(screen.queryByLabelText(PRIMARY)).toBeNull()
})

const FARHAN_Q = member(9, 'Farhan Q', { relationship: 'self', gender: 'm', age: 42 })

test.each([
  [
    'by hand',
    undefined,
    async () => {
      await openFromMenu('Merge Profiles')
      await choose([/^Zainab/, /^Farhan Q/], sheet(MERGE))
      await press('Merge Profiles', sheet(MERGE))
    },
  ],
  [
    'from a suggestion',
    [{ members: [1, 9], match_algo_version: 'v1' }],
    () => press('Merge Profiles', screen),
  ],
])(
  'the account holder’s entry in the family’s list remains, too: %s',
  async (_way, member_groups, openStep) => {
    await showFamily({ members: [FARHAN_Q, ZAINAB], member_groups })
    await openStep()
    const step = sheet(PRIMARY)
    expect(step.getByRole('radio', { name: /^Zainab/ })).toBeDisabled()
    await choose([/^Farhan Q/], step, 'radio')
    await press('Confirm', step)
    expect(requests()[0]).toMatchObject(['POST', '/merge/', { master_member: 9, merge_members: [1] }])
  },
)

/** The company numbers members and customers separately, so Safiya may have the same id as Farhan. */
const SEVENTH = member(7, 'Safiya')

test.each<[string, MembersList, string[], string, object]>([
  [
    'into her, where the company lists him',
    { members: [FARHAN_Q, SEVENTH, ZAINAB] },
    ['Zainab', 'Safiya'],
    'Safiya',
    { master_member: 7, merge_members: [1] },
  ],
  [
    'into her, where it doesn’t',
    { members: [SEVENTH, ZAINAB] },
    ['Zainab', 'Safiya'],
    'Safiya',
    { master_member: 7, merge_members: [1] },
  ],
  [
    'of her into another',
    { members: [SEVENTH, ZAINAB] },
    ['Zainab', 'Safiya'],
    'Zainab',
    { master_member: 1, merge_members: [7] },
  ],
  [
    'of her into him',
    { members: [SEVENTH, ZAINAB] },
    ['Farhan Qureshi', 'Safiya'],
    'Farhan Qureshi',
    { master_customer: 7, merge_members: [7] },
  ],
  [
    'of others into him',
    { members: [SEVENTH, ZAINAB] },
    ['Farhan Qureshi', 'Zainab'],
    'Farhan Qureshi',
    { master_customer: 7, merge_members: [1] },
  ],
  [
    'of her into him, as suggested',
    { members: [SEVENTH], member_groups: [{ customer: 7, members: [7], match_algo_version: 'v1' }] },
    [],
    'Farhan Qureshi',
    { master_customer: 7, merge_members: [7] },
  ],
])('a merge doesn’t confuse the customer with a relative who has the same id: %s', async (...given) => {
  const [, family, ticked, primary, request] = given
  const named = (name: string) => new RegExp(`^${name}`)
  await showFamily(family)
  if (ticked.length > 0) {
    await openFromMenu('Merge Profiles')
    await choose(ticked.map(named), sheet(MERGE))
    expect(sheet(MERGE).getAllByRole('checkbox', { checked: true })).toHaveLength(2)
    await press('Merge Profiles', sheet(MERGE))
  } else await press('Merge Profiles', screen)
  await choose([named(primary)], sheet(PRIMARY), 'radio')
  await press('Confirm', sheet(PRIMARY))
  expect(requests()[0]).toMatchObject(['POST', '/merge/', request])
})

/** Starts a merge from the menu, and chooses the profile that remains. */
async function openStepFor(names: RegExp[], primary: RegExp) {
  await openFromMenu('Merge Profiles')
  await choose(names, sheet(MERGE))
  await press('Merge Profiles', sheet(MERGE))
  await choose([primary], sheet(PRIMARY), 'radio')
}

test.each<[string, Answer]>([
  ['succeeds', [200, { members: [BEGUM, NOOR, LATIF], member_groups_under_merge: [] }]],
  ['is refused', [400, {}]],
])('a merge that %s late leaves alone the step that is open for others by then', async (_how, ending) => {
  let end = (_answer: Answer) => {}
  answer = () => new Promise(resolve => (end = resolve))
  await showFamily({ members: [ZAINAB, BEGUM, NOOR, LATIF] })
  await openStepFor([/^Zainab/, /^Begum/], /^Begum/)
  await press('Confirm', sheet(PRIMARY))
  await pressClose(PRIMARY)
  await openStepFor([/^Noor/, /^Latif/], /^Latif/)
  await act(async () => end(ending))
  expect(sheet(PRIMARY).getAllByRole('radio')).toHaveLength(2)
  expect(sheet(PRIMARY).getByRole('radio', { name: /^Latif/ })).toBeChecked()
  expect(sheet(PRIMARY).getByRole('button', { name: 'Confirm' })).toBeEnabled()
})

test('the closing step still shows the people whom it was about', async () => {
  answer = () => [400]
  function Host() {
    const [selected, setSelected] = useState<RecordId[]>([1, 2])
    return (
      <MergeModal
        selectedMembersToMerge={selected}
        formattedMembers={{ 1: ZAINAB, 2: BEGUM }}
        setSelectedMembersForManualMerge={setSelected}
        // The step stays for a moment.
        close={() => undefined}
      />
    )
  }
  await showScreen(<Host />, { name: 'Profile', store })
  await choose([/^Begum/], screen, 'radio')
  await press('Confirm', screen)
  expect(toast()).toMatchObject({ errorToast: true })
  expect(screen.getAllByRole('radio')).toHaveLength(2)
})

test('while a merge runs no other can be started, and its failure is told later', async () => {
  let fail = (_answer: Answer) => {}
  answer = () => new Promise(resolve => (fail = resolve))
  await showFamily({
    members: [ZAINAB, BEGUM, NOOR],
    member_groups: [{ members: [1, 2], match_algo_version: 'v1' }],
  })
  const openStep = async () => {
    await press('Merge Profiles', screen)
    await choose([/^Begum/], sheet(PRIMARY), 'radio')
  }
  await openStep()
  await press('Confirm', sheet(PRIMARY))
  await pressClose(PRIMARY)
  await openStep()
  expect(sheet(PRIMARY).getByRole('button', { name: 'Confirm' })).toBeDisabled()
  await pressClose(PRIMARY)
  await act(async () => fail([400, {}]))
  expect(sent).toHaveLength(1)
  expect(toast()).toBeUndefined()
  await openStep()
  expect(toast()).toMatchObject({ text1: expect.stringMatching(/^Unable to merge/) })
  expect(sheet(PRIMARY).getByRole('button', { name: 'Confirm' })).toBeEnabled()
  expect(events()).toContain('errorInMergingProfiles')
})

test('a merge that outlives a logout doesn’t block the next customer’s merge', async () => {
  const ends: ((answer: Answer) => void)[] = []
  answer = () => new Promise(resolve => ends.push(resolve))
  await showFamily({ members: [ZAINAB, BEGUM] })
  await openStepFor([/^Zainab/, /^Begum/], /^Begum/)
  await press('Confirm', sheet(PRIMARY))
  await act(async () => void store.dispatch(logoutUser()))

  await screen.unmountAsync()
  await showFamily({ members: [NOOR, LATIF] })
  await openStepFor([/^Noor/, /^Latif/], /^Latif/)
  await press('Confirm', sheet(PRIMARY))
  expect(requests().at(-1)).toMatchObject(['POST', '/merge/', { master_member: 4, merge_members: [3] }])
  // The first merge has ended, but the second still runs. So no other merge can start.
  await act(async () => ends[0]?.([200, { members: [BEGUM] }]))
  expect(sheet(PRIMARY).getByRole('button', { name: 'Confirm' })).toBeDisabled()
  await act(async () => ends[1]?.([200, { members: [LATIF] }]))
  expect(screen.queryByLabelText(PRIMARY)).toBeNull()
})

test.each([
  ['at once', 1],
  ['with the next try', 2],
])('a merge whose answer was lost is found %s, and not begun again', async (_when, tries) => {
  const merges = [{ master_member: 2, merge_members: [1] }]
  await showFamily({ members: [ZAINAB, BEGUM] })
  for (let attempt = 1; attempt <= tries; attempt++) {
    answer = ({ method }) =>
      method === 'GET' && attempt === tries
        ? [200, { members: [ZAINAB, BEGUM], member_groups_under_merge: merges }]
        : undefined
    await openFromMenu('Merge Profiles')
    await choose([/^Zainab/, /^Begum/], sheet(MERGE))
    await press('Merge Profiles', sheet(MERGE))
    await choose([/^Begum/], sheet(PRIMARY), 'radio')
    await press('Confirm', sheet(PRIMARY))
  }
  expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(1)
  expect(jest.mocked(Toast.show)).toHaveBeenCalledTimes(tries - 1)
  expect(screen.getByText('Begum’s profile was merged')).toBeVisible()
  expect(screen.queryByRole('button', { name: 'Edit Zainab' })).toBeNull()
})

test.each<[string, MembersList]>([
  [
    'is under way',
    {
      members: [ZAINAB, BEGUM, NOOR],
      member_groups_under_merge: [{ master_member: 2, merge_members: [1] }],
    },
  ],
  ['has ended', { members: [BEGUM, NOOR] }],
])(
  'a member merged into one profile is never said to be merged into another: the lost merge %s',
  async (_how, family) => {
    answer = () => undefined
    await showFamily({ members: [ZAINAB, BEGUM, NOOR] })
    await openStepFor([/^Zainab/, /^Begum/], /^Begum/)
    await press('Confirm', sheet(PRIMARY))
    // The customer has read that these may not be the same person, and chooses others.
    answer = () => [200, family]
    await openStepFor([/^Zainab/, /^Noor/], /^Noor/)
    await press('Confirm', sheet(PRIMARY))
    expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(1)
    expect(jest.mocked(Toast.show)).toHaveBeenCalledTimes(2)
    expect(events().at(-1)).toBe('errorInMergingProfiles')
    expect(screen.queryByRole('button', { name: 'Edit Zainab' })).toBeNull()
  },
)

test('before a deletion, the list shows a lost merge: one member may have the other’s records', async () => {
  answer = () => undefined
  await showFamily({ members: [ZAINAB, BEGUM] })
  await openStepFor([/^Zainab/, /^Begum/], /^Begum/)
  await press('Confirm', sheet(PRIMARY))
  answer = () => [200, { members: [BEGUM] }]
  await openFromMenu('Delete Members')
  expect(sheet(DELETE).getAllByRole('checkbox')).toHaveLength(1)
})
