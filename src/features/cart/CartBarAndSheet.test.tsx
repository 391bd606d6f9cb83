/*
 * Tests the cart on a browsing screen through what a customer sees and presses: the bar, the
 * coupon, the member's bar, the sheet and its rows. Each test starts with two tests and one
 * checkup in a fresh store, under fake timers. `show` puts content on a route, and `press` finds a
 * button by its name. The outcome is then read from the screen, the store, the open routes or the
 * analytics events that `broadcast` returns.
 */
import { act, fireEventAsync, screen, within } from '@testing-library/react-native'
import { type ReactNode } from 'react'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { navigationRef } from '@/core/navigation/navigationRef'
import { getPatientDetails } from '@/core/user/userOperations'
import { CustomBottomSection } from '@/features/cart/bar/CustomBottomSection'
import { CartBarAndSheet } from '@/features/cart/CartBarAndSheet'
import { addCartCheckup, addCartTest } from '@/features/cart/cartItemsSlices'
import { productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'
import { updateCart } from '@/features/cart/newCartSlice'
import { newPatient } from '@/features/cart/patients/newPatient'
import { addPatient } from '@/features/cart/patients/patientsSlice'
import { TestCheckupCartItem } from '@/features/cart/sheet/TestCheckupCartItem'
import { freshStore } from '@/testing/freshStore'
import { InCity } from '@/testing/InCity'
import { pretendServer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'
import { useBottomBarHeight } from '@/ui/messages/bottomBar'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { Text } from '@/ui/text/Text'

jest.mock('@/analytics/EventBroadcaster')

/**
 * Sugar and Heart share the number 7, though one is a test and the other a checkup, so a removal
 * that went by the number alone would show up. Sugar has a lower discounted price and Iron
 * doesn't, which covers both ways of showing a price.
 */
const SUGAR = productTestSerializer({ id: 7, title: 'Sugar', price: 200, discountedPrice: 150 })
const IRON = productTestSerializer({ id: 8, title: 'Iron', price: 300, discountedPrice: 300 })
const HEART = productCheckupSerializer({ id: 7, title: 'Heart', discountedPrice: 900 })

let store: ReturnType<typeof freshStore>

beforeAll(loadSheets)
// `updateCart` stores only the ids. The three actions after it add the records that belong to
// them, with the titles and prices that the tests expect. The mocked broadcaster is cleared, so
// events of an earlier test aren't counted.
beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(EventBroadcaster).mockClear()
  pretendServer(() => [500])
  store = freshStore()
  store.dispatch(updateCart({ testIds: ['7', '8'], checkupIds: ['7'] }))
  for (const action of [addCartTest(SUGAR), addCartTest(IRON), addCartCheckup(HEART)]) store.dispatch(action)
})
// Drops timers that are still waiting, so that they can't fire during a later test.
afterEach(() => jest.clearAllTimers())

/**
 * Passing `undefined` as the content keeps the default bar and sheet, which lets a test change the
 * options alone.
 */
const show = (content: ReactNode = <CartBarAndSheet />, { params = {}, city = 'BLR' } = {}) =>
  showScreen(content, { name: 'FilterPage', params, city, store, leadsTo: ['MemberDetails', 'Search'] })

/**
 * A name can be on the screen more than once, for example on the bar and in the open sheet, and
 * the last match is pressed. `getAllByRole` throws when nothing matches, so `at(-1)` has a value.
 */
const press = (name: string) =>
  fireEventAsync.press(screen.getAllByRole('button', { name: saying(name) }).at(-1)!)
const addPerson = (id: string, name: string, testIds: string[], checkupIds: string[] = []) =>
  store.dispatch(addPatient({ ...newPatient({ name }, id), testIds, checkupIds, isMemberAddedToCart: true }))

// The city changes the label and the `isNewOrderFunnel` of the event, but not where the button
// leads.
test.each([
  ['BLR', 'Proceed', true],
  ['FBD', 'Book Now', false],
])('in %s the bar says "%s", and leads to the members', async (city, label, isNewOrderFunnel) => {
  await show(undefined, { city })
  expect(screen.getByText('2 Tests & 1 Checkup')).toBeVisible()
  await press(label)
  // Comparing the whole list also proves that one press sends the event once.
  expect(broadcast(EventNames.cartBookNow)).toEqual([
    { testsAdded: [SUGAR, IRON], checkupsAdded: [HEART], isPrescriptionAdded: false, isNewOrderFunnel },
  ])
  expect(openRoutes()?.at(-1)).toEqual({ name: 'MemberDetails' })
})

// Without a known next step there is no label to show, so the bar falls back to "Proceed". The
// press must work even then.
test('until the city is known, the bar’s button has a name and leads on', async () => {
  await show(
    <InCity isLocationLoading>
      <CartBarAndSheet />
    </InCity>,
  )
  await press('Proceed')
  expect(openRoutes()?.at(-1)).toEqual({ name: 'MemberDetails' })
})

// The last column is how often the offer is on the screen. An unknown number of orders must not
// pass for none. A filled cart shows the offer once, inside the bar, and a second time if the
// strip stays above it.
test.each([
  ['an unknown number of orders', undefined, true, false, 0],
  ['one order', 1, true, true, 0],
  ['no order and an empty cart', 0, false, true, 1],
  ['no order and a filled cart', 0, true, false, 1],
  ['the same where the strip stays above the bar', 0, true, true, 2],
])('the coupon, with %s', async (_name, app_order_count, isFilled, withStripAboveBar, times) => {
  // The finished action is dispatched by hand, which puts the number of orders in the store
  // without a request.
  store.dispatch({
    type: getPatientDetails.fulfilled.type,
    meta: { requestStatus: 'fulfilled' },
    payload: { result: { order_count_data: { app_order_count } } },
  })
  if (!isFilled) store.dispatch(updateCart({ testIds: [], checkupIds: [] }))
  await show(<CartBarAndSheet withStripAboveBar={withStripAboveBar} />)
  expect(screen.queryAllByText('Get 15% off on orders above ₹500*')).toHaveLength(times)
})

