/*
 * Runs the search screen in a small navigator against a pretended server, a fresh store and a fake
 * clock. The tests check what is shown, which requests go out, what the analytics services are
 * told and where the ways back lead. One helper opens the screen and hands back the store, the
 * searches sent and a way to change the location. The others type and press, and move the clock on
 * each time, because neither the typing pause nor an answer passes by itself.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Keyboard, TextInput } from 'react-native'
import { Provider } from 'react-redux'
import { LocationContext } from '@/core/location/LocationContext'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteParams } from '@/core/navigation/routes'
import { newPatient } from '@/features/cart/patients/newPatient'
import { addPatient } from '@/features/cart/patients/patientsSlice'
import { Search } from '@/features/catalogue/search/Search'
import type { SearchParams } from '@/features/catalogue/search/searchRouteParams'
import { searchTestsAndCheckups } from '@/features/catalogue/searchSlice'
import { backButton } from '@/platform/device/input/backButton'
import { listenToServices, told } from '@/testing/analyticsServices'
import { freshStore } from '@/testing/freshStore'
import { pretendServer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { lightTheme } from '@/ui/theme'

/**
 * The ids differ so that an expectation shows which one was used: for this test the cart's lists
 * hold 11, cart events 1, and the product page 21.
 */
const IRON = { id: 1, masterTestId: 11, velzinTestId: 21, testName: 'Iron', hasProductPage: true }
const HEART = { id: 2, masterPackageId: 12, velzinPackageId: 22, packageName: 'Heart' }
const priced = (product: object) => ({ ...product, consumerPrice: 300, strikeOffPrice: 400 })
const EVERYTHING = { tests: [priced(IRON)], packages: [priced(HEART)] }
/**
 * Terms not listed here find everything. 'lacking' has no packages list at all, which the screen
 * must treat differently from an empty one.
 */
const ANSWERS: Record<string, object> = {
  iron: { ...EVERYTHING, packages: [] },
  heart: { ...EVERYTHING, tests: [] },
  lacking: { tests: EVERYTHING.tests },
}

const Stack = createNativeStackNavigator<RouteParams>()
const Nothing = () => null
/**
 * Moves the fake clock inside act, so that the updates it sets off are drawn before the next
 * expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

/** If true, the city's first list can't be loaded. It shows before the customer types. */
let isFirstListDown = false

type Place = { city?: string; isLocationLoading?: boolean }
type Opening = { below?: string; prepare?: (store: ReturnType<typeof freshStore>) => unknown }

/**
 * Loads the city's first list, runs the test's own preparation and only then draws the screen,
 * with another screen below it so that there is somewhere to go back to.
 */
async function openSearch(params?: SearchParams, { below = 'HomeContainer', prepare }: Opening = {}) {
  const queryOf = (address: string) => new URL(address).searchParams
  const sent = pretendServer(({ address }) => {
    const query = queryOf(address).get('search_substring')
    // Never answered, so the search stays pending.
    if (query === 'slow') return new Promise(() => {})
    if (query === '' && isFirstListDown) return [500]
    // Fails while fewer than two requests for it are on the list: the first try fails, and 'Try
    // again' succeeds.
    if (
      query === 'flaky' &&
      sent.filter(({ address }) => queryOf(address).get('search_substring') === query).length < 2
    )
      return [500]
    // A request without the search parameter is no search and gets a 404.
    return query === null ? [404] : [200, ANSWERS[query] ?? EVERYTHING]
  })
  const store = freshStore()
  await store.dispatch(searchTestsAndCheckups({ cityCode: 'BLR', search: '', limit: 50 }))
  // Comes after the first list, so that a preparation can replace the results in the store.
  await prepare?.(store)
  await jest.advanceTimersByTimeAsync(50)
  // Forgets the requests made so far. What searches() returns was sent by the screen.
  sent.length = 0
  listenToServices()

  // A function of the place, so that moveTo can draw the same tree again with another location
  // while the store and the typed text stay.
  const app = ({ city = 'BLR', isLocationLoading = false }: Place) => (
    <Provider store={store}>
      <LocationContext
        value={
          {
            currentLocation: { city_code: city },
            parentCities: [],
            isLocationLoading,
          } as unknown as ComponentProps<typeof LocationContext>['value']
        }
      >
        <NavigationContainer
          ref={navigationRef}
          theme={lightTheme}
          initialState={{ routes: [{ name: below }, { name: 'Search', params }] }}
        >
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="HomeContainer" component={Nothing} />
            <Stack.Screen name="MemberDetails" component={Nothing} />
            <Stack.Screen name="ProductPage" component={Nothing} />
            <Stack.Screen name="Search" component={Search} />
          </Stack.Navigator>
        </NavigationContainer>
      </LocationContext>
    </Provider>
  )
  await renderAsync(app({}))
  await pass(50)
  return {
    store,
    // Gives city and term in the order sent, as in 'BLR vita', and skips requests that aren't
    // searches.
    searches: () =>
      sent
        .map(({ address }) => queryOf(address))
        .filter(query => query.has('search_substring'))
        .map(query => `${query.get('city_code')} ${query.get('search_substring')}`),
    async moveTo(place: Place) {
      await screen.rerenderAsync(app(place))
      await pass(50)
    },
  }
}

