/*
 * Runs the payment status screen against a pretended server and fake timers. open shows the screen
 * while the payment is still under way and hands back the store, the status requests and a way to
 * end the payment. The tests then end it, read the title and move the clock up to the redirect.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { act, screen } from '@testing-library/react-native'
import { logoutUser } from '@/core/auth/authSlice'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { ScreenProps } from '@/core/navigation/routes'
import { PaymentStatusScreen } from '@/features/payment/status/PaymentStatusScreen'
import { bookingStore } from '@/testing/bookingStore'
import { type Answer, pretendServer } from '@/testing/pretendedServer'
import { openRoutes, showScreen } from '@/testing/showScreen'

type Props = ScreenProps<'PaymentStatusScreen'>

/**
 * Hands the live route on as a prop, so that a change of its parameters renders the screen anew.
 */
const Routed = () => <PaymentStatusScreen route={useRoute<Props['route']>()} navigation={useNavigation()} />

const ORDER = { oms_request_id: 'BLR1', token: 'order-token' }
const TRACKING_PAGE = { name: 'TrackingPageWebView', params: { id: 'BLR1', token: 'order-token' } }

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

async function open(answer: Answer | Promise<Answer>) {
  const store = bookingStore()
  const sent = pretendServer(() => answer)
  // Filters when it is called, so it also sees requests that were sent after open had returned.
  const asked = () => sent.filter(({ address }) => address.includes('/payment/status/'))
  await showScreen(<Routed />, {
    name: 'PaymentStatusScreen',
    params: { status: 'stabeLoading', ...ORDER },
    leadsTo: ['TrackingPageWebView', 'NewPaymentSummary'],
    store,
  })
  const endPayment = async () => {
    // setParams merges, so the order's id and token stay in the route.
    await act(async () => navigationRef.setParams({ status: 'loading' }))
    await pass(0)
  }
  return { store, asked, endPayment }
}

test('while the payment is open it waits; its end is asked about once', async () => {
  const { asked, endPayment } = await open([200, { payment_status: 'paid' }])
  await pass(60_000)
  expect(screen.getByText('Confirming payment with your bank')).toBeOnTheScreen()
  expect(asked()).toEqual([])

  await endPayment()
  // The same status again changes no dependency of the screen's effect, so there is no second
  // request.
  await endPayment()
  expect(asked().map(({ address }) => new URL(address).search)).toEqual([
    '?oms_request_id=BLR1&token=order-token',
  ])
  expect(screen.getByText('Payment Successful')).toBeOnTheScreen()
  // One millisecond short of the delay in confirmPayment.
  await pass(2_999)
  expect(openRoutes()).toMatchObject([{ name: 'PaymentStatusScreen' }])
  await pass(1)
  expect(openRoutes()).toEqual([TRACKING_PAGE])
})

// An answer that doesn't say "paid" counts as failed. A request that fails leaves the outcome
// undefined, and the waiting title stays up until the redirect.
test.each<[string, Answer, string]>([
  ['any other status', [200, { payment_status: 'pending' }], 'Payment Failed'],
  ['an answer without a body', [200], 'Payment Failed'],
  ['a refusal', [500, {}], 'Confirming payment with your bank'],
  ['no answer', undefined, 'Confirming payment with your bank'],
])('%s leads to the tracking page, too', async (_name, answer, title) => {
  const { endPayment } = await open(answer)
  await endPayment()
  expect(screen.getByText(title)).toBeOnTheScreen()
  await pass(3_000)
  expect(openRoutes()).toEqual([TRACKING_PAGE])
})

test('the order’s page opens for a customer on another screen, but not after a logout', async () => {
  const { store, endPayment } = await open([200, { payment_status: 'paid' }])
  await endPayment()
  // The screen is gone now. The timer belongs to confirmPayment and not to the component, so it
  // still fires.
  await act(async () => navigationRef.reset({ routes: [{ name: 'NewPaymentSummary' }] }))
  await pass(3_000)
  expect(openRoutes()).toEqual([TRACKING_PAGE])

  await act(async () =>
    navigationRef.reset({
      routes: [{ name: 'PaymentStatusScreen', params: { status: 'loading', ...ORDER } }],
    }),
  )
  await pass(0)
  // Ends the session that confirmPayment noted at its start, and so its timer finds another one
  // and does nothing.
  await act(async () => store.dispatch(logoutUser()))
  await pass(3_000)
  expect(openRoutes()).toMatchObject([{ name: 'PaymentStatusScreen' }])
})
