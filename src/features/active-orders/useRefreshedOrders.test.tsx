/*
 * Tests when the hook asks for the orders and what it reports meanwhile. The pretended server has
 * two held-back answers, one for order requests and one for all others, so a test decides which
 * load ends first. `open` mounts the hook on the same store, and the tests compare its state with
 * the number of order requests sent.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { getPatientDetails, getUserAddresses, updateUserActiveOrders } from '@/core/user/userOperations'
import { useRefreshedOrders } from '@/features/active-orders/useRefreshedOrders'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

// Time moves only when a test advances it, so waits of 5 and 10 seconds cost nothing.
jest.useFakeTimers()

/** An answer that comes only when the test gives it. */
function heldBack() {
  // Replaced at once, as a promise runs its executor immediately. A promise settles once, so later
  // requests of the same kind get the same answer.
  let answer = (_: Answer) => {}
  const promise = new Promise<Answer>(resolve => (answer = resolve))
  return { promise, give: (given: Answer) => act(async () => answer(given)) }
}

function setUp() {
  const store = freshStore()
  const others = heldBack()
  const orders = heldBack()
  const sent = pretendServer(({ address }) =>
    address.includes('/orders/') ? orders.promise : others.promise,
  )
  return {
    store,
    others,
    orders,
    /** How often the list was asked for. */
    refreshes: () => sent.filter(({ address }) => address.includes('/orders/')).length,
    async open() {
      const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
      const { result } = renderHook(useRefreshedOrders, { wrapper })
      // Lets effects and settled promises run before the first look at the state.
      await act(async () => {})
      // Reads `result.current` at every call, so it follows later renders. No value means the list
      // is known; a value with `onRetry` means failure, one without it that the answer is still
      // awaited.
      return () => (!result.current ? 'known' : result.current.onRetry ? 'failed' : 'awaited')
    },
  }
}

const LIST: Answer = [200, { data: [{ id: 'BLR1', status: 'queued' }] }]

test('a list that is there is shown while it is brought up to date', async () => {
  const { store, orders, refreshes, open } = setUp()
  void store.dispatch(updateUserActiveOrders())
  await orders.give(LIST)
  // This load never gets its answer, yet the second order request goes out: a known list doesn't
  // wait for other loads.
  void store.dispatch(getUserAddresses())
  const state = await open()
  expect([state(), refreshes()]).toEqual(['known', 2])
})

test('a list that can’t be brought up to date is there, but can be asked for again', async () => {
  const { store, orders, open } = setUp()
  void store.dispatch(updateUserActiveOrders())
  await orders.give(LIST)
  // From here on requests fail, so the list in the store is the one from the first load.
  pretendServer(() => [503])
  const state = await open()
  expect(state()).toBe('failed')
})

test.each([
  ['comes', LIST, 'known'],
  ['comes empty', [200, { data: [] }] as const, 'known'],
  ['is refused', [500, {}] as const, 'failed'],
])('the first list is awaited from the first moment until it %s', async (_, answer, outcome) => {
  const { store, orders, others, refreshes, open } = setUp()
  const state = await open()
  expect([state(), refreshes()]).toEqual(['awaited', 1])
  await orders.give(answer)
  expect(state()).toBe(outcome)

  // Another load that comes and goes, and ten more seconds, must not cause a second request, not
  // even after a refusal.
  await act(async () => void store.dispatch(getUserAddresses()))
  await others.give([200, { data: [] }])
  await act(() => jest.advanceTimersByTimeAsync(10_000))
  expect([state(), refreshes()]).toEqual([outcome, 1])
})

test('another load goes first, however it ends', async () => {
  const { store, others, refreshes, open } = setUp()
  void store.dispatch(getUserAddresses())
  const state = await open()
  expect([state(), refreshes()]).toEqual(['awaited', 0])
  // A failure frees the way just as a success would.
  await others.give([500, {}])
  expect([state(), refreshes()]).toEqual(['awaited', 1])
})

test('a load that got no answer holds it up for 5 seconds at most', async () => {
  const { store, others, orders, refreshes, open } = setUp()
  void store.dispatch(getPatientDetails())
  // No answer at all, unlike the 500 above: the hook can't tell that this load is over and has to
  // wait for its time limit.
  await others.give(undefined)
  const state = await open()
  await act(() => jest.advanceTimersByTimeAsync(4_900))
  expect([state(), refreshes()]).toEqual(['awaited', 0])
  // Now 5.1 seconds have passed, so the limit lies between 4.9 and 5.1.
  await act(() => jest.advanceTimersByTimeAsync(200))
  expect([state(), refreshes()]).toEqual(['awaited', 1])
  // The order request gets no answer either. That ends as a failure within the next ten seconds,
  // without a second attempt.
  await orders.give(undefined)
  await act(() => jest.advanceTimersByTimeAsync(10_000))
  expect([state(), refreshes()]).toEqual(['failed', 1])
})
