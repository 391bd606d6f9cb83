/*
 * Turns the names wanted around a tile into SVG groups. Each candidate is measured and given a
 * shape in the tile's pixels, then loses its place if a stronger one meets it, and the rest are
 * drawn. Measuring and drawing share one store of letter outlines, so the width that was tested is
 * the width that appears.
 */
import { MAP_COLORS } from '../../../src/platform/views/map/customMapStyles'
import { letter, type Lettering, type Weight } from '../../pictures/lettering'
import {
  angleOf,
  between,
  boxOf,
  distance,
  overlap,
  placeBeside,
  step,
  type Point,
  type Stretch,
} from '../plan/geometry'
import { LABEL_KINDS, labelsIn, type Label, type LabelKind } from './labels'
import { TILE_PX, type View } from './view'

const GREEN_NAME = '#3f7a3a'

const LOOKS: Record<LabelKind, { size: number; weight: Weight; color: string; hasDot?: boolean }> = {
  city: { size: 17, weight: 'bold', color: MAP_COLORS.roadName },
  town: { size: 12, weight: 'plain', color: MAP_COLORS.roadName },
  knownLocality: { size: 12.5, weight: 'bold', color: MAP_COLORS.roadName },
  locality: { size: 10.5, weight: 'bold', color: MAP_COLORS.areaName },
  lake: { size: 11.5, weight: 'plain', color: MAP_COLORS.stationName },
  green: { size: 11.5, weight: 'plain', color: GREEN_NAME },
  garden: { size: 10.5, weight: 'plain', color: GREEN_NAME },
  mainRoad: { size: 11.5, weight: 'plain', color: MAP_COLORS.roadName },
  street: { size: 10.5, weight: 'plain', color: MAP_COLORS.roadName },
  landmark: { size: 11, weight: 'bold', color: MAP_COLORS.placeName, hasDot: true },
  home: { size: 10.5, weight: 'plain', color: MAP_COLORS.placeName },
  apartments: { size: 10.5, weight: 'plain', color: MAP_COLORS.placeName },
}

/**
 * This is at once the widest name allowed, the reach of the search around the tile and the cut-off
 * in meet, so a change affects all three.
 */
const LONGEST_PX = 150
const GAP_PX = 5
const TILE = { left: 0, top: 0, right: TILE_PX, bottom: TILE_PX }

/**
 * The spine runs along the text's middle; everything within `radius` of it counts as taken by the
 * name.
 */
type Placed = Label & { middle: Point; angle: number; lines: string[]; spine: Stretch; radius: number }

/**
 * A name that crosses a tile's edge has to be in both tiles or in neither. So it gives way to any stronger name that
 * it meets, shown or not, and a tile looks far enough around itself to know them all.
 */
export function drawLabels(view: View): string {
  // The margin is 1.5 × 150 + 5 = 230. A name centred 75 px outside can still touch the tile, and
  // its rival may stand another 150 px away.
  const all = labelsIn(view.boxWith(1.5 * LONGEST_PX + GAP_PX), view).flatMap(
    label => place(label, view) ?? [],
  )
  // Rivals come from `all`, not from the names that passed the first filter. A beaten name still
  // beats others: if A drops B, B can still drop C.
  return all
    .filter(({ spine, radius }) => overlap(boxOf([spine.from, spine.to], radius + 12), TILE))
    .filter(label => !all.some(other => isStronger(other, label) && meet(other, label)))
    .map(draw)
    .join('')
}

function place(label: Label, view: View): Placed | undefined {
  const { kind, text, point, road } = label
  const { size, hasDot } = LOOKS[kind]
  const lines = road ? [text] : breakInTwo(text)
  const width = Math.max(...lines.map(line => widthOf(line, kind)))
  // A name that is too wide is left out, not shrunk. A road 200 px long with one name offers 150
  // px, one of 100 px only 75.
  if (width > Math.min(LONGEST_PX, road?.roomPx ?? Infinity)) return undefined
  let middle = view.toPx(point)
  let angle = 0
  if (road) {
    // `behind` mirrors `towards` on the other side of the point. Taking the two from left to right
    // keeps the text from standing on its head.
    const [ahead, behind] = [view.toPx(road.towards), view.toPx(between(point, road.towards, -1))]
    angle = angleOf(ahead.x > behind.x ? { from: behind, to: ahead } : { from: ahead, to: behind })
    // On a bend the straight line between both ends misses the road's own point, so the name sits
    // halfway between the two.
    middle = between(middle, between(ahead, behind, 0.5), 0.5)
  }
  // Two lines of size 11 with a dot give (2 × 11 × 1.15 + 12) / 2 = 18.65.
  const radius = (lines.length * size * 1.15 + (hasDot ? 12 : 0)) / 2
  // The rounded ends add `radius` again, so the shape ends half a radius beyond the text. The
  // minimum of 1 keeps a direction in very short names.
  const reach = Math.max(1, width / 2 - radius / 2)
  return {
    ...label,
    middle,
    angle,
    lines,
    radius,
    spine: { from: step(middle, angle, -reach), to: step(middle, angle, reach) },
  }
}

