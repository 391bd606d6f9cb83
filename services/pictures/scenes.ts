/*
 * Lays out one to three motifs with an optional text on a coloured ground, and also draws single
 * icons and customer quotes. `draw` picks the arrangement from the picture's shape and title, then
 * joins ground, motifs and text in that order, so the text lies on top. The arrangements only
 * choose a centre and a radius; `arrange` derives every other measure from that radius. The text
 * and the motifs beside it use the same radius function, so both must change together.
 */
import { letter, type Weight } from './lettering'
import { AMBER, GREEN, INK, type Motif, ORANGE, place, WARM, WHITE } from './motifs'

const GROUNDS = {
  warm: { from: '#fff6ea', to: '#ffe0b3', title: INK, note: '#4f6b64', pill: GREEN },
  mint: { from: '#eefaf6', to: '#bcead9', title: INK, note: '#4f6b64', pill: ORANGE },
  deep: { from: '#2f6257', to: '#193832', title: WHITE, note: '#cfe5de', pill: ORANGE },
  sun: { from: '#ffc061', to: '#ff970a', title: INK, note: INK, pill: INK },
} as const

export type Picture = {
  size: [width: number, height: number]
  /** Without a ground the page shows through. */
  ground?: keyof typeof GROUNDS
  title?: string[]
  note?: string
  pill?: string
  /** The first is the largest. */
  motifs: Motif[]
}

const write = (text: string, x: number, y: number, size: number, weight: Weight, colour: string) =>
  `<path transform="translate(${x} ${y})" fill="${colour}" d="${letter(text, size, weight).path}"/>`

export function draw({ size: [width, height], ground, title, note, pill, motifs }: Picture): string {
  const isTall = height > width
  // Stays undefined without a ground, which drops the ground and the text from `content`. A note
  // or pill also needs a title to appear.
  const colours = ground && GROUNDS[ground]
  const arranged = isTall
    ? arrangeBelow(width, height, motifs)
    : title
      ? arrangeBeside(width, height, motifs)
      : arrangeAlone(width, height, motifs, ground ? brightHalo : warmHalo)
  const content = [
    colours && paintGround(width, height, colours),
    arranged,
    colours && title && writeText({ width, height, isTall, title, note, pill, colours }),
  ].filter(part => part !== undefined)
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">` +
    `${content.join('')}</svg>`
  )
}

type Colours = (typeof GROUNDS)[keyof typeof GROUNDS]

/**
 * The two pale circles run past the edge on purpose of the clip: at 300 by 200 the larger one has
 * its centre at 258 180 and a radius of 102.
 */
const paintGround = (width: number, height: number, { from, to }: Colours) => `
  <defs>
    <linearGradient id="ground" x1="0" y1="0" x2="1" y2="1">
      <stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>
    </linearGradient>
    <clipPath id="edge"><rect width="${width}" height="${height}" rx="14"/></clipPath>
  </defs>
  <g clip-path="url(#edge)">
    <rect width="${width}" height="${height}" fill="url(#ground)"/>
    <circle cx="${width * 0.86}" cy="${height * 0.9}" r="${width * 0.34}" fill="${WHITE}" opacity=".16"/>
    <circle cx="${width * 0.08}" cy="${height * 1.02}" r="${width * 0.16}" fill="${WHITE}" opacity=".14"/>
  </g>`

type Halo = (x: number, y: number, radius: number) => string
const brightHalo: Halo = (x, y, radius) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${WHITE}" opacity=".82"/>`
const warmHalo: Halo = (x, y, radius) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${WARM}"/>`

/** The large motif in a bright circle, the others around its lower edge. */
function arrange(x: number, y: number, radius: number, [first, ...others]: Motif[], halo = brightHalo) {
  if (!first) return ''
  // A square of 1.42 times the radius has its corners almost exactly on the circle, so a motif
  // fills its halo without leaving it.
  const large = radius * 1.42
  const small = radius * 0.82
  // Upper left corners of the smaller motifs: the first sits at the lower left, the second at the
  // upper right. With a radius of 100 they start 142 left and 34 below the centre, and 50 right
  // and 118 above it.
  const spots = [
    [x - radius * 1.42, y + radius * 0.34],
    [x + radius * 0.5, y - radius * 1.18],
  ]
  const rest = others.map((motif, position) => {
    // There are spots for two small motifs, so a picture takes three in all; the default of 0
    // satisfies the type of an indexed read.
    const [left = 0, top = 0] = spots[position] ?? []
    const centre = small / 2
    return halo(left + centre, top + centre, centre * 1.24) + place(motif, left, top, small)
  })
  // The small motifs come last, so their halos cover the edge of the large one.
  return halo(x, y, radius) + place(first, x - large / 2, y - large / 2, large) + rest.join('')
}

/** Beside a text the motifs are smaller, and leave it room. */
const radiusBeside = (width: number, height: number) => Math.min(height * 0.36, width * 0.155)

/**
 * The lower of two limits wins: at 300 by 200 they are 72 from the height and 60 from the width,
 * so the radius is 60.
 */
