/*
 * Checks that three different add buttons treat a quick second press alike. Each case draws one
 * button on a screen with a fresh store, presses it at set moments of a fake clock and counts what
 * is in the cart. The shared table of cases keeps the card, the search result and the compared
 * plan to the same timing.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { productTestSerializer } from '@/features/cart/cartRecords'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import { AddControl } from '@/features/catalogue/results/cards/AddControl'
import { ProductCard } from '@/features/product-sections/card/ProductCard'
import { serializeCheckup } from '@/features/product-sections/comparison/comparisonPlans'
import { CheckupCard } from '@/features/product-sections/comparison/plan-cards/CheckupCard'
import { freshStore } from '@/testing/freshStore'
import { pretendServer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'

jest.mock('@/analytics/EventBroadcaster')

const SUGAR = productTestSerializer({ id: 7, title: 'Sugar', price: 200, discountedPrice: 150 })
const HEART = {
  id: 8,
  velzinId: '80',
  profiles: [],
  data: serializeCheckup({ id: 8, velzinPackageId: 80, consumerPrice: 900 }),
}

let store: ReturnType<typeof freshStore>
// Fake timers let the test choose the exact gap between presses. A new store for each case means
// that the cart of one can't affect the count of the next.
beforeEach(() => {
  jest.useFakeTimers()
  pretendServer(() => [500])
  store = freshStore()
})
afterEach(() => jest.clearAllTimers())

const toggle = () => store.dispatch(toggleCartItem({ item: SUGAR }))
const card = { type: 'test', cartId: '7', activeButtonText: 'Add', inActiveButtonText: 'Remove' } as const

// The first two cases are given `toggle`; the compared plan gets only its checkup and has to
// change the cart by itself. That is why `inCart` adds tests and checkups together.
test.each<[string, ReactNode]>([
  ['a card', <ProductCard key="" item={{ ...card, onTogglePress: toggle, noDetails: true }} />],
  ['a search result', <AddControl key="" type="test" cartId="7" name="Sugar" onPress={toggle} />],
  ['a compared plan', <CheckupCard key="" checkup={HEART} />],
])(
  'of a double tap on %s only the first counts; a later press takes it out again',
  async (_what, content) => {
    await showScreen(content, { name: 'FilterPage', store })
    const press = () => fireEventAsync.press(screen.getByRole('button'))
    const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
    const inCart = () => {
      const { testIds, checkupIds } = store.getState().newCart
      return testIds.length + checkupIds.length
    }

    // The presses fall at 0, 400, 850 and 1250 ms. The second comes too soon and is ignored, or
    // the count would be back at 0. The third, 450 ms after it, removes the product, and the
    // fourth is ignored again, or the count would end at 1.
    await press()
    await wait(400)
    await press()
    expect(inCart()).toBe(1)
    await wait(450)
    await press()
    await wait(400)
    await press()
    expect(inCart()).toBe(0)
  },
)
