/*
 * Checks which doctor the block chooses by itself, what a press stores and reports, and what
 * becomes of late, failed or unwanted answers. The helper show fills a store, renders the block
 * and returns handles on the choice, the requests and the answers. The known doctors are answered
 * without waiting, while other requests hang until a test answers them, so a test can set the
 * order in which they arrive. Those pending answers and the mocked broadcaster are shared by the
 * tests, hence the steps around each one.
 */
import { ThemeProvider } from '@react-navigation/native'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { updateUser } from '@/core/user/userSlice'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import { updateCartSelectedDoctor } from '@/features/cart/newCartSlice'
import { updatePatient } from '@/features/cart/patients/patientsSlice'
import { DoctorTrust } from '@/features/member-details/doctor/DoctorTrust'
import { permissions } from '@/platform/device/permissions'
import { aPatient, bookingStore } from '@/testing/bookingStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { retryFailedLoads } from '@/ui/failures/failedLoads'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { lightTheme } from '@/ui/theme'

jest.mock('@/analytics/EventBroadcaster')

/**
 * The first doctor has spaces around the name and an empty mobile_number beside a filled number,
 * to test the tidying. The second carries the auto tag, to test the choice made without a press.
 */
const KNOWN = [
  { id: 7, name: ' Dr Rao ', mobile_number: '', number: '9811111111' },
  {
    id: 8,
    name: 'Dr Sen',
    mobile_number: '9822222222',
    partnerId: 3,
    clinicAddress: 'MG Road',
    autoTagDoctor: true,
  },
]
/**
 * The doctor_id of 5 is the end by which a later request for this doctor's details is answered.
 */
const found = (last_name: string): Answer => [
  200,
  { results: [{ doctor_id: 5, first_name: 'Anil', last_name }] },
]

/**
 * Keyed by the end of the address, so that answers can be given in another order than the requests
 * were sent.
 */
const waiting = new Map<string, (answer: Answer) => void>()

type Start = { choice?: DoctorDetails; number?: string; isFirstListLost?: boolean }

/** One of two patients is ticked. The directory's requests wait until `answer` is called with their address' end. */
async function show({ choice = {}, number = '9876543210', isFirstListLost }: Start = {}) {
  // The callback reads sent only when a request arrives, after the constant is set. A length of 1
  // means that this is the first request, which then gets undefined in place of an answer. In the
  // pattern, an address that ends in Kur&x=1 would give the key Kur, and one that ends in /5 the
  // key 5.
  const sent = pretendServer(({ address }) =>
    address.includes('/customer/doctors/')
      ? isFirstListLost && sent.length === 1
        ? undefined
        : [200, KNOWN]
      : new Promise(resolve => waiting.set(/(\w*)(&.*)?$/.exec(address)![1]!, resolve)),
  )
  const store = bookingStore(aPatient('1'), aPatient('2', { isMemberAddedToCart: false }))
  store.dispatch(updateUser({ mobile_number: number }))
  store.dispatch(updateCartSelectedDoctor({ doctor: choice }))
  // A new key makes React drop the old block and mount another, so its local state is lost while
  // the store's choice stays.
  const visit = (number: number) => (
    <Provider store={store}>
      <ThemeProvider value={lightTheme}>
        <DoctorTrust key={number} listRef={{ current: null }} />
      </ThemeProvider>
    </Provider>
  )
  await renderAsync(visit(1))
  await pause()
  return {
    sent,
    /** The block is built again each time its screen comes to the front. */
    async comeBack() {
      await screen.rerenderAsync(visit(2))
      await pause()
    },
    chosen: () => store.getState().newCart.selectedDoctor,
    changeSecond: (changes: object) =>
      act(async () => void store.dispatch(updatePatient({ id: '2', changes }))),
    // The first pause lets a request that is still on its way reach the map, as an end that isn't
    // there would throw. The second lets the block take in the answer before the test looks.
    async answer(end: string, answer: Answer) {
      await pause()
      waiting.get(end)!(answer)
      await pause()
    },
  }
}

/**
 * Waits 20 ms of real time inside act, so that settled promises and the renders they cause are
 * done before the next step.
 */
const pause = () => act(() => new Promise<void>(resolve => setTimeout(resolve, 20)))
const press = (text: string) => fireEventAsync.press(screen.getByText(text))
const type = (testID: string, text: string) => fireEventAsync.changeText(screen.getByTestId(testID), text)
/**
 * Counts from the start of the current test, because beforeEach clears the recorded calls.
 */
const timesSent = (name: keyof typeof EventNames) =>
  jest.mocked(EventBroadcaster).mock.calls.filter(([event]) => event.eventNameObject === EventNames[name])
    .length

async function searchFor(text: string) {
  await press('Add your doctor')
  await type('search-doctor-name', text)
}

beforeAll(loadSheets)
beforeEach(() => jest.clearAllMocks())
// Settles requests that a test left open. For those already answered the 500 changes nothing,
// since a promise settles once.
afterEach(() => act(async () => waiting.forEach(answer => answer([500]))))

