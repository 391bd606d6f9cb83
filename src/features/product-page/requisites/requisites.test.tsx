/*
 * Renders the requisites components on their own and checks what a customer would see of them.
 * Size and scroll events are fired by hand, since the test renderer measures no layout.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { PlainRequisites } from '@/features/product-page/fixed-page/PlainRequisites'
import { Requisites } from '@/features/product-page/requisites/Requisites'
import { ThingsToConsider } from '@/features/product-page/requisites/ThingsToConsider'
import { PAGE_WIDTH } from '@/features/product-sections/sectionLayout'

/**
 * The pattern needs at least one character, so an empty text isn't listed. queryAll gives an empty
 * array when nothing matches, where getAll would throw.
 */
const texts = () => screen.queryAllByText(/./).map(text => text.props.children)

test('the thumb shows once the chips overflow, and follows their scroll', () => {
  const visible = PAGE_WIDTH - 40
  render(<Requisites requisites={[{ label: 'No fasting' }]} />)
  const chips = screen.getByTestId('requisite-chips')
  fireEvent(chips, 'contentSizeChange', visible, 44)
  expect(screen.queryByTestId('requisites-thumb')).toBeNull()

  fireEvent(chips, 'contentSizeChange', 2 * visible, 44)
  fireEvent.scroll(chips, {
    nativeEvent: { contentOffset: { x: visible / 2 }, contentSize: { width: 2 * visible } },
  })
  // The content is twice the visible width, so it can scroll by one visible width. It has gone
  // half of that way, and the thumb has moved by half of its own width.
  expect(screen.getByTestId('requisites-thumb')).toHaveStyle({ width: 28, transform: [{ translateX: 14 }] })
})

const [LONG, CUT] = ['x'.repeat(250), 'x'.repeat(200)]

// The third row shows that isParagraph wins over isOrdered. In the last row the spread props
// replace the default list with an empty one, and not even the heading is left.
test.each([
  [{}, ['Things to consider', '•', 'Rest', '•', CUT]],
  [{ isOrdered: true }, ['Things to consider', '1.', 'Rest', '2.', CUT]],
  [{ isOrdered: true, isParagraph: true }, ['Things to consider', 'Rest', CUT]],
  [{ thingsToConsider: [] }, []],
])('things to consider with %j', (props, expected) => {
  render(<ThingsToConsider thingsToConsider={['Rest', LONG]} {...props} />)
  expect(texts()).toEqual(expected)
})

test('the plain requisites show trimmed, and only when they are asked to', () => {
  render(<PlainRequisites requisiteInfo={[' Fast ', 'Rest']} />)
  expect(texts()).toEqual([])
  // From here on, screen refers to this second render and no longer to the hidden one.
  render(<PlainRequisites requisiteInfo={[' Fast ', 'Rest']} isVisible />)
  expect(texts()).toEqual(['Requisites', 'Fast', 'Rest'])
})
