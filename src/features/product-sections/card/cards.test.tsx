/*
 * Checks the two cards by the text they draw and the toggle by its motion. The text cases lay a
 * few changed fields over one common item. The last test uses fake timers to step through the
 * slide, and plays the caller by rendering again with another `activeButton`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Animated } from 'react-native'
import type { ProductCardItem } from '@/features/product-sections/card/productCardItem'
import { ProductPageTestCardWidget } from '@/features/product-sections/card/ProductPageTestCardWidget'
import { TestCardWidget } from '@/features/product-sections/card/TestCardWidget'
import { TOGGLE_HEIGHT } from '@/features/product-sections/card/ToggleButton'
import { saying } from '@/testing/saying'

// A test can't watch animations that the phone runs by itself.
jest.mock('@/platform/views/motion/nativeDriver', () => ({ nativeDriver: { useNativeDriver: false } }))

/**
 * Has a discounted price and a percentage but no `discounted`, so a case must switch the discount
 * on. All tests share the one `onTogglePress` mock; the count of one call below holds because no
 * other test presses the toggle.
 */
const sugar: ProductCardItem = {
  title: 'Sugar',
  tag: 'TEST',
  price: 1000,
  discountedPrice: 750,
  discountPercentage: 25,
  appTatInformation: { description: 'Report in', tat: '6 hours' },
  activeButton: true,
  activeButtonText: 'Add to Cart',
  inActiveButtonText: 'Remove',
  onTogglePress: jest.fn(),
}

// The slide's delay and duration then pass only when a test moves the clock.
beforeEach(() => jest.useFakeTimers())

// The expected text is all texts of the card in drawing order, with nothing between separate ones,
// so the patterns also check the order.
test.each<[string, Partial<ProductCardItem>, RegExp]>([
  ['a discount', { discounted: true }, /^Sugar₹1000₹75025% OffTEST/],
  ['a percentage alone is no discount', {}, /^Sugar₹1000TEST/],
  ['no price, no tag', { price: undefined, noTag: true }, /^SugarReport/],
  ['tests come after the report’s time', { noOfTests: 2 }, /Report in 6 hours2 tests included/],
  ['a test is at least one', { noOfTests: 0 }, /hours1 test included/],
  [
    'parameters come before it',
    { withParameters: true, noOfParameters: 40 },
    /40 parameters includedReport in 6 hoursView Details/,
  ],
  ['no product page', { noDetails: true }, /includedAdd to Cart/],
])('a card reads: %s', (_name, item, text) => {
  render(<TestCardWidget {...sugar} {...item} />)
  expect(screen.getByTestId('product-card')).toHaveTextContent(text)
})

// Both labels are expected, because the toggle mounts both faces and merely clips one.
test('the narrow card has name, price and toggle only', () => {
  render(<ProductPageTestCardWidget {...sugar} discounted />)
  expect(screen.getByTestId('product-card')).toHaveTextContent('Sugar₹1000₹75025% OffAdd to CartRemove')
})

test('only the caller turns the toggle, which slides a moment later; a screen reader hears one face', () => {
  // Takes the second animated view, which holds the faces; the first is the box that shrinks. The
  // result is 0 for the active face and 1 for the inactive one. At rest it can be -0, which
  // `toBe(0)` would refuse, hence `toBeCloseTo`.
  const slid = () => {
    const [, faces] = screen.UNSAFE_getAllByType(Animated.View)
    return -faces!.props.style.transform[0].translateY.__getValue() / TOGGLE_HEIGHT
  }
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
  render(<TestCardWidget {...sugar} />)
  fireEvent.press(screen.getByRole('button', { name: saying('Add to Cart') }))
  // Far longer than a slide takes, so a toggle that turned by itself would be caught.
  wait(1_000)
  expect(sugar.onTogglePress).toHaveBeenCalledTimes(1)
  expect(slid()).toBeCloseTo(0)
  expect(screen.queryByText('Remove')).toBeNull()

  screen.rerender(<TestCardWidget {...sugar} activeButton={false} />)
  expect(screen.getByRole('button', { name: saying('Remove') })).toBeVisible()
  expect(screen.queryByText('Add to Cart')).toBeNull()
  // 240 ms is still within the delay of 250 ms. The next 200 ms make 440, past the end at 420.
  wait(240)
  expect(slid()).toBeCloseTo(0)
  wait(200)
  expect(slid()).toBe(1)

  screen.rerender(<TestCardWidget {...sugar} />)
  wait(440)
  expect(slid()).toBeCloseTo(0)
})
