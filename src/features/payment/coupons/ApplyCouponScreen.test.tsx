/*
 * Runs the coupon screen against a real store and a pretended server, and checks the requests it
 * sends, the coupons it lists and where an attempted code leads. The tests share the store, the
 * sent requests and the two answers, which beforeEach renews. A test sets its answers before the
 * action that sends the request, then calls open, then types or presses. Results are read from the
 * screen, the open routes, the store and the broadcast events.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import * as snackbar from '@/core/messages/snackbar'
import { navigationRef } from '@/core/navigation/navigationRef'
import { estimationInputs } from '@/features/cart/forms/estimationInputs'
import { updateVoucher } from '@/features/cart/newCartSlice'
import { ApplyCouponScreen } from '@/features/payment/coupons/ApplyCouponScreen'
import type { ApplyCouponParams } from '@/features/payment/paymentRouteParams'
import { bookingStore, partsOf } from '@/testing/bookingStore'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'

// Jest hoists these mocks above the imports, so the screen already loads with the mocked
// analytics.
jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/analytics/pageVisits')

/**
 * The code doubles as the id, which keeps the list's keys distinct. Type 1 is shown in rupees.
 */
const coupon = (couponCode: string) => ({ id: couponCode, couponCode, discount: 100, discountType: 1 })
/**
 * HELD stands second here, so seeing it first on the screen proves that it was moved.
 */
const LIST = { eligibleCoupons: ['BIG', 'HELD'].map(coupon), NonEligibleCoupons: [coupon('LOCKED')] }
const ACCEPTED = { voucher_details: { discount: 100 } }
const REFUSED = { voucher_details: { discount: 0, error_message: 'Too small' } }

/**
 * The voucher is the same code that beforeEach puts into the store, so the route and the cart
 * agree at the start.
 */
const PARAMS = { from: 'MemberDetails', voucher: 'HELD', orderEstimationDetails: null }

let store: ReturnType<typeof bookingStore>
let sent: SentRequest[]
let list: Answer
/**
 * May be a promise, so that a test can hold an answer back and act while the request is under way.
 */
let estimation: Answer | Promise<Answer>

// The server's function reads the two answers at the time of a request, so a test can change them
// between two presses. Unless a test sets another answer, the list loads and an estimation fails
// with 500.
beforeEach(() => {
  jest.mocked(EventBroadcaster).mockClear()
  store = bookingStore()
  store.dispatch(updateVoucher('HELD'))
  list = [200, LIST]
  estimation = [500]
  sent = pretendServer(({ address }) => (address.includes('all-vouchers') ? list : estimation))
})

/**
 * The screen takes its route and navigation as props, but showScreen is given an element. This
 * wrapper reads both from the hooks and passes them on.
 */
function Screen() {
  const screenProps = { route: useRoute(), navigation: useNavigation() }
  return <ApplyCouponScreen {...(screenProps as unknown as ComponentProps<typeof ApplyCouponScreen>)} />
}

/**
 * The payload is built from the store when open is called, so changes to the store have to come
 * before. The given params are spread last and replace the defaults.
 */
const open = (params: Partial<ApplyCouponParams> = {}) =>
  showScreen(<Screen />, {
    name: 'ApplyCouponScreen',
    params: { ...PARAMS, payloadFromOrderSummaryPage: estimationInputs(store.getState()), ...params },
    leadsTo: ['MemberDetails', 'NewPaymentSummary'],
    store,
  })

const box = () => screen.getByLabelText('Enter coupon code')
const type = (code: string) => fireEventAsync.changeText(box(), code)
const press = (name: string) => fireEventAsync.press(screen.getByRole('button', { name }))
/**
 * Matches both '/cart-estimation/' and '/customer/estimation/', but not the request for the list.
 */
const estimations = () => sent.filter(({ address }) => address.includes('estimation'))
const heldCode = () => store.getState().newCart.voucherCode
/**
 * Collects the texts made up of three or more capitals, in screen order. The APPLY label of a
 * card's button matches as well, so it appears in the expected lists next to the codes.
 */
const codesShown = () => screen.getAllByText(/^[A-Z]{3,}$/).map(text => text.props.children)

// Covers the conversions in one request: the age '34' becomes 34 and an age of 0 is left out,
// 'male' becomes 2 and a missing gender 3. The package lists itself among its own tests, and just
// the other one, sugar, may remain in packageTests.
test('the request for the coupons contains the order’s items', async () => {
  const sugar = { master_test_id: 7, test_price: 99 }
  const checkup = { master_package_id: 12, test_price: 2000, is_package: true }
  await open({
    orderEstimationDetails: {
      total_price: 2099,
      order_details: [
        {
          patientAge: '34',
          patientGender: 'male',
          tests: {
            tests: [
              { ...sugar, is_package: false },
              { ...checkup, tests: [sugar, checkup] },
            ],
          },
        },
        { patientAge: 0, tests: { tests: [checkup] } },
        { patientGender: 'female' },
      ],
    },
  })
  const testRecord = { masterTestId: 7, testPrice: 99 }
  // The comparison ignores keys whose value is undefined, so the second order's age and its
  // package's tests may be either absent or undefined.
  expect(sent[0]?.body).toEqual({
    devicePlatform: 'ios',
    userNumber: '',
    cityCode: 'BLR',
    requestValue: 2099,
    orders: [
      {
        patientAge: 34,
        patientGender: 2,
        packages: [{ masterPackageId: 12, packageTests: [testRecord], packagePrice: 2000 }],
        tests: [testRecord],
      },
      { patientGender: 3, packages: [{ masterPackageId: 12, packagePrice: 2000 }], tests: [] },
      { patientGender: 3 },
    ],
    userType: 'NEW_USER',
  })
})