// Only one patient is ticked here, so the empty choice becomes the auto-tagged doctor 8. A 0 stays
// only if it was pressed and otherwise becomes -1, and a -1 is not replaced by the auto tag. A
// doctor chosen this way is not reported as picked from the list.
test.each<[string, DoctorDetails, DoctorDetails]>([
  ['no choice yet', {}, { id: '8', userSelected: true }],
  ['a withdrawn choice', { id: -1 }, { id: -1 }],
  ['"no doctor" that nobody pressed', { id: 0 }, { id: -1 }],
  ['"no doctor" that was pressed', { id: 0, userSelected: true }, { id: 0 }],
])('when the known doctors come to %s', async (_name, choice, expected) => {
  const { chosen } = await show({ choice })
  expect(chosen()).toMatchObject(expected)
  expect(timesSent('allPrescribingDoctorOptions')).toBe(1)
  expect(timesSent('appDoctorTrustUserAddedDoctorFromList')).toBe(0)
})

test('the auto-tagged doctor is chosen by itself for one patient only, and stays for two when pressed', async () => {
  const { chosen, changeSecond, comeBack } = await show()
  await changeSecond({ isMemberAddedToCart: true })
  expect(chosen()).not.toHaveProperty('id')
  await changeSecond({ isMemberAddedToCart: false })
  expect(chosen()?.id).toBe('8')

  await changeSecond({ isMemberAddedToCart: true })
  await press('Dr Sen')
  // Changes the second patient without changing who is ticked. This and the new mount are both
  // moments at which the block could redo its choice, and the pressed doctor has to outlast them.
  await changeSecond({ duplicates: [] })
  await comeBack()
  expect(chosen()?.id).toBe('8')
})

test('a known doctor is stored tidily, and "no doctor" is reported once however often it is pressed', async () => {
  const { chosen } = await show()
  await press('Dr Rao')
  // The numeric id 7 is stored as a string, and the phone number comes from number because
  // mobile_number is empty.
  expect(chosen()).toMatchObject({ id: '7', name: 'Dr Rao', phoneNumber: '9811111111', clinicName: null })
  await press('No prescribing doctor')
  await press('No prescribing doctor')
  expect(timesSent('appDoctorTrustUserAddedDoctorFromList')).toBe(1)
  expect(timesSent('appMemberDoctorTrustReferredByMyself')).toBe(1)
})

test('doctors who couldn’t be had come with another try, and leave her own choice alone', async () => {
  const choice = { id: 'typed', name: 'Dr Menon', userSelected: true }
  const { chosen } = await show({ choice, isFirstListLost: true })
  expect(screen.queryByText('Dr Rao')).toBeNull()
  act(retryFailedLoads)
  await pause()
  expect(screen.getByText('Dr Rao')).toBeVisible()
  // The list that arrives late includes an auto-tagged doctor and one patient is ticked, yet the
  // typed doctor stays.
  expect(chosen()).toMatchObject(choice)
})

// Besides the empty number these are nine digits, eleven digits with a leading 0, and ten digits
// that start with 5. The default of show, ten digits starting with 9, does get the list.
test.each(['', '987654321', '09876543210', '5876543210'])(
  'no doctors are asked for the number "%s"',
  async number => {
    expect((await show({ number })).sent).toEqual([])
  },
)

test('only the newest text’s answer fills the panel and ends its loading; a failed one keeps the results', async () => {
  const { answer } = await show()
  await searchFor('K')
  await type('search-doctor-name', 'Ku')
  await type('search-doctor-name', 'Kur')
  await answer('K', found('Kamath'))
  expect(screen.getByText('No results found')).toBeVisible()
  expect(screen.getByText('Add a doctor')).toBeVisible()
  // The answers come as K, Kur, Ku while the field says Kur. Kurian stays on show although the
  // answer for Ku arrives last.
  await answer('Kur', found('Kurian'))
  await answer('Ku', found('Kulkarni'))
  expect(screen.getByText('Anil Kurian')).toBeVisible()

  await type('search-doctor-name', 'Kuri')
  await answer('Kuri', [500])
  expect(screen.getByText('Anil Kurian')).toBeVisible()
})

test('a found doctor is asked for once, and not added when that fails or the sheet has been closed', async () => {
  // Starting from -1 keeps the auto tag from filling the choice, so the last check can tell that
  // nothing was added.
  const { answer, chosen, sent } = await show({ choice: { id: -1 } })
  await searchFor('Kur')
  await answer('Kur', found('Kurian'))
  await press('Anil Kurian')
  // Pressed while the first request is still open, so it must not send another. After the failure
  // the doctor can be pressed again.
  await press('Anil Kurian')
  await answer('5', [500])
  expect(sent.filter(({ address }) => address.includes('doctor-info'))).toHaveLength(1)

  await press('Anil Kurian')
  await fireEventAsync.press(screen.getByLabelText('Close'))
  await answer('5', [200, { phone_number: '9833333333' }])
  expect(chosen()).toEqual({ id: -1 })
})

test('with the contacts refused, the picker stays closed and the doctor is typed in', async () => {
  // The check says denied, which leads to one request, and only the blocked answer to that keeps
  // the picker closed.
  jest.spyOn(permissions, 'check').mockResolvedValue('denied')
  const request = jest.spyOn(permissions, 'request').mockResolvedValue('blocked')
  const { chosen } = await show()
  await searchFor(' Dr Bose ')
  await press('Add a doctor')
  await fireEventAsync.press(screen.getByTestId('order-contact-picker'))
  await pause()
  expect(request).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Select Contact')).toBeNull()

  await press('Save')
  // The name was typed with spaces around it. It is stored trimmed and also serves as the id, as a
  // typed doctor has none from the server.
  expect(chosen()).toMatchObject({ id: 'Dr Bose', name: 'Dr Bose', phoneNumber: null, partnerId: null })
})
