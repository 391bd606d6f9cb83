/*
 * Renders the health records screen against a pretended server and checks what is read, pressed,
 * opened and broadcast. The tests go through show, which fills a fresh store with a customer,
 * answers record requests as the test asks and returns the list of sent requests. They then press
 * by role and spoken name, look at the last open route and count the events by name. Presses and
 * store changes are awaited, since requests and navigation settle later.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { EventNames } from '@/analytics/eventNames'
import { navigationRef } from '@/core/navigation/navigationRef'
import { updateUser } from '@/core/user/userSlice'
import { HealthRecordsView } from '@/features/health-records/by-member/HealthRecordsView'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'

jest.mock('@/analytics/EventBroadcaster')

const MEMBERS = [
  { id: 2001, name: 'Meera Raghavan', relationship: 'self', gender: 'f', age: 38 },
  { id: 2002, name: 'Arjun Nair', relationship: 'spouse', gender: 'm', age: 40 },
  { id: 2003, name: 'Arjun N', relationship: 'spouse', gender: 'm' },
]
/**
 * Its id 7 and its oms_order_id differ, so the test can tell which of the two goes into the events
 * and which to the web page.
 */
const REPORT = {
  id: 7,
  created_at: '2024-03-05T21:00:00Z',
  patient_name: 'Meera Raghavan',
  individual_test_names: ['Vitamin D'],
  package_names: ['Full Body Checkup'],
  is_kez_report: true,
  oms_order_id: 71018341,
  city_code: 'BLR',
}
/**
 * March has nine records, and RecordTab puts at most six into a row, so this month takes a row of
 * six and one of three. Its heading must still appear once, and page 6.pdf is the last record of
 * the second row.
 */
const RECORDS = {
  reports: {
    'March 2024': [
      REPORT,
      { id: 8, file_name: 'scan.pdf', created_at: '2024-03-01T09:00:00Z' },
      ...Array.from({ length: 7 }, (_, page) => ({ id: 100 + page, file_name: `page ${page}.pdf` })),
    ],
    // The list keeps the server's order of months, and leaves out an empty month.
    'May 2024': [],
    'April 2024': [{ id: 9, file_name: null }],
  },
  prescriptions: { 'March 2024': [{ id: 7, created_at: '2024-03-05T21:00:00Z', owner_name: 'Meera' }] },
}

const Screen = () => <HealthRecordsView navigation={useNavigation() as never} route={useRoute() as never} />

let store: ReturnType<typeof freshStore>

/**
 * answerFor gets what stands after the question mark, or undefined if the address has no query.
 * Requests other than those for records get the member list.
 */
async function show(answerFor: (query?: string) => Answer, params?: object, members: object[] = MEMBERS) {
  const sent = pretendServer(({ address }) =>
    address.includes('/health_record/')
      ? answerFor(address.split('?')[1])
      : [200, { members, member_groups: [] }],
  )
  store = freshStore()
  const customer = { id: 1002, first_name: 'Meera', last_name: 'Raghavan', gender: 'female', age: 38 }
  // Member 2003 counts as merged, so the menu must leave out Arjun N and keep Arjun Nair.
  store.dispatch(updateUser({ ...customer, membersUnderMerge: [2003] }))
  const leadsTo = ['RecordView', 'RecordAdd', 'KezReportWebView'] as const
  await showScreen(<Screen />, { name: 'HealthRecords', params, leadsTo: [...leadsTo], store })
  return sent
}

/**
 * Takes the last match, so a test that wants an earlier one has to pick it itself.
 */
const press = (name: string | RegExp, role = 'button') =>
  fireEventAsync.press(screen.getAllByRole(role, { name: saying(name) }).at(-1)!)

beforeEach(() => jest.clearAllMocks())

