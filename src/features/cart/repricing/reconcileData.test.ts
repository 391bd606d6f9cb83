/*
 * The tests here drive repricing through a store and a pretended server. Each fills a cart, starts
 * a run for a city, lets answers fail, come late or arrive in a chosen order, and then checks what
 * the cart, its records and its news look like. The newest city and its run live in module
 * variables of reconcileData, which the stores of all tests share. So a test must start a run on
 * its own store before it calls renewPrices or fetchMissingPrices, which go on with whatever run
 * came last.
 */
import { logoutUser } from '@/core/auth/authSlice'
import {
  addCartTest,
  removeCartCheckup,
  setCartCheckups,
  setCartTests,
} from '@/features/cart/cartItemsSlices'
import { productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'
import type { NewCartState } from '@/features/cart/newCartSlice'
import { addCartAddress, resetState, updateBookedSlotDetails, updateCart } from '@/features/cart/newCartSlice'
import { orderSent, orderSettled } from '@/features/cart/order/sentOrderSlice'
import { newPatient } from '@/features/cart/patients/newPatient'
import { selectPatientsAddedToCart } from '@/features/cart/patients/patientSelectors'
import { addPatient, patientsSelectors, updatePatient } from '@/features/cart/patients/patientsSlice'
import { initializeApp } from '@/features/cart/repricing/initializeApp'
import { fetchMissingPrices, renewPrices } from '@/features/cart/repricing/reconcileData'
import { whenSent } from '@/testing/analyticsServices'
import { HELD_SLOT } from '@/testing/bookingStore'
import { freshStore } from '@/testing/freshStore'
import type { Answer } from '@/testing/pretendedServer'
import { pretendServer } from '@/testing/pretendedServer'

/**
 * Masters give the cart ids, so these two are '5' and '6' in the cart.
 */
const vitaminD = { id: 1, masterTestId: 5, velzinTestId: 5, testName: 'Vitamin D', consumerPrice: 500 }
const thyroid = { id: 2, masterTestId: 6, testName: 'Thyroid', consumerPrice: 300 }
/**
 * In the cart this is '9', but the catalogue is asked for it as 90, so both numbers turn up in the
 * expectations.
 */
const fullBody = {
  id: 3,
  masterPackageId: 9,
  velzinPackageId: 90,
  packageName: 'Full body',
  consumerPrice: 2000,
}

// A clock left frozen by one test would keep the timers of the next ones from firing.
afterEach(() => jest.useRealTimers())

/**
 * Two tests and one checkup, with the patient holding only test '6' and checkup '9'. These are the
 * items that the short answers below leave out.
 */
function filledStore() {
  const store = freshStore()
  store.dispatch(setCartTests([vitaminD, thyroid].map(productTestSerializer)))
  store.dispatch(setCartCheckups([productCheckupSerializer(fullBody)]))
  // The ids stand in another order than the records, so an expected ['6', '5'] shows that this
  // list itself was kept.
  store.dispatch(updateCart({ testIds: ['6', '5'], checkupIds: ['9'] }))
  // The address is in BLR: a run for BLR keeps it, while one for MUM drops it at its start.
  store.dispatch(addCartAddress({ address: { id: 1, cityCode: 'BLR' } }))
  const patient = {
    ...newPatient({ id: 7 }, ''),
    isMemberAddedToCart: true,
    testIds: ['6'],
    checkupIds: ['9'],
  }
  store.dispatch(addPatient(patient))
  return store
}

test('a new city changes prices, and removes the items that it doesn’t offer', async () => {
  const store = filledStore()
  // The two items go in different ways: Thyroid is absent from the answer, and the package is
  // present but filtered out by its status.
  const sent = pretendServer(() => [
    200,
    {
      tests: [{ ...vitaminD, consumerPrice: 450 }],
      packages: [{ ...fullBody, status: 2, consumerPrice: null }],
    },
  ])
  await store.dispatch(initializeApp('MUM'))

  const { newCart, cartTests, cartCheckups } = store.getState()
  // The limit is the number of ids asked for, here one package and two tests.
  expect(sent[0]?.address).toContain(
    'city_code=MUM&velzin_package_ids=90&velzin_test_ids=5&velzin_test_ids=6&limit=3',
  )
  // Vitamin D goes from 500 to 450 and is the only change of price, since removed items are
  // reported in removedItems alone.
  expect(newCart).toMatchObject({
    loadingStatus: 'fulfilled',
    testIds: ['5'],
    checkupIds: [],
    priceChanges: { 5: { oldPrice: 500, newPrice: 450 } },
    removedItems: { tests: ['6'], checkups: ['9'] },
    selectedAddress: undefined,
  })
  expect([cartTests.ids, cartCheckups.ids]).toEqual([['5'], []])
  // The patient held just the two removed items, so both lists end empty. An id left here would
  // point to an item that the cart no longer has.
  expect(patientsSelectors.selectById(store.getState(), '7')).toMatchObject({ testIds: [], checkupIds: [] })
})

// Bad answers count as failures as a whole: even the good entries next to a broken one are not
// used. Otherwise the broken or absent items would look as if the city didn't offer them, and
// would be removed.
test.each<[string, Answer]>([
  ['a refusal', [500, {}]],
  ['no answer', undefined],
  ['an answer without its lists', [200, { tests: [] }]],
  ['an entry that is none', [200, { tests: [vitaminD, null], packages: [fullBody] }]],
  [
    'a price that is none',
    [200, { tests: [vitaminD, { ...thyroid, consumerPrice: {} }], packages: [fullBody] }],
  ],
])('%s, three times, leaves the cart as it was', async (_name, answer) => {
  jest.useFakeTimers()
  const store = filledStore()
  const { testIds } = store.getState().newCart
  const sent = pretendServer(() => answer)
  // Not awaited, because the run can't end before the clock is moved by hand.
  void store.dispatch(initializeApp('BLR'))
  // Requests start at 0, 1,000 and 4,000 ms, as the pauses are 1,000 and 3,000. At 3,900 two were
  // sent and the cart still waits; at 4,100 the third has failed, too.
  await jest.advanceTimersByTimeAsync(3_900)
  expect([sent.length, store.getState().newCart.loadingStatus]).toEqual([2, 'pending'])
  await jest.advanceTimersByTimeAsync(200)
  expect(store.getState().newCart).toMatchObject({
    loadingStatus: 'rejected',
    testIds,
    selectedAddress: { id: 1 },
  })
  expect(store.getState().cartTests.ids).toHaveLength(2)
})

describe('prices that a new city owes', () => {
  // Neither Thyroid nor the package is in this answer, so a filled cart loses both when it is
  // taken over.
  const onlyVitaminD = [200, { tests: [{ ...vitaminD, consumerPrice: 450 }], packages: [] }] as const

  test('hold nobody up for longer than ten seconds, and count when they come late', async () => {
    jest.useFakeTimers()
    const store = filledStore()
    // The first request is still open when the ten seconds are over, so no second one is made. The
    // limit ends the waiting but not the request, whose answer at 12 seconds finds the state
    // rejected and is still accepted.
    pretendServer(() => new Promise(resolve => setTimeout(resolve, 12_000, onlyVitaminD)))
    const run = store.dispatch(initializeApp('MUM'))
    await jest.advanceTimersByTimeAsync(10_000)
    await run
    expect(store.getState().newCart.loadingStatus).toBe('rejected')
    await jest.advanceTimersByTimeAsync(2_000)
    expect(store.getState().newCart).toMatchObject({ loadingStatus: 'fulfilled', testIds: ['5'] })
  })

  test('give several visits back with a test that the city doesn’t offer: the others may need fewer', async () => {
    jest.useFakeTimers()
    const store = filledStore()
    let answer: Answer = [500]
    pretendServer(() => answer)
    void store.dispatch(initializeApp('MUM'))
    await jest.advanceTimersByTimeAsync(4_100)
    // Two visits are the least that are given back: with a single one, takeOver leaves the slots
    // alone even if items were removed.
    store.dispatch(updateBookedSlotDetails([HELD_SLOT, HELD_SLOT]))
    answer = onlyVitaminD
    await store.dispatch(fetchMissingPrices())
    // Nobody awaits the release of the slots, so fetchMissingPrices may be done before it. This
    // lets the pending steps finish.
    await jest.advanceTimersByTimeAsync(0)
    expect(store.getState().newCart.slotDetails).toBeUndefined()
  })

  test('are asked for when the old ones are of yesterday, but not while an order is on its way', async () => {
    const store = filledStore()
    const sent = pretendServer(() => onlyVitaminD)
    // This run already removes '6' and '9', also from the patient, who therefore gets '5' next to
    // have something to order.
    await store.dispatch(initializeApp('BLR'))
    store.dispatch(updatePatient({ id: '7', changes: { testIds: ['5'] } }))
    const { testIds, checkupIds } = store.getState().newCart
    const patients = selectPatientsAddedToCart(store.getState())
    const order = { sentAt: Date.now(), testIds, checkupIds, patients, contents: [] }
    store.dispatch(orderSent(order))
    // The prices are marked as missing at once, but no request follows while the order is under
    // way, so the count stays at 1.
    store.dispatch(renewPrices())
    expect([sent.length, store.getState().newCart.loadingStatus]).toEqual([1, 'rejected'])
    store.dispatch(orderSettled(order))
    pretendServer(() => [200, { tests: [], packages: [] }])
    store.dispatch(renewPrices())
    await whenSent()
    // Only '5' is news: '6' and '9' were removed by a run for a chosen city, whose list has no
    // isSameCity and is not carried on into a renewal.
    expect(store.getState().newCart).toMatchObject({
      loadingStatus: 'fulfilled',
      removedItems: { tests: ['5'], isSameCity: true },
    })
  })

  test('don’t change a cart that was sent as an order meanwhile, and are still missing if it fails', async () => {
    const store = filledStore()
    let answer: Answer | Promise<Answer> = [200, { tests: [vitaminD, thyroid], packages: [fullBody] }]
    pretendServer(() => answer)
    await store.dispatch(initializeApp('BLR'))
    // A promise runs its function at once, so this placeholder is replaced before anything can
    // call it. The request then hangs until the test hands over the prices.
    let arrive = (_prices: Answer) => {}
    answer = new Promise<Answer>(resolve => (arrive = resolve))
    store.dispatch(renewPrices())
    const { testIds, checkupIds } = store.getState().newCart
    const patients = selectPatientsAddedToCart(store.getState())
    const order = { sentAt: Date.now(), testIds, checkupIds, patients, contents: [] }
    // The order is sent after the request was made. Its sentAt is at least the time of asking,
    // which makes fetchPrices drop the answer, even within the same millisecond.
    store.dispatch(orderSent(order))
    arrive(onlyVitaminD)
    await whenSent()
    expect(store.getState().newCart).toMatchObject({ loadingStatus: 'rejected', testIds: ['6', '5'] })
    // With the order settled, the state is still rejected, so fetchMissingPrices asks again and
    // this time the same answer counts.
    store.dispatch(orderSettled(order))
    answer = onlyVitaminD
    await store.dispatch(fetchMissingPrices())
    expect(store.getState().newCart).toMatchObject({ loadingStatus: 'fulfilled', testIds: ['5'] })
  })

  test('leave untold news of the last ones alone', async () => {
    const store = filledStore()
    let answer: Answer = [200, { tests: [vitaminD, thyroid], packages: [fullBody] }]
    pretendServer(() => answer)
    await store.dispatch(initializeApp('BLR'))
    answer = onlyVitaminD
    store.dispatch(renewPrices())
    await whenSent()
    // The second renewal finds only '5' in the cart and removes nothing. Its own lists are empty,
    // so '6' and '9' can only come from the untold ones that takeOver adds.
    store.dispatch(renewPrices())
    await whenSent()
    expect(store.getState().newCart).toMatchObject({
      loadingStatus: 'fulfilled',
      removedItems: { tests: ['6'], checkups: ['9'], isSameCity: true },
    })
  })

  test('can be asked for again, which leaves the chosen address and the held slots alone', async () => {
    jest.useFakeTimers()
    const store = filledStore()
    let answer: Answer = [500]
    const sent = pretendServer(() => answer)
    void store.dispatch(initializeApp('MUM'))
    await jest.advanceTimersByTimeAsync(4_100)
    // This address has no city, yet it stays: only a new run for a city compares the two, not a
    // repeated request.
    store.dispatch(addCartAddress({ address: { id: 2 } }))
    store.dispatch(updateBookedSlotDetails([HELD_SLOT]))
    answer = onlyVitaminD
    await store.dispatch(fetchMissingPrices())
    const { newCart } = store.getState()
    expect(newCart).toMatchObject({
      testIds: ['5'],
      removedItems: { tests: ['6'], checkups: ['9'] },
      selectedAddress: { id: 2 },
      slotDetails: [HELD_SLOT],
    })
    // Three failed tries and one good one make four requests. This last call adds none, because
    // the prices are no longer missing.
    await store.dispatch(fetchMissingPrices())
    expect([sent.length, sent.at(-1)?.address]).toEqual([4, expect.stringContaining('city_code=MUM')])
  })
})

test.each([
  ['last', ['HYD', 'MUM']],
  ['first', ['MUM', 'HYD']],
])(
  'of two cities picked in a hurry the second one’s prices count, should it answer %s',
  async (_when, order) => {
    const store = filledStore()
    // Keeps each city's answer back until the test lets it go.
    const held = new Map<string, () => void>()
    pretendServer(async ({ address }) => {
      const city = address.includes('MUM') ? 'MUM' : 'HYD'
      await new Promise<void>(resolve => held.set(city, resolve))
      const tests = [vitaminD, thyroid].map(test => ({ ...test, consumerPrice: city === 'MUM' ? 1 : 2 }))
      return [200, { tests, packages: [fullBody] }]
    })
    const runs = { MUM: store.dispatch(initializeApp('MUM')), HYD: store.dispatch(initializeApp('HYD')) }
    // Both requests must have reached the server first, or there would be no answer to release.
    await whenSent()
    for (const city of order as (keyof typeof runs)[]) {
      held.get(city)!()
      await runs[city]
    }
    // HYD was picked second and charges 2, MUM charges 1. MUM's run is ended by HYD's, so its
    // answer is ignored whether it comes before or after.
    expect(store.getState().cartTests.entities['5']?.discountedPrice).toBe(2)
  },
)

test('a test whose ids differ is asked for under both, and found by its cart id', async () => {
  const store = freshStore()
  const lipids = { id: 1, masterTestId: 5, velzinTestId: 50, testName: 'Lipids', consumerPrice: 500 }
  // Its two ids are those of Lipids swapped, so a search for 5 and 50 finds both. In the cart's
  // terms it is '50', which the cart doesn't hold, so it is neither added nor mistaken for '5'.
  const stranger = { id: 2, masterTestId: 50, velzinTestId: 5, testName: 'Iron', consumerPrice: 100 }
  store.dispatch(setCartTests([productTestSerializer(lipids)]))
  store.dispatch(updateCart({ testIds: ['5'], checkupIds: [] }))
  const sent = pretendServer(() => [200, { tests: [stranger, lipids], packages: [] }])
  await store.dispatch(initializeApp('BLR'))

  const { newCart, cartTests } = store.getState()
  expect(sent[0]?.address).toContain('city_code=BLR&velzin_test_ids=5&velzin_test_ids=50&limit=2')
  expect(Object.values(cartTests.entities)).toMatchObject([{ id: '5', title: 'Lipids' }])
  expect([newCart.priceChanges, newCart.removedItems.tests]).toEqual([{}, []])
})

describe('while the prices are on their way', () => {
  type Store = ReturnType<typeof filledStore>

  /** The city offers only Vitamin D, at another price. */
  async function repriceDuring(step: (store: Store) => unknown) {
    // The step runs inside the server's reply: the request has gone out with the old items, and
    // the prices have not arrived yet.
    const store = filledStore()
    pretendServer(async () => {
      await step(store)
      return [200, { tests: [{ ...vitaminD, consumerPrice: 450 }], packages: [] }]
    })
    await store.dispatch(initializeApp('BLR'))
    return store.getState()
  }

  // A leftover isSameCity mark would break the equality, too.
  const NO_NEWS = { priceChanges: {}, removedItems: { tests: [], checkups: [] } }
  const newsOf = ({ priceChanges, removedItems }: NewCartState) => ({ priceChanges, removedItems })

  test.each([
    ['a logout', logoutUser()],
    ['a reset', resetState()],
  ])('%s ends the run, also for a cart that is filled again', async (_name, action) => {
    // Both actions leave the state idle, in which no prices are missing. So Thyroid stays, though
    // the answer lacks it.
    const { newCart, cartTests } = await repriceDuring(({ dispatch }) => {
      dispatch(action)
      dispatch(addCartTest(productTestSerializer(thyroid)))
    })
    expect([newCart.loadingStatus, cartTests.ids, newsOf(newCart)]).toEqual(['idle', ['6'], NO_NEWS])
  })

  test('a newer run that finds the cart empty ends the waiting', async () => {
    const { newCart, cartTests } = await repriceDuring(async ({ dispatch, getState }) => {
      dispatch(setCartTests([]))
      dispatch(setCartCheckups([]))
      await dispatch(initializeApp('MUM'))
      // If the newer run left the cart pending, Thyroid would not be added and the expected ids
      // would fail.
      if (getState().newCart.loadingStatus !== 'pending')
        dispatch(addCartTest(productTestSerializer(thyroid)))
    })
    expect([newCart.loadingStatus, cartTests.ids, newsOf(newCart)]).toEqual(['fulfilled', ['6'], NO_NEWS])
  })

  test('an item that is removed meanwhile is not reported, and an added one stays', async () => {
    const { newCart, cartTests } = await repriceDuring(({ dispatch }) => {
      // Nothing that was asked for is left in the cart, so there is nothing to reprice or report.
      // Test '8' was never asked for and keeps its record.
      dispatch(setCartTests([productTestSerializer({ id: 8, testName: 'Iron', consumerPrice: 100 })]))
      dispatch(removeCartCheckup('9'))
      dispatch(updateCart({ testIds: ['8'], checkupIds: [] }))
    })
    expect([newCart.testIds, cartTests.ids, newsOf(newCart)]).toEqual([['8'], ['8'], NO_NEWS])
  })
})
