/*
 * Renders the first fold against a mocked config, a pretended server and a simplified pager, then
 * checks what is on the screen. Each test goes through show, which sets the config and the answer
 * before it renders, as both are read during or after the first render. Timers are fake, so
 * waiting means moving the clock with pass.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import type { ComponentProps, ReactElement } from 'react'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { ProductPageFirstFold } from '@/features/product-page/first-fold/ProductPageFirstFold'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'
import { Pager } from '@/ui/pager/Pager'

/**
 * Jest lifts jest.mock above the other code and lets its factory refer to outer variables only if
 * their names begin with "mock". The value is read when the hook runs, so each test can set its
 * own.
 */
let mockConfig: object | undefined
jest.mock('@/core/config/RemoteConfigContext', () => ({
  useRemoteConfig: () => ({ remoteConfig: { PRODUCT_DETAIL_CONFIG: mockConfig } }),
}))
jest.mock('@/analytics/EventBroadcaster')
// Puts all slides on the screen at once, without any movement. The props stay reachable, which the
// counter test uses.
jest.mock('@/ui/pager/Pager', () => ({ Pager: ({ slides }: { slides: ReactElement[] }) => slides }))

const ON = { checkupComparision: { enable: true } }
/**
 * The second plan gets 1001 + 1 = 1002, the id of VITAL, so the product on the page is among the
 * plans.
 */
const checkups = ['Basic', 'Vital'].map((name, id) => ({
  id,
  name,
  velzinId: String(1001 + id),
  data: { id, velzinPackageId: 1001 + id, consumerPrice: 500 },
}))
const VITAL = { id: 1002, packageName: 'Vital Checkup' }

type Showing = Partial<ComponentProps<typeof ProductPageFirstFold>> & { config?: object; plans?: Answer }

/**
 * The async form lets promises settle between timers, so an answer can arrive and be rendered.
 */
const pass = () => act(() => jest.advanceTimersByTimeAsync(100))

async function show({ config = ON, plans = [200, { result: { checkups } }], ...props }: Showing) {
  mockConfig = config
  pretendServer(() => plans)
  await showScreen(
    <ProductPageFirstFold
      type="checkup"
      productData={VITAL}
      offersData={[]}
      scrollToTestIncluded={() => {}}
      {...props}
    />,
    { name: 'ProductPage' },
  )
  await pass()
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.clearAllTimers())

test('the card shows name, price and report time, and its count leads to the contents', async () => {
  const scrollToTestIncluded = jest.fn()
  const facts = {
    testAlias: ['Vit', ' Vitals'],
    numberOfParameters: 72,
    appTatInformation: { tat_string: '15 hours' },
  }
  // 600 instead of 800 makes 25% off, and the space before "Vitals" must be gone from the aliases.
  await show({
    productData: { ...VITAL, ...facts, strikeOffPrice: 800, consumerPrice: 600 },
    scrollToTestIncluded,
  })
  for (const text of ['Vital Checkup', 'Also known as Vit, Vitals', '₹800', '25% Off', '₹600', '15 hours'])
    expect(screen.getByText(text)).toBeOnTheScreen()
  await fireEventAsync.press(screen.getByText('72 parameters'))
  expect(scrollToTestIncluded).toHaveBeenCalledTimes(1)
})

test('"Compare" opens the picker with this plan as the first', async () => {
  await show({})
  await fireEventAsync.press(screen.getByText('Compare'))
  await pass()
  expect(EventBroadcaster).toHaveBeenNthCalledWith(1, {
    eventNameObject: EventNames.comparePlanCtaClick,
    whiteList: ['firebase'],
  })
  // The first tab already holds this plan, so the second is the one selected for the next choice.
  const [first, second] = screen.getAllByRole('tab')
  expect(first).toHaveTextContent('Option 1Vital')
  expect(second).toBeSelected()
})

// Each case changes one condition and keeps the rest as in the passing test above. The number 1005
// is outside the plans 1001 and 1002.
test.each<[string, Showing]>([
  ['a test with a plan’s number', { type: 'test' }],
  ['a checkup that is no plan', { productData: { id: 1005 } }],
  ['the switch off', { config: { checkupComparision: { enable: false } } }],
  ['the switch missing', { config: {} }],
  ['plans that could not be had', { plans: [500] }],
])('no "Compare" with %s', async (_case, showing) => {
  await show(showing)
  expect(screen.queryByText('Compare')).toBeNull()
})

/**
 * The counter is hidden from accessibility, so a plain query would miss it and the null check
 * would prove nothing.
 */
const counter = () => screen.queryByText(/^\d\/\d$/, { includeHiddenElements: true })

test('a single offer is cut to size, and has no counter', async () => {
  await show({ offersData: [{ couponCode: 'C'.repeat(20), shortDescription: 'd'.repeat(40) }] })
  expect(screen.getByText('C'.repeat(15))).toBeOnTheScreen()
  expect(screen.getByText('d'.repeat(30))).toBeOnTheScreen()
  expect(counter()).toBeNull()
})

test('the counter of several offers changes when one has come to rest', async () => {
  await show({ offersData: [{ id: 1 }, { id: 2 }, { id: 3 }] })
  // The shared value is taken from the pager's props and moved by hand, in place of a swipe. At
  // 0.8 the counter must still say 1/3.
  const { progress } = screen.UNSAFE_getByType(Pager).props
  for (const [at, text] of [
    [0.8, '1/3'],
    [1, '2/3'],
    [0, '1/3'],
  ] as const) {
    progress.set(at)
    await pass()
    expect(counter()).toHaveTextContent(text)
  }
})