/**
 * The default moves the clock by 210 ms, past the field's pause of 200, so that the query settles
 * and its answer can arrive. With 150 it moves by 160, and the query is still waiting.
 */
async function type(text: string, thenMs = 200) {
  await fireEventAsync.changeText(screen.getByPlaceholderText('Search tests, health checkups...'), text)
  await pass(thenMs)
  await pass(10)
}

async function press(name: string | RegExp, role = 'button') {
  await fireEventAsync.press(screen.getByRole(role, { name: saying(name) }))
  await pass(50)
}

/**
 * A pattern, because a count can follow the label.
 */
const tab = (label: string) => screen.getByRole('tab', { name: new RegExp(label) })
/**
 * An entry holds the service, its method, the event's name and the parameters, in this order.
 */
const reported = (name: RegExp) =>
  told.filter(([service, , event]) => service === 'mixpanel' && name.test(String(event)))
/**
 * The parameters of the latest matching event, or undefined if there was none.
 */
const lastReport = (name: RegExp) => reported(name).at(-1)?.[3]
const stack = () => navigationRef.getRootState()!.routes.map(({ name, params }) => ({ name, params }))

jest.useFakeTimers()
afterEach(() => jest.restoreAllMocks())

test('only a word of three characters at which the typing rests is searched for, as it was typed', async () => {
  const { searches } = await openSearch()
  // Two characters send nothing: the first list stays, but without its heading and without counts
  // on the tabs.
  await type('vi')
  expect(screen.getByText('Heart')).toBeVisible()
  expect(screen.queryByText('Frequently booked checkups')).toBeNull()
  expect(tab('TESTS')).toHaveTextContent('TESTS')

  // The next keystroke comes after 160 ms, before the pause is over, so 'vit' is never sent. 'vit
  // ' is, with its blank.
  await type('vit', 150)
  await type('vit ')
  expect(searches()).toEqual(['BLR vit '])

  await press('Clear search')
  await pass(200)
  expect(screen.getByText('Frequently booked checkups')).toBeVisible()
  // Clearing the field brings the first list back without a request, so the count stays at one.
  expect(searches()).toHaveLength(1)
})

test('a query waits for the location, and goes again for a new city', async () => {
  const { searches, moveTo } = await openSearch()
  await moveTo({ isLocationLoading: true })
  await type('vita')
  // The query has settled but is held back; the tab shows no count meanwhile.
  expect(searches()).toEqual([])
  expect(screen.getByLabelText('Loading')).toBeVisible()
  expect(tab('TESTS')).toHaveTextContent('TESTS')
  await moveTo({})
  await moveTo({ city: 'MUM' })
  // The held query goes out once the location is known, and the same text goes again for the
  // second city.
  expect(searches()).toEqual(['BLR vita', 'MUM vita'])
})

test('a search that comes in front again asks anew only if another has taken its lists', async () => {
  const { searches } = await openSearch()
  async function visit(name: string, params?: SearchParams) {
    await act(async () => navigationRef.dispatch(StackActions.push(name, params)))
    await pass(50)
    await act(async () => navigationRef.goBack())
    await pass(50)
  }
  await type('iron')
  // A product page leaves the store's lists alone, so coming back sends nothing.
  await visit('ProductPage')
  expect(searches()).toEqual(['BLR iron'])

  // A second search shares the store's lists and replaces them. It sends nothing itself, as its
  // field is empty; the second 'iron' comes from the first screen on return.
  await visit('Search', { memberId: '5' })
  expect(tab('CHECKUPS')).toHaveTextContent('CHECKUPS 0')
  expect(searches()).toEqual(['BLR iron', 'BLR iron'])
})

