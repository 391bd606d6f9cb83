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

  /** Points close enough to follow the bends, without the last. */
  function along(stretch: Stretch): Point[] {
    const count = Math.ceil(lengthOf(stretch) / strideM)
    return Array.from({ length: count }, (_, stride) => between(stretch.from, stretch.to, stride / count))
  }

  const tenths = (value: number) => Math.round(value * 10) / 10
  const write = (points: Point[]) =>
    `M${points
      .map(toPx)
      .map(({ x, y }) => `${tenths(x)} ${tenths(y)}`)
      .join(' ')}`

  return {
    zoom,
    metresPerPx,
    box,
    boxWith,
    toPx,
    /** Path data of a line, and of an outline; empty when nothing of it shows. */
    line(stretch: Stretch): string {
      const seen = clipStretch(stretch, box)
      return seen ? write([...along(seen), seen.to]) : ''
    },
    shape(outline: Point[]): string {
      const points = edgesOf(clip(outline, box)).flatMap(along)
      return points.length > 2 ? `${write(points)}Z` : ''
    },
  }
}
