/*
 * Drives the payment summary page through pricing, coupons, ordering, lost answers and the hold of
 * the slots, inside a navigator and a store. Time is faked. Requests about the order wait in
 * orders until a test answers them, while the customer's list of orders is worked out from books
 * when it is asked for. The usual path is showPriced, then press, then answer. The variables that
 * the tests share are filled anew before each test.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer, StackActions } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { UnknownAction } from '@reduxjs/toolkit'
import {
  act,
  fireEvent,
  fireEventAsync,
  renderAsync,
  renderHook,
  screen,
} from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import type { EstimationResponse } from '@/core/api/estimationRecords'
import { logoutUser } from '@/core/auth/authSlice'
import { useShownSnackbar } from '@/core/messages/snackbar'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteParams } from '@/core/navigation/routes'
import type { AppThunk } from '@/core/store/state'
import { REORDER_NUDGED_KEY } from '@/core/store/storageKeys'
import { updateUser } from '@/core/user/userSlice'
import { addCartTest } from '@/features/cart/cartItemsSlices'
import { addTestsToGlobalCartAndPatients } from '@/features/cart/cartOperations'
import {
  addCartAddress,
  updateBookedSlotDetails,
  updateCart,
  updateVoucher,
} from '@/features/cart/newCartSlice'
import { addPatient, updatePatient } from '@/features/cart/patients/patientsSlice'
import type { CouponChoice } from '@/features/payment/paymentRouteParams'
import { NewPaymentSummaryScreen } from '@/features/payment/summary/NewPaymentSummaryScreen'
import { appState } from '@/platform/device/appState'
import type { AppStateName } from '@/platform/device/appState.types'
import { backButton } from '@/platform/device/input/backButton'
import { network } from '@/platform/device/network'
import { payments } from '@/platform/outside/payments'
import { slowStore } from '@/platform/storage/slowStore'
import {
  aPatient,
  bookingStore,
  HELD_SLOT,
  leadsIn,
  partsOf,
  releasesIn,
  VITAMIN_D,
} from '@/testing/bookingStore'
import { restartedStore } from '@/testing/freshStore'
import { InCity } from '@/testing/InCity'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { broadcast } from '@/testing/showScreen'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { lightTheme } from '@/ui/theme'

// Replaces the broadcaster by an automatic mock, whose recorded calls sentEvents turns back into
// event keys.
jest.mock('@/analytics/EventBroadcaster')

const ASHA = aPatient('1', { name: 'Asha', age: '34', testIds: ['5'], checkupIds: ['12'] })
/**
 * Shares test 5 with Asha, so taking her order out of the cart must leave that test there for him.
 */
const RAVI = aPatient('2', { memberId: '2', name: 'Ravi', testIds: ['5'] })
/**
 * Stands both in the priced answer and in the books, so that a lost order can be recognised by its
 * tests.
 */
const SUGAR = { tests: [{ name: 'Sugar' }] }
/**
 * The answer that most tests build on. Its 2400 appears on the button, its 600 seconds as "10m :
 * 00s", and total and discount together make the 2500 that a purchase reports.
 */
const PRICED: EstimationResponse = {
  order_details: [{ patientName: 'Asha ', tests: SUGAR }],
  estimation_token: 'price-1',
  total_price: 2400,
  total_discount: 100,
  is_request_can_be_scheduled: true,
  slot_details_list: [{ slot_datetime: HELD_SLOT.slot_datetime, slot_valid_time_in_seconds: 600 }],
}
const BEST = { best_coupon: { couponCode: 'BEST', discount: 100 } }
/**
 * An accepted code comes with a success_message and a discount of 1; a refused one, below, with an
 * error_message and no discount.
 */
const accepted = (voucher_code: string) => ({
  voucher_details: { voucher_code, discount: 1, success_message: 'Yes' },
})
const refused = (voucher_code: string) => ({ voucher_details: { voucher_code, error_message: 'No' } })
/**
 * Names an order but no way to pay it, so on its own it leads straight to the tracking page.
 */
const PLACED = { oms_request_id: 'BLR7', token: 'secret', status: 'queued' }
/**
 * As the body of a 400 this says that the hold of the slots is over. For a direct order, which has
 * no slots, it is a failure like others.
 */
const LAPSED = { type: 'slot' }
const PAY = 'Pay ₹2400 & Confirm'
const IN_DOUBT = 'Your order may have been placed'
const SEE_ORDERS = 'See Orders'

const Stack = createNativeStackNavigator<RouteParams>()
const Tabs = createBottomTabNavigator()
const Nothing = () => null
/**
 * Starts on the second tab, so that index 0 after an order proves that the tabs were turned to
 * Home.
 */
const Home = () => (
  <Tabs.Navigator initialRouteName="Tests">
    <Tabs.Screen name="Home" component={Nothing} />
    <Tabs.Screen name="Tests" component={Nothing} />
  </Tabs.Navigator>
)
/**
 * Screens that the page may lead to. They render nothing, since the tests look at the routes
 * alone.
 */
const NEIGHBOURS = [
  ...(['SelectSlots', 'MemberDetails', 'PaymentStatusScreen', 'TrackingPageWebView'] as const),
  ...(['WebView', 'ApplyCouponScreen', 'ProductPage', 'ActiveOrders'] as const),
]

/**
 * path is the part of the address after /order/customer/, and form holds the fields of the body by
 * name. Calling answer settles the request.
 */
type Sent = { path: string; form: Record<string, string>; answer: (answer: Answer) => void }

let store: ReturnType<typeof bookingStore>
let requests: SentRequest[]
/** The requests about the order, one after the other. Each waits until the test answers it. */
let orders: Sent[]
const followers = new Set<(event: string) => void>()
/**
 * Copies the set before the round, because a listener may unsubscribe while it is being told.
 */
const tellPayment = (event: string) => [...followers].forEach(follow => follow(event))
/** The customer's orders in the company's books, the newest first. undefined while the list can't be loaded. */
let books:
  | {
      id: string
      patients?: string[]
      tests?: typeof SUGAR
      at?: string
      status?: string
      completedOn?: string
      /** In place of its details. */
      failure?: { answer?: Answer }
    }[]
  | undefined
/**
 * Set when a listener for the back button is registered. It holds the latest one, so a test
 * reaches just that.
 */
let pressBack: () => void
let enter: (state: AppStateName) => void

