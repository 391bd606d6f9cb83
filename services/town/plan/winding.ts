import type { Position } from '../../data/cities'
import { diceOf } from './dice'
import type { Point } from './geometry'

// The plan is drawn with a ruler. Laid on the map it is bent by waves of every length, and so its roads wind.
// Both are measured in metres as at the equator, with y pointing south.

export const EQUATOR_M = 40_075_017
const RADIUS_M = EQUATOR_M / 2 / Math.PI
const DEGREE = Math.PI / 180
const LAST_LATITUDE = 85.05

const dice = diceOf(7)
/** Each slides the ground across its own direction, which is why it can be undone exactly. */
const WAVES = Array.from({ length: 18 }, (_, rank) => {
  const length = 520 * 1.68 ** rank
  const steepness = rank === 0 ? 0.08 : rank < 7 ? 0.19 : 0.13
  const [angle, pace] = [rank * 1.95, (2 * Math.PI) / length]
  return { x: Math.cos(angle), y: Math.sin(angle), pace, height: steepness / pace, phase: dice.between(0, 7) }
})
const UNDOING = WAVES.map(wave => ({ ...wave, height: -wave.height })).reverse()

function bend({ x, y }: Point, waves: typeof WAVES): Point {
  for (const wave of waves) {
    const slide = wave.height * Math.sin((x * wave.x + y * wave.y) * wave.pace + wave.phase)
    x -= slide * wave.y
    y += slide * wave.x
  }
  return { x, y }
}

export const planToMap = (point: Point) => bend(point, WAVES)
export const mapToPlan = (point: Point) => bend(point, UNDOING)

export function pointAt({ latitude, longitude }: Position): Point {
  const onMap = Math.min(Math.max(latitude, -LAST_LATITUDE), LAST_LATITUDE)
  return mapToPlan({ x: longitude * DEGREE * RADIUS_M, y: -Math.asinh(Math.tan(onMap * DEGREE)) * RADIUS_M })
}

export function positionOf(point: Point): Position {
  const { x, y } = planToMap(point)
  return { latitude: Math.atan(Math.sinh(-y / RADIUS_M)) / DEGREE, longitude: x / RADIUS_M / DEGREE }
}

export type Sheet = ReturnType<typeof sheetAt>

/** A flat sheet over the plan around a point: what is square on it is nearly square on the map, within `reach`. */
export function sheetAt(origin: Point, reach: number, angle = 0) {
  const middle = planToMap(origin)
  function axis(towards: number): Point {
    const [x, y] = [Math.cos(towards) * reach, Math.sin(towards) * reach]
    const ahead = mapToPlan({ x: middle.x + x, y: middle.y + y })
    const behind = mapToPlan({ x: middle.x - x, y: middle.y - y })
    return { x: (ahead.x - behind.x) / 2 / reach, y: (ahead.y - behind.y) / 2 / reach }
  }
  const [along, across] = [axis(angle), axis(angle + Math.PI / 2)]
  const scale = along.x * across.y - along.y * across.x
  return {
    toPlan: ({ x, y }: Point): Point => ({
      x: origin.x + x * along.x + y * across.x,
      y: origin.y + x * along.y + y * across.y,
    }),
    fromPlan({ x, y }: Point): Point {
      const [east, south] = [x - origin.x, y - origin.y]
      return {
        x: (east * across.y - south * across.x) / scale,
        y: (south * along.x - east * along.y) / scale,
      }
    },
  }
}
