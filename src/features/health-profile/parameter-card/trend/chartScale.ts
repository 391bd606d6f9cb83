import type { NormalRange } from '@/core/api/health/healthProfileRecords'
import { numberIn } from '@/features/health-profile/parameter-card/trend/chartPoints'

export const PLOT = { top: 8, height: 120 }
export const COLUMN_WIDTH = 50
/** The free room to the right of the last column. */
export const RIGHT_SPACE = 29
/** The height includes the dates under the plot. */
export const CHART_HEIGHT = 168

/** The values that the plot's height covers. */
export type ChartScale = { lowest: number; span: number }

/** The room above the values, if the range has no maximum. */
const HEADROOM = 20

type Extremes = { maxValue: number; minValue: number }

const finiteOr = (fallback: number, number: number) => (Number.isFinite(number) ? number : fallback)

export function scaleOf(range: NormalRange, { maxValue, minValue }: Extremes) {
  const normalMax = numberIn(range.max_value)
  const normalMin = numberIn(range.min_value)
  const fallback = maxValue + HEADROOM
  const span = normalMax === undefined ? fallback : 1.2 * Math.max(maxValue, normalMax)
  const lowest = normalMin === undefined ? 0 : 0.8 * Math.min(minValue, normalMin)
  return {
    scale: widened({ lowest, span: finiteOr(0, span) || 1 }, { maxValue, minValue }),
    band: {
      // Without a maximum, the band reaches above all values, even if all of them lie below its minimum.
      top: normalMax ?? Math.max(fallback, (normalMin ?? 0) + HEADROOM),
      bottom: normalMin ?? 0,
    },
  }
}

/** Widens the scale if points lie outside it. That happens with values below zero. */
function widened({ lowest, span }: ChartScale, { maxValue, minValue }: Extremes): ChartScale {
  const from = Math.min(lowest, minValue)
  return from === lowest && lowest + span >= maxValue
    ? { lowest, span }
    : { lowest: from, span: Math.max(lowest + span, maxValue) - from }
}

/** The distance from the content's top to a value's point. */
export const heightOf = (value: number, { lowest, span }: ChartScale): number =>
  PLOT.top + (PLOT.height * (span - (value - lowest))) / span

/** A phone can't draw a picture of unlimited width. A tile holds whole columns, and whole strokes of the hatching. */
export const TILE_WIDTH = 600

/** The left edges of the tiles that fill this width, without those that end before `from`. */
export const tilesAcross = (width: number, from: number): number[] =>
  Array.from({ length: Math.ceil(width / TILE_WIDTH) }, (_, tile) => tile * TILE_WIDTH).filter(
    left => left + TILE_WIDTH > from,
  )
