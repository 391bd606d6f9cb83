/*
 * Puts six kinds of product section through shared scenarios inside a navigator and a fresh store,
 * with a pretended server behind them. `show` mounts one section as row 5 of a page and tells it,
 * through its ref, which row was last in view; the `reach` and `change` it returns move that row
 * or alter the props. A test assigns `answer` to decide what the server says from then on, and
 * reads `asked`, `cards`, `events` and `opened` for the outcome. Timers are fake, so each helper
 * that acts on the section moves the clock itself, through `settle`.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { createRef, type ComponentType, type ReactElement } from 'react'
import { View } from 'react-native'
import { Provider } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { navigationRef } from '@/core/navigation/navigationRef'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import type { SectionHandle, SectionProps } from '@/features/product-sections/frame/sectionProps'
import { MarketingWithProductCardsSection } from '@/features/product-sections/MarketingWithProductCardsSection'
import { MasonryGridSection } from '@/features/product-sections/MasonryGridSection'
import { MostBooked } from '@/features/product-sections/MostBooked'
import { PreviouslyBookedSection } from '@/features/product-sections/PreviouslyBookedSection'
import { ProductSection } from '@/features/product-sections/ProductSection'
import { ProductSectionWithFilters } from '@/features/product-sections/ProductSectionWithFilters'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { Shimmer } from '@/ui/basics/Shimmer'
import { REST_MS } from '@/ui/buttons/useFirstTapOnly'

// Jest lifts these calls above the imports, so the sections get the mocked broadcaster, whose
// calls `events` reads.
jest.mock('@/analytics/EventBroadcaster')
// All slides at once, so that each can be read and pressed. The journeys swipe the real pager.
jest.mock('@/ui/pager/Pager', () => ({ Pager: ({ slides }: { slides: ReactElement[] }) => slides }))

/**
 * The keys matter beyond this table: they are expected back as `sectionName` in events and as
 * `sectionKey` in route parameters.
 */
const SECTIONS = {
  MostBooked,
  PreviouslyBookedSection,
  ProductSection,
  MarketingWithProductCardsSection,
  MasonryGridSection,
  ProductSectionWithFilters,
}
type Key = keyof typeof SECTIONS
const KEYS = Object.keys(SECTIONS) as Key[]

/** Each kind of section finds its own fields in it. */
const DATA: SectionConfig['data'] = {
  title: 'Title',
  description: 'About',
  bannerUrl: 'banner.png',
  type: 'test',
  productType: 'all',
  tag: 5,
  tagGroup: 7,
  bannerData: [{ type: 'test', productId: 301 }],
}

/**
 * Each text carries the id, so 'About 2' or '2.png' in a route shows which tag it came from.
 */
const aTag = (id: number) => ({ id, name: `Tag ${id}`, description: `About ${id}`, banner_url: `${id}.png` })

/** An answer that every request can read. Product n has the ids 100 + n, 200 + n (master) and 300 + n (public). */
function catalogue(name: string, count = 2, tagIds = [1, 2]) {
  // The three ranges of ids keep mix-ups visible: for the second product the cart must hold 202,
  // the product page must open 302 and the events must say 102.
  const products = Array.from({ length: count }, (_, index) => ({
    id: 101 + index,
    masterTestId: 201 + index,
    velzinId: 301 + index,
    velzinTestId: 301 + index,
    type: 'test',
    name: `${name} ${index + 1}`,
    testName: `${name} ${index + 1}`,
    netPrice: 500,
    strikeOffPrice: 500,
    consumerPrice: 400,
    hasProductPage: true,
  }))
  // One body holds the products under both names, and the tags as well, so the default answer
  // needn't know which address was asked.
  return [200, { products, tests: products, tags: tagIds.map(aTag) }] as const
}

/**
 * It never settles, which holds a section in its loading state for as long as a test looks at it.
 */
const NEVER = new Promise<Answer>(() => undefined)
const Stack = createNativeStackNavigator()
/**
 * The section's place on the page. Distances are counted from it: row 2 is three away and near
 * enough to ask, row 1 is not, and row 9 is far past it.
 */
const ROW = 5