// HELD has no APPLY after it, because the applied coupon has no button, and neither has a locked
// one. The title "Available coupons" is expected for the first case, with 4 texts, and not for the
// second, with 1.
test.each<[string, Answer, string[]]>([
  ['the held one first', [200, LIST], ['HELD', 'BIG', 'APPLY', 'LOCKED']],
  ['only locked ones', [200, { NonEligibleCoupons: [coupon('LOCKED')] }], ['LOCKED']],
])('the list shows %s', async (_what, answer, codes) => {
  list = answer
  await open()
  expect(codesShown()).toEqual(codes)
  expect(screen.queryByText('Available coupons') !== null).toBe(codes.length > 1)
})

// An empty list is an answer, so the screen says that there are no coupons. After a failure it
// can't know that and must not say so. The box works in both cases.
test.each<[string, Answer, boolean]>([
  ['none', [200, { eligibleCoupons: [] }], true],
  ['no answer', [500], false],
])('with %s a code can still be typed', async (_what, answer, isKnownEmpty) => {
  list = answer
  await open()
  expect(screen.queryByText('No coupons available') !== null).toBe(isKnownEmpty)
  expect(box()).toHaveProp('editable', true)
})

// The opener decides which estimation is asked for. The request carries the code without its
// surrounding spaces, while the route and the store receive it as typed.
test.each<[ApplyCouponParams['from'], string]>([
  ['MemberDetails', '/cart-estimation/'],
  ['NewPaymentSummary', '/customer/estimation/'],
])('a code that is accepted leads back to %s', async (from, path) => {
  estimation = [200, ACCEPTED]
  await open({ from })
  await type(' new10 ')
  await press('Apply')
  expect(estimations()).toHaveLength(1)
  expect(estimations()[0]?.address).toContain(path)
  expect(partsOf(estimations()[0]?.body)).toContainEqual(['voucher_code', 'new10'])
  expect(openRoutes()).toEqual([{ name: from, params: { voucher: ' new10 ', showCouponModel: true } }])
  expect(heldCode()).toBe(' new10 ')
})

// The code from the list fails first and must leave the box without an error; the typed one then
// fails in the box. A refusal is reported for both attempts, 1 * 2 = 2 events, while an answer
// that says nothing of the voucher gives 0 * 2 = 0.
test.each<[string, Answer, number]>([
  ['is refused', [200, REFUSED], 1],
  ['nobody speaks about', [200, {}], 0],
])('a code that %s is wrong in the box, and stored nowhere', async (_what, answer, refusals) => {
  estimation = answer
  await open()
  await press('Apply BIG')
  expect(screen.queryByText('Discount coupon not valid')).toBeNull()
  await type('NEW10')
  await press('Apply')
  expect(screen.getByText('Discount coupon not valid')).toBeVisible()
  expect(box()).toHaveProp('editable', false)
  expect(broadcast(EventNames.couponInvalid)).toHaveLength(refusals * 2)
  expect(heldCode()).toBe('HELD')

  await press('Clear')
  expect(box()).toHaveProp('value', '')
  expect(screen.queryByText('Discount coupon not valid')).toBeNull()
})

// The undefined answer stands for the lost connection. The second press comes without typing
// again, so it passes just when the box has kept its text and gone back to idle.
test.each<[string, Answer]>([
  ['a fault', [500]],
  ['a lost connection', undefined],
])('after %s no code is called wrong, and the typed one can be tried again', async (_what, answer) => {
  const tell = jest.spyOn(snackbar, 'toastAlertMessage').mockImplementation()
  estimation = answer
  await open()
  await type('NEW10')
  await press('Apply')
  expect(tell).toHaveBeenLastCalledWith("Couldn't check the coupon, Please try again")
  expect(screen.queryByText('Discount coupon not valid')).toBeNull()
  estimation = [200, ACCEPTED]
  await press('Apply')
  expect(heldCode()).toBe('NEW10')
})

// The screen closes without params and without an error of its own, so the opener has to deal with
// the lapsed slots.
test('slots that have lapsed are the opener’s matter', async () => {
  estimation = [400, { type: 'slot' }]
  await open({ from: 'NewPaymentSummary' })
  await press('Apply BIG')
  expect(openRoutes()).toEqual([{ name: 'NewPaymentSummary' }])
})

// The promise runs its function at once, so answer is already the real resolver when the screen
// opens. The first request is still waiting when the second code is tried, hence one estimation.
test('one code is tried at a time, and none any more once the screen is left', async () => {
  let answer = (_answer: Answer) => {}
  estimation = new Promise(resolve => (answer = resolve))
  await open()
  await press('Apply BIG')
  await type('NEW10')
  await press('Apply')
  expect(estimations()).toHaveLength(1)

  await press('Back')
  const back = [{ name: 'MemberDetails', params: { voucher: 'HELD', fromBackButton: true } }]
  expect(openRoutes()).toEqual(back)
  // The late answer accepts the coupon, yet neither the routes nor the held code may change after
  // the screen is left. Wrapping it in act lets the follow-up work finish before the checks.
  await act(async () => answer([200, ACCEPTED]))
  expect(openRoutes()).toEqual(back)
  expect(heldCode()).toBe('HELD')
  expect(navigationRef.canGoBack()).toBe(false)
})