test('the tabs count their results and jump to what was found, with the keyboard left open', async () => {
  await openSearch({ activeTab: 'test' })
  const dismiss = jest.spyOn(Keyboard, 'dismiss')
  await type('slow')
  expect(tab('TESTS')).toHaveTextContent('TESTS')

  // Finds no tests but one checkup, so the checkups tab opens by itself.
  await type('heart')
  expect(tab('CHECKUPS')).toBeSelected()
  expect(tab('TESTS')).toHaveTextContent('TESTS 0')
  expect(tab('CHECKUPS')).toHaveTextContent('CHECKUPS 1')
  // The answer has tests but no packages list. A missing list isn't an empty one, so the tab
  // stays.
  await type('lacking')
  expect(tab('CHECKUPS')).toBeSelected()
  await type('iron')
  expect(tab('TESTS')).toBeSelected()

  expect(dismiss).not.toHaveBeenCalled()
  // The opening tab counts as the first switch; the jumps for 'heart' and 'iron' are the other
  // two.
  expect(reported(/^Search switched/).map(([, , name]) => name)).toEqual(
    ['TESTS', 'CHECKUPS', 'TESTS'].map(label => `Search switched to ${label}`),
  )
  expect(lastReport(/^Unified Search Query/)).toMatchObject({ query: 'iron', af_search_type: 'test' })
  // The tests tab comes to the front twice but reports its visit once.
  expect(reported(/^Page Visit/).map(visit => visit[3])).toMatchObject([
    { pageName: 'Select Tests' },
    { pageName: 'Select Checkups' },
  ])
})

test("the last visit's results don't decide the opening tab", async () => {
  const lastVisit = searchTestsAndCheckups({ cityCode: 'BLR', search: 'iron', limit: 50 })
  // The last visit found only tests. If its lists still counted, the empty checkups tab would jump
  // away.
  await openSearch(undefined, { prepare: store => store.dispatch(lastVisit) })
  expect(tab('CHECKUPS')).toBeSelected()
})

test('on iOS the field takes the focus once the screen has slid in', async () => {
  const focus = jest.mocked(TextInput.prototype.focus).mockClear()
  await openSearch({ autoFocus: true })
  // Opening has let 50 ms pass, well short of the 500 the field waits. The next 500 take the clock
  // past it.
  expect(focus).not.toHaveBeenCalled()
  await pass(500)
  expect(focus).toHaveBeenCalledTimes(1)
})

// Each row names three ids: the one cart events report, the one a page view reports, and the one
// the product page is opened with. For the checkup they are 2, 2 and 22.
test.each([
  { activeTab: 'test', name: 'Iron', id: 1, viewedId: 21, productId: 21 },
  { activeTab: 'checkup', name: 'Heart', id: 2, viewedId: 2, productId: 22 },
])('the events of a $activeTab tell its place in the search', async ({ activeTab, name, ...ids }) => {
  await openSearch({ activeTab, memberId: '5' }, { prepare: withFamily })
  const product = { af_content: name, af_content_type: activeTab, af_price: 300, af_currency: 'INR' }
  const place = { ...product, from: 'search', searchResultIndex: 0, isDravikEnabled: 'v1' }
  const searchResults = { tests: ['Iron'], packages: ['Heart'] }

  // Nothing has been typed yet, so the event has an empty query and null for the results.
  await press(`Add ${name}`)
  expect(lastReport(/^af_add_to_cart/)).toMatchObject({
    ...place,
    af_content_id: ids.id,
    query: '',
    searchResults: null,
  })
  await type('vita')
  // The button's name has changed with the cart, and pressing it again removes the product.
  await press(`Added ${name}`)
  expect(lastReport(/^remove_from_cart/)).toMatchObject({
    ...place,
    af_content_id: ids.id,
    query: 'vita',
    searchResults,
  })
  // One removal is told four times across the services; the ending is compared because a name can
  // carry a prefix.
  expect(told.filter(([, , event]) => String(event).endsWith('remove_from_cart'))).toHaveLength(4)

  await press('View Details')
  // The list has a single entry: a page view goes to one service, not to all.
  expect(told.filter(([, , event]) => event === 'af_content_view')).toMatchObject([
    [
      'mixpanel',
      'track',
      'af_content_view',
      { ...place, af_content_id: ids.viewedId, searchQuery: 'vita', searchResults },
    ],
  ])
  const params = { productId: ids.productId, type: activeTab, bottomTabHidden: true, memberId: '5' }
  expect(stack().at(-1)).toEqual({ name: 'ProductPage', params })
})

