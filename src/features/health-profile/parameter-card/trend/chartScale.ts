import type { NormalRange } from '@/core/api/health/healthProfileRecords'
import { numberIn } from '@/features/health-profile/parameter-card/trend/chartPoints'

export const PLOT = { top: 8, height: 120 }
export const COLUMN_WIDTH = 50
/** Beside the last column. */
export const RIGHT_SPACE = 29
/** With the dates under the plot. */
export const CHART_HEIGHT = 168

/** What the plot's height stands for. */
export type ChartScale = { lowest: number; span: number }

/** Room above the values where nothing says how high they may be. */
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
      // Without a maximum it goes on above the values, also when all of them lie below it.
      top: normalMax ?? Math.max(fallback, (normalMin ?? 0) + HEADROOM),
      bottom: normalMin ?? 0,
    },
  }
}

/** With values below zero some points would still lie outside. */
function widened({ lowest, span }: ChartScale, { maxValue, minValue }: Extremes): ChartScale {
  const from = Math.min(lowest, minValue)
  return from === lowest && lowest + span >= maxValue
    ? { lowest, span }
    : { lowest: from, span: Math.max(lowest + span, maxValue) - from }
}

/** Points below the content's top. */
export const heightOf = (value: number, { lowest, span }: ChartScale): number =>
  PLOT.top + (PLOT.height * (span - (value - lowest))) / span

/** A phone can't draw a picture of any width. This one holds whole columns and whole strokes of the hatching. */
export const TILE_WIDTH = 600

/** The left edges of the tiles that fill this width, without those that end before `from`. */
export const tilesAcross = (width: number, from: number): number[] =>
  Array.from({ length: Math.ceil(width / TILE_WIDTH) }, (_, tile) => tile * TILE_WIDTH).filter(
    left => left + TILE_WIDTH > from,
  )
