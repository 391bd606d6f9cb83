import { contentLimit, restingHeights } from '@/ui/sheets/live/sheetHeights'

const phone = { room: 700, handle: 24, foot: 48, lowerBar: 48, keyboard: 0 }

test.each([
  ['points count from the system’s bar', [180, 300], undefined, [228, 348]],
  ['no sheet reaches under the clock', ['50%', 900], undefined, [350, 700]],
  ['the content’s height takes its place among the owner’s', ['50%'], 100, [172, 350]],
])('%s', (_rule, snapPoints, content, heights) =>
  expect(restingHeights(phone, snapPoints, content)).toEqual(heights),
)

test('a long form ends above the keyboard, so that its last field can be scrolled to', () => {
  expect(contentLimit(phone, 500)).toBe(476)
  expect(contentLimit({ ...phone, keyboard: 300 }, 500)).toBe(328)
})
