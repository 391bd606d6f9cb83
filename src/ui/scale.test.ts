/*
 * Checks the arithmetic that fits sizes to a phone, with window sizes, text scales and pixel
 * ratios handed in as plain numbers. The scales and factors are compared with fixed values. The
 * tests of `deepMap` and `createNormalizedStyles` take their changed sizes from the code itself,
 * so they hold for whatever device the tests run with.
 */
import { createNormalizedStyles, normalizeFactor } from '@/ui/normalize'
import { deepMap, moderateHorizontalScale, scaleFor } from '@/ui/scale'

test.each([
  ['the design frame', { width: 360, height: 720 }, 1, [14, 14, 48, 48]],
  ['a larger window', { width: 400, height: 800 }, 1, [15.56, 14.78, 53.33, 50.67]],
  ['the same, held sideways', { width: 800, height: 400 }, 1, [15.56, 14.78, 53.33, 50.67]],
  ['larger system text', { width: 400, height: 800 }, 1.25, [12.44, 13.22, 42.67, 45.33]],
])('sizes on %s', (_name, window, fontScale, expected) => {
  // In a window of 400 by 800, 14 becomes 400 / 360 * 14 = 15.56, and the moderate scale goes half
  // the way, to 14.78. Text at 1.25 divides by 450 instead of 360, which gives 12.44.
  const scale = scaleFor(window, fontScale)
  const sizes = [
    scale.horizontalScale(14),
    scale.moderateHorizontalScale(14),
    scale.verticalScale(48),
    scale.moderateVerticalScale(48),
  ]
  expect(sizes.map(size => Number(size.toFixed(2)))).toEqual(expected)
  expect(scale.moderateHorizontalScale(14, 0)).toBe(14)
  expect(scale.moderateHorizontalScale(14, 1)).toBeCloseTo(scale.horizontalScale(14))
})

test('scales the numbers of a record at every depth', () => {
  const scaled = moderateHorizontalScale(10)
  // If 10 stayed 10 here, the comparison below would pass even for a `deepMap` that changed
  // nothing.
  expect(scaled).not.toBe(10)
  const record = { width: 10, color: 'red', nothing: null, inner: { gap: 10 } }
  expect(deepMap(record)).toEqual({ width: scaled, color: 'red', nothing: null, inner: { gap: scaled } })
  // A number that is itself the argument comes back as it is; numbers are scaled only as entries
  // of a record.
  expect([deepMap(10), deepMap('10'), deepMap(null)]).toEqual([10, '10', null])
})

test.each([
  ['a coarse screen', 1.5, 320, 900, 1],
  ['a narrow window, whatever its height', 2.5, 320, 900, 0.95],
  ['a low window', 2, 360, 666, 1],
  ['the last middling height', 2, 360, 735, 1.15],
  ['a high window', 2, 360, 736, 1.25],
  ['a finer screen', 3.2, 392, 700, 1.2],
  ['the finest screen', 3.5, 392, 800, 1.4],
])('normalizes for %s', (_name, pixelRatio, width, height, factor) => {
  expect(normalizeFactor(pixelRatio, { width, height })).toBe(factor)
})

test('normalizes only the listed properties', () => {
  const styles = { dot: { marginTop: 10, height: 10, width: 10 } }
  const { dot: byDefault } = createNormalizedStyles(styles)
  const { dot: byList } = createNormalizedStyles(styles, ['marginTop'])
  expect(byDefault).toEqual({ marginTop: 10, height: expect.any(Number), width: 10 })
  expect(byDefault.height).not.toBe(10)
  expect(byList).toEqual({ marginTop: byDefault.height, height: 10, width: 10 })
})