beforeAll(loadSheets)
beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  orders = []
  // One older order is in the books from the start, so that the page can tell a new one from it.
  books = [{ id: 'BLR6' }]
  // Sorts the requests by address: the list of orders, the details of one order, the requests that
  // wait in orders, and a 500 for the rest. books is read when a request arrives, so a test can
  // change it between two requests.
  requests = pretendServer(({ address, body }) => {
    // A row names just what is special about it. { id: 'BLR6' } becomes a queued order of Asha's
    // with the test Sugar.
    const known = books?.map(
      ({ id, patients = ['Asha'], tests = SUGAR, at, status = 'queued', completedOn }) => ({
        ...{ id, uuid: 'secret', status, customer_details: {}, completed_on: completedOn },
        collection_time: [{ preferred_collection_time: at }],
        patient_information: patients.map(patientName => ({ patientName, tests })),
      }),
    )
    if (address.endsWith('/customer/orders/')) return known ? [200, { data: known }] : [503]
    const [, id] = /\/order\/details\/.*id=(\w+)/.exec(address) ?? []
    // A failure without an answer returns undefined, which stands for a connection that breaks
    // off; a failure with [500] is an answer from the server. That is why the next line checks
    // failure itself and not its answer.
    const failure = books?.find(order => order.id === id)?.failure
    if (failure) return failure.answer
    // An id that isn't in the books gets a 200 without data.
    if (id) return [200, { data: known?.find(order => order.id === id) }]
    // An address with /order/customer/estimation/checkout/? in it gives the path
    // "estimation/checkout".
    const [, path] = /\/order\/customer\/(.*)\/\?/.exec(address) ?? []
    if (!path) return [500]
    // Stays open until a test calls answer, which lets the tests choose the order in which answers
    // arrive, also the wrong one.
    return new Promise(answer => orders.push({ path, form: Object.fromEntries(partsOf(body)), answer }))
  })
  jest.spyOn(payments, 'isAvailable').mockReturnValue(true)
  jest.spyOn(payments, 'process').mockReturnValue()
  followers.clear()
  // Keeps the listeners, so that tellPayment can play the part of the payment SDK.
  jest.spyOn(payments, 'onEvent').mockImplementation(follow => {
    followers.add(follow)
    return () => followers.delete(follow)
  })
  // enter is the listener that was registered last, and unsubscribing does nothing. A change of
  // the app's state in a test therefore reaches that listener, even if its page has gone.
  jest.spyOn(appState, 'onChange').mockImplementation(listener => {
    enter = listener
    return () => undefined
  })
  jest.spyOn(backButton, 'onPress').mockImplementation(listener => {
    pressBack = listener
    return () => undefined
  })
  store = bookingStore(ASHA)
  store.dispatch(addCartAddress({ address: { id: 3, address: 'Home' } }))
  // With patient, address and held slot the page has what it needs to ask for a price. Tests that
  // need a gap dispatch it before they show the page.
  store.dispatch(updateBookedSlotDetails([HELD_SLOT]))
})
// Settling a promise a second time has no effect, so the loop may include orders that the test has
// answered already.
afterEach(async () => {
  // The next order waits for the last.
  for (const { answer } of orders) answer([400])
  await wait()
  jest.clearAllTimers()
})

/**
 * Fifty milliseconds are enough for an answer to come through, and well below the half second
 * after which a failure is explained. press, answer and go each use them up as well, which counts
 * where a test measures time.
 */
const wait = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms))

/**
 * Opens with the tabs and the slot page beneath the summary, so that going back leads somewhere
 * and the tests can see which routes an order removes.
 */
