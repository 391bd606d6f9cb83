import { onceForEach } from './areas'
import { diceOf } from './dice'
import { edgesOf, step, type Point, type Stretch } from './geometry'

const RAYS = 120
const SOFTENED_RAYS = 9

/** A rounded shape with bays that lies within the area: a lake's shore, a forest's edge, the walk round a park. */
export const shoreOf = onceForEach(({ outline, centre, seed }): Point[] => {
  const dice = diceOf(seed)
  const bays = [2, 3, 4, 5, 7, 11].map(count => ({
    count,
    depth: dice.between(0.1, 0.42) / count,
    phase: dice.between(0, 7),
  }))
  const angles = Array.from({ length: RAYS }, (_, ray) => (ray / RAYS) * 2 * Math.PI)
  const edges = edgesOf(outline)
  // The mean of inverse reaches rounds the corners off, and keeps within the edges.
  const nearness = angles.map(angle => Math.max(...edges.map(edge => nearnessOf(edge, centre, angle))))
  const swells = angles.map(angle =>
    bays.reduce((sum, bay) => sum + bay.depth * Math.sin(angle * bay.count + bay.phase), 1),
  )
  const fullest = Math.max(...swells)
  return angles.map((angle, ray) => {
    let sum = 0
    for (let other = -SOFTENED_RAYS; other <= SOFTENED_RAYS; other++)
      sum += nearness[(ray + other + RAYS) % RAYS]!
    return step(centre, angle, ((2 * SOFTENED_RAYS + 1) / sum) * (swells[ray]! / fullest) * 0.92)
  })
})

/** 1 divided by the ray's way to the edge's line. Negative if the ray leads away from the line. */
function nearnessOf({ from, to }: Stretch, start: Point, angle: number): number {
  const [x, y] = [to.y - from.y, from.x - to.x]
  return (x * Math.cos(angle) + y * Math.sin(angle)) / (x * (from.x - start.x) + y * (from.y - start.y))
}
