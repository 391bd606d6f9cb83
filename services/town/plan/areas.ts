import { diceOf, type Dice } from './dice'
import {
  angleOf,
  between,
  boxOf,
  centreOf,
  contains,
  cutAlong,
  depthIn,
  distance,
  least,
  longestEdge,
  overlap,
  step,
  surfaceOf,
  type Box,
  type Point,
  type Stretch,
} from './geometry'
import { cityAt, KNOWN_PLACES, POSTAL, type KnownPlace } from './knownPlaces'
import { nameOf } from './names'
import { EQUATOR_M, sheetAt } from './winding'

// The earth is one area. Roads divide it into smaller ones, and those again, down to quarters of a few streets.
// An area is divided when somebody first looks into it, by dice that it got from the one around it.

export type RoadKind = 'expressway' | 'highway' | 'mainRoad' | 'linkRoad' | 'street'
export type Road = Stretch & { kind: RoadKind; name: string }

export type Locality = { name: string; city: string; state?: string; pincode: string; known?: KnownPlace }

export type Area = {
  outline: Point[]
  box: Box
  centre: Point
  /** The side of a square of the same size. */
  size: number
  seed: number
  known: KnownPlace[]
  /** The invented town that the area is, or lies in. */
  town?: string
  locality?: Locality
  /** Nothing is built in it. */
  nature?: { kind: 'lake' | 'park' | 'forest'; name: string }
}

export const SIZES_M = { town: 30_000, locality: 1400, quarter: 520 }

/** With this seed every known home stands in a side street. */
const EARTH_SEED = 54

const roadKindFor = (size: number): RoadKind =>
  size > 22_000 ? 'expressway' : size > 5500 ? 'highway' : size > SIZES_M.locality ? 'mainRoad' : 'linkRoad'

function createArea(outline: Point[], seed: number, around: Pick<Area, 'known' | 'town' | 'locality'>): Area {
  const dice = diceOf(seed)
  const [centre, size] = [centreOf(outline), Math.sqrt(surfaceOf(outline))]
  const known = around.known.filter(({ point }) => contains(outline, point))
  const nature = known.length === 0 ? natureFor(dice, centre, size) : undefined
  const town = around.town ?? (size < SIZES_M.town || nature ? nameOf.town(dice) : undefined)
  const isLocality = !around.locality && (size < SIZES_M.locality || nature)
  const locality = town && isLocality ? createLocality(dice, centre, town, known[0]) : around.locality
  return { outline, box: boxOf(outline), centre, size, seed: dice.nextSeed(), known, town, locality, nature }
}

function natureFor(dice: Dice, centre: Point, size: number): Area['nature'] {
  // Large lakes, parks and forests are rare, and none is vast: a person in the middle of a vast one would see no
  // street.
  const odds = size < SIZES_M.quarter ? 13 : size < SIZES_M.locality ? 18 : size < 4000 ? 26 : 50
  if (size > 16_000 || !dice.oneIn(odds)) return undefined
  if (KNOWN_PLACES.some(({ point }) => distance(point, centre) < size + 250)) return undefined
  const kind = dice.oneIn(2.2) ? 'lake' : size > SIZES_M.locality ? 'forest' : 'park'
  return { kind, name: nameOf[kind](dice) }
}

function createLocality(dice: Dice, centre: Point, town: string, known?: KnownPlace): Locality {
  const city = known?.city ?? cityAt(centre) ?? town
  const [state, prefix = String(700 + town.length * 7)] = POSTAL[city] ?? []
  const name = nameOf.locality(dice)
  const pincode = prefix + String(1 + (dice.nextSeed() % 110)).padStart(3, '0')
  return { name: known?.locality ?? name, city, state, pincode: known?.pincode ?? pincode, known }
}

const HALF = EQUATOR_M * 0.6
const CORNERS = [
  { x: -HALF, y: -HALF },
  { x: HALF, y: -HALF },
  { x: HALF, y: HALF },
  { x: -HALF, y: HALF },
]
const EARTH = createArea(CORNERS, EARTH_SEED, { known: KNOWN_PLACES })

/** Gives a function that works out its answer for an area once. */
export function onceForEach<Answer>(workOut: (area: Area) => Answer) {
  const answers = new WeakMap<Area, Answer>()
  return (area: Area): Answer => {
    if (!answers.has(area)) answers.set(area, workOut(area))
    return answers.get(area)!
  }
}

export const isQuarter = (area: Area) => !area.nature && area.size < SIZES_M.quarter

/** One road across its length; where it is about as wide as long, a second one that crosses the first. */
export const divisionOf = onceForEach((area): { roads: Road[]; parts: Area[] } => {
  if (area.nature || isQuarter(area)) return { roads: [], parts: [] }
  const dice = diceOf(area.seed)
  const sheet = sheetAt(area.centre, area.size / 2)
  const outline = area.outline.map(sheet.fromPlan)
  const kind = roadKindFor(area.size)

  const edgeAngle = angleOf(longestEdge(outline))
  const [length, width] = [extent(outline, edgeAngle), extent(outline, edgeAngle + Math.PI / 2)]
  const lengthwise = length > width ? edgeAngle : edgeAngle + Math.PI / 2
  const isSquarish = Math.max(length / width, width / length) < 1.4
  const slant = isSquarish && kind !== 'linkRoad' && dice.oneIn(3) ? 0.7 : 0.18
  const angle = lengthwise + Math.PI / 2 + dice.between(-slant, slant)
  const first = cutAlong(
    outline,
    step({ x: 0, y: 0 }, lengthwise, dice.between(-0.14, 0.14) * area.size),
    angle,
  )

  const crossing = between(first.cut.from, first.cut.to, dice.between(0.4, 0.6))
  const crossed =
    isSquarish && area.size > SIZES_M.quarter * 1.3
      ? first.sides.map(side => cutAlong(side, crossing, angle + Math.PI / 2 + dice.between(-0.2, 0.2)))
      : []
  const [name, crossName] = [0, 1].map(() => nameOf[kind as Exclude<RoadKind, 'street'>](dice)) as [
    string,
    string,
  ]
  const road = ({ from, to }: Stretch, name: string) => ({
    from: sheet.toPlan(from),
    to: sheet.toPlan(to),
    kind,
    name,
  })
  const outlines = crossed.length > 0 ? crossed.flatMap(({ sides }) => sides) : first.sides
  return {
    roads: [road(first.cut, name), ...crossed.map(({ cut }) => road(cut, crossName))],
    parts: outlines.map(part => createArea(part.map(sheet.toPlan), dice.nextSeed(), area)),
  }
})

function extent(outline: Point[], angle: number): number {
  const shadows = outline.map(({ x, y }) => x * Math.cos(angle) + y * Math.sin(angle))
  return Math.max(...shadows) - Math.min(...shadows)
}

/** The areas that reach into a box, each before its parts. Those no larger than `smallest` aren't looked into. */
export function areasIn(box: Box, smallest = 0): Area[] {
  const found: Area[] = []
  function visit(area: Area) {
    if (!overlap(area.box, box)) return
    found.push(area)
    if (area.size > smallest) divisionOf(area).parts.forEach(visit)
  }
  visit(EARTH)
  return found
}

/** The smallest area around a point. For a point in the very middle of a road, the area on either side. */
export function areaAt(point: Point, smallest = 0, area = EARTH): Area {
  const parts = area.size > smallest ? divisionOf(area).parts : []
  const part = least(parts, ({ outline }) => -depthIn(outline, point))
  return part ? areaAt(point, smallest, part) : area
}