const app = (params?: CouponChoice, isLocationLoading = false) => (
  <Provider store={store}>
    <InCity isLocationLoading={isLocationLoading}>
      <NavigationContainer
        ref={navigationRef}
        theme={lightTheme}
        initialState={{
          index: 2,
          routes: [{ name: 'HomeContainer' }, { name: 'SelectSlots' }, { name: 'NewPaymentSummary', params }],
        }}
      >
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="HomeContainer" component={Home} />
          <Stack.Screen name="NewPaymentSummary" component={NewPaymentSummaryScreen} />
          {NEIGHBOURS.map(name => (
            <Stack.Screen key={name} name={name} component={Nothing} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </InCity>
  </Provider>
)

/**
 * Returns while the first question about the price is still open.
 */
async function show(...given: Parameters<typeof app>) {
  await renderAsync(app(...given))
  await wait()
}

/** The newest question of this kind, unless another is named. */
async function answer(path: string, body: object, { to = -1, status = 200 } = {}) {
  // to is handed to Array.at: -1 is the newest question of this path and 0 the first. If there is
  // none, the call throws and the test fails, so answer also proves that the question was asked.
  orders
    .filter(order => order.path === path)
    .at(to)!
    .answer([status, body])
  await wait()
}

/**
 * Fields in answered replace those of PRICED as a whole; nested records aren't merged.
 */
async function showPriced(answered: EstimationResponse = {}, params?: CouponChoice) {
  await show(params)
  await answer('estimation', { ...PRICED, ...answered })
}

async function press(name: string | RegExp) {
  // getByRole throws unless exactly one button bears the name, so a press also checks that the
  // button is there.
  await fireEventAsync.press(screen.getByRole('button', { name: saying(name) }))
  await wait()
}

async function go(action: Parameters<typeof navigationRef.dispatch>[0]) {
  await act(async () => navigationRef.dispatch(action))
  await wait()
}

async function returnToApp() {
  // The app leaves and comes back without time passing in between. With the page in front, this
  // makes it ask for the price again.
  await act(async () => {
    enter('background')
    enter('active')
  })
  await wait()
}

async function change(action: UnknownAction | AppThunk) {
  // void drops what dispatch returns, so act doesn't wait for a thunk's promise. The wait below
  // lets it run on.
  await act(async () => void store.dispatch(action))
  await wait()
}

const asked = (path: string) => orders.filter(order => order.path === path)
const heldCode = () => store.getState().newCart.voucherCode
const isCartEmpty = () => store.getState().newCart.testIds.length === 0
const openRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name)
const TRACKING = { name: 'TrackingPageWebView', params: { id: 'BLR7', token: 'secret' } }

/** The keys of all events so far, in order. */
const sentEvents = () =>
  jest
    .mocked(EventBroadcaster)
    .mock.calls.map(
      ([{ eventNameObject: event }]) =>
        Object.entries(EventNames).find(([, row]) => row === event)?.[0] ?? event,
    )

describe('the price', () => {
  // A slot without its token is one that was chosen but isn't held.
  const { token: _, ...CHOSEN_SLOT } = HELD_SLOT
  const EMPTY_CART = updateCart({ testIds: [], checkupIds: [] })

  test.each([
    ['that are held', [HELD_SLOT], { 'slot_data.token': 'lock-41', allow_without_slots: undefined }],
    ['that are only chosen', [CHOSEN_SLOT], { slots: undefined, allow_without_slots: 'true' }],
    ['of which there are none', [], { slots: '[]', allow_without_slots: undefined }],
  ])('is asked for once, with slots %s', async (_name, slots, expected) => {
    store.dispatch(updateBookedSlotDetails(slots))
    await showPriced()
    expect(screen.getByRole('button', { name: PAY })).not.toBeBusy()
    expect(orders).toHaveLength(1)
    expect(orders[0]?.form).toMatchObject({ city_code: 'BLR' })
    // Read one by one, because a field that is absent equals an expected undefined here, while
    // toMatchObject would insist that the field exists.
    for (const [name, value] of Object.entries(expected)) expect(orders[0]?.form[name]).toBe(value)
  })

  // The last row has the same empty cart as the second, but the location is still loading. The
  // page then stays, since the cart may yet be filled.
  test.each([
    ['no address', addCartAddress({ address: {} }), false, 'SelectSlots'],
    ['an empty cart', EMPTY_CART, false, 'SelectSlots'],
    ['a cart that is still being re-priced', EMPTY_CART, true, 'NewPaymentSummary'],
  ])('is not asked for with %s', async (_name, action, isLocationLoading, shown) => {
    store.dispatch(action)
    await show(undefined, isLocationLoading)
    expect(openRoutes()?.at(-1)).toBe(shown)
    expect(orders).toEqual([])
  })

  test.each([
    ['another address', () => change(addCartAddress({ address: { id: 4 } }))],
    ['a return to the app', returnToApp],
  ])('of a question before %s is not shown, nor does it end the loading', async (_name, askAnew) => {
    await show()
    await askAnew()
    // The answer to the first question arrives after a second one was asked. Taking it would show
    // a price for the old address, and would end the loading while the valid question is still
    // open.
    await answer('estimation', PRICED, { to: 0 })
    expect(screen.queryByRole('button', { name: PAY })).toBeNull()
    await answer('estimation', { ...PRICED, total_price: 1, estimation_token: 'price-2' })
    expect(screen.getByRole('button', { name: 'Pay ₹1 & Confirm' })).toBeOnTheScreen()
    expect(store.getState().newCart.estimationToken).toBe('price-2')
  })

  test('is asked for again when the app or the page comes back to the front', async () => {
    await showPriced()
    await returnToApp()
    expect(asked('estimation')).toHaveLength(2)
    await answer('estimation', PRICED)
    await go(StackActions.push('ProductPage'))
    // Behind another page a return to the app asks for nothing. The question follows when the
    // summary is in front again, which makes the third one.
    await returnToApp()
    expect(asked('estimation')).toHaveLength(2)
    await go(StackActions.pop())
    expect(asked('estimation')).toHaveLength(3)
  })

  // "constructor" is a name that plain objects inherit, so looking the type up in a table without
  // care would find a function in place of a message.
  test.each([
    ['prices', { type: 'prices' }, 'We are unable to fetch prices'],
    ['an unknown type', { type: 'constructor' }, 'Something went wrong'],
    ['no type', 'Bad gateway', 'Something went wrong'],
  ])('that is refused for %s is explained half a second later', async (_name, body, title) => {
    await show()
    await answer('estimation', body as object, { status: 400 })
    expect(screen.queryByText(title)).toBeNull()
    await wait(500)
    expect(screen.getByText(title)).toBeVisible()
    expect(broadcast('EstimationError')).toMatchObject([{ title }])
  })

  test('that got lost is asked for again before the customer hears of it', async () => {
    await show()
    // A 500 counts as a lost answer and is asked again within a second, whereas the 400 in the
    // table above is a verdict and gets explained.
    await answer('estimation', {}, { status: 500 })
    await wait(1_000)
    expect(asked('estimation')).toHaveLength(2)
    await answer('estimation', PRICED)
    expect(screen.getByRole('button', { name: PAY })).not.toBeBusy()
    expect(broadcast('EstimationError')).toEqual([])
  })

  test.each([
    ['as a text', { total_price: '988.00' }, 'Pay ₹988 & Confirm'],
    ['of a free order as a text', { total_price: '0.00' }, 'Confirm Order'],
    [
      'not at all, for the company to name it later',
      { total_price: '', is_request_can_be_scheduled: false },
      'Confirm Order',
    ],
  ])('that comes %s shows on the button', async (_name, priced, button) => {
    await show()
    await answer('estimation', { ...PRICED, ...priced })
    expect(screen.getByRole('button', { name: button })).not.toBeBusy()
  })

  // PRICED says that the order can be scheduled, and with that an empty amount is no price. In the
  // table above the same empty amount is accepted, because there the company names the price
  // later.
  test.each([
    ['without an amount', { ...PRICED, total_price: undefined }],
    ['with an empty one', { ...PRICED, total_price: '' }],
    ['as an empty record', {}],
    ['without a body', undefined],
  ])('that comes %s is none: nobody can order without a price', async (_name, body) => {
    await show()
    // The same useless answer is given three times. The pauses leave room for the second question,
    // the third question and finally the message.
    for (const pause of [1_000, 3_000, 500]) {
      orders.at(-1)!.answer([200, body])
      await wait(pause + 50)
    }
    expect(screen.getByText('Something went wrong')).toBeVisible()
    await press(/^(Pay|Confirm)/)
    // The press has added nothing: there are three pricings and no checkout.
    expect(orders.map(({ path }) => path)).toEqual(['estimation', 'estimation', 'estimation'])
  })

  test('that failed is not spoken of when it is asked for again at once', async () => {
    await show()
    await answer('estimation', {}, { status: 500 })
    // Comes 50 ms after the failure, before its message is due. The newer question succeeds, and
    // the wait below passes the moment at which the old message would have appeared.
    await returnToApp()
    await answer('estimation', PRICED)
    await wait(500)
    expect(screen.queryByText('Something went wrong')).toBeNull()
    expect(screen.getByRole('button', { name: PAY })).not.toBeBusy()
  })
})

test.each([
  ['named by their ids', true],
  ['named by nothing but their names', false],
])('an open sheet keeps to its member’s newest tests and prices, with members %s', async (_name, hasIds) => {
  // Without patientIdClient, memberKey joins the remaining fields. The name is the sole one filled
  // here, so Ravi's key is "Ravi".
  const member = (name: string, ...prices: number[]) => ({
    patientIdClient: hasIds ? name : undefined,
    patientName: name,
    tests: { tests: prices.map(test_price => ({ name: 'Sugar', test_price })) },
  })
  await showPriced({ order_details: [member('Asha', 300), member('Ravi', 300, 99)] })
  await press(/Ravi/)
  const sheet = screen.getByTestId('testsDetailsBottomSheet')
  expect(sheet).toHaveTextContent(/2 Tests/)
  await returnToApp()
  // Ravi moves from second place to first and has one test in place of two. A sheet that had kept
  // his position or his old record would now show the wrong tests.
  await answer('estimation', { ...PRICED, order_details: [member('Ravi', 120)] })
  expect(sheet).toHaveTextContent('Ravi’s Cart1 TestEditTestsSugar₹120')
})

describe('a coupon', () => {
  // A code that the answer doesn't mention isn't refused: the last row keeps it, with neither an
  // event nor a message. A held code that is accepted again gets its event but no message.
  test.each([
    ['accepted', {}, accepted('OLD'), { code: 'OLD', events: ['couponApplied'], modal: [] }],
    ['refused', {}, refused('OLD'), { code: '', events: [], modal: ['This Coupon is not valid'] }],
    [
      'refused, having been chosen in the list',
      { voucher: 'OLD', showCouponModel: true },
      refused('OLD'),
      { code: '', events: [], modal: ['This Coupon is not valid'] },
    ],
    ['not spoken of', {}, {}, { code: 'OLD', events: [], modal: [] }],
  ])('that the cart held is %s', async (_name, params, details, { code, events, modal }) => {
    store.dispatch(updateVoucher('OLD'))
    await showPriced(details, params)
    expect(orders[0]?.form.voucher_code).toBe('OLD')
    expect(heldCode()).toBe(code)
    expect(sentEvents().filter(event => String(event).startsWith('coupon'))).toEqual(events)
    const modals = ['This Coupon is not valid', 'OLD coupon applied']
    // Reduces both possible messages to those on the screen, so one comparison covers what must be
    // there and what must not.
    expect(modals.filter(text => screen.queryByText(text))).toEqual(modal)
  })

  test('that is best is applied and announced, also after a look at the others', async () => {
    await showPriced(BEST, { voucher: '', fromBackButton: true })
    const apply = screen.getByRole('button', { name: 'Apply BEST' })
    // Both presses fall into one act, so the page has no chance to disable the button between
    // them. There must still be just one new pricing.
    await act(async () => {
      fireEvent.press(apply)
      fireEvent.press(apply)
    })
    await wait()
    expect(asked('estimation')).toHaveLength(2)
    await answer('estimation', { ...PRICED, ...accepted('BEST') })
    expect(screen.getByText('BEST coupon applied')).toBeVisible()
    expect(broadcast(EventNames.couponApplied)).toEqual([{ couponApplied: '' }])
  })

  test('that lapses after it was accepted is not taken away in silence', async () => {
    store.dispatch(updateVoucher('OLD'))
    await showPriced({ ...accepted('OLD'), total_price: 2300 })
    expect(screen.queryByText('This Coupon is not valid')).toBeNull()
    await returnToApp()
    await answer('estimation', { ...PRICED, ...refused('OLD') })
    expect(screen.getByText('This Coupon is not valid')).toBeVisible()
  })

  // A discount has its line if the answer names no code, or names the held one without refusing
  // it. The amount doesn't decide: a discount of 0 still shows as "- ₹0".
  test.each([
    ['granted without a code', '', { discount: 40 }, ['- ₹40']],
    ['of nothing, without a code', '', { discount: 0 }, ['- ₹0']],
    ['of the held code', 'OLD', accepted('OLD').voucher_details, ['- ₹1']],
    ['of a refused code', 'OLD', { ...refused('OLD').voucher_details, discount: 40 }, []],
    ['of a code that the cart no longer holds', '', accepted('OLD').voucher_details, []],
  ])('discount %s has its line only if it is taken off', async (_name, held, voucher_details, line) => {
    store.dispatch(updateVoucher(held))
    await showPriced({ voucher_details })
    expect(['- ₹40', '- ₹0', '- ₹1'].filter(text => screen.queryByText(text))).toEqual(line)
  })

  // If the answer names no code, no removal is reported. If it still names OLD, the page removes
  // it and reports that. Either way the code must be gone from the cart and from the checkout.
  test.each([
    ['no more', {}, []],
    ['all the same', accepted('OLD'), [{ couponApplied: 'OLD' }]],
  ])(
    'that is removed stays away from the order, when the answer names it %s',
    async (_name, details, events) => {
      store.dispatch(updateVoucher('OLD'))
      await showPriced(accepted('OLD'), { voucher: 'OLD' })
      await press('Remove')
      // The next pricing ends this one, and has to remove the code itself.
      await returnToApp()
      // By now the code has been removed and the price asked for anew because of the return. The
      // newest question must not carry the code either.
      expect(orders.at(-1)?.form.voucher_code).toBeUndefined()
      await answer('estimation', { ...PRICED, ...details })
      expect(heldCode()).toBe('')
      expect(screen.queryByText('Coupon discount')).toBeNull()
      expect(broadcast(EventNames.couponRemoved)).toEqual(events)
      await press(PAY)
      expect(asked('estimation/checkout')[0]?.form.voucher_code).toBeUndefined()
    },
  )

  test('list takes the place of the page, with all that it needs to price the order', async () => {
    store.dispatch(updateVoucher('OLD'))
    await showPriced(accepted('OLD'))
    await press('View all coupons')
    // toMatchObject compares a part, so PRICED matches although the answer also held the details
    // of the accepted code.
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'ApplyCouponScreen',
      params: {
        from: 'NewPaymentSummary',
        voucher: 'OLD',
        orderEstimationDetails: PRICED,
        payloadFromOrderSummaryPage: { slotDetails: [HELD_SLOT], estimation_token: 'price-1' },
      },
    })
  })
})