const arrangeAlone = (width: number, height: number, motifs: Motif[], halo: Halo) =>
  arrange(width * 0.55, height / 2, Math.min(height * 0.36, width * 0.2), motifs, halo)

function arrangeBeside(width: number, height: number, motifs: Motif[]) {
  const radius = radiusBeside(width, height)
  return arrange(width - radius * 1.3, height / 2, radius, motifs)
}

/**
 * Centre and radius depend on the width, measured up from the foot. At a width of 300 the circle
 * ends 24 above the foot, and extra height goes to the text.
 */
const arrangeBelow = (width: number, height: number, motifs: Motif[]) =>
  arrange(width * 0.54, height - width * 0.38, width * 0.3, motifs)

type Text = Pick<Picture, 'note' | 'pill'> & {
  width: number
  height: number
  isTall: boolean
  title: string[]
  colours: Colours
}

function wrap(text: string, size: number, room: number): string[] {
  const lines: string[] = []
  for (const word of text.split(' ')) {
    const longer = lines.length > 0 ? `${lines.at(-1)} ${word}` : word
    if (lines.length > 0 && letter(longer, size, 'plain').width <= room) lines[lines.length - 1] = longer
    else lines.push(word)
  }
  return lines
}

function writeText({ width, height, isTall, title, note: remark, pill, colours }: Text) {
  const left = width * 0.06
  // Beside motifs the room ends 2.7 radii from the right edge, while the large circle begins at
  // 2.3. At 300 by 200 the radius is 46.5 and the room about 156.
  const room = isTall ? width * 0.88 : width - left - radiusBeside(width, height) * 2.7
  const widest = Math.max(...title.map(line => letter(line, 1, 'bold').width))
  // A flat picture takes an eighth of its height but at least 18: 200 gives 25, and 120 gives 18
  // instead of 15. A long line can still push the size below that.
  const titleSize = Math.min(isTall ? 32 : Math.max(height * 0.125, 18), room / widest)
  const noteSize = isTall ? 16 : 12
  const note = remark ? wrap(remark, noteSize, room) : []
  const pillHeight = noteSize * 2.2
  // Must add up the same steps as the drawing below, or the block leaves the middle. Two title
  // lines at 20, three note lines and a pill make 48 + 52.2 + 4 + 36.4 = 140.6, so at a height of
  // 200 the text starts at 29.7.
  const textHeight =
    title.length * titleSize * 1.2 +
    note.length * noteSize * 1.45 +
    (note.length > 0 ? 4 : 0) +
    (pill ? pillHeight + 10 : 0)

  let y = isTall ? height * 0.06 : (height - textHeight) / 2
  const lines: string[] = []
  for (const line of title) {
    y += titleSize * 1.2
    lines.push(write(line, left, y - titleSize * 0.25, titleSize, 'bold', colours.title))
  }
  if (note.length > 0) y += 4
  for (const line of note) {
    y += noteSize * 1.45
    lines.push(write(line, left, y - noteSize * 0.3, noteSize, 'plain', colours.note))
  }
  if (pill) {
    const pillWidth = letter(pill, noteSize, 'bold').width + noteSize * 2
    y += 10
    lines.push(
      `<rect x="${left}" y="${y}" width="${pillWidth}" height="${pillHeight}" rx="${pillHeight / 2}" fill="${colours.pill}"/>`,
      write(pill, left + noteSize, y + pillHeight * 0.66, noteSize, 'bold', WHITE),
    )
  }
  return lines.join('')
}

/** One motif on its own, for a small place. */
export const drawIcon = (motif: Motif) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100" viewBox="0 0 100 100">${place(motif, 0, 0, 100)}</svg>`

/** What a customer said, with a face and five stars. */
export function drawQuote(who: Motif, name: string, words: string[]): string {
  // Drawn around 0 0, so the shift below sets each star's centre: 104, 124 and on to 184.
  const star = 'M0-9 2.6-3 9-2.6 4-1.2 5.6 7 0 3.4-5.6 7-4-1.2-9-2.6-2.6-3Z'
  const stars = [0, 1, 2, 3, 4].map(
    position => `<path d="${star}" transform="translate(${104 + position * 20} 74)" fill="${ORANGE}"/>`,
  )
  // Lines come already broken and aren't wrapped here. Baselines start at 150 and go down by 32,
  // so the fifth is at 278 and a sixth would fall below the card's 295.
  const lines = words.map((line, position) => write(line, 24, 150 + position * 32, 18.5, 'plain', '#3c3c3c'))
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="334" height="295" viewBox="0 0 334 295">` +
    `<rect x="1" y="1" width="332" height="293" rx="18" fill="${WHITE}" stroke="${AMBER}" stroke-width="2"/>` +
    `<circle cx="54" cy="58" r="32" fill="#fff4e6"/>${place(who, 24, 26, 60)}` +
    `${write(name, 96, 54, 18, 'bold', INK)}${stars.join('')}${lines.join('')}</svg>`
  )
}
