import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { Share } from 'react-native'
import { Provider } from 'react-redux'
import { LocationContext } from '@/core/location/LocationContext'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteParams } from '@/core/navigation/routes'
import { selectPatientById } from '@/features/cart/patients/patientSelectors'
import { ProductPage } from '@/features/product-page/ProductPage'
import type { ProductPageParams } from '@/features/product-page/productRouteParams'
import { listenToServices, told } from '@/testing/analyticsServices'
import { aPatient, bookingStore } from '@/testing/bookingStore'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { SheetHost } from '@/ui/sheets/SheetHost'
import { lightTheme } from '@/ui/theme'

const IRON = { id: 1, masterTestId: 11, testName: 'Iron', consumerPrice: 300, strikeOffPrice: 400 }
const HEART = { id: 22, masterPackageId: 5, packageName: 'Heart', consumerPrice: 900 }
const IRON_PAGE = { type: 'test', productId: 21 }
const HEART_PAGE = { type: 'checkup', productId: 22 }

const paragraph = (text: string) => ({ key: 'paragraph', text })
const v2 = (productInformation: object, content: object[] = [], config?: object): Answer => [
  200,
  {
    version: 'v2',
    productData: { productInformation, secondaryData: { productDetails: { content } } },
    config,
  },
]

const Stack = createNativeStackNavigator<RouteParams>()
const Nothing = () => null
const pass = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms))
const slowly = (answer: Answer) => new Promise<Answer>(resolve => setTimeout(resolve, 1_000, answer))

type Place = { city?: string; isLocationLoading?: boolean }
type Opening = {
  /** By the path's end, such as "test_pdp/BLR/21". */
  answer?: (path: string) => Answer | Promise<Answer>
  store?: ReturnType<typeof freshStore>
  below?: string[]
}

async function openPage(params: ProductPageParams, opening: Opening = {}) {
  const { store = freshStore(), below = ['HomeContainer', 'Search'] } = opening
  const { answer = path => v2(path.startsWith('test') ? IRON : HEART) } = opening
  const asked: string[] = []
  pretendServer(({ address }) => {
    const path = address.split('/product_page/')[1]
    if (path === undefined) return [404]
    asked.push(path)
    return answer(path)
  })
  listenToServices()

  const app = ({ city = 'BLR', isLocationLoading = false }: Place) => (
    <Provider store={store}>
      <LocationContext
        value={
          { currentLocation: { city_code: city }, isLocationLoading } as ComponentProps<
            typeof LocationContext
          >['value']
        }
      >
        <NavigationContainer
          ref={navigationRef}
          theme={lightTheme}
          initialState={{ routes: [...below.map(name => ({ name })), { name: 'ProductPage', params }] }}
        >
          <SheetHost>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="HomeContainer" component={Nothing} />
              <Stack.Screen name="Search" component={Nothing} />
              <Stack.Screen name="MemberDetails" component={Nothing} />
              <Stack.Screen name="ProductPage" component={ProductPage} />
            </Stack.Navigator>
          </SheetHost>
        </NavigationContainer>
      </LocationContext>
    </Provider>
  )
  await renderAsync(app({}))
  await pass()
  return {
    store,
    asked,
    async moveTo(place: Place) {
      await screen.rerenderAsync(app(place))
      await pass()
    },
  }
}

async function press(name: string | RegExp, role = 'button') {
  await fireEventAsync.press(screen.getByRole(role, { name: saying(name) }))
  await pass()
}

async function go(navigate: () => void) {
  await act(async () => navigate())
  await pass()
}

const stack = () => navigationRef.getRootState()!.routes.map(({ name }) => name)
const events = (name: RegExp) => told.filter(([, , event]) => name.test(String(event)))
const reported = (name: RegExp) =>
  events(name).flatMap(([service, , , values]) =>
    service === 'mixpanel' ? [values as Record<string, unknown>] : [],
  )
const placeholder = () => screen.queryByRole('progressbar', { name: 'Loading' })
const bookButton = () => screen.queryByRole('button', { name: saying('Add to Cart') })

jest.useFakeTimers()
afterEach(() => jest.restoreAllMocks())

