export type Point = { x: number; y: number }
export type Box = { left: number; top: number; right: number; bottom: number }
export type Stretch = { from: Point; to: Point }

export const distance = (one: Point, other: Point) =>
  Math.sqrt((one.x - other.x) ** 2 + (one.y - other.y) ** 2)
export const lengthOf = ({ from, to }: Stretch) => distance(from, to)
export const angleOf = ({ from, to }: Stretch) => Math.atan2(to.y - from.y, to.x - from.x)

export const between = (from: Point, to: Point, share: number): Point => ({
  x: from.x + (to.x - from.x) * share,
  y: from.y + (to.y - from.y) * share,
})

export const step = ({ x, y }: Point, angle: number, length: number): Point => ({
  x: x + Math.cos(angle) * length,
  y: y + Math.sin(angle) * length,
})

export const edgesOf = (outline: Point[]): Stretch[] =>
  outline.map((from, corner) => ({ from, to: outline[(corner + 1) % outline.length]! }))

export const longestEdge = (outline: Point[]) => least(edgesOf(outline), edge => -lengthOf(edge))!

/** The entry with the least measure. */
export function least<Entry>(entries: Entry[], measure: (entry: Entry) => number): Entry | undefined {
  const measures = entries.map(measure)
  return entries[measures.indexOf(Math.min(...measures))]
}

export function boxOf(points: Point[], margin = 0): Box {
  const box = { left: Infinity, top: Infinity, right: -Infinity, bottom: -Infinity }
  for (const { x, y } of points) {
    box.left = Math.min(box.left, x - margin)
    box.top = Math.min(box.top, y - margin)
    box.right = Math.max(box.right, x + margin)
    box.bottom = Math.max(box.bottom, y + margin)
  }
  return box
}

export const overlap = (one: Box, other: Box) =>
  one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom

export const isInBox = ({ x, y }: Point, box: Box) =>
  x >= box.left && x < box.right && y >= box.top && y < box.bottom

/** Positive to the right of the way from `from` to `to`, with y pointing down. */
const sideOf = ({ x, y }: Point, { from, to }: Stretch) =>
  (to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x)

/** Outlines run clockwise. */
export const surfaceOf = (outline: Point[]) =>
  edgesOf(outline).reduce((sum, edge) => sum + sideOf(outline[0]!, edge) / 2, 0)

export function centreOf(outline: Point[]): Point {
  const first = outline[0]!
  const surface = surfaceOf(outline)
  const centre = { x: 0, y: 0 }
  for (const edge of edgesOf(outline)) {
    const weight = sideOf(first, edge) / 6 / surface
    centre.x += (first.x + edge.from.x + edge.to.x) * weight
    centre.y += (first.y + edge.from.y + edge.to.y) * weight
  }
  return centre
}

export function contains(outline: Point[], point: Point): boolean {
  const passed = edgesOf(outline).filter(
    edge =>
      edge.from.y > point.y !== edge.to.y > point.y && sideOf(point, edge) > 0 === edge.to.y > edge.from.y,
  )
  return passed.length % 2 === 1
}

/** How far within a convex outline a point lies; negative outside it. */
export const depthIn = (outline: Point[], point: Point) =>
  Math.min(...edgesOf(outline).map(edge => sideOf(point, edge) / lengthOf(edge)))

/** The part of an outline where the depths of its corners are not negative, and the points at which it was cut. */
function keep(outline: Point[], depths: number[]) {
  const kept: Point[] = []
  const cuts: Point[] = []
  for (let corner = 0; corner < outline.length; corner++) {
    const next = (corner + 1) % outline.length
    const here = depths[corner]!
    const there = depths[next]!
    if (here >= 0) kept.push(outline[corner]!)
    if (here >= 0 === there >= 0) continue
    const cut = between(outline[corner]!, outline[next]!, here / (here - there))
    kept.push(cut)
    cuts.push(cut)
  }
  return { kept, cuts }
}

/** Cuts a convex outline along a line that passes through it. */
export function cutAlong(outline: Point[], through: Point, angle: number) {
  const line = { from: through, to: step(through, angle, 1) }
  const depths = outline.map(point => sideOf(point, line))
  const { kept: right, cuts } = keep(outline, depths)
  const { kept: left } = keep(
    outline,
    depths.map(depth => -depth),
  )
  return { sides: [right, left], cut: { from: cuts[0]!, to: cuts[1]! } }
}

/** How deep within a box a point lies, seen from each of its sides. */
const DEPTHS: ((point: Point, box: Box) => number)[] = [
  ({ x }, box) => x - box.left,
  ({ x }, box) => box.right - x,
  ({ y }, box) => y - box.top,
  ({ y }, box) => box.bottom - y,
]

export const clip = (outline: Point[], box: Box) =>
  outline.every(point => isInBox(point, box))
    ? outline
    : DEPTHS.reduce(
        (rest, depth) =>
          keep(
            rest,
            rest.map(point => depth(point, box)),
          ).kept,
        outline,
      )

/** The part of a stretch that lies in the box: where it begins and ends, as shares of the stretch's length. */
export function sharesIn({ from, to }: Stretch, box: Box): [number, number] | undefined {
  let [first, last] = [0, 1]
  for (const depth of DEPTHS) {
    const [here, there] = [depth(from, box), depth(to, box)]
    if (here < 0 && there < 0) return undefined
    if (here < 0) first = Math.max(first, here / (here - there))
    if (there < 0) last = Math.min(last, here / (here - there))
  }
  return first < last ? [first, last] : undefined
}

export function clipStretch(stretch: Stretch, box: Box): Stretch | undefined {
  const [from, to] = sharesIn(stretch, box)?.map(share => between(stretch.from, stretch.to, share)) ?? []
  return from && to && { from, to }
}

/** A convex outline with a margin taken off all round. */
export const inset = (outline: Point[], margin: number) =>
  edgesOf(outline).reduce(
    (rest, edge) =>
      keep(
        rest,
        rest.map(point => sideOf(point, edge) / lengthOf(edge) - margin),
      ).kept,
    outline,
  )

/** How far along a stretch its nearest point lies, how far off it the given one is, and on which side. */
export function placeBeside(point: Point, stretch: Stretch) {
  const { from, to } = stretch
  const length = lengthOf(stretch)
  const shadow = ((point.x - from.x) * (to.x - from.x) + (point.y - from.y) * (to.y - from.y)) / length
  const along = Math.min(Math.max(shadow, 0), length)
  return {
    along,
    off: distance(point, between(from, to, along / length)),
    isRight: sideOf(point, stretch) > 0,
  }
}