/**
 * Looked up afresh at every request, so a new function changes later answers and leaves earlier
 * ones alone.
 */
let answer: (query: URLSearchParams) => Answer | Promise<Answer>
let asked: () => string[]
let store: ReturnType<typeof freshStore>

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(EventBroadcaster).mockClear()
  // Products are named after the city asked for, so a card titled 'BLR 1' or 'MUM 1' tells whose
  // answer is on the screen.
  answer = query => catalogue(query.get('city_code') ?? '')
  // The wrapping arrow is needed: handing over `answer` itself would fix the default for the whole
  // test.
  const sent = pretendServer(({ address }) => answer(new URL(address).searchParams))
  asked = () => sent.map(({ address }) => new URL(address).search)
  store = freshStore()
})
// Timers still pending would otherwise be left over from a finished test.
afterEach(() => jest.clearAllTimers())

/** Twice, since the chips' answer starts the request for their products. */
async function settle() {
  // The async form also lets promise callbacks run between timers, which the answers depend on.
  for (let turn = 0; turn < 2; turn++) await act(() => jest.advanceTimersByTimeAsync(100))
}

/**
 * `data` replaces the default as a whole and isn't merged with it. With `isNear` false the row in
 * view is 0, five rows away.
 */
async function show(key: Key, data = DATA, { isNear = true } = {}) {
  const Section: ComponentType<SectionProps> = SECTIONS[key]
  const ref = createRef<SectionHandle>()
  // Made once, so a rerender hands over the same object and just the props given to `change`
  // differ.
  const section = { key, data }
  // Given props come last and win over the defaults. They don't add up: a second `change` starts
  // from the defaults again, so an earlier `loading: true` is gone unless repeated.
  const page = (props?: Partial<SectionProps>) => (
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home">
            {() => <Section data={section} loading={false} userName="" index={ROW} ref={ref} {...props} />}
          </Stack.Screen>
          <Stack.Screen name="FilterPage">{() => <View />}</Stack.Screen>
          <Stack.Screen name="ProductPage">{() => <View />}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  )
  // The row in view arrives by the section's handle and not as a prop, so the page isn't rendered
  // again for it.
  const reach = async (index: number) => {
    await act(async () => ref.current?.setRecentViewItem({ index }))
    await settle()
  }
  const change = async (props: Partial<SectionProps>) => {
    await screen.rerenderAsync(page(props))
    await settle()
  }
  await renderAsync(page())
  // Must follow the render, since the ref is empty until the section is mounted.
  await reach(isNear ? ROW : 0)
  return { reach, change }
}

/**
 * `position` picks among controls of the same name: 'Add to Cart' at 1 is the second card's. A
 * name that matches nothing fails the test right here.
 */
async function press(name: string, position = 0, role = 'button') {
  await fireEventAsync.press(screen.getAllByRole(role, { name: saying(name) })[position]!)
  await settle()
}

/**
 * Finds titles of three capitals, a blank and one digit. Names given to `catalogue` must therefore
 * have three letters, and a tenth product wouldn't be counted. 'Tag 1' doesn't match either, so
 * masonry cards stay out.
 */
const cards = () => screen.queryAllByText(/^[A-Z]{3} \d$/).map(title => title.props.children)
const isLoading = () => screen.UNSAFE_queryAllByType(Shimmer).length > 0
const takesNoRoom = () => screen.UNSAFE_queryByType(NoDataFallbackComponent) !== null
const opened = () => navigationRef.getCurrentRoute()
/**
 * The first argument of each call, in the order of sending.
 */
const events = () => jest.mocked(EventBroadcaster).mock.calls.map(([event]) => event)
const event = (name: keyof typeof EventNames, sectionName: Key, parameters: object) => ({
  eventNameObject: EventNames[name],
  eventParameters: { sectionName, sectionTitle: 'Title', ...parameters },
  whiteList: ['firebase'],
})

