/*
 * Renders the price block for five pairs of prices and compares its whole text, in which the
 * amounts and the tag run together: 500 and 400 give `₹500₹40020% Off`.
 */
import { render, screen } from '@testing-library/react-native'
import { DiscountView } from '@/features/cart/bar/DiscountView'

test.each([
  ['a saving', 500, 400, '₹500₹40020% Off'],
  ['the least saving', 5000, 4999, '₹5000₹49991% Off'],
  ['next to free', 5000, 1, '₹5000₹199% Off'],
  ['no saving', 400, 400, '₹400'],
  ['an empty cart', 0, 0, '-'],
])('%s', (_name, strikeOffPrice, price, shown) => {
  render(<DiscountView strikeOffPrice={strikeOffPrice} price={price} />)
  expect(screen.root).toHaveTextContent(shown)
})