// Tara has picked a test and a checkup, Arjun nothing, which shows as a dash. No member has the id
// "nobody", so the bar has to do without a name.
test.each([
  ['tara', "Tara's cart1 Test & 1 Checkup"],
  ['arjun', "Arjun's cart-"],
  ['nobody', "Member's cart-"],
])('picking for %s, the member’s bar takes the cart bar’s place and leads back', async (memberId, text) => {
  addPerson('tara', 'Tara', ['8'], ['7'])
  addPerson('arjun', 'Arjun', [])
  await show(undefined, { params: { memberId } })
  // A string has to match the whole text, so this also proves that the cart bar is gone.
  expect(screen.root).toHaveTextContent(`${text}Add to member's cart`)
  await press("Add to member's cart")
  // The list has a single route: the browsing screen must not remain under the member's page.
  expect(openRoutes()).toEqual([{ name: 'MemberDetails', params: { memberId } }])
})

test('the sheet lists the cart, removes a checkup but not the test of its number, and leads to the search', async () => {
  await show()
  await press('View details')
  expect(broadcast(EventNames.ctaViewDetailsCart)).toHaveLength(1)
  const sheet = screen.getByLabelText('Your cart')
  // Sugar shows its old and its new price. Iron's two prices are equal, so it shows one.
  expect(sheet).toHaveTextContent(/Sugar₹200 ₹150Iron₹300Heart₹900Add test/)

  await press('Remove Heart')
  // Both tests are still counted, so Sugar, which shares Heart's number, has stayed.
  expect(within(sheet).getByText('2 Tests')).toBeVisible()
  expect(broadcast(EventNames.productRemoveFromCart)).toEqual([
    {
      productId: '7',
      productName: 'Heart',
      productType: 'checkup',
      productPrice: 900,
      currency: 'INR',
      from: 'cart',
    },
  ])

  await press('Add test / checkup')
  expect(broadcast(EventNames.cartAddTestOrCheckupsClicked)).toHaveLength(1)
  expect(openRoutes()?.at(-1)).toEqual({ name: 'Search', params: { bottomTabHidden: true } })
})

test('the cart empties 250 ms after "Yes, Remove", even if its screen has gone', async () => {
  await show()
  await press('View details')
  await press('Clear Cart')
  expect(broadcast(EventNames.cartClearCartCtaClickedNof)).toHaveLength(1)
  await press('Yes, Remove')
  // The screen goes while the removal is still waiting, so the timer must not depend on a mounted
  // component.
  await screen.unmountAsync()
  // The two steps hold the delay from both sides: after 249 ms the cart is still full, and one
  // more millisecond empties it.
  await act(() => jest.advanceTimersByTimeAsync(249))
  expect(store.getState().newCart.testIds).toHaveLength(2)
  await act(() => jest.advanceTimersByTimeAsync(1))
  expect(store.getState().newCart.testIds).toEqual([])
})

// Arjun has Sugar too, and must keep it when it is removed from Tara's card.
test('on a member’s card a row removes for that member only, and not while prices load', async () => {
  addPerson('tara', 'Tara', ['7', '8'])
  addPerson('arjun', 'Arjun', ['7'])
  const setEstimationLoading = jest.fn()
  await show(
    <>
      <TestCheckupCartItem item={SUGAR} member={{ id: 'tara' }} setEstimationLoading={setEstimationLoading} />
      <TestCheckupCartItem item={IRON} member={{ id: 'tara' }} isLoading />
    </>,
  )
  // Iron's row is loading, so it offers no button to remove it.
  expect(screen.queryByLabelText('Remove Iron')).toBeNull()
  await press('Remove Sugar')
  expect(store.getState().patients.entities).toMatchObject({
    tara: { testIds: ['8'] },
    arjun: { testIds: ['7'] },
  })
  // The row tells its owner that the prices are about to be worked out again.
  expect(setEstimationLoading).toHaveBeenCalledWith(true)
  expect(broadcast(EventNames.productRemoveFromCart)).toMatchObject([{ from: 'member_details' }])
})

test.each([
  ['the cart bar', <CartBarAndSheet key="cart" />, 'View details'],
  ['a screen’s own bar', <CustomBottomSection key="own" leftSection={<Text>₹900</Text>} />, '₹900'],
])('messages stay above %s while its screen is in front', async (_name, bar, text) => {
  // Stands for whatever has to keep clear of the bar, and shows the height that it is told.
  const Lift = () => <Text>Lifted by {useBottomBarHeight()}</Text>
  await show(
    <>
      {bar}
      <Lift />
    </>,
  )
  // Tests have no real layout, so the height is sent by hand. The event climbs from the text to
  // the nearest parent that handles `layout`.
  await fireEventAsync(screen.getByText(text), 'layout', { nativeEvent: { layout: { height: 90 } } })
  expect(screen.getByText('Lifted by 90')).toBeVisible()
  await act(async () => navigationRef.navigate('MemberDetails'))
  // The first screen is still mounted behind the new one, but counts as hidden, so the query has
  // to include hidden elements.
  expect(screen.getByText('Lifted by 0', { includeHiddenElements: true })).toBeTruthy()
})