test('reports stand under their months, and open as files or as pages to explore', async () => {
  await show(() => [200, { result: RECORDS }])
  await screen.findByText('MARCH 2024')
  const read = screen.getAllByText(/ 2024$/).map(({ children }) => children.join(''))
  expect(read).toEqual([
    'MARCH 2024',
    // The report came in the night, which is already the next day on this phone.
    '06 Mar, 2024',
    '01 Mar, 2024',
    'APRIL 2024',
  ])
  for (const title of ['Meera Raghavan - Vitamin D, Full Body Checkup', 'scan.pdf', 'page 6.pdf', 'Report'])
    expect(screen.getByText(title)).toBeOnTheScreen()
  // Each report card has a PDF button. The first belongs to REPORT, the first record of the first
  // month.
  await fireEventAsync.press(screen.getAllByRole('button', { name: saying('PDF') })[0]!)
  expect(openRoutes()?.at(-1)).toEqual({
    name: 'RecordView',
    params: {
      record: { ...REPORT, name: 'Report_06.03.2024', type: 'reports' },
      enableNewFlow: false,
      onEditSuccessScreen: 'Records',
    },
  })
  await act(async () => navigationRef.goBack())
  await press('View Results')
  expect(openRoutes()?.at(-1)).toEqual({
    name: 'KezReportWebView',
    params: { order: 71018341, city: 'BLR' },
  })
  const report = { pageName: 'Health Records Page', userType: 'New User', orderId: 7 }
  for (const event of [EventNames.PDFCTAClicked, EventNames.viewResultsCTAClicked])
    expect(broadcast(event)).toEqual([report])
})

test('a relative is chosen, and a refused answer offers another try', async () => {
  let isRefused = true
  const sent = await show(query => {
    if (query !== 'customer_relation_id=2002') return [200, { result: RECORDS }]
    return isRefused ? [500] : [200, {}]
  })
  await screen.findByText('MARCH 2024')
  await press('Select Member, All')
  const names = screen.getAllByRole('menuitem').map(({ props }) => props.accessibilityLabel)
  expect(names).toEqual(['All', 'Meera Raghavan, 38 Y | F | Self', 'Arjun Nair, 40 Y | M | Spouse'])

  await press(/^Arjun/, 'menuitem')
  // The old records must go as soon as the choice is made, and not stay under the new person's
  // name.
  expect(screen.queryByText('MARCH 2024')).toBeNull()
  await screen.findByText('We couldn’t load the records.')
  expect(screen.queryByText('No health records found')).toBeNull()
  expect(broadcast(EventNames.pageVisit)).toEqual([])

  isRefused = false
  await press('Try again')
  await screen.findByText('No health records found')
  // One request was refused, and the second attempt sent the same query again.
  expect(sent.filter(({ address }) => address.endsWith('=2002'))).toHaveLength(2)
  expect(broadcast(EventNames.memberSelectedFromDropDown)).toMatchObject([{ memberName: 'Arjun Nair' }])
})

// The age in the pattern tells a person named All from the bare entry All, which stands for
// everybody. The query then shows whose records were asked for: 2004 is the relative, and
// get_self_records is the customer.
test.each([
  ['a relative', /^All, 9 Y/, 'Meera', 'customer_relation_id=2004'],
  ['the customer', /^All, 38 Y/, 'All', 'get_self_records=true'],
])('%s may have the name All, like the choice of everybody', async (_who, entry, first_name, query) => {
  const sent = await show(() => [200, {}], { tab: 'healthProfile' }, [{ id: 2004, name: 'All', age: 9 }])
  await act(async () => void store.dispatch(updateUser({ first_name, last_name: null })))
  await screen.findByText('To view a health profile, please select a user.')
  await press('Select Member, All')
  await press(entry, 'menuitem')
  expect(await screen.findByText('Height')).toBeVisible()
  expect(sent.filter(({ address }) => address.endsWith(query))).toHaveLength(1)
})

// No tab has the key invoices, so this case falls back to the first tab, as a missing key does.
test.each([
  ['prescriptions', 'PRESCRIPTIONS'],
  ['invoices', 'REPORTS'],
  [undefined, 'REPORTS'],
])('opened for %s', async (tab, shown) => {
  await show(() => [200, {}], { tab })
  await waitFor(() => expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(shown))
})

test('a new record is of the kind of the list that it is added to', async () => {
  // The answer has no prescriptions, so that tab shows the empty page with its own button, while
  // the reports have the button over the list.
  await show(() => [200, { result: { reports: RECORDS.reports } }])
  await screen.findByText('MARCH 2024')
  await press('Add a health record')
  expect(openRoutes()?.at(-1)).toEqual({ name: 'RecordAdd', params: { type: 'report' } })
  await act(async () => navigationRef.goBack())
  await press('PRESCRIPTIONS', 'tab')
  await press('+ Add a health record')
  expect(openRoutes()?.at(-1)).toEqual({ name: 'RecordAdd', params: { type: 'prescription' } })
  expect(broadcast(EventNames.prescriptionsTabClicked)).toHaveLength(1)
})