describe('asking', () => {
  // `waits` tells whether the section holds its request back until it is near, `keepsTitle`
  // whether the title stays while the page loads. The requests are complete and in order: the last
  // section first asks for its tags, then for the products of tag 1, the first one in that answer.
  test.each<[Key, waits: boolean, keepsTitle: boolean, requests: string[]]>([
    ['MostBooked', true, true, ['?group_by=masterTest&city_code=BLR']],
    ['PreviouslyBookedSection', false, false, ['?city_code=BLR&limit=10&offset=0']],
    ['ProductSection', true, true, ['?tag_id=5&city_code=BLR&limit=10&offset=0']],
    ['MarketingWithProductCardsSection', false, false, ['?city_code=BLR&velzin_test_ids=301&limit=1']],
    ['MasonryGridSection', true, true, ['?tag_group_id=7&city_code=BLR&limit=4&offset=0']],
    [
      'ProductSectionWithFilters',
      true,
      false,
      ['?tag_group_id=7&city_code=BLR&limit=50&offset=0', '?tag_id=1&city_code=BLR&limit=10&offset=0'],
    ],
  ])(
    '%s: when it asks, for what, and how it looks while the page loads',
    async (key, waits, keepsTitle, requests) => {
      const { reach, change } = await show(key, DATA, { isNear: false })
      // Row 1 is still four rows short. Sections that wait have sent nothing and shimmer; the two
      // others have asked already and show their answer.
      await reach(ROW - 4)
      expect(asked()).toEqual(waits ? [] : requests)
      expect(isLoading()).toBe(waits)
      // Row 2, three rows before the section, sets off the waiting ones. For the others the
      // unchanged list proves that they don't ask twice.
      await reach(ROW - 3)
      expect(asked()).toEqual(requests)
      expect(isLoading()).toBe(false)

      // The answer is already there, yet the page's own loading must hide the cards.
      await change({ loading: true })
      expect([isLoading(), cards()]).toEqual([true, []])
      expect(screen.queryByText('Title') !== null).toBe(keepsTitle)
    },
  )

  // The masonry grid shows tags, which `cards` can't find, so the check before the change of city
  // would fail for it.
  test.each(KEYS.filter(key => key !== 'MasonryGridSection'))(
    'while another city loads, %s offers nothing at the last one’s prices',
    async key => {
      const { change } = await show(key)
      expect(cards()).not.toEqual([])
      // The new city's answer stays out, which leaves the moment between two cities open for
      // inspection.
      answer = () => NEVER
      await change({ cityCode: 'MUM' })
      expect([cards(), isLoading()]).toEqual([[], true])
    },
  )

  test.each<Key>(['MostBooked', 'ProductSection', 'ProductSectionWithFilters'])(
    '%s far away keeps what it shows, asks for no other city, and does so when it is near again',
    async key => {
      const { reach, change } = await show(key)
      await reach(ROW + 4)
      expect(cards()).toEqual(['BLR 1', 'BLR 2'])
      // The city changes while the section is four rows away: the old cards must go at once, but
      // the request has to wait.
      await change({ cityCode: 'MUM' })
      expect(asked().join()).not.toContain('MUM')
      expect(isLoading()).toBe(true)

      // Coming near sends the postponed request, which is refused. Moving away again mustn't bring
      // back the shimmer or the old cards.
      answer = () => [500]
      await reach(ROW)
      await reach(ROW + 4)
      expect(takesNoRoom()).toBe(true)

      // A refusal isn't final: the next time the section is near, it asks again.
      answer = () => catalogue('MUM')
      await reach(ROW)
      expect(cards()).toEqual(['MUM 1', 'MUM 2'])
    },
  )
})

describe.each(KEYS)('%s takes no room', key => {
  test('when the next city is refused, though it holds the last one’s answer', async () => {
    const { change } = await show(key)
    // The first city was answered well, so the section has cards that it could wrongly fall back
    // on.
    answer = () => [500]
    await change({ cityCode: 'MUM' })
    expect(takesNoRoom()).toBe(true)
  })

  test('when the answer has no list', async () => {
    // A successful status with an empty body has to end like a refusal, not in a crash.
    answer = () => [200, {}]
    await show(key)
    expect(takesNoRoom()).toBe(true)
  })
})

