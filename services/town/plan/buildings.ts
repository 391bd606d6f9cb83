/*
 * Works out the ground plans of a block's buildings: rows of houses, or one hall within a given
 * box. All chance comes from dice started with the block's seed, so the same block gets the same
 * buildings each time. The throws are taken in a fixed order, and one more or one fewer changes
 * the houses after it.
 */
import { diceOf, type Dice } from './dice'
import { clip, contains, surfaceOf, type Box, type Point } from './geometry'
import type { Block } from './quarters'

/** Two rows of houses back to back, around the block's site. */
export function housesOf({ outline, box, seed, site }: Block): Point[][] {
  const dice = diceOf(seed)
  // A site close to the block's edge can leave a stretch too narrow for a plot, or of negative
  // width; plotsAlong then gives no plots.
  const stretches = site
    ? [
        { ...box, right: site.plot.left - 2 },
        { ...box, left: site.plot.right + 2 },
      ]
    : [box]
  const halfDepth = (box.bottom - box.top) / 2
  const frontage = dice.between(12, 19)
  const houses: Point[][] = []
  for (const stretch of stretches)
    for (const side of ['top', 'bottom'] as const)
      for (const { left, right } of plotsAlong(stretch, frontage, dice)) {
        if (dice.oneIn(14)) continue
        const setBack = dice.between(0, 2.5)
        // With a half depth of 30 a house reaches back between 17.7 and 26. Stopping 1 short of
        // the middle keeps the two rows apart.
        const back = Math.min(halfDepth - 1, 26) * dice.between(0.68, 1)
        const [top, bottom] =
          side === 'top' ? [box.top + setBack, box.top + back] : [box.bottom - back, box.bottom - setBack]
        houses.push(
          footprint(outline, { left: left + dice.between(0.6, 1.5), right: right - 0.8, top, bottom }, dice),
        )
      }
  // Houses that the block's edge cut down to slivers, or to nothing, are dropped here.
  return houses.filter(house => surfaceOf(house) > 55)
}

function plotsAlong({ left, right }: Box, frontage: number, dice: Dice) {
  const plots: { left: number; right: number }[] = []
  for (let start = left; right - start > 8;) {
    const wanted = start + frontage * dice.between(0.7, 1.5)
    // A rest under 8 joins the last plot. If 35 are to be filled and 15 are wanted each time, the
    // plots are 0 to 15 and 15 to 35.
    const end = right - wanted < 8 ? right : wanted
    plots.push({ left: start, right: end })
    start = end
  }
  return plots
}

/** Ground plans within a square of side 1, as x and y by turns. */
const PLAIN = [0, 0, 1, 0, 1, 1, 0, 1]
/**
 * The corners run clockwise, because surfaceOf is negative the other way round and housesOf would
 * drop the house. Repeating PLAIN makes three picks in five plain.
 */
const HOUSES = [
  PLAIN,
  PLAIN,
  PLAIN,
  [0, 0, 1, 0, 1, 0.7, 0.55, 0.7, 0.55, 1, 0, 1],
  [0, 0.25, 0.4, 0.25, 0.4, 0, 1, 0, 1, 1, 0, 1],
]
const HALLS = [
  [0, 0, 1, 0, 1, 1, 0.68, 1, 0.68, 0.55, 0.32, 0.55, 0.32, 1, 0, 1],
  [
    0, 0, 0.35, 0, 0.35, 0.25, 0.65, 0.25, 0.65, 0, 1, 0, 1, 1, 0.65, 1, 0.65, 0.75, 0.35, 0.75, 0.35, 1, 0,
    1,
  ],
  [0, 0, 0.6, 0, 0.6, 0.35, 1, 0.35, 1, 1, 0, 1],
]

/** A building that the block's edge cuts has a plain shape. */
function footprint(block: Point[], box: Box, dice: Dice, plans = HOUSES): Point[] {
  const plan = dice.pick(plans)
  const corners = Array.from({ length: plan.length / 2 }, (_, corner) => ({
    x: box.left + (box.right - box.left) * plan[corner * 2]!,
    y: box.top + (box.bottom - box.top) * plan[corner * 2 + 1]!,
  }))
  return corners.every(corner => contains(block, corner)) ? corners : clip(block, box)
}

/** The large building of apartments or a landmark. */
export function hallOf({ outline, seed }: Block, { left, top, right, bottom }: Box): Point[] {
  const box = { left: left + 3, top: top + 3, right: right - 3, bottom: bottom - 3 }
  return footprint(outline, box, diceOf(seed), HALLS)
}