function breakInTwo(text: string): string[] {
  // The search starts 4 letters before the middle: "Shanti Apartments" looks from index 4, finds
  // the blank at 6 and breaks there. Without a blank from there on, the text stays on one line.
  const blank = text.indexOf(' ', text.length / 2 - 4)
  return text.length > 11 && blank > 0 ? [text.slice(0, blank), text.slice(blank + 1)] : [text]
}

/** If two names are equally strong, a digit far behind the comma decides. That is as good as a coin. */
function isStronger(one: Placed, other: Placed): boolean {
  const coin = ({ point }: Placed) => Math.abs(point.x * 97) % 1
  // The coin counts only within one kind. It uses the point on the plan, not pixels, so
  // neighbouring tiles agree. A label compared with itself gives 0 and so never removes itself.
  return (LABEL_KINDS.indexOf(one.kind) - LABEL_KINDS.indexOf(other.kind) || coin(one) - coin(other)) < 0
}

function meet(one: Placed, other: Placed): boolean {
  if (distance(one.middle, other.middle) > LONGEST_PX) return false
  const nearest = one.radius + other.radius + GAP_PX
  const { from, to } = one.spine
  // Nine marks, less than 19 px apart, stand for the whole spine.
  return Array.from({ length: 9 }, (_, mark) => between(from, to, mark / 8)).some(
    point => placeBeside(point, other.spine).off < nearest,
  )
}

/** Letters are drawn this large and then shrunk, since their outlines are rounded to tenths. */
const LETTER_PX = 30
/**
 * The key needs no size, because outlines are kept at LETTER_PX and scaled when used.
 */
const letters = new Map<string, Lettering>()

/** Draws each word by itself: there are few words, and very many names. */
function wordsOf(line: string, kind: LabelKind): Lettering[] {
  const { weight } = LOOKS[kind]
  // The blank stays at the head of the next word, as in "Shanti", " Main", " Road", so the widths
  // add up to the whole line.
  return line.split(/(?= )/).map(word => {
    if (!letters.has(weight + word)) letters.set(weight + word, letter(word, LETTER_PX, weight))
    return letters.get(weight + word)!
  })
}

const widthOf = (line: string, kind: LabelKind) =>
  (wordsOf(line, kind).reduce((sum, { width }) => sum + width, 0) * LOOKS[kind].size) / LETTER_PX

function draw({ kind, text, middle, angle, lines, radius }: Placed): string {
  const { size, color, hasDot } = LOOKS[kind]
  const scale = size / LETTER_PX
  const words = lines.flatMap((line, rank) => {
    // Lines spread evenly around the middle, and 0.36 of the size lowers the baseline so that the
    // letters centre on it. With a dot the text moves down by half of the 12 px that place
    // reserved.
    const baseline = (rank - (lines.length - 1) / 2) * 1.15 * size + 0.36 * size + (hasDot ? 6 : 0)
    let x = -widthOf(line, kind) / 2 / scale
    return wordsOf(line, kind).map(({ path, width }) => {
      const start = (x += width) - width
      return `<path transform="translate(${start.toFixed(1)} ${(baseline / scale).toFixed(1)})" d="${path}"/>`
    })
  })
  const dot = hasDot
    ? `<circle cy="${((5 - radius) / scale).toFixed(1)}" r="${(4 / scale).toFixed(1)}"/>`
    : ''
  // SVG applies these from right to left: shrink, turn, then move. Lengths inside the group are
  // therefore divided by `scale` first.
  const turn = `translate(${middle.x.toFixed(2)} ${middle.y.toFixed(2)}) rotate(${((angle * 180) / Math.PI).toFixed(2)}) scale(${scale.toFixed(3)})`
  return `<g aria-label="${text}" transform="${turn}" fill="${color}" stroke="#fff" stroke-width="${(2.6 / scale).toFixed(1)}" paint-order="stroke">${dot}${words.join('')}</g>`
}
