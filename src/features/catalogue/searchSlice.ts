import { createSlice } from '@reduxjs/toolkit'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { searchTestsCheckups } from '@/core/api/catalogueApi'
import type { CatalogueAnswer, SearchCheckupResult, SearchTestResult } from '@/core/api/catalogueRecords'
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import type { RequestStatus } from '@/core/store/requestStatus'
import { FULFILLED, IDLE, PENDING, REJECTED } from '@/core/store/requestStatus'
import { createAppAsyncThunk } from '@/core/store/state'

/** The hours of collection and transport come along with each item. */
type WithTransport<Item> = Item & { logisticTat: number }

type SearchState = {
  loading: RequestStatus
  searchTestsResults?: WithTransport<SearchTestResult>[]
  searchCheckupsResults?: WithTransport<SearchCheckupResult>[]
  /** The products that the current city shows before the customer types. */
  initialSearchTests?: WithTransport<SearchTestResult>[]
  initialSearchCheckups?: WithTransport<SearchCheckupResult>[]
  error: string | null
  /** The query whose results the lists show, or will show. */
  query?: string
  /** The city of the search begun last. */
  cityCode?: string
  /** The running searches: only the first may change the shown lists, and the second fills the city's first list. */
  wantedRequest?: string
  cacheRequest?: string
}

declare module '@/core/store/state' {
  interface RootState {
    search: SearchState
  }
}

type SearchRequest = {
  cityCode: string
  search: string
  limit: number
  searchVersion?: string
  activeTab?: ProductType
}

/** One or two characters are not searched for. */
export const isTypedQuery = (query: string) => query.length > 2

export const searchTestsAndCheckups = createAppAsyncThunk(
  'search/searchTestsCheckups',
  async (request: SearchRequest, { signal }) => {
    const { activeTab, ...query } = request
    const answer = await searchTestsCheckups({ ...query, abortSignal: signal })
    if (isTypedQuery(request.search)) reportSearch(request, answer)
    return answer
  },
)

const MOST_REPORTED_NAMES = 10

/** The names of a search's results, for events. */
export const reportedNames = ({ tests = [], packages = [] }: CatalogueAnswer) => ({
  tests: tests.slice(0, MOST_REPORTED_NAMES).map(test => test.testName),
  packages: packages.slice(0, MOST_REPORTED_NAMES).map(checkup => checkup.packageName),
})

function reportSearch({ search, activeTab, cityCode }: SearchRequest, answer: CatalogueAnswer) {
  const { tests = [], packages = [] } = answer
  sendToAllServices(EventNames.searchQuery, {
    searchQuery: search,
    searchType: activeTab,
    city: cityCode,
    searchTestsCount: tests.length,
    searchCheckupCount: packages.length,
    searchResults: reportedNames(answer),
  })
}

const NO_RESULTS = { searchTestsResults: [], searchCheckupsResults: [] }

const initialState: SearchState = {
  loading: IDLE,
  ...NO_RESULTS,
  initialSearchTests: [],
  initialSearchCheckups: [],
  error: null,
}

const searchSlice = createSlice({
  name: 'search',
  initialState,
  reducers: {
    getCachedSearchResults(state) {
      state.searchTestsResults = state.initialSearchTests
      state.searchCheckupsResults = state.initialSearchCheckups
      state.query = ''
      state.wantedRequest = state.cacheRequest
      if (state.wantedRequest) state.loading = PENDING
      else if (state.loading === PENDING) state.loading = FULFILLED
    },
    resetCachedSearchResults: state => ({
      ...state,
      ...NO_RESULTS,
      initialSearchTests: [],
      initialSearchCheckups: [],
    }),
  },
  extraReducers: builder =>
    builder
      .addCase(searchTestsAndCheckups.pending, (state, { meta: { arg, requestId } }) => ({
        ...state,
        ...NO_RESULTS,
        loading: PENDING,
        query: arg.search,
        cityCode: arg.cityCode,
        wantedRequest: requestId,
        cacheRequest: arg.search === '' ? requestId : state.cacheRequest,
      }))
      .addCase(searchTestsAndCheckups.fulfilled, (state, { payload, meta: { arg, requestId } }) => {
        const logisticTat = payload.logisticTat ?? 0
        const tests = payload.tests?.map(test => ({ ...test, logisticTat }))
        const checkups = payload.packages?.map(checkup => ({ ...checkup, logisticTat }))
        if (arg.search === '' && arg.cityCode === state.cityCode)
          Object.assign(state, { initialSearchTests: tests, initialSearchCheckups: checkups })
        if (requestId === state.wantedRequest)
          Object.assign(state, {
            searchTestsResults: tests,
            searchCheckupsResults: checkups,
            loading: FULFILLED,
          })
        forgetRequest(state, requestId)
      })
      .addCase(searchTestsAndCheckups.rejected, (state, { meta: { aborted, requestId } }) => {
        if (requestId === state.wantedRequest) {
          Object.assign(state, { ...NO_RESULTS, loading: REJECTED })
          if (!aborted) state.error = "Couldn't load"
        }
        forgetRequest(state, requestId)
      }),
})

function forgetRequest(state: SearchState, requestId: string) {
  if (state.wantedRequest === requestId) state.wantedRequest = undefined
  if (state.cacheRequest === requestId) state.cacheRequest = undefined
}

/** Whether the city's first list is missing and isn't being loaded. */
export const isCacheMissing = ({ initialSearchTests, initialSearchCheckups, cacheRequest }: SearchState) =>
  !initialSearchTests?.length && !initialSearchCheckups?.length && !cacheRequest

export const { getCachedSearchResults, resetCachedSearchResults } = searchSlice.actions
export const searchReducer = searchSlice.reducer