/**
 * Both members take part in the cart, so a change meant for one could show up in the other's list.
 */
const ASHA = { ...newPatient({ id: 5, name: 'Asha' }, ''), isMemberAddedToCart: true }
const RAVI = { ...newPatient({ id: 6, name: 'Ravi' }, ''), isMemberAddedToCart: true }
const withFamily: Opening['prepare'] = store =>
  [ASHA, RAVI].map(patient => store.dispatch(addPatient(patient)))

describe('the search for one member', () => {
  test("shows and changes that member's list alone", async () => {
    const { store } = await openSearch({ activeTab: 'test', memberId: RAVI.id }, { prepare: withFamily })
    const lists = () => [ASHA, RAVI].map(({ id }) => store.getState().patients.entities[id]?.testIds)
    await press('Add Iron')
    // Only Ravi's list changes, and it holds the master id as text.
    expect(lists()).toEqual([[], ['11']])

    // The search is already in front, so navigating to it changes its member instead of adding a
    // second screen.
    await act(async () => navigationRef.navigate('Search', { memberId: ASHA.id }))
    expect(screen.getByText('Asha')).toBeVisible()
    // A button takes no second tap for a moment.
    await pass(500)
    await press('Add Iron')
    expect(lists()).toEqual([['11'], ['11']])
    await pass(500)
    await press('Added Iron')
    expect(lists()).toEqual([[], ['11']])
    // Asha's test is gone, but the cart as a whole keeps it because Ravi still has it.
    expect(store.getState().newCart.testIds).toEqual(['11'])
  })

  const forAsha = { memberId: ASHA.id, selectedPatientWithOldData: ASHA }
  const fromDetails = { ...forAsha, from: 'MemberDetails' }
  const home = { name: 'HomeContainer' }

  describe.each(['the header', 'the back key'])('by %s', way => {
    // A row holds the test's name, the screen below, the search's parameters and the stack
    // expected after going back.
    test.each([
      [
        'gives member details its place back',
        'HomeContainer',
        fromDetails,
        [home, { name: 'MemberDetails', params: fromDetails }],
      ],
      [
        'also when it lies below',
        'MemberDetails',
        forAsha,
        [{ name: 'MemberDetails' }, { name: 'MemberDetails', params: forAsha }],
      ],
      ['and otherwise leaves, whichever tab is in front', 'HomeContainer', undefined, [home]],
    ])('%s', async (_name, below, params, expected) => {
      // Catches the handler that the screen registers, so that the test can call it as the
      // device's back key would. Its true says that the press has been dealt with.
      const listen = jest.spyOn(backButton, 'onPress')
      await openSearch(params, { below })
      // Switches tabs first, to show that going back leaves the search and not just the tab.
      await press(/TESTS/, 'tab')
      if (way === 'the header') await press('Back')
      else await act(async () => expect(listen.mock.lastCall![0]()).toBe(true))
      await pass(50)
      expect(stack()).toEqual(expected)
      expect(reported(/^Checkup search - go back/)).toHaveLength(1)
    })
  })
})

test('a search that failed doesn’t say that there is nothing, and can be tried again', async () => {
  await openSearch()
  await type('flaky')
  // The message for an empty result must not stand in for an error.
  expect(screen.queryByText('No results found!')).toBeNull()
  await press('Try again')
  expect(screen.getByRole('button', { name: 'Add Heart' })).toBeOnTheScreen()
})

test('a first list that failed is asked for again when the field is cleared', async () => {
  // Affects only the empty query, so 'heart' is still answered while the first list is missing.
  isFirstListDown = true
  await openSearch()
  await type('heart')
  // Must come before the field is cleared, as clearing sends the request that has to succeed.
  isFirstListDown = false
  await press('Clear search')
  await pass(200)
  expect(screen.getByText('Frequently booked checkups')).toBeVisible()
  expect(screen.getByRole('button', { name: 'Add Heart' })).toBeOnTheScreen()
})
