import { system } from '@/platform/device/system'

/** Sizes are written for a window of this many points at the normal text size. */
const DESIGN = { width: 360, height: 720 }

type Scale = (size: number) => number
type ModerateScale = (size: number, factor?: number) => number

export function scaleFor(window: { width: number; height: number }, fontScale: number) {
  const shortSide = Math.min(window.width, window.height)
  const longSide = Math.max(window.width, window.height)
  const horizontal: Scale = size => (shortSide / (DESIGN.width * fontScale)) * size
  const vertical: Scale = size => (longSide / (DESIGN.height * fontScale)) * size
  const moderate = (scale: Scale): ModerateScale => {
    return (size, factor = 0.5) => size + (scale(size) - size) * factor
  }
  return {
    horizontalScale: horizontal,
    verticalScale: vertical,
    moderateHorizontalScale: moderate(horizontal),
    moderateVerticalScale: moderate(vertical),
  }
}

// Read once. Styles are built when their modules load, and all of them must use the same scales until the next start.
export const { horizontalScale, verticalScale, moderateHorizontalScale, moderateVerticalScale } = scaleFor(
  system.windowSize(),
  system.fontScale,
)

/** For text with its lines, widths, corners and spaces beside things: `H(16)` is 16 points of the design. */
export const H = moderateHorizontalScale
/** For heights, and spaces above and below things. */
export const V = moderateVerticalScale

// Older short names. New code takes H and V. The app doesn't use `verticalScale`, or `vs`, at present.
export {
  horizontalScale as s,
  verticalScale as vs,
  moderateHorizontalScale as ms,
  moderateVerticalScale as mvs,
}

/**
 * The height of a button or a field. Large text makes the scales smaller, but a finger still needs the height of the
 * design.
 */
export const pressHeight = (size: number) => Math.max(size, V(size))

/**
 * Large text makes the scales smaller. Multiply by this factor to keep the size of a drawing, beside a text or across a
 * page.
 */
export const DRAWING_GROWTH = Math.max(1, (2 * system.fontScale) / (1 + system.fontScale))

/**
 * The app doesn't use this at present.
 * Copies a record, and puts every number in it, at any depth, through `moderateHorizontalScale`.
 */
export function deepMap<Value>(value: Value): Value {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value
  const scaled = Object.entries(value).map(([key, entry]: [string, unknown]) => [
    key,
    typeof entry === 'number' ? H(entry) : deepMap(entry),
  ])
  return Object.fromEntries(scaled) as Value
}

/** Large text on a short screen: a button that stays in place there would leave too little room for what scrolls. */
export const isCramped = system.windowSize().height / system.fontScale < 450
