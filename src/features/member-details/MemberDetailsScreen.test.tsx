import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, renderHookAsync, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, TextInput } from 'react-native'
import { Provider } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames, type EventName } from '@/analytics/eventNames'
import type { SlotList } from '@/core/api/slotRecords'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteParams } from '@/core/navigation/routes'
import { GENDER_MAP } from '@/core/user/memberOptions'
import type { CartAddress } from '@/features/cart/funnelChoices'
import {
  addCartAddress,
  updateAdditionalNotes,
  updateBookedSlotDetails,
  updateCartSelectedDoctor,
  updateVoucher,
} from '@/features/cart/newCartSlice'
import { selectAllPatients, selectPatientById } from '@/features/cart/patients/patientSelectors'
import {
  addPatient,
  removePatients,
  removeCheckupsFromPatient,
  updatePatient,
} from '@/features/cart/patients/patientsSlice'
import type { MemberDetailsParams } from '@/features/member-details/memberDetailsRouteParams'
import { MemberDetailsScreen } from '@/features/member-details/MemberDetailsScreen'
import { aPatient, bookingStore, HELD_SLOT, partsOf, releasesIn } from '@/testing/bookingStore'
import { InCity } from '@/testing/InCity'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { useBottomBarHeight } from '@/ui/messages/bottomBar'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { lightTheme } from '@/ui/theme'

jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/features/member-details/useMemberDetailsConfig', () => ({
  useMemberDetailsConfig: () => ({ hasCoupons: true, hasPriceSummary: true }),
}))

const ASHA = aPatient('1', {
  name: 'Asha',
  age: '34',
  gender: GENDER_MAP.f,
  testIds: ['5'],
  checkupIds: ['12'],
  isOpen: true,
})
const BEST = { best_coupon: { id: 1, couponCode: 'BEST', discount: 100, discountType: 1 } }
const ACCEPTED = { voucher_details: { voucher_code: 'BEST', discount: 100, success_message: 'Saved' } }
const REFUSED = { voucher_details: { voucher_code: 'BEST', discount: 0, error_message: 'Too small' } }
const Stack = createNativeStackNavigator<RouteParams>()
const Nothing = () => null

let store: ReturnType<typeof bookingStore>
let requests: SentRequest[]
/** The estimations in the order of their sending. Each waits until the test answers it. */
let estimations: { form: Record<string, string>; answer: (answer: Answer) => void }[]

beforeAll(loadSheets)
beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(EventBroadcaster).mockClear()
  estimations = []
  requests = pretendServer(({ address, body }) =>
    address.includes('cart-estimation')
      ? new Promise(answer => estimations.push({ form: Object.fromEntries(partsOf(body)), answer }))
      : [500],
  )
  store = bookingStore(ASHA)
})
afterEach(() => jest.clearAllTimers())

const wait = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms))

