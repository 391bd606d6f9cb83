/*
 * Turns a position on the map into an address. placeAt finds the smallest area around the point,
 * then the nearest road and, in a quarter, the site whose plot the point falls in. Distances to
 * roads are measured on a sheet laid around the point, which is why the point itself is 0, 0
 * there.
 */
import type { Position } from '../data/cities'
import { areaAt, areasIn, divisionOf, isQuarter, type Locality, type Road } from './plan/areas'
import { boxOf, contains, isInBox, least, placeBeside, type Point } from './plan/geometry'
import { quarterOf } from './plan/quarters'
import { shoreOf } from './plan/shores'
import { pointAt, sheetAt } from './plan/winding'

/** Something with an address, from a house up to a city. */
export type Place = {
  position: Position
  number?: string
  building?: string
  /** A park, a lake or a playground. */
  ground?: string
  street?: string
  locality?: string
  city: string
  state?: string
  pincode?: string
}

export const within = ({ name, city, state, pincode }: Locality) => ({ locality: name, city, state, pincode })

const ON_THE_ROAD_M = 14
/**
 * House numbers go up by two every 15 m along the road and start over after 400 steps, which is 6
 * km. At 47 m the step is 3, so the number is 7 on the left and 8 on the right.
 */
const FRONTAGE_M = 15

/** The place that the map shows at a position. undefined: water. */
export function placeAt(position: Position): Place | undefined {
  const point = pointAt(position)
  const area = areaAt(point)
  if (!area.locality || (area.nature?.kind === 'lake' && contains(shoreOf(area), point))) return undefined
  const around = { position, ...within(area.locality) }
  const nearest = nearestRoad(point)
  // In a nature area, a point more than 14 m from the nearest road takes the ground's name.
  // Elsewhere that road gives the address, however far off it is.
  if (!nearest || (area.nature && nearest.off > ON_THE_ROAD_M))
    return { ...around, ground: area.nature?.name }

  const quarter = isQuarter(area) ? quarterOf(area) : undefined
  const site = quarter?.blocks.find(
    ({ site }) => site && isInBox(quarter.sheet.fromPlan(point), site.plot),
  )?.site
  const isBuilding = site?.kind === 'apartments' || site?.kind === 'landmark'
  // Odd numbers on the left.
  const number = String(2 * (Math.floor(nearest.along / FRONTAGE_M) % 400) + (nearest.isRight ? 2 : 1))
  const name = nearest.off > ON_THE_ROAD_M / 3 ? site?.name : undefined
  return {
    ...around,
    number,
    street: nearest.road.name,
    ...(name && (isBuilding ? { building: name } : { ground: name })),
  }
}

/**
 * The roads that divide the larger areas around the point compete with the quarter's own streets.
 * Without a road the result is undefined.
 */
export function nearestRoad(point: Point) {
  const roads: Road[] = areasIn(boxOf([point], 1)).flatMap(area =>
    isQuarter(area) ? quarterOf(area).streets : divisionOf(area).roads,
  )
  const { fromPlan } = sheetAt(point, 20)
  const beside = roads.map(road => ({
    road,
    ...placeBeside({ x: 0, y: 0 }, { from: fromPlan(road.from), to: fromPlan(road.to) }),
  }))
  return least(beside, ({ off }) => off)
}

/** The parts of a place's address, from the smallest. */
export const termsOf = ({ building, ground, street, locality, city, state }: Omit<Place, 'position'>) =>
  [building, ground, street, locality, city, state, state && 'India'].filter(term => term !== undefined)