test.each(KEYS.filter(key => key !== 'PreviouslyBookedSection'))(
  '%s with nothing to ask for asks nothing',
  async key => {
    // A title alone names no tag, tag group or banner to make a request from.
    await show(key, { title: 'Title' })
    expect([takesNoRoom(), asked()]).toEqual([true, []])
  },
)

describe('cards', () => {
  // What the events say of the second card: its own id 102, index 1, and the price of 500, not the
  // consumer price of 400.
  const about = {
    productPrice: 500,
    productName: 'BLR 2',
    productId: 102,
    productType: 'test',
    index: 1,
    from: 'Home',
  }

  test('a product goes into the cart under its master id, and its events name its own', async () => {
    await show('ProductSection')
    await press('Add to Cart', 1)
    expect(store.getState().newCart.testIds).toEqual(['202'])
    // `press` has moved the clock by just 200 ms; this adds the rest that the buttons take after a
    // tap, so that the next one counts.
    await act(() => jest.advanceTimersByTimeAsync(REST_MS))
    await press('Remove')
    expect(store.getState().newCart.testIds).toEqual([])
    await press('View Details', 1)

    expect(opened()).toMatchObject({
      name: 'ProductPage',
      params: { productId: 302, type: 'test', bottomTabHidden: true },
    })
    expect(events()).toEqual([
      event('productAddToCart', 'ProductSection', { ...about, isDravikEnabled: 'v1' }),
      event('productRemoveFromCart', 'ProductSection', { ...about, isDravikEnabled: 'v1' }),
      event('productPageView', 'ProductSection', about),
    ])
  })

  // The first two sections hand their products to the list, all seven and not just the six on
  // show. `ProductSection` passes its tag alone.
  test.each<[Key, object]>([
    ['MostBooked', { tagId: '', data: { products: expect.objectContaining({ length: 7 }) } }],
    [
      'PreviouslyBookedSection',
      { tagId: '', isPreviouslyBooked: true, productType: 'all', data: expect.any(Array) },
    ],
    ['ProductSection', { tagId: 5 }],
  ])('%s shows six, and VIEW ALL only when there are more', async (key, params) => {
    // Both sides of the limit: six products fill the section without a button, the seventh brings
    // it.
    answer = query => (query.get('city_code') === 'MUM' ? catalogue('MUM', 7) : catalogue('BLR', 6))
    const { change } = await show(key)
    expect(screen.queryByText('VIEW ALL')).toBeNull()
    await change({ cityCode: 'MUM' })
    expect(cards()).toHaveLength(6)

    await press('VIEW ALL')
    const list = {
      title: 'Title',
      description: 'About',
      bannerUrl: 'banner.png',
      cityCode: 'MUM',
      sectionKey: key,
      bottomTabHidden: true,
      ...params,
    }
    expect(opened()?.params).toEqual(list)
    const tag = { tagId: key === 'ProductSection' ? 5 : '', tagName: 'Title', tagGroupId: null }
    expect(events()).toEqual([event('viewAllCardClicked', key, { pageName: 'Home', ...tag })])
  })

  test('a marketed product that isn’t found takes its banner along, and the others keep their index', async () => {
    // Product 999 is in no answer, so its card and its text 'For 999' must both go. Product 302
    // then comes first on the screen but keeps index 1, its place behind 999. The entry of no
    // known kind, put before them below, doesn't count in the index.
    const bannerData = [999, 302, 301, 303, 304, 305, 306, 307].map(productId => ({
      type: 'test' as const,
      productId,
      title: `For ${productId}`,
    }))
    answer = () => catalogue('BLR', 7)
    await show('MarketingWithProductCardsSection', {
      title: 'Title',
      bannerData: [{ title: 'Of no known kind' }, ...bannerData],
    })
    expect(cards()).toEqual([2, 1, 3, 4, 5, 6, 7].map(number => `BLR ${number}`))
    // This query fails on several matches, so it also proves that a single banner text is shown.
    expect(screen.getByText(/^For /)).toHaveTextContent('For 302')

    await press('Add to Cart')
    await press('VIEW ALL')
    // One entry for two presses: here VIEW ALL sends no event.
    expect(events().map(({ eventParameters }) => eventParameters?.index)).toEqual([1])
    expect(opened()?.params).toEqual({
      data: { products: expect.objectContaining({ length: 7 }) },
      sectionKey: 'MarketingWithProductCardsSection',
      bottomTabHidden: true,
    })
  })
})

