import { resetCachedSearchResults, searchTestsAndCheckups } from '@/features/catalogue/searchSlice'
import { freshStore } from '@/testing/freshStore'
import type { Answer } from '@/testing/pretendedServer'
import { pretendServer } from '@/testing/pretendedServer'

const vitaminD = { id: 1, velzinTestId: 5, testName: 'Vitamin D', consumerPrice: 500 }
const kept = { ...vitaminD, logisticTat: 48 }
const answer: Answer = [200, { tests: [vitaminD], logisticTat: 48 }]

const request = (search: string) => searchTestsAndCheckups({ cityCode: 'BLR', limit: 50, search })

test('what a city offers before anything is typed is kept until the next city', async () => {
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

test('a failed search shows nothing; an aborted one waits for its successor', async () => {
  const store = freshStore()
  pretendServer(() => [500])
  await store.dispatch(request('zinc'))
  expect(store.getState().search).toMatchObject({ loading: 'rejected', error: "Couldn't load" })

  const running = store.dispatch(request('zin'))
  running.abort()
  await running
  expect(store.getState().search.loading).toBe('pending')
})
