/*
 * Scales lengths by a factor that depends on the screen's pixel ratio and the window's size. Each
 * call of normalize looks the factor up anew, but its result is a plain number: styles built from
 * it keep their size when the window changes later.
 */
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native'
import { system } from '@/platform/device/system'

type Size = { width: number; height: number }
type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>

/** The factors for each pixel ratio of the screen: for a narrow window, then for a low, a medium and a high one. */
const FACTORS = [
  { belowRatio: 2, narrow: 1, low: 1, middling: 1, high: 1 },
  { belowRatio: 3, narrow: 0.95, low: 1, middling: 1.15, high: 1.25 },
  { belowRatio: 3.5, narrow: 1, low: 1.15, middling: 1.2, high: 1.27 },
  { belowRatio: Infinity, narrow: 1, low: 1.2, middling: 1.25, high: 1.4 },
]

const pixelRatio = system.pixelRatio

export function normalizeFactor(ratio: number, { width, height }: Size): number {
  // The first row above the ratio wins, so the rows must ascend. A ratio of exactly 3 skips the
  // second row and takes the third.
  const factors = FACTORS.find(({ belowRatio }) => ratio < belowRatio)
  if (!factors) return 1
  // Width goes first: a window of 350 by 800 gets the narrow factor, however high it is.
  if (width < 360) return factors.narrow
  if (height < 667) return factors.low
  return height <= 735 ? factors.middling : factors.high
}

export default function normalize(size: number): number {
  return size * normalizeFactor(pixelRatio, system.windowSize())
}

const NORMALIZED_KEYS = [
  'fontSize',
  'margin',
  'marginHorizontal',
  'marginVertical',
  'padding',
  'paddingVertical',
  'paddingHorizontal',
  'height',
]

/** The app doesn't use this at present. */
export function createNormalizedStyles<Named extends Styles>(styles: Named, keys = NORMALIZED_KEYS): Named {
  // Strings such as '50%' and keys outside the list pass through unchanged.
  const normalized = Object.entries(styles).map(([name, style]) => [
    name,
    Object.fromEntries(
      Object.entries(style).map(([key, value]: [string, unknown]) => [
        key,
        keys.includes(key) && typeof value === 'number' ? normalize(value) : value,
      ]),
    ),
  ])
  return StyleSheet.create(Object.fromEntries(normalized) as Named)
}