const app = (params?: MemberDetailsParams, isLocationLoading = false) => (
  <Provider store={store}>
    <InCity isLocationLoading={isLocationLoading}>
      <NavigationContainer ref={navigationRef} theme={lightTheme}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="MemberDetails" component={MemberDetailsScreen} initialParams={params} />
          {(['AddressMap', 'SelectSlots', 'NewPaymentSummary', 'ApplyCouponScreen'] as const).map(name => (
            <Stack.Screen key={name} name={name} component={Nothing} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </InCity>
  </Provider>
)

async function show(...given: Parameters<typeof app>) {
  await renderAsync(app(...given))
  await wait(300)
}

async function press(name: string | RegExp, role = 'button') {
  await fireEventAsync.press(screen.getByRole(role, { name: saying(name) }))
  await wait()
}

async function answer(body: object, { to = -1, status = 200 } = {}) {
  estimations.at(to)!.answer([status, body])
  await wait()
}

async function change(action: Parameters<typeof store.dispatch>[0]) {
  await act(async () => void store.dispatch(action))
  await wait()
}

const type = (label: string, text: string) =>
  fireEventAsync.changeText(screen.getByLabelText(saying(label)), text)
const hideKeyboard = () => act(async () => DeviceEventEmitter.emit('keyboardDidHide', {}))
const asha = () => selectPatientById(store.getState(), '1')
const heldCode = () => store.getState().newCart.voucherCode
const sent = (event: EventName) =>
  jest
    .mocked(EventBroadcaster)
    .mock.calls.flatMap(([call]) => (call.eventNameObject === event ? (call.eventParameters ?? {}) : []))

describe('the estimation', () => {
  test.each([
    ['a name', updatePatient({ id: '1', changes: { name: 'Usha' } }), 1],
    ['the doctor', updateCartSelectedDoctor({ doctor: { id: 0 } }), 1],
    ['the voucher', updateVoucher('BEST'), 1],
    ['the same age as a number', updatePatient({ id: '1', changes: { age: 34 } }), 1],
    ['the age', updatePatient({ id: '1', changes: { age: 35 } }), 2],
    ['the gender', updatePatient({ id: '1', changes: { gender: GENDER_MAP.m } }), 2],
    ['the notes', updateAdditionalNotes({ notes: 'Ring twice' }), 2],
    ['the address', addCartAddress({ address: { id: 3 } }), 2],
  ])('after a change of %s', async (_name, action, runs) => {
    await show()
    await change(action)
    expect(estimations).toHaveLength(runs)
  })

  test('waits for the city', async () => {
    await show(undefined, true)
    expect(estimations).toEqual([])
    await screen.rerenderAsync(app())
    await wait()
    expect(estimations).toMatchObject([{ form: { city_code: 'BLR', allow_without_slots: 'true' } }])
  })

  test('that is overtaken ends no loading, and its price is not shown', async () => {
    await show()
    await change(updateAdditionalNotes({ notes: 'Ring' }))
    await answer({ total_price: 111, sub_total: 900 }, { to: 0 })
    expect(screen.getByRole('button', { name: 'Add Address' })).toBeBusy()
    expect(store.getState().newCart.cartEstimationDetails.totalMembersPrice).toBe(2500)
    await answer({ total_price: 222, sub_total: 900 })
    expect(store.getState().newCart.cartEstimationDetails).toEqual({
      totalMembersPrice: 222,
      totalMembersStrikeOffPrice: 900,
      noOfMembersText: '1 member added',
      cartPrice: 2500,
    })
  })

  test('that fails clears only the marks of patients who have lost an item, also between two visits', async () => {
    store.dispatch(addPatient({ ...ASHA, id: '2' }))
    await show()
    const tests = { duplicateTests: [{ test: { master_test_id: 5, is_package: false } }] }
    await answer({ order_details: ['1', '2'].map(patientIdClient => ({ patientIdClient, tests })) })
    await screen.unmountAsync()
    store.dispatch(removeCheckupsFromPatient({ patientId: '1', checkupIds: ['12'] }))
    await show()
    await answer({}, { status: 500 })
    expect(asha()?.duplicates).toEqual([])
    expect(selectPatientById(store.getState(), '2')?.duplicates).toHaveLength(1)
  })
})

describe('a coupon', () => {
  async function showWithCoupon() {
    store.dispatch(updateVoucher('BEST'))
    await show()
    await answer(ACCEPTED)
  }

  test('from the list is announced by the first run, and a silent one follows', async () => {
    store.dispatch(updateVoucher('BEST'))
    await show({ showCouponModel: true })
    await answer(ACCEPTED)
    await press('Proceed')
    await answer(ACCEPTED)
    expect(screen.queryByText('BEST coupon applied')).toBeNull()
    expect(estimations.map(({ form }) => form.voucher_code)).toEqual(['BEST', 'BEST'])
  })

  test('that is refused is told, even when its run is overtaken, until the customer has read it', async () => {
    await show()
    await answer(BEST)
    await press('Apply BEST')
    await change(updateAdditionalNotes({ notes: 'Ring' }))
    await answer(REFUSED)
    expect(heldCode()).toBe('')
    await answer(BEST)
    expect(screen.getByText('This Coupon is not valid')).toBeOnTheScreen()
  })

  test('that is refused later leaves the summary, and the customer is told', async () => {
    store.dispatch(updateVoucher('BEST'))
    await show({ showCouponModel: false })
    await answer({ ...ACCEPTED, total_price: 2400 })
    expect(screen.getByText('Coupon discount')).toBeOnTheScreen()
    await change(updateAdditionalNotes({ notes: 'Ring' }))
    await answer({ ...REFUSED, total_price: 2500 })
    expect(screen.queryByText('Coupon discount')).toBeNull()
    expect(screen.getByText('This Coupon is not valid')).toBeOnTheScreen()
  })

  test('is removed although the answer still speaks of it', async () => {
    await showWithCoupon()
    await press('Remove')
    await answer(ACCEPTED)
    expect(heldCode()).toBe('')
    expect(sent(EventNames.couponRemoved)).toEqual([{ couponApplied: 'BEST' }])
    expect(screen.queryByText(/applied/)).toBeNull()
  })

  test('is removed although the removal is overtaken', async () => {
    await showWithCoupon()
    await press('Remove')
    await change(updateAdditionalNotes({ notes: 'Ring' }))
    expect(estimations.at(-1)?.form.voucher_code).toBeUndefined()
    await answer({})
    expect(heldCode()).toBe('')
  })

  test('list takes the screen’s place, with all that it needs to price the cart', async () => {
    await showWithCoupon()
    await press('View all coupons')
    const payloadFromOrderSummaryPage = { patients: [ASHA], selectedCity: { city_code: 'BLR' }, slotId: null }
    const params = { payloadFromOrderSummaryPage, orderEstimationDetails: ACCEPTED, voucher: 'BEST' }
    expect(navigationRef.getRootState()?.routes).toMatchObject([
      { name: 'ApplyCouponScreen', params: { ...params, from: 'MemberDetails' } },
    ])
  })
})

test('a family that comes late doesn’t look like an empty one, and joins the typed patients', async () => {
  let customer: Answer = [500]
  pretendServer(({ address }) => (address.endsWith('/customer/') ? customer : [500]))
  store = bookingStore()
  await show()
  expect(screen.getByText('We couldn’t load your family.')).toBeVisible()
  await change(addPatient(aPatient('typed', { memberId: '', name: 'Kiran' })))
  const family = [
    { id: 1, name: 'Asha' },
    { id: 2, name: 'Kiran' },
  ]
  customer = [200, { result: { customer_relations: family } }]
  await press('Try again')
  expect(screen.queryByText('We couldn’t load your family.')).toBeNull()
  expect(selectAllPatients(store.getState()).map(({ name }) => name)).toEqual(['Kiran', 'Asha'])
})

test('typed details are stored when the keyboard hides; an impossible age gives way to the stored one', async () => {
  await show()
  await type('Full name', 'Asha Rao ')
  await type('Age', '15')
  await type('Age', '151')
  expect(screen.getByLabelText(saying('Age'))).toHaveDisplayValue('34')
  await type('Age', '150')
  expect(asha()).toMatchObject({ name: 'Asha', age: '34' })
  await hideKeyboard()
  expect(asha()).toMatchObject({ name: 'Asha Rao', age: 150 })
})

test.each([
  ['K. S. Raju', 'K S Raju'],
  ['Mary D’Souza', 'Mary DSouza'],
  ['Anne-Marie', 'Anne Marie'],
  ['José', 'Jose'],
])('“%s” can be typed or pasted, and is booked as “%s”', async (name, booked) => {
  await show()
  for (const typed of [[...name].map((_, index) => name.slice(0, index + 1)), name].flat())
    await type('Full name', typed)
  expect(screen.getByLabelText(saying('Full name'))).toHaveDisplayValue(name)
  await hideKeyboard()
  expect(asha()?.name).toBe(booked)
})

test('a name that came with a refused character can be shortened, but gets no more of them', async () => {
  store.dispatch(updatePatient({ id: '1', changes: { name: 'के. Rao' } }))
  await show()
  const name = () => screen.getByLabelText(saying('Full name'))
  await type('Full name', 'के. Ra')
  await type('Full name', 'के. R')
  expect(name()).toHaveDisplayValue('के. R')
  await type('Full name', 'के. R7')
  expect(name()).toHaveDisplayValue('के. R')
  expect(screen.getByText('Only english alphabets are allowed')).toBeVisible()
  await type('Full name', 'K R')
  expect(screen.queryByText('Only english alphabets are allowed')).toBeNull()
})

test('typed texts are stored even if the card goes before the keyboard does', async () => {
  await show()
  await type('Full name', 'Asha Rao')
  await screen.unmountAsync()
  expect(asha()?.name).toBe('Asha Rao')
})

test('choosing the gender leads on to the empty age, not back to the name that was just typed', async () => {
  store.dispatch(updatePatient({ id: '1', changes: { name: '', age: '', gender: {} } }))
  await show()
  await press('Add another member')
  await type('Full name', 'Asha')
  await press('Female', 'radio')
  const focused = jest.mocked(TextInput.prototype.focus).mock.contexts as TextInput[]
  expect(focused.slice(-2).map(field => field.props.accessibilityLabel)).toEqual([
    'Full name, Testing for myself',
    'Age, Testing for myself',
  ])
})

test('the cards below a removed one move up a number, also while the cart is being priced', async () => {
  for (const id of ['2', '3']) store.dispatch(addPatient({ ...ASHA, id }))
  await show()
  await change(removePatients(['2']))
  expect(screen.getAllByText(/^Member \d/)).toEqual([screen.getByText('Member 1')])
})

test('an error that was typed away returns with the next press', async () => {
  store.dispatch(updatePatient({ id: '1', changes: { name: '' } }))
  await show()
  await press('Add another member')
  await type('Full name', 'A')
  await type('Full name', '')
  expect(screen.queryByText('Enter member’s name')).toBeNull()
  await press('Add another member')
  expect(screen.getByText('Enter member’s name')).toBeVisible()
  expect(store.getState().patients.ids).toEqual(['1'])
  expect(sent(EventNames.appAddAnotherMemberClicked)).toHaveLength(2)
})

test('a blank patient is forgotten; rows count from 0 when they open, and from 1 when they are filled in', async () => {
  store.dispatch(addPatient(aPatient('blank')))
  store.dispatch(addPatient(aPatient('2', { name: 'Ravi', isMemberAddedToCart: false })))
  await show()
  await press(/^Ravi/, 'checkbox')
  await fireEventAsync.press(screen.getAllByRole('radio', { name: saying('Male') })[1]!)
  expect(sent(EventNames.memberCardExpanded)).toEqual([{ memberNumber: 1 }])
  expect(sent(EventNames.appMemberDetailsEntered)).toEqual([
    { memberName: 'Ravi', memberAge: '', memberGender: 'Male', memberNumber: 2 },
  ])
})

describe('the bar', () => {
  const CHOSEN_SLOT = { slot_datetime: HELD_SLOT.slot_datetime }

  test.each<[string, CartAddress, SlotList, string, EventName]>([
    ['Add Address', {}, [], 'AddressMap', EventNames.appAddAddressClicked],
    ['Select Slot', { id: 3 }, [CHOSEN_SLOT], 'SelectSlots', 'select_slot_clicked'],
    ['Review Order', { id: 3 }, [HELD_SLOT], 'NewPaymentSummary', 'review_order_clicked'],
  ])('says "%s"', async (cta, address, slots, next, event) => {
    store.dispatch(addCartAddress({ address }))
    store.dispatch(updateBookedSlotDetails(slots))
    await show()
    await type('Full name', 'Asha Rao')
    await press(cta)
    expect(navigationRef.getCurrentRoute()?.name).toBe(next)
    expect([...sent(EventNames.memberDetailsCtaClick), ...sent(event)]).toEqual([
      { memberCount: 1, cta },
      { memberCount: 1, cta },
    ])
  })

  test('leads back to the slots when the age that is still being typed gives them up', async () => {
    store.dispatch(addCartAddress({ address: { id: 3 } }))
    store.dispatch(updateBookedSlotDetails([HELD_SLOT]))
    await show()
    await type('Age', '35')
    await press('Review Order')
    expect(navigationRef.getCurrentRoute()?.name).toBe('SelectSlots')
    expect(releasesIn(requests)).toEqual([[HELD_SLOT.token]])
  })
})

test('messages open above the address strip', async () => {
  store.dispatch(addCartAddress({ address: { id: 3, label: 'home', address: '4B' } }))
  const barHeight = await renderHookAsync(useBottomBarHeight)
  await show()
  const strip = screen.getByRole('button', { name: /4B/ })
  await fireEventAsync(strip, 'layout', { nativeEvent: { layout: { height: 130 } } })
  expect(barHeight.result.current).toBe(130)
})
