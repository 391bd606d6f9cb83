import {
  between,
  boxOf,
  clip,
  clipStretch,
  edgesOf,
  lengthOf,
  type Box,
  type Point,
  type Stretch,
} from '../plan/geometry'
import { EQUATOR_M, mapToPlan, planToMap } from '../plan/winding'

export const TILE_PX = 256

export type View = ReturnType<typeof viewOf>

/** One tile's look at the plan. */
export function viewOf(zoom: number, column: number, row: number) {
  const metresPerPx = EQUATOR_M / TILE_PX / 2 ** zoom
  const corner = (count: number) => count * TILE_PX * metresPerPx - EQUATOR_M / 2
  const [left, top] = [corner(column), corner(row)]

  function toPx(point: Point): Point {
    const { x, y } = planToMap(point)
    return { x: (x - left) / metresPerPx, y: (y - top) / metresPerPx }
  }

  /** Holds all of the plan that shows in the tile or within a margin around it. */
  function boxWith(marginPx: number): Box {
    const marks = Array.from(
      { length: 7 },
      (_, mark) => ((TILE_PX + 2 * marginPx) * (mark / 6) - marginPx) * metresPerPx,
    )
    const points = marks.flatMap(x => marks.map(y => mapToPlan({ x: left + x, y: top + y })))
    return boxOf(points, 12 * metresPerPx)
  }

  // The widest road reaches this far into the tile from outside.
  const box = boxWith(4 + 16 / metresPerPx)
  const strideM = Math.max(6 * metresPerPx, Math.sqrt(300 * metresPerPx))

  /** Whole tenths of a pixel are much quicker to write than fractions. */
  function write(point: Point): string {
    const { x, y } = toPx(point)
    return `${Math.round(x * 10)} ${Math.round(y * 10)} `
  }

  /** Points close enough to follow the bends, without the last. */
  function along(stretch: Stretch): string {
    const count = Math.ceil(lengthOf(stretch) / strideM)
    let points = ''
    for (let stride = 0; stride < count; stride++)
      points += write(between(stretch.from, stretch.to, stride / count))
    return points
  }

  return {
    zoom,
    metresPerPx,
    box,
    boxWith,
    toPx,
    /** Path data of a line, and of an outline, in tenths of a pixel; empty when nothing of it shows. */
    line(stretch: Stretch): string {
      const seen = clipStretch(stretch, box)
      return seen ? `M${along(seen)}${write(seen.to)}` : ''
    },
    shape(outline: Point[]): string {
      const seen = clip(outline, box)
      return seen.length > 2 ? `M${edgesOf(seen).map(along).join('')}Z` : ''
    },
  }
}