describe('an order', () => {
  const SDK = { sdk_payload: { processor_sdk_payload: { amount: 2400 } } }
  const LINK = { payment_link: 'https://pay.example' }
  const STATUS = { name: 'PaymentStatusScreen', params: { oms_request_id: 'BLR7', token: 'secret' } }
  // The SDK reports in JSON texts. process_result ends a payment whether or not it carries an
  // error, while show_loader further down doesn't.
  const ended = (error = false) => JSON.stringify({ event: 'process_result', error })

  // The flag in the priced answer chooses the way: with it the SDK's payload is used, and without
  // it the link, although the answer to the order holds both. With neither, the tracking page
  // opens at once.
  test.each([
    [
      'by the SDK',
      { is_new_payment_flow_enabled: true },
      { ...SDK, ...LINK },
      [{ name: 'NewPaymentSummary' }, STATUS],
    ],
    [
      'by its link',
      {},
      { ...SDK, ...LINK },
      [{ name: 'NewPaymentSummary' }, { name: 'WebView', params: { link: LINK.payment_link } }],
    ],
    ['not at all', { is_new_payment_flow_enabled: true }, {}, [TRACKING]],
  ])('that is paid %s is placed once, and leads on', async (_name, estimated, answered, next) => {
    await showPriced(estimated)
    // Planted here so that the end of the test can show that an order clears it.
    await slowStore.setText(REORDER_NUDGED_KEY, '1')
    await press(PAY)
    // The first press is still unanswered, so this one must not send a second checkout.
    await press(PAY)
    expect(asked('estimation/checkout')).toMatchObject([{ form: { estimation_token: 'price-1' } }])
    await answer('estimation/checkout', { ...PLACED, ...answered })
    // Leaves out the tabs and the slot page, so that open starts with what stands in the place of
    // the summary.
    const [tabs, , ...open] = navigationRef.getRootState()!.routes
    expect(open).toMatchObject(next)
    // Compares by identity: the row for the SDK is the one that holds the STATUS object itself.
    expect(payments.process).toHaveBeenCalledTimes(next[1] === STATUS ? 1 : 0)
    expect(isCartEmpty()).toBe(true)
    if (next[1]?.name !== 'WebView') expect(tabs?.state?.index).toBe(0)
    expect(await slowStore.getText(REORDER_NUDGED_KEY)).toBeUndefined()
    // If the customer comes back, they find the order, and not an empty page.
    if (next.length === 2) await go(StackActions.pop())
    expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
  })

  test('is asked about when its own payment ends, and for no other word of the SDK', async () => {
    await showPriced({ is_new_payment_flow_enabled: true })
    // Neither this end, before an order exists, nor the next, while the order is being placed,
    // belongs to the order's own payment. Both must leave the page where it is.
    await act(async () => tellPayment(ended()))
    await press(PAY)
    await act(async () => tellPayment(ended()))
    expect(openRoutes()?.at(-1)).toBe('NewPaymentSummary')
    await answer('estimation/checkout', { ...PLACED, ...SDK })
    await act(async () => tellPayment('{"event":"show_loader"}'))
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ status: 'stabeLoading' })
    // An end with an error also counts as an end. The status screen is switched to 'loading' and
    // asks the server how the payment went.
    await act(async () => tellPayment(ended(true)))
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ status: 'loading', ...STATUS.params })
    await go(StackActions.push('ProductPage'))
    // The payment has ended once already, so another end must not move a customer who has gone on
    // to a different page.
    await act(async () => tellPayment(ended()))
    expect(openRoutes()?.at(-1)).toBe('ProductPage')
  })

  test('that can’t be scheduled is completed by the company', async () => {
    await showPriced({ is_request_can_be_scheduled: false, slot_details_list: [] })
    expect(screen.queryByText(/left to make the payment/)).toBeNull()
    await press('Confirm Order')
    expect(sentEvents().at(-1)).toBe('appConfirmOrderCtaClicked')
    // An order without a schedule goes to the path "direct" and not to "estimation/checkout".
    await answer('direct', PLACED)
    expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
    expect(isCartEmpty()).toBe(true)
  })

  test('is reported before the cart is emptied, to the lead first', async () => {
    store.dispatch(updateUser({ order_count_data: { app_order_count: 0 } }))
    await showPriced()
    await press(PAY)
    // Forgets the events of the pricing and of the press, so that the list below holds just what
    // the answer sets off.
    jest.mocked(EventBroadcaster).mockClear()
    await answer('estimation/checkout', PLACED)
    expect(sentEvents()).toEqual([
      ...['purchase', 'purchaseNc', 'purchasePackages', 'purchase_1000', 'purchase_1500'],
      ...['purchase_1000_nc', 'purchase_1500_nc', 'af_purchase_blr'],
      ...['payNowClicked', 'appConfirmOrderCtaClicked'],
    ])
    expect(broadcast(EventNames.purchase)).toMatchObject([
      { request_id: 'BLR7', omsRequestStatus: 'queued', price: 2500, slotSelected: HELD_SLOT.slot_datetime },
    ])
    expect(broadcast(EventNames.payNowClicked)).toMatchObject([{ city: 'BLR', timer: '10m : 00s' }])
    const leads = requests.filter(({ address }) => address.endsWith('/customer/lead/'))
    expect(leads.at(-1)?.method).toBe('PATCH')
    // The lead still names test 5, which shows that it was put together before the order took the
    // test out of the cart.
    expect(leadsIn(requests).at(-1)?.test_list).toContain('5')
    const family = requests.filter(({ address }) => address.endsWith('/customer/relation/'))
    expect(family).toMatchObject([{ method: 'POST', body: { name: 'Asha' } }])
  })

  test.each([
    ['of an unknown customer', true, { type: 'customer' }, 'Invalid customer details'],
    ['of a direct order without slots', false, LAPSED, 'Something went wrong'],
  ])(
    'that is refused, %s, is not taken as placed',
    async (_name, is_request_can_be_scheduled, body, title) => {
      await showPriced({ is_request_can_be_scheduled })
      const button = is_request_can_be_scheduled ? PAY : 'Confirm Order'
      await press(button)
      await answer(is_request_can_be_scheduled ? 'estimation/checkout' : 'direct', body, { status: 400 })
      // The page stays busy until the message is up, so no press can send another order in the
      // half second between.
      expect(screen.getByRole('button', { name: button })).toBeBusy()
      await wait(500)
      expect(screen.getByText(title)).toBeVisible()
      expect(isCartEmpty()).toBe(false)
      expect(broadcast(EventNames.purchase)).toEqual([])
      // A PATCH tells the lead about a placed order, as in the test above, so a refusal must not
      // send one.
      expect(requests.filter(({ method }) => method === 'PATCH')).toEqual([])
      await wait(500)
      await press('Try Again')
      // By now the hold has been given back once, under the token lock-41.
      expect(releasesIn(requests)).toEqual([['lock-41']])
    },
  )

  describe('whose answer is lost', () => {
    const OURS = { id: 'BLR7' }
    // Is for two people, while the cart is for Asha alone. It is also new in the list, so being
    // new isn't enough to be taken for the lost order.
    const SISTERS = { id: 'BLR8', patients: ['Asha', 'Ravi'] }
    const BEFORE = { id: 'BLR6' }

    test.each<[string, { direct?: boolean; status?: number; body?: object; afterMs?: number }]>([
      ['by a broken gateway', { status: 502 }],
      ['by an answer that names no order', { status: 200, body: { ...PLACED, token: '' } }],
      ['before the company has placed it', { status: 504, afterMs: 15_000 }],
      ['having been placed directly', { status: 500, direct: true }],
    ])(
      '%s is found among the customer’s orders',
      async (_name, { direct, status, body = {}, afterMs = 0 }) => {
        await showPriced({ is_request_can_be_scheduled: !direct, is_new_payment_flow_enabled: true })
        await press(direct ? 'Confirm Order' : PAY)
        books = [SISTERS, BEFORE]
        await answer(direct ? 'direct' : 'estimation/checkout', body, { status })
        // In the row with the 504 the order is missing from the list for 15 seconds. One look is
        // therefore not enough: the page has to look again, and find it within four seconds of its
        // appearance.
        await wait(afterMs)
        books = [OURS, SISTERS, BEFORE]
        await wait(4_000)
        expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
        expect(isCartEmpty()).toBe(true)
        expect(broadcast(EventNames.purchase)).toMatchObject([{ request_id: 'BLR7' }])
        // The order that was found needs its slots, so they must not be released, although the
        // request itself had failed.
        expect(releasesIn(requests)).toEqual([])
      },
    )

    // The first list is what the page could note before ordering, the second what it finds
    // afterwards. "Try Again" needs both lists and nothing new in the second. A missing list, or a
    // new order that may be somebody else's, leaves the matter in doubt and offers the orders
    // instead.
    test.each<[string, typeof books, typeof books, string, string]>([
      ['is tried again when it isn’t there', [BEFORE], [BEFORE], 'Something went wrong', 'Try Again'],
      ['is in doubt without the list', [BEFORE], undefined, IN_DOUBT, SEE_ORDERS],
      ['is in doubt when nobody knows what is new', undefined, [OURS, BEFORE], IN_DOUBT, SEE_ORDERS],
      ['is in doubt beside a relative’s', [BEFORE], [SISTERS, BEFORE], IN_DOUBT, SEE_ORDERS],
    ])('%s, and keeps its slots', async (_name, before, after, title, way) => {
      books = before
      await showPriced()
      await press(PAY)
      books = after
      await answer('estimation/checkout', {}, { status: 502 })
      // The page goes on looking without a word for more than 19 seconds and speaks up by 21.5.
      // Until then the button stays busy, so that no second order can go out.
      await wait(19_000)
      expect(screen.getByRole('button', { name: PAY })).toBeBusy()
      expect(screen.queryByText(title)).toBeNull()
      await wait(2_500)
      expect(screen.getByText(title)).toBeVisible()
      await press(way)
      expect(openRoutes()?.at(-1)).toBe(way === SEE_ORDERS ? 'ActiveOrders' : 'HomeContainer')
      expect(isCartEmpty()).toBe(false)
      // In doubt they may belong to the order. Otherwise the next try needs them.
      expect(store.getState().newCart.slotDetails).toEqual(way === SEE_ORDERS ? undefined : [HELD_SLOT])
      expect(releasesIn(requests)).toEqual([])
    })
  })

  test('whose tests have other names in the company’s books is found by its people', async () => {
    await showPriced()
    await press(PAY)
    // The person differs in case and by a blank, and the test has quite another name. The order
    // still has to be found, as the new one that is for the same people.
    books = [{ id: 'BLR7', patients: [' ASHA'], tests: { tests: [{ name: 'Glucose' }] } }, { id: 'BLR6' }]
    await answer('estimation/checkout', {}, { status: 502 })
    await wait(21_000)
    expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
  })

  describe('that wasn’t there at first', () => {
    const OURS = { id: 'BLR7' }
    const CALLED_OTHERWISE = { id: 'BLR7', tests: { tests: [{ name: 'Glucose' }] } }

    // Leaves behind an order whose answer was lost, which the list didn't show and which the
    // customer chose to repeat. The slot is then set once more for the next attempt.
    async function tryAgain() {
      await showPriced()
      await press(PAY)
      await answer('estimation/checkout', {}, { status: 502 })
      await wait(22_000)
      await press('Try Again')
      await change(updateBookedSlotDetails([HELD_SLOT]))
    }

    test('is found before the next goes out', async () => {
      await tryAgain()
      await go(StackActions.push('NewPaymentSummary'))
      await answer('estimation', PRICED)
      books = [OURS, { id: 'BLR6' }]
      // The press looks at the books before it sends anything. BLR7 is there by now, so the
      // customer lands on its page and the number of checkouts stays at one.
      await press(PAY)
      expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
      expect(asked('estimation/checkout')).toHaveLength(1)
    })

    // The number is that of the checkouts after both rounds. A new order with other test names
    // costs one warning, after which the next press goes out. While the list can't be loaded, a
    // warning doesn't open the way.
    test.each<[string, () => void, number]>([
      ['once when it may be there after all', () => (books = [CALLED_OTHERWISE, { id: 'BLR6' }]), 2],
      ['each time while the company can’t be asked', () => (books = undefined), 1],
    ])('is told %s', async (_name, meanwhile, sent) => {
      await tryAgain()
      meanwhile()
      // The first round has to press the warning away. The second presses nothing more, since in
      // the first row no warning is expected there.
      for (const title of [IN_DOUBT, undefined]) {
        await go(StackActions.push('NewPaymentSummary'))
        await answer('estimation', PRICED)
        await press(PAY)
        await wait(500)
        if (title) await press(SEE_ORDERS)
        await change(updateBookedSlotDetails([HELD_SLOT]))
      }
      expect(asked('estimation/checkout')).toHaveLength(sent)
    })
  })

  describe('whose answer was lost while the list of orders failed, too,', () => {
    const OURS = { id: 'BLR7', at: '2030-01-07T02:30:00Z' }
    // Differs from ours, apart from the id, just by the time of the visit. Person and test are the
    // same, so the time has to tell the two apart.
    const LAST_MONTHS = { id: 'BLR6', at: '2029-12-07T02:30:00Z' }

    // The list fails before and after the order, so the page has nothing with which to tell new
    // orders from old ones. Each test here starts with the doubt on the screen.
    beforeEach(async () => {
      books = undefined
      await showPriced()
      await press(PAY)
      await answer('estimation/checkout', {}, { status: 502 })
      await wait(21_500)
    })

    // Goes from the message through the orders back to a freshly priced page and presses the
    // button there. The half second at the end gives a message time to appear.
    async function orderAgain() {
      await press(SEE_ORDERS)
      await change(updateBookedSlotDetails([HELD_SLOT]))
      await go(StackActions.push('NewPaymentSummary'))
      await answer('estimation', PRICED)
      await press(PAY)
      await wait(500)
    }

    test('doesn’t go out again, however often she was told, until its list can be had', async () => {
      await orderAgain()
      await orderAgain()
      expect(screen.getByRole('button', { name: 'Support' })).toBeVisible()
      // Two further presses have sent nothing; the one checkout is the first, whose answer was
      // lost.
      expect(asked('estimation/checkout')).toHaveLength(1)
      books = [OURS, LAST_MONTHS]
      await press(SEE_ORDERS)
      // Once the list is back, opening the page is enough: the order is found without a price and
      // without a press, and its tests leave the cart.
      await go(StackActions.push('NewPaymentSummary'))
      expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
      expect(isCartEmpty()).toBe(true)
    })

    test('is looked for once, however often she leaves the app meanwhile', async () => {
      await press(SEE_ORDERS)
      await change(updateBookedSlotDetails([HELD_SLOT]))
      await go(StackActions.push('NewPaymentSummary'))
      await answer('estimation', PRICED)
      const looks = () => requests.filter(({ address }) => address.endsWith('/customer/orders/')).length
      const before = looks()
      // The app comes back three times before a look can be answered. The returns have to share
      // one look, or each would start its own.
      await act(async () => {
        for (const state of ['background', 'active', 'background', 'active', 'background', 'active'] as const)
          enter(state)
      })
      await wait()
      // The second look notes the orders that there are.
      expect(looks() - before).toBe(2)
    })

    // Neither can be the lost order. The first has other tests, and the second was completed long
    // ago, which the list itself says, so that its unreadable details don't matter.
    test.each<[string, NonNullable<typeof books>[number]]>([
      ['others', { ...LAST_MONTHS, tests: { tests: [{ name: 'Iron' }] } }],
      [
        'one that was completed before, and can’t be read',
        { ...LAST_MONTHS, completedOn: '2019-12-07T09:00:00Z', failure: {} },
      ],
    ])('goes out again at once when the list holds only %s', async (_name, old) => {
      books = [old]
      await orderAgain()
      expect(asked('estimation/checkout')).toHaveLength(2)
    })

    // A like order, or one whose details the server answers with a 500, costs one warning before
    // the next press goes out. A connection that breaks off tells nothing, so the order stays
    // where it is on both presses.
    test.each<[string, NonNullable<typeof books>[number], number]>([
      ['out again once she was told that a like one is there', LAST_MONTHS, 2],
      [
        'out again once she was told of one that can’t be read',
        { ...LAST_MONTHS, failure: { answer: [500] } },
        2,
      ],
      ['nowhere while the connection breaks off', { ...LAST_MONTHS, failure: {} }, 1],
    ])('goes %s', async (_name, old, sent) => {
      books = [old]
      await orderAgain()
      expect(screen.getByText(IN_DOUBT)).toBeVisible()
      await orderAgain()
      expect(asked('estimation/checkout')).toHaveLength(sent)
    })
  })

  describe('that she has found herself', () => {
    const OURS = { id: 'BLR7' }
    const DAY_MS = 24 * 60 * 60 * 1000

    /** A day and more later, with the visit an hour away. */
    async function comeBack(afterMs: number) {
      await showPriced()
      await press(PAY)
      // The list fails only after the order was sent. The page had thus seen BLR6 beforehand, and
      // can recognise BLR7 as new when the list returns.
      books = undefined
      await answer('estimation/checkout', {}, { status: 502 })
      await wait(21_500)
      await press(SEE_ORDERS)
      books = [OURS, { id: 'BLR6' }]
      // Moves the clock without running the timers in between, as if the customer had been away
      // for that time.
      jest.setSystemTime(Date.now() + afterMs)
    }

    const look = () => go(StackActions.push('NewPaymentSummary'))

    // Each row removes one reason to take BLR7 for the order of this cart: the visit still to
    // come, its standing, the tests or the person. The press then has to send a second checkout.
    test.each<[string, () => void]>([
      ['its visit is over', () => jest.setSystemTime(new Date('2030-01-07T02:31:00Z'))],
      ['it was cancelled', () => (books = [{ ...OURS, status: 'cancelled' }, { id: 'BLR6' }])],
      [
        'the cart has other tests',
        () => store.dispatch(updatePatient({ id: '1', changes: { testIds: ['12'], checkupIds: [] } })),
      ],
      [
        'the cart is for somebody else',
        () => store.dispatch(updatePatient({ id: '1', changes: { memberId: '3', name: 'Meera' } })),
      ],
    ])('isn’t taken for the next one once %s', async (_name, since) => {
      await comeBack(DAY_MS)
      // Runs before the page opens, so that its first look already meets the changed state.
      since()
      await look()
      await answer('estimation', PRICED)
      await press(PAY)
      expect(asked('estimation/checkout')).toHaveLength(2)
    })

    test('takes only its own tests out of the cart, and she is told why its page opens', async () => {
      await comeBack(3 * DAY_MS)
      store.dispatch(addPatient(RAVI))
      await look()
      expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
      // Only people who were typed in for the order join the family now.
      const savedMembers = requests.filter(({ address }) => address.endsWith('/customer/relation/'))
      expect(savedMembers).toMatchObject([{ body: { name: 'Asha' } }])
      const { newCart, patients } = store.getState()
      // Test 5 stays because Ravi, who joined after the order, has it as well. The address stays
      // for his order too.
      expect(newCart).toMatchObject({ testIds: ['5', '12'], checkupIds: [], selectedAddress: { id: 3 } })
      expect(patients.entities).toMatchObject({ 2: { testIds: ['5'], isMemberAddedToCart: true } })
      expect(patients.entities[1]?.isMemberAddedToCart).not.toBe(true)
      expect(renderHook(useShownSnackbar).result.current?.text).toMatch(/^Your earlier order went through/)
    })
  })

  test('isn’t sent without a connection, and nothing is in doubt', async () => {
    await showPriced()
    // An order that isn't sent can't have lost its answer. The press after the connection is back
    // therefore sends at once, with no look for an earlier order and no warning.
    const isConnected = jest.spyOn(network, 'isConnected').mockReturnValue(false)
    await press(PAY)
    expect(asked('estimation/checkout')).toEqual([])
    isConnected.mockRestore()
    await press(PAY)
    expect(asked('estimation/checkout')).toHaveLength(1)
  })

  test('may take two minutes', async () => {
    await showPriced()
    await press(PAY)
    // Just under two minutes. A shorter time limit on the request would turn this answer into a
    // lost one.
    await wait(119_000)
    await answer('estimation/checkout', PLACED)
    expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
  })

  test('leaves tests in the cart that were added since, and is reported without them', async () => {
    await showPriced()
    await press(PAY)
    // Comes between the press and the answer, so the order can't contain this test. The change
    // must not release the slots either, as the order under way needs them.
    await change(addTestsToGlobalCartAndPatients(['30']))
    await change(addCartTest({ ...VITAMIN_D, id: '30' }))
    expect(releasesIn(requests)).toEqual([])
    await answer('estimation/checkout', PLACED)
    const { newCart, cartTests, patients } = store.getState()
    // What was ordered is gone, together with Asha, and the later test stays in the cart and among
    // the loaded tests.
    expect([newCart.testIds, newCart.checkupIds, cartTests.ids, patients.ids]).toEqual([
      ['30'],
      [],
      ['30'],
      [],
    ])
    const leads = requests.filter(({ address }) => address.endsWith('/customer/lead/'))
    const ordered = leadsIn(leads.filter(({ method }) => method === 'PATCH'))
    expect(ordered).toHaveLength(1)
    expect(ordered[0]?.test_list).not.toContain('30')
  })

  test('that is under way holds the page, whatever the customer does', async () => {
    await showPriced(BEST)
    await press(PAY)
    // While the order is under way, a return to the app, both ways back, another page on top and a
    // second press are tried in turn. None may close the summary, ask for a price or send a second
    // order.
    await returnToApp()
    await press('Back, Review your order')
    await act(async () => pressBack())
    await go(StackActions.push('ProductPage'))
    await go(StackActions.pop())
    await press(PAY)
    expect(openRoutes()?.at(-1)).toBe('NewPaymentSummary')
    expect(orders.map(({ path }) => path)).toEqual(['estimation', 'estimation/checkout'])
    expect(screen.getByRole('button', { name: PAY })).toBeBusy()
  })

  test('keeps its slots, though the app is closed before the answer', async () => {
    await showPriced()
    await press(PAY)
    // Stands for a new start of the app while the checkout is unanswered. The order may still go
    // through, so the start must not release the held slots.
    restartedStore()
    await wait()
    expect(releasesIn(requests)).toEqual([])
  })

  test('is placed although its page was closed, and is then paid from its own', async () => {
    await showPriced({ is_new_payment_flow_enabled: true })
    await press(PAY)
    // Unmounts the summary while the request is open. The rest of the order has to run without the
    // page.
    await go(StackActions.replace('HomeContainer'))
    await answer('estimation/checkout', { ...PLACED, ...SDK })
    expect(navigationRef.getCurrentRoute()).toMatchObject(TRACKING)
    expect(isCartEmpty()).toBe(true)
    expect(broadcast(EventNames.purchase)).toHaveLength(1)
    // The customer has left the summary, so the payment must not open on its own, although the
    // answer holds a payload for the SDK.
    expect(payments.process).not.toHaveBeenCalled()
  })

  test('that is refused while the customer is elsewhere is spoken of when she comes back', async () => {
    await showPriced()
    await press(PAY)
    await go(StackActions.push('ProductPage'))
    await answer('estimation/checkout', { type: 'customer' }, { status: 400 })
    await wait(500)
    // The message is held back while another page is in front, and appears when the summary is
    // there again.
    expect(screen.queryByText('Invalid customer details')).toBeNull()
    await go(StackActions.pop())
    await wait(500)
    expect(screen.getByText('Invalid customer details')).toBeVisible()
  })

  // The number is that of the pricings once the order is answered: a second one after a refusal,
  // and none in addition when the order was placed, since the new page then gives way to the
  // tracking page.
  test.each([
    ['is priced again once it is refused', {}, 400, 2, 'NewPaymentSummary'],
    ['is not ordered twice', PLACED, 200, 1, 'TrackingPageWebView'],
  ])('whose page was closed holds the next page: the cart %s', async (_name, body, status, prices, shown) => {
    await showPriced()
    await press(PAY)
    await go(StackActions.replace('HomeContainer'))
    await go(StackActions.push('NewPaymentSummary'))
    // The one question is that of the closed page. The new page waits for the order, because its
    // answer decides whether the cart still needs a price.
    expect(asked('estimation')).toHaveLength(1)
    await answer('estimation/checkout', body, { status })
    expect(asked('estimation')).toHaveLength(prices)
    expect(openRoutes()?.at(-1)).toBe(shown)
  })

  test('of a customer who has signed out changes nothing', async () => {
    await showPriced()
    await press(PAY)
    await go(StackActions.replace('HomeContainer'))
    await change(logoutUser())
    // The order belongs to a session that has ended, so its answer may neither open a page nor
    // report a purchase.
    await answer('estimation/checkout', PLACED)
    expect(openRoutes()).not.toContain('TrackingPageWebView')
    expect(broadcast(EventNames.purchase)).toEqual([])
  })

  test('of a customer who has signed out doesn’t hold up the next one’s price', async () => {
    await showPriced()
    await press(PAY)
    await go(StackActions.replace('HomeContainer'))
    await change(logoutUser())
    await change(updateCart({ testIds: [VITAMIN_D.id], checkupIds: [] }))
    await change(addCartTest(VITAMIN_D))
    await change(addPatient(RAVI))
    await change(addCartAddress({ address: { id: 9 } }))
    await go(StackActions.push('NewPaymentSummary'))
    // One pricing for each customer, although the first one's checkout is still unanswered.
    expect(asked('estimation')).toHaveLength(2)
  })
})

