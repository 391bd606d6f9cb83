/*
 * Checks the hook against a pretended server: which request each kind of params sends, what the
 * list holds while it loads, when it is empty and after a failure, and that a change of tag or
 * city leaves no old products behind. `open` renders the hook with a fresh store and a city that a
 * test can change, and returns small readers of the hook's latest result.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { asTagProduct } from '@/core/catalogue/catalogueProduct'
import type { FilterPageParams } from '@/features/catalogue/filtered-list/filterPageRouteParams'
import { useListedProducts } from '@/features/catalogue/filtered-list/useListedProducts'
import { freshStore } from '@/testing/freshStore'
import { InCity } from '@/testing/InCity'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

/**
 * The price of 99 marks products from before a move; the last test waits for it and then expects
 * it to be gone.
 */
const record = (name: string) => ({ id: 1, name, type: 'test', consumerPrice: 99 })
const ANSWERED = [200, { products: [record('Answered')] }] as const
/**
 * Two of these differ in `velzinTestId` alone. That public id is what the hook searches by after a
 * change of city.
 */
const aTest = (velzinTestId: string) => ({ ...asTagProduct(record('Handed over'))!, velzinTestId })
const handedOver = { products: [asTagProduct(record('Handed over'))!] }

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function open(params: FilterPageParams) {
  const store = freshStore()
  // Reassigned by `moveTo`. The wrapper reads it on each render, so the rerender that follows
  // passes the new city down.
  let city_code = params.cityCode ?? 'BLR'
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <InCity currentLocation={{ city_code }}>{children}</InCity>
    </Provider>
  )
  const { result, rerender } = renderHook(useListedProducts, { wrapper, initialProps: params })
  return {
    rerender,
    moveTo(city: string) {
      city_code = city
      rerender(params)
    },
    // The optional chaining lets `undefined`, which means loading, stay distinct from an empty
    // list.
    prices: () => result.current.products?.map(({ discountedPrice }) => discountedPrice),
    titles: () => result.current.products?.map(({ title }) => title),
    retry: () => act(() => result.current.retry?.()),
    canRetry: () => result.current.retry !== undefined,
  }
}

/**
 * An empty array still counts as `data`, so the hook asks for no tag; and as it has no `products`,
 * nothing is handed over either.
 */
const BOOKED = { data: [], tagId: '', isPreviouslyBooked: true }

test.each<[FilterPageParams, string]>([
  [{ data: null, tagId: 7 }, 'products/?tag_id=7&city_code=BLR&limit=50&offset=0'],
  [{ ...BOOKED, productType: 'all' }, 'previously-booked/?city_code=BLR&limit=50&offset=0'],
  [
    { ...BOOKED, productType: 'test', cityCode: 'MUM' },
    'previously-booked/?city_code=MUM&limit=50&offset=0&product_type=test',
  ],
])('%j loads, and asks once for %s', async (params, request) => {
  const sent = pretendServer(() => ANSWERED)
  const { titles } = open(params)
  expect(titles()).toBeUndefined()
  await waitFor(() => expect(titles()).toEqual(['Answered']))
  // Compares the last path segment and the query, not the host. Because the whole array is
  // compared, a second request would fail the test as well.
  expect(sent.map(({ address }) => address.split('/').slice(-2).join('/'))).toEqual([request])
})

test('products that are handed over stand at once, whatever the tag', () => {
  pretendServer(() => ANSWERED)
  expect(open({ data: handedOver, tagId: 7 }).titles()).toEqual(['Handed over'])
})

test.each<FilterPageParams>([{ tagId: 7 }, BOOKED])('%j without products is an empty list', async params => {
  pretendServer(() => [200, { name: 'Blood' }])
  const { titles, canRetry } = open(params)
  await waitFor(() => expect(titles()).toEqual([]))
  expect(canRetry()).toBe(false)
})

test.each<FilterPageParams>([{ tagId: 7 }, BOOKED])(
  '%j can be asked for again when it failed',
  async params => {
    // Taken from the front one by one: the first request fails and the retry gets the products.
    const answers: Answer[] = [[500], ANSWERED]
    pretendServer(() => answers.shift())
    const { titles, retry, canRetry } = open(params)
    await waitFor(() => expect(canRetry()).toBe(true))
    // A failure gives an empty list rather than `undefined`, so a page doesn't go on waiting.
    expect(titles()).toEqual([])
    await retry()
    await waitFor(() => expect(titles()).toEqual(['Answered']))
    expect(canRetry()).toBe(false)
  },
)

test('one tag’s products never stand in for another’s', async () => {
  pretendServer(({ address }) => (address.includes('tag_id=7') ? ANSWERED : [500]))
  const { titles, rerender } = open({ tagId: 7 })
  await waitFor(() => expect(titles()).toEqual(['Answered']))
  rerender({ tagId: 8 })
  // Read straight after the rerender, before tag 8 is answered: tag 7's products must be gone
  // already. The empty list that follows comes from the failed request.
  expect(titles()).toBeUndefined()
  await waitFor(() => expect(titles()).toEqual([]))
})

// While the list lies below other screens, the customer may choose an address in another city.
test.each<[string, FilterPageParams]>([
  ['a tag', { tagId: 7 }],
  ['earlier bookings', BOOKED],
  ['products that were handed over', { data: { products: [aTest('1'), aTest('2')] } }],
])(
  'after a change of city the list of %s has the new city’s prices and products alone',
  async (_name, params) => {
    pretendServer(({ address }) => {
      const inMumbai = [
        { ...record('Here too'), velzinTestId: 1, velzinId: 1, testName: 'Here too', consumerPrice: 120 },
      ]
      // The same records stand under two keys, as the tag and booking requests are read by
      // `products` and the search by public ids gets its `tests`. Only id 1 is sold in the new
      // city, so of the two products handed over one remains, at 120.
      return [200, address.includes('city_code=MUM') ? { products: inMumbai, tests: inMumbai } : ANSWERED[1]]
    })
    const { moveTo, prices } = open(params)
    // `toContain` fits all three cases, since the products handed over show 99 twice and the
    // others once.
    await waitFor(() => expect(prices()).toContain(99))
    moveTo('MUM')
    expect(prices()).toBeUndefined()
    await waitFor(() => expect(prices()).toEqual([120]))
  },
)
