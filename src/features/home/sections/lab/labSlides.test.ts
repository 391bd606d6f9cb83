/*
 * Checks which entries get a slide, and how strongly each slide shows at a scroll position.
 */
import { crossFade, labSlides } from '@/features/home/sections/lab/labSlides'

/**
 * The entries are titled A, B and C by position, so the titles that remain tell which entries were
 * kept.
 */
const entries = (...addresses: (string | undefined)[]) =>
  addresses.map((imageUrl, position) => ({ imageUrl, titleTop: 'ABC'[position] }))

test.each([
  ['an empty address takes its texts along', entries('a.png', '', 'c.png'), ['A', 'C']],
  ['a missing address keeps its slide', entries(undefined, 'b.png'), ['A', 'B']],
  ['without any picture all texts stay', entries('', ''), ['A', 'B']],
  ['without entries there are three empty slides', undefined, [undefined, undefined, undefined]],
])('%s', (_, given, titles) => {
  expect(labSlides(given).map(slide => slide.titleTop)).toEqual(titles)
})

// At exactly 2 the last of three slides shows in full, and just past it the first one does.
test.each([
  [0, [1, 0, 0]],
  [0.25, [0.75, 0.25, 0]],
  [2, [0, 0, 1]],
  [2.01, [1, 0, 0]],
])('at position %d the texts show as %j', (scrollX, shares) => {
  expect([0, 1, 2].map(position => crossFade(scrollX, position, 3))).toEqual(shares)
})
