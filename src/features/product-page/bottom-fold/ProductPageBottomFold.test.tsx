/*
 * Tests the bottom fold from raw sections through to the cart and the analytics events. The
 * sections pass through asBottomFoldSection before they are rendered, so the cases cover the
 * reading rules, the cards and the taps together. The server, the event broadcaster, the web view
 * and the pager are replaced, while the cart is checked in the store's state. Timers are fake, so
 * a test has to move the clock before delayed work can run.
 */
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { WebView } from 'react-native-webview'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { asList } from '@/core/readers'
import { settings } from '@/core/settings'
import { selectCartItemsWithDetailsSortedByUpdatedAt } from '@/features/cart/cartSelectors'
import { newPatient } from '@/features/cart/patients/newPatient'
import { addPatient } from '@/features/cart/patients/patientsSlice'
import { asBottomFoldSection } from '@/features/product-page/bottom-fold/asBottomFoldSection'
import { PaymentAndRefundPolicy } from '@/features/product-page/bottom-fold/PaymentAndRefundPolicy'
import { ProductPageBottomFold } from '@/features/product-page/bottom-fold/ProductPageBottomFold'
import { freshStore } from '@/testing/freshStore'
import { pretendServer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { showScreen } from '@/testing/showScreen'
import { REST_MS } from '@/ui/buttons/useFirstTapOnly'

jest.mock('@/analytics/EventBroadcaster')
// The video test expects this id in the Referer header.
jest.mock('expo-application', () => ({ applicationId: 'com.velzin.patient' }))
// Renders nothing, but remains a component that the video test can find by its type to read its
// props.
jest.mock('react-native-webview', () => ({ WebView: () => null }))
// Renders all slides at once, so that the tests can count and press cards without swiping.
jest.mock('@/ui/pager/Pager', () => ({ Pager: ({ slides }: { slides: ReactElement[] }) => slides }))

/**
 * Takes sections as the document would hold them, and returns the store so that a test can look
 * into the cart after its taps.
 */
async function show(...sections: unknown[]) {
  pretendServer(() => [200, {}])
  const store = freshStore()
  await showIn({ store }, sections)
  return store
}

/**
 * What the reader can't read is dropped before rendering, so a `null` or a `Quiz` section doesn't
 * reach the component.
 */
const showIn = (place: { store: ReturnType<typeof freshStore>; params?: object }, sections: unknown[]) =>
  showScreen(
    <ProductPageBottomFold sections={asList(asBottomFoldSection)(sections) ?? []} productName="Iron" />,
    { name: 'ProductPage', ...place },
  )

/**
 * The tap's delayed work needs the clock to move, so 100 ms pass before the test looks at the
 * result.
 */
async function press(name: string) {
  await fireEventAsync.press(screen.getByRole('button', { name: saying(name) }))
  await act(() => jest.advanceTimersByTimeAsync(100))
}

const booked = (...products: object[]) => ({ key: 'UserBookedProductCarousel', data: { products } })
const video = (videoId?: string) => ({ key: 'ProductVideo', data: { videoId } })
/**
 * The second banner has no image, which the carousel must survive.
 */
const BANNERS = { key: 'ImageBannersProductPage', data: { banners: [{ image: { src: 'a.png' } }, {}] } }

// The mock is shared by all tests here, so events of an earlier test would otherwise count in the
// next.
beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(EventBroadcaster).mockClear()
})
afterEach(() => jest.clearAllTimers())

// The product carousel is drawn in both rows, and the banners add a second one only if enabled: 2
// with true, 1 with false.
test.each([
  [true, 2],
  [false, 1],
])('only the banners obey `enabled`: %s', async (enabled, carousels) => {
  const sections = [
    { key: 'Quiz' },
    { key: 'BlogsCarousel' },
    { key: 'UserBookedProductCarousel' },
    BANNERS,
    video('a'),
  ]
  await show(null, ...sections.map(section => ({ ...section, enabled })))
  expect(screen.getByText('Users also booked')).toBeOnTheScreen()
  expect(screen.getAllByTestId('section-carousel')).toHaveLength(carousels)
  // The banners take no taps.
  expect(screen.getByRole('button')).toHaveAccessibleName('Play the video')
})

// Each product carries both master ids, so a mix-up would show: the test must go in as 61 and the
// checkup as 62, neither under its own id 5.
test.each([
  ['test', { testIds: ['61'], checkupIds: [] }],
  ['checkup', { testIds: [], checkupIds: ['62'] }],
])('a %s goes into the cart under its master id, and out again', async (type, cart) => {
  const ids = { id: 5, masterTestId: 61, masterPackageId: 62 }
  const store = await show(booked({ ...ids, type, name: 'Zinc', title: 'Zinc test', price: 300 }))
  await press('Add to Cart')
  expect(store.getState().newCart).toMatchObject(cart)
  expect(selectCartItemsWithDetailsSortedByUpdatedAt(store.getState())).toMatchObject([
    { discountedPrice: 300 },
  ])
  // The button ignores taps for a while after the first, so the clock moves past that rest before
  // the removal.
  await act(() => jest.advanceTimersByTimeAsync(REST_MS))
  await press('Remove')
  expect(store.getState().newCart).toMatchObject({ testIds: [], checkupIds: [] })

  // The event names the product by its `title`, not its `name`, and by its own id 5 instead of the
  // master id used in the cart.
  const eventParameters = {
    productPrice: 300,
    productName: 'Zinc test',
    productId: 5,
    productType: type,
    index: 0,
    from: 'ProductPage',
  }
  // Each call has one argument, so flat() gives a plain list of events in order: first the adding,
  // then the removal.
  expect(jest.mocked(EventBroadcaster).mock.calls.flat()).toEqual(
    [EventNames.productAddToCart, EventNames.productRemoveFromCart].map(eventNameObject => ({
      eventNameObject,
      eventParameters,
      whiteList: ['firebase'],
    })),
  )
})

