/*
 * Pins down the arithmetic behind the tab strip and the visibility check with plain numbers,
 * without rendering anything.
 */
import { isInViewPort } from '@/features/product-page/content-page/show-more/InViewPort'
import { getScrollAmount } from '@/features/product-page/content-page/tabs/getScrollAmount'

// The window is 360 wide, so its middle is 180. A tab at 400 with a width of 100 has its centre at
// 450, and 450 - 180 = 270. A row of 900 can scroll by 900 - 360 = 540 at most.
test.each([
  ['a tab in the middle is centred', { tab: { x: 400, width: 100 } }, 270],
  ['one near the start leaves the strip there', { tab: { x: 60, width: 100 } }, 0],
  ['one near the end stops at the end', { tab: { x: 700, width: 100 } }, 540],
  ['a row that fits stays', { tab: { x: 200, width: 100 }, rowWidth: 320 }, 0],
  ['a row that is not laid out sets no limit', { tab: { x: 700, width: 100 }, rowWidth: undefined }, 570],
  ['a tab that is not laid out means the start', {}, 0],
  ['the last tab drives the strip to its end', { isLast: true }, 720],
])('%s', (_name, strip, amount) =>
  expect(getScrollAmount({ isLast: false, rowWidth: 900, windowWidth: 360, ...strip })).toBe(amount),
)

// The edges count as inside: a bottom of 720 passes, 721 fails. All zeros fail on both bottom and
// width.
test.each([
  ['from edge to edge', [0, 720, 360], true],
  ['cut at the top', [-1, 30, 180], false],
  ['cut at the bottom', [700, 721, 180], false],
  ['wider than the window', [10, 40, 361], false],
  ['not laid out', [0, 0, 0], false],
] as const)('a view %s', (_name, [rectTop, rectBottom, rectWidth], isVisible) =>
  expect(isInViewPort({ rectTop, rectBottom, rectWidth }, { width: 360, height: 720 })).toBe(isVisible),
)