describe('tags', () => {
  const tag = { tagId: 2, tagName: 'Tag 2', tagGroupId: 7 }
  const list = { data: null, tagId: 2, title: 'Tag 2', description: 'About 2', bannerUrl: '2.png' }
  const chosen = () => screen.getByRole('radio', { checked: true })

  test('a masonry card opens its tag’s list; a place without a tag stays empty', async () => {
    // The grid asks for up to four tags and gets three, so one place has nothing to show or press.
    answer = () => catalogue('BLR', 0, [1, 2, 3])
    await show('MasonryGridSection')
    expect(screen.getAllByRole('button')).toHaveLength(3)
    await press('Tag 2')
    expect(events()).toEqual([event('filterTagClicked', 'MasonryGridSection', { pageName: 'Home', ...tag })])
    expect(opened()?.params).toEqual({ ...list, sectionKey: 'MasonryGridSection', bottomTabHidden: true })
  })

  test('every event under a chip names its tag, and the chosen chip sends none', async () => {
    const key = 'ProductSectionWithFilters'
    answer = () => catalogue('BLR', 7)
    await show(key)
    await press('Tag 2', 0, 'radio')
    // The same chip again, now already chosen: the list of events below has room for one
    // `filterTagClicked`.
    await press('Tag 2', 0, 'radio')
    await press('Add to Cart')
    await press('VIEW ALL')
    // Extra fields may pass here, but not extra events, since arrays must agree in length.
    expect(events()).toMatchObject([
      event('filterTagClicked', key, { pageName: 'Home', ...tag }),
      event('productAddToCart', key, tag),
      event('viewAllCardClicked', key, { pageName: 'Home', ...tag }),
    ])
    expect(opened()?.params).toMatchObject(list)
  })

  test('the chosen chip lasts for as long as the city has it', async () => {
    // Tag 1 is chosen in BLR and stays so in MUM, though it comes second there. HYD lacks it, so
    // its first tag, 3, takes over; DEL has no tags, so the section goes.
    const tagsByCity: Record<string, number[]> = { BLR: [1, 2], MUM: [2, 1], HYD: [3, 2], DEL: [] }
    answer = query => catalogue('ANY', 1, tagsByCity[query.get('city_code')!])
    const { change } = await show('ProductSectionWithFilters')
    await change({ cityCode: 'MUM' })
    expect(chosen()).toHaveTextContent('Tag 1')
    await change({ cityCode: 'HYD' })
    expect(chosen()).toHaveTextContent('Tag 3')
    // Chips that change with the city weren't pressed, so they send nothing.
    expect(events()).toEqual([])
    await change({ cityCode: 'DEL' })
    expect(takesNoRoom()).toBe(true)
  })

  test('a chip is answered also while the section doesn’t count as near', async () => {
    answer = query => catalogue(query.get('tag_id') === '2' ? 'TWO' : 'ONE', 1)
    const { reach } = await show('ProductSectionWithFilters')
    // At this distance a change of city would wait, but a press on a chip is answered at once.
    await reach(ROW + 4)
    await press('Tag 2', 0, 'radio')
    expect(cards()).toEqual(['TWO 1'])
  })
  test('a chip without products says so, and one whose products couldn’t be had offers another try', async () => {
    const answers: Record<string, Answer> = { 1: catalogue('ONE', 0), 2: [500] }
    // The request for the tags has no `tag_id`, so it falls through to the general answer, which
    // brings tags 1 and 2.
    answer = query => answers[query.get('tag_id') ?? ''] ?? catalogue('ANY')
    await show('ProductSectionWithFilters')
    expect(screen.getByText('No tests or checkups here yet')).toBeVisible()

    await press('Tag 2', 0, 'radio')
    expect(screen.queryByText('No tests or checkups here yet')).toBeNull()
    // Replaced before the press, since the retry looks its answer up anew.
    answers[2] = catalogue('TWO', 1)
    await press('Try again')
    expect(cards()).toEqual(['TWO 1'])
  })
})