describe('the document', () => {
  test('is waited for behind the placeholder, and the visit is reported again with its layout', async () => {
    const { asked } = await openPage(IRON_PAGE, { answer: () => slowly(v2(IRON)) })
    expect(placeholder()).toBeVisible()
    // The answer may be long in coming.
    expect(screen.getByRole('button', { name: 'Back' })).toBeVisible()
    await pass(1_000)
    await pass()
    expect(screen.getByText('Iron')).toBeVisible()

    await go(navigationRef.goBack)
    await go(() => navigationRef.navigate('ProductPage', IRON_PAGE))
    expect(screen.getByText('Iron')).toBeVisible()
    expect(asked).toEqual(['test_pdp/BLR/21'])
    expect(reported(/^page_visit$/)).toMatchObject(
      ['Old Test', 'New Test', 'New Test'].map(kind => ({
        page_name: 'Product Page',
        af_content_id: 21,
        af_content_type: kind,
      })),
    )
  })

  test('makes way when the city changes, or a link brings another product', async () => {
    const answer = (path: string) => slowly(v2(path.includes('MUM') ? { ...IRON, consumerPrice: 350 } : IRON))
    const { moveTo } = await openPage(IRON_PAGE, { answer })
    await pass(1_000)
    await moveTo({ city: 'MUM', isLocationLoading: true })
    expect([screen.queryByText('Iron'), placeholder()]).toEqual([null, null])
    await moveTo({ city: 'MUM' })
    expect(placeholder()).toBeVisible()
    expect(bookButton()).toBeNull()
    await pass(1_000)
    await pass()
    expect(screen.getAllByText('₹350')).not.toEqual([])

    await go(() => navigationRef.navigate('ProductPage', { ...IRON_PAGE, type: 'checkup' }))
    expect(placeholder()).toBeVisible()
    expect(bookButton()).toBeNull()
  })

  test.each([undefined, '', '.', '..'])('of the product %j is not asked for', async productId => {
    const { asked } = await openPage({ type: 'test', productId })
    expect([asked, placeholder(), stack().at(-1)]).toEqual([[], null, 'ProductPage'])
  })

  test('in no known version leaves an empty page, with the way back', async () => {
    await openPage(IRON_PAGE, { answer: () => [200, { version: 'v9' }] })
    expect([placeholder(), bookButton()]).toEqual([null, null])
    await press('Back')
    expect(stack()).toEqual(['HomeContainer', 'Search'])
  })

  test('that fails takes the customer one step back, and is asked for again at her next try', async () => {
    let answer: Answer = [503]
    await openPage(IRON_PAGE, { answer: () => slowly(answer) })
    await pass(1_000)
    await pass()
    expect(stack()).toEqual(['HomeContainer', 'Search'])

    answer = v2(IRON)
    await go(() => navigationRef.navigate('ProductPage', IRON_PAGE))
    await pass(1_000)
    await pass()
    expect(screen.getByText('Iron')).toBeVisible()
  })

  test('that a new city lacks closes the page only once it is in front again', async () => {
    const { moveTo } = await openPage(IRON_PAGE, {
      answer: path => (path.includes('MUM') ? slowly([404]) : v2(IRON)),
    })
    await moveTo({ city: 'MUM' })
    await go(() => navigationRef.navigate('MemberDetails'))
    await pass(1_000)
    expect(stack()).toEqual(['HomeContainer', 'Search', 'ProductPage', 'MemberDetails'])
    await go(navigationRef.goBack)
    expect(stack()).toEqual(['HomeContainer', 'Search'])
  })
})