describe('the hold of the slots', () => {
  const TITLE = 'Slot hold timer exceeded'

  test('runs out: nothing can be ordered, and the customer chooses again', async () => {
    // 121 seconds are shown as two minutes and one second. After they have run out, the press must
    // open no checkout.
    await showPriced({ slot_details_list: [{ slot_valid_time_in_seconds: 121 }] })
    expect(screen.getByText('02m : 01s')).toBeOnTheScreen()
    await wait(121_000)
    await press(PAY)
    expect(asked('estimation/checkout')).toEqual([])
    expect(broadcast(EventNames.slotTimerExceedModalShown)).toHaveLength(1)
    expect(screen.getByText(TITLE)).toBeVisible()
    await press('Select Slot')
    expect(openRoutes()?.at(-1)).toBe('SelectSlots')
    expect(store.getState().newCart.slotDetails).toBeUndefined()
  })

  test('is over with each refusal for it, also when the time had run out under another screen', async () => {
    await showPriced()
    await go(StackActions.push('ProductPage'))
    // The 600 seconds of the priced answer run out behind the product page, where no message may
    // appear.
    await wait(600_000)
    expect(screen.queryByText(TITLE)).toBeNull()
    await go(StackActions.pop())
    // Back in front, the page asks for the price, and the server's refusal brings up the message
    // about the hold.
    await answer('estimation', LAPSED, { status: 400 })
    expect(screen.getByText(TITLE)).toBeVisible()
  })

  test.each([
    ['is refused for it', LAPSED, 400, true],
    ['succeeds all the same', PLACED, 200, false],
  ])('waits for an order under way, which %s', async (_name, body, status, isTold) => {
    await showPriced({ slot_details_list: [{ slot_valid_time_in_seconds: 5 }] })
    await press(PAY)
    // The time runs out while the order is open. The event goes out at once, but the message waits
    // for the answer, since the order may still succeed.
    await wait(5_000)
    expect(broadcast(EventNames.slotTimerExceedModalShown)).toHaveLength(1)
    expect(screen.queryByText(TITLE)).toBeNull()
    await answer('estimation/checkout', body, { status })
    // The message follows if the order is refused because of the slots, and stays away if it was
    // placed.
    expect(screen.queryByText(TITLE) !== null).toBe(isTold)
  })
})
