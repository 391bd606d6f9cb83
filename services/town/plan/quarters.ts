import { onceForEach, type Area, type Road } from './areas'
import { diceOf, type Dice } from './dice'
import {
  angleOf,
  boxOf,
  centreOf,
  clip,
  clipStretch,
  cutAlong,
  inset,
  isInBox,
  least,
  lengthOf,
  longestEdge,
  placeBeside,
  surfaceOf,
  type Box,
  type Point,
  type Stretch,
} from './geometry'
import type { KnownPlace } from './knownPlaces'
import { nameOf, streetNamer } from './names'
import { sheetAt, type Sheet } from './winding'

/** A part of a block that has a name of its own. */
export type Site = {
  kind: 'apartments' | 'landmark' | 'garden' | 'playground'
  name: string
  plot: Box
  /** On the plan. */
  centre: Point
  known?: KnownPlace
}

/** The ground between streets, less their pavements. */
export type Block = { outline: Point[]; box: Box; seed: number; site?: Site }

/** Streets lie on the plan; blocks and plots on the quarter's sheet, along whose axes the streets run. */
type Quarter = { sheet: Sheet; streets: Road[]; blocks: Block[] }

const ROADSIDE_M = 15
const STREETSIDE_M = 6
const SHORTEST_STREET_M = 35

export const quarterOf = onceForEach((area): Quarter => {
  const dice = diceOf(area.seed)
  const sheet = sheetOf(area, dice)
  const outline = area.outline.map(sheet.fromPlan)
  const ground = inset(outline, ROADSIDE_M)
  const box = boxOf(outline)
  const rows = spread(box.top, box.bottom, dice.between(50, 70), dice)
  const columns = spread(box.left, box.right, dice.between(105, 165), dice)
  // Where a cross street skips a row, the block there is twice as long.
  const crossings = rows
    .slice(1)
    .map(() => columns.filter(x => x === box.left || x === box.right || !dice.oneIn(4)))

  const nextName = streetNamer(dice)
  const streets: Road[] = []
  function lay(stretch: Stretch | undefined, name: string) {
    if (stretch && lengthOf(stretch) > SHORTEST_STREET_M) streets.push({ ...stretch, kind: 'street', name })
  }
  for (const y of rows.slice(1, -1)) lay(cutAlong(outline, { x: 0, y }, 0).cut, nextName('Cross'))
  for (const x of columns.slice(1, -1)) {
    const { cut } = cutAlong(outline, { x, y: 0 }, Math.PI / 2)
    for (const [first, last] of runsOf(crossings.map(row => row.includes(x))))
      lay(clipStretch(cut, { ...box, top: rows[first]!, bottom: rows[last + 1]! }), nextName('Main'))
  }

  const blocks = crossings.flatMap((xs, row) =>
    xs.slice(1).flatMap((right, column) => {
      const corners = [
        { x: xs[column]!, y: rows[row]! },
        { x: right, y: rows[row + 1]! },
      ]
      const outline = clip(ground, boxOf(corners, -STREETSIDE_M))
      return surfaceOf(outline) > 150 ? [createBlock(outline, sheet, dice)] : []
    }),
  )
  for (const known of area.known) settle(known, { sheet, streets, blocks })
  const onPlan = streets.map(street => ({
    ...street,
    from: sheet.toPlan(street.from),
    to: sheet.toPlan(street.to),
  }))
  return { sheet, streets: onPlan, blocks }
})

/** Streets run along the quarter's longest side, or across it. */
function sheetOf({ centre, size, outline }: Area, dice: Dice): Sheet {
  const angle = angleOf(longestEdge(outline.map(sheetAt(centre, size / 2).fromPlan)))
  return sheetAt(centre, size / 2, angle + (dice.oneIn(2.5) ? Math.PI / 2 : 0))
}

/** Both ends, and between them lines about `gap` apart. */
function spread(first: number, last: number, gap: number, dice: Dice): number[] {
  const count = Math.max(1, Math.round((last - first) / gap))
  const inner = Array.from({ length: count - 1 }, (_, line) => line + 1 + dice.between(-0.13, 0.13))
  return [first, ...inner.map(line => first + ((last - first) * line) / count), last]
}

/** The first and last index of each unbroken run of true answers. */
const runsOf = (answers: boolean[]) =>
  answers.flatMap((yes, first): [number, number][] =>
    yes && !answers[first - 1] ? [[first, [...answers, false].indexOf(false, first) - 1]] : [],
  )

const SITE_KINDS = [
  'apartments',
  'apartments',
  'apartments',
  'landmark',
  'landmark',
  'landmark',
  'garden',
  'garden',
  'playground',
] as const

function createBlock(outline: Point[], sheet: Sheet, dice: Dice): Block {
  const box = boxOf(outline)
  const block = { outline, box, seed: dice.nextSeed() }
  if (!dice.oneIn(2.2)) return block
  const kind = dice.pick(SITE_KINDS)
  const width = kind === 'garden' || kind === 'playground' ? dice.between(55, 110) : dice.between(38, 58)
  const plot = plotIn(box, dice.pick([box.left, box.right, (box.left + box.right) / 2]), width)
  const shape = clip(outline, plot)
  if (surfaceOf(shape) < width * 30) return block
  return { ...block, site: { kind, name: nameOf[kind](dice), plot, centre: sheet.toPlan(centreOf(shape)) } }
}

/** A block's whole depth, as nearly around `middle` as its ends allow. */
function plotIn(block: Box, middle: number, width: number): Box {
  const left = Math.max(block.left, Math.min(middle - width / 2, block.right - width))
  return { ...block, left, right: left + width }
}

/** A known home gets its building, and the nearest street its name. The streets still lie on the sheet. */
function settle(known: KnownPlace, { sheet, streets, blocks }: Quarter) {
  const { home } = known
  if (!home) return
  const door = sheet.fromPlan(known.point)
  const street = least(streets, each => placeBeside(door, each).off)
  const namesake = streets.find(({ name }) => name === home.street)
  if (street && namesake) namesake.name = street.name
  if (street) street.name = home.street
  const block = blocks.find(({ box }) => isInBox(door, box))
  if (!block) return
  const plot = plotIn(block.box, door.x, 44)
  const centre = sheet.toPlan(centreOf(clip(block.outline, plot)))
  block.site = { kind: 'apartments', name: home.building, plot, centre, known }
}