describe('booking', () => {
  test('two quick taps add once, tell each service in its words, and bring the cart bar', async () => {
    const { store } = await openPage(IRON_PAGE)
    const button = bookButton()!
    await act(async () => [button.props.onClick(), button.props.onClick()])
    await pass()
    expect(store.getState().newCart.testIds).toEqual(['11'])
    const common = { af_content_type: 'New Test', from: 'product_page' }
    expect(reported(/^af_add_to_cart$/)).toMatchObject([
      { ...common, af_content_id: 1, af_content: 'Iron', af_price: 300, af_currency: 'INR' },
    ])
    expect(events(/^ct_add_to_cart$/).map(event => event[3])).toEqual([
      {
        ...common,
        ct_content_id: 1,
        ct_content: 'Iron',
        ct_content_type: 'test',
        ct_price: 300,
        ct_currency: 'INR',
      },
    ])
    expect(reported(/^pp_book_now_clicked$/)).not.toEqual([])
    expect(bookButton()).toBeNull()
    expect(screen.getByRole('button', { name: 'View details' })).toBeVisible()
  })

  test('a checkup can be booked beside a test of its number, and keeps the public id that re-pricing needs', async () => {
    const { store } = await openPage(HEART_PAGE, { store: bookingStore() })
    await press('Add to Cart')
    expect(store.getState().cartCheckups.entities['5']).toMatchObject({
      title: 'Heart',
      velzinPackageId: '22',
    })
  })

  test.each(['strikeOffPrice', 'totalTestsPrice'])(
    'if %s is the only price, the cart uses it',
    async price => {
      const result = { id: 1, testName: 'Iron', [price]: 400 }
      const { store } = await openPage(IRON_PAGE, { answer: () => [200, { version: 'v1', result }] })
      expect(screen.getByText('₹400')).toBeVisible()
      await press('Add to Cart')
      expect(store.getState().cartTests.entities['1']).toMatchObject({ price: 400, discountedPrice: 400 })
    },
  )

  test('a product that is neither a test nor a checkup is not booked', async () => {
    const { store } = await openPage({ ...IRON_PAGE, type: 'panel' })
    await press('Add to Cart')
    expect([store.getState().newCart.testIds, events(/add_to_cart|book_now/)]).toEqual([[], []])
  })

  test.each([
    ['Add to Cart', [], 1],
    ['Proceed', ['5'], 0],
  ])(
    'for one member, "%s" leads to her card among the members, in place of the search',
    async (label, testIds, additions) => {
      const store = bookingStore(aPatient('7', { testIds }), aPatient('8'))
      await openPage(
        { ...IRON_PAGE, memberId: '7' },
        { store, answer: () => v2({ ...IRON, masterTestId: 5 }) },
      )
      expect(screen.queryByText('View details')).toBeNull()
      await press(label)
      expect(['7', '8'].map(id => selectPatientById(store.getState(), id)?.testIds)).toEqual([['5'], []])
      expect(stack()).toEqual(['HomeContainer', 'MemberDetails'])
      expect(navigationRef.getCurrentRoute()?.params).toEqual({ memberId: '7' })
      expect(reported(/add_to_cart|book_now/)).toHaveLength(additions)
    },
  )

  test('the way to the members leaves the tabs in the stack', async () => {
    await openPage(
      { ...IRON_PAGE, memberId: '7' },
      { store: bookingStore(aPatient('7')), below: ['HomeContainer'] },
    )
    await press('Add to Cart')
    expect(stack()).toEqual(['HomeContainer', 'MemberDetails'])
  })
})

describe('the page that its document fills', () => {
  test('without a product it has no booking bar, and its cart still opens', async () => {
    await openPage(IRON_PAGE, { answer: () => [200, { version: 'v2' }] })
    expect(bookButton()).toBeNull()
    await press('Cart, 0')
    expect(screen.getByLabelText('Your cart')).toBeVisible()
  })

  test('a section may be called "header", and its sheet shows the content that the row leaves out', async () => {
    const content = [paragraph('At a glance'), { key: 'read-more-button' }, paragraph('In depth')]
    await openPage(IRON_PAGE, { answer: () => v2(IRON, [{ title: 'header', content }]) })
    expect(screen.getAllByRole('tab')).toHaveLength(1)
    expect(screen.getByText('At a glance')).toBeVisible()
    expect(screen.queryByText('In depth')).toBeNull()
    await press('Show more: header')
    expect(screen.getByText('In depth')).toBeVisible()
  })

  test('a row draws only as many items as fit, and the sheet shows the rest of a long section', async () => {
    const content = Array.from({ length: 40 }, (_, index) => paragraph(`Line ${index + 1}`))
    await openPage(IRON_PAGE, { answer: () => v2(IRON, [{ title: 'Lines', content }]) })
    expect(screen.getByText('Line 10')).toBeVisible()
    expect(screen.queryByText('Line 20')).toBeNull()
  })

  test('a tab is reported and highlighted, and the poll ends with the page', async () => {
    const started = jest.spyOn(global, 'setInterval')
    const stopped = jest.spyOn(global, 'clearInterval')
    await openPage(IRON_PAGE, {
      answer: () => v2(IRON, [{ title: 'About' }, { title: 'Tests' }, { title: 'FAQs' }]),
    })
    await press('FAQs', 'tab')
    await pass(500)
    expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('FAQs')
    expect(reported(/^Content_nav_clicked$/)).toMatchObject([
      { 'Section name': 'FAQs', af_content: 'Iron', page_name: 'Product Page', Af_content_type: 'New Test' },
    ])

    await press('Back')
    const polls = started.mock.results.filter((_, call) => started.mock.calls[call]![1] === 500)
    expect(polls).not.toEqual([])
    for (const { value } of polls) expect(stopped).toHaveBeenCalledWith(value)
  })

  test.each([
    ['an address', 'https://example.com/iron', [[{ message: 'https://example.com/iron' }]]],
    ['no address', undefined, []],
  ])('sharing with %s is reported, even if the system fails', async (_name, pageWebUrl, offered) => {
    const share = jest.spyOn(Share, 'share').mockRejectedValue(new Error('No app shares.'))
    await openPage(IRON_PAGE, { answer: () => v2(IRON, [], { pageWebUrl }) })
    await press('Share')
    expect(share.mock.calls).toEqual(offered)
    expect(reported(/^share_icon_clicked$/)).toHaveLength(1)
  })
})
