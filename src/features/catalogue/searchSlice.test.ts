import {
  getCachedSearchResults,
  resetCachedSearchResults,
  searchTestsAndCheckups,
} from '@/features/catalogue/searchSlice'
import { freshStore } from '@/testing/freshStore'
import type { Answer } from '@/testing/pretendedServer'
import { pretendServer } from '@/testing/pretendedServer'

const vitaminD = { id: 1, velzinTestId: 5, testName: 'Vitamin D', consumerPrice: 500 }
const kept = { ...vitaminD, logisticTat: 48 }
const answer: Answer = [200, { tests: [vitaminD], logisticTat: 48 }]

const request = (search: string) => searchTestsAndCheckups({ cityCode: 'BLR', limit: 50, search })

test('a city’s products for the empty field are kept until the next city', async () => {
  const store = freshStore()
  pretendServer(({ address }) =>
    address.endsWith('search_substring=') ? answer : [200, { tests: [], packages: [] }],
  )
  await store.dispatch(request(''))
  expect(store.getState().search).toMatchObject({ loading: 'fulfilled', searchTestsResults: [kept] })
  expect(store.getState().search.searchCheckupsResults).toBeUndefined()

  await store.dispatch(request('zinc'))
  expect(store.getState().search).toMatchObject({ searchTestsResults: [], initialSearchTests: [kept] })

  store.dispatch(resetCachedSearchResults())
  expect(store.getState().search.initialSearchTests).toEqual([])
})

test('products that the city doesn’t offer aren’t among the results, with or without a price', async () => {
  const store = freshStore()
  const notOffered = { ...vitaminD, status: 2 }
  pretendServer(() => [200, { tests: [notOffered, { ...notOffered, consumerPrice: null }, vitaminD] }])
  await store.dispatch(request('vitamin'))
  expect(store.getState().search.searchTestsResults).toMatchObject([vitaminD])
})

test('a failed search shows nothing; one that is aborted without a successor ends the wait', async () => {
  const store = freshStore()
  pretendServer(() => [500])
  await store.dispatch(request('zinc'))
  expect(store.getState().search).toMatchObject({ loading: 'rejected', error: "Couldn't load" })

  const running = store.dispatch(request('zin'))
  running.abort()
  await running
  expect(store.getState().search.loading).toBe('rejected')
})

describe('answers that come out of order', () => {
  /** The test answers each search itself, with one product that is named after the city and the query. */
  function slowSearches() {
    const store = freshStore()
    const gates = new Map<string, (answer: Answer) => void>()
    const gate = (name: string) => new Promise<Answer>(open => gates.set(name, open))
    const answers = new Map<string, Promise<Answer>>()
    pretendServer(({ address }) => {
      const query = new URL(address).searchParams
      return answers.get(`${query.get('city_code')} ${query.get('search_substring')}`)
    })
    const begin = (search: string, cityCode = 'BLR') => {
      const testName = `${cityCode} ${search}`
      answers.set(testName, gate(testName))
      const running = store.dispatch(searchTestsAndCheckups({ cityCode, limit: 50, search }))
      return (status = 200) => {
        gates.get(testName)?.([status, { tests: [{ ...vitaminD, testName }] }])
        return running
      }
    }
    const seen = () => {
      const { loading, searchTestsResults, initialSearchTests } = store.getState().search
      return [loading, searchTestsResults?.[0]?.testName, initialSearchTests?.[0]?.testName]
    }
    return { begin, seen, clearField: () => store.dispatch(getCachedSearchResults()) }
  }

  test.each([200, 500])('an older query that ends with %i changes nothing', async status => {
    const { begin, seen } = slowSearches()
    const [older, newer] = [begin('zin'), begin('zinc')]
    await newer()
    await older(status)
    expect(seen()).toEqual(['fulfilled', 'BLR zinc', undefined])
  })

  test('a late empty query fills the cache alone, and only for the current city', async () => {
    const { begin, seen } = slowSearches()
    const [formerCity, thisCity, typed] = [begin('', 'MUM'), begin(''), begin('zinc')]
    await thisCity()
    expect(seen()).toEqual(['pending', undefined, 'BLR '])
    await typed()
    await formerCity()
    expect(seen()).toEqual(['fulfilled', 'BLR zinc', 'BLR '])
  })

  test('a cleared field ends the wait for the typed word', async () => {
    const { begin, seen, clearField } = slowSearches()
    await begin('')()
    const typed = begin('zinc')
    clearField()
    expect(seen()).toEqual(['fulfilled', 'BLR ', 'BLR '])
    await typed()
    expect(seen()).toEqual(['fulfilled', 'BLR ', 'BLR '])
  })

  test('a field cleared before the cache is filled shows it when it comes', async () => {
    const { begin, seen, clearField } = slowSearches()
    const empty = begin('')
    await begin('zinc')()
    clearField()
    expect(seen()).toEqual(['pending', undefined, undefined])
    await empty()
    expect(seen()).toEqual(['fulfilled', 'BLR ', 'BLR '])
  })
})