test('on a page that is open for one member, only that member gets the product', async () => {
  pretendServer(() => [200, {}])
  const store = freshStore()
  // Both members are marked as added to the cart, so only the route's memberId sets one apart from
  // the other.
  for (const id of ['meera', 'arjun'])
    store.dispatch(addPatient({ ...newPatient({}, id), isMemberAddedToCart: true }))
  // Without a master id the product's own id is used, hence '5' below.
  const zinc = { id: 5, type: 'test', name: 'Zinc', price: 300 }
  await showIn({ store, params: { memberId: 'arjun' } }, [booked(zinc)])
  await press('Add to Cart')
  const { meera, arjun } = store.getState().patients.entities
  expect([meera?.testIds, arjun?.testIds]).toEqual([[], ['5']])
})

// The third column is the card's run of prices. With a discount of 50 it holds 600, 300 and the
// percentage; without one, 300 stands alone even if there is a strikeOffPrice of 600.
test.each([
  ['without a discount', { price: 300, strikeOffPrice: 600 }, '₹300'],
  ['with a discount of nothing', { price: 300, strikeOffPrice: 600, discount: 0 }, '₹300'],
  ['with one', { price: 300, strikeOffPrice: 600, discount: 50 }, '₹600₹30050% Off'],
  ['with its price under another name', { consumerPrice: 300, strikeOffPrice: 600 }, '₹300'],
  ['with a full price alone', { totalTestsPrice: '300' }, '₹300'],
])('a product %s shows the price at which it goes into the cart', async (_name, prices, shown) => {
  const store = await show(booked({ id: 5, type: 'test', name: 'Zinc', ...prices }))
  // The card holds both button texts at the same time, so they follow each other here.
  expect(screen.getByTestId('product-card')).toHaveTextContent(`Zinc${shown}Add to CartRemove`)
  await press('Add to Cart')
  expect(selectCartItemsWithDetailsSortedByUpdatedAt(store.getState())).toMatchObject([
    { discountedPrice: 300 },
  ])
})

test('a product without a price isn’t offered: it would seem to be free', async () => {
  const unpriced = { id: 5, type: 'test', name: 'Zinc', price: null, strikeOffPrice: '' }
  await show(booked(unpriced, { id: 6, type: 'test', name: 'Iron', price: 300 }))
  // getByTestId throws on more than one match, so this also shows that the unpriced product has no
  // card.
  expect(screen.getByTestId('product-card')).toHaveTextContent(/^Iron₹300/)
})

test('a product that is neither a test nor a checkup can’t be added', async () => {
  const store = await show(
    booked({ id: 5, type: 'panel', name: 'Zinc', price: 300, strikeOffPrice: 400, discount: 25 }),
  )
  expect(screen.getByTestId('product-card')).toHaveTextContent(/^Zinc₹400₹30025% Off/)
  // The button is there, but the handler returns before it dispatches, so neither the cart nor the
  // broadcaster hears of the tap.
  await press('Add to Cart')
  expect(store.getState().newCart).toMatchObject({ testIds: [], checkupIds: [] })
  expect(EventBroadcaster).not.toHaveBeenCalled()
})

test('the video loads after the tap, plays by itself, and gets nothing of the app but its name', async () => {
  await show(video('a/b?c'))
  // Before the tap there must be no web view, since it would already load from the video's host.
  expect(screen.UNSAFE_queryByType(WebView)).toBeNull()
  await press('Play the video')
  expect(screen.UNSAFE_getByType(WebView).props).toMatchObject({
    source: {
      uri: `${settings.EMBED_HOST}/a%2Fb%3Fc?autoplay=1&fullscreen=1`,
      headers: { Referer: 'https://com.velzin.patient' },
    },
    allowsFullscreenVideo: true,
    mediaPlaybackRequiresUserAction: false,
    injectedJavaScriptBeforeContentLoaded: undefined,
    onMessage: undefined,
  })
  expect(screen.queryByRole('button')).toBeNull()
  expect(EventBroadcaster).toHaveBeenCalledWith({
    eventNameObject: EventNames.videoWidgetClicked,
    eventParameters: { productName: 'Iron', pageName: 'Product Page', Af_content_type: 'New Test' },
    whiteList: ['firebase'],
  })
})

// Escaping leaves `..` as it is, and in a path it would step up a level instead of naming a video.
test.each([undefined, '..'])('the video %j is not offered', async videoId => {
  await show(video(videoId))
  expect(screen.queryByRole('button')).toBeNull()
})

test('the reviewer’s note shows its markers, and its link takes no tap', async () => {
  // A marker names a list and a position: `{bold[0]}` becomes "Dr Rao", and `{href[0]}` becomes
  // the second item of its pair, "the lab".
  const note = {
    text: 'By {bold[0]} of {href[0]}',
    bold_list: ['Dr Rao'],
    href_list: [['https://lab.test', 'the lab']],
  }
  await renderAsync(<PaymentAndRefundPolicy reviewedBy={note} />)
  expect(screen.getByText('By Dr Rao of the lab')).toBeOnTheScreen()
  expect(screen.queryByRole('link')).toBeNull()
})
