/*
 * Composes a picture from ready scene strings, a coloured ground and a block of words, all as one
 * SVG string. `draw` paints the ground and the scene inside a rounded clip and puts the words on
 * top, outside the clip. `writeWords` fits the title to its room, wraps the note and stacks the
 * lines, measuring with the same `letter` that draws them, so measured and drawn widths agree.
 */
import { letter, type Weight } from './lettering'
import { box, GREEN, INK, ORANGE, svg, WHITE } from './shapes'

type Ground = Record<'from' | 'to' | 'title' | 'note' | 'pill', string> & {
  /** It changes from the top to the foot, not across. */
  isUpright?: boolean
}

const GROUNDS = {
  warm: { from: '#fffaf3', to: '#ffeace', title: INK, note: '#4f6b64', pill: GREEN },
  mint: { from: '#f3fcf9', to: '#d5f0e7', title: INK, note: '#4f6b64', pill: ORANGE },
  /** Begins all along its upper edge in the green of the app's own header, under which it stands. */
  header: { from: '#1e3d36', to: '#35695e', title: WHITE, note: '#cfe5de', pill: ORANGE, isUpright: true },
  deep: { from: '#19302c', to: '#2f6358', title: WHITE, note: '#cfe5de', pill: ORANGE },
  sun: { from: '#ffeace', to: '#ffd59d', title: INK, note: INK, pill: INK },
} satisfies Record<string, Ground>

type Words = {
  title: string[]
  note?: string
  pill?: string
  /** The right end of the room for the words. */
  room: number
  /** Without it they stand in the middle of the height. */
  top?: number
}

export type Picture = {
  size: [width: number, height: number]
  /** Without a ground the page shows through. */
  ground?: keyof typeof GROUNDS
  corner?: number
  words?: Words
  /** From back to front. */
  scene: string[]
}

export const write = (text: string, x: number, y: number, size: number, weight: Weight, colour: string) =>
  `<path transform="translate(${x} ${y})" fill="${colour}" d="${letter(text, size, weight).path}"/>`

export function draw({ size: [width, height], ground, corner = 14, words, scene }: Picture): string {
  // Without a ground there are no text colours, so `words` and `corner` have no effect here.
  if (!ground) return svg(width, height, ...scene)
  const colours: Ground = GROUNDS[ground]
  return svg(
    width,
    height,
    `<defs><linearGradient id="ground" x1="0" y1="0" x2="${colours.isUpright ? 0 : 1}" y2="1">`,
    `<stop stop-color="${colours.from}"/><stop offset="1" stop-color="${colours.to}"/></linearGradient>`,
    `<clipPath id="edge">${box(0, 0, width, height, corner, WHITE)}</clipPath></defs>`,
    `<g clip-path="url(#edge)">${box(0, 0, width, height, 0, 'url(#ground)')}${scene.join('')}</g>`,
    words ? writeWords(words, height, colours) : '',
  )
}

function wrap(text: string, size: number, room: number): string[] {
  const lines: string[] = []
  for (const word of text.split(' ')) {
    const longer = lines.length > 0 ? `${lines.at(-1)} ${word}` : word
    // The first word of a line is never measured, so a word wider than the room stands alone and
    // runs over.
    if (lines.length > 0 && letter(longer, size, 'plain').width <= room) lines[lines.length - 1] = longer
    else lines.push(word)
  }
  return lines
}

const MARGIN = 18

function writeWords(words: Words, height: number, colours: Ground) {
  const { title, pill, top } = words
  const isTall = height > 300
  const room = words.room - MARGIN
  const widest = Math.max(...title.map(line => letter(line, 1, 'bold').width))
  // Width grows in step with size, so a measurement at size 1 gives the largest size that fits:
  // room 182 and width 9.1 allow 20, below the limit of 22.
  const titleSize = Math.min(isTall ? 30 : 22, room / widest)
  const noteSize = isTall ? 15 : 12
  const note = words.note ? wrap(words.note, noteSize, room) : []
  const pillHeight = noteSize * 2.3

  // Tracks the foot of the block, with baselines a little above it. At size 20 the first line ends
  // at 24 and has its baseline at 19.
  let y = 0
  const lines: string[] = []
  for (const line of title) {
    y += titleSize * 1.2
    lines.push(write(line, MARGIN, y - titleSize * 0.25, titleSize, 'bold', colours.title))
  }
  if (note.length > 0) y += 4
  for (const line of note) {
    y += noteSize * 1.45
    lines.push(write(line, MARGIN, y - noteSize * 0.3, noteSize, 'plain', colours.note))
  }
  if (pill) {
    y += 10
    lines.push(
      box(
        MARGIN,
        y,
        letter(pill, noteSize, 'bold').width + noteSize * 2,
        pillHeight,
        pillHeight / 2,
        colours.pill,
      ),
      write(pill, MARGIN + noteSize, y + pillHeight * 0.66, noteSize, 'bold', WHITE),
    )
    y += pillHeight
  }
  // By now `y` is the height of the whole block: 120 in a picture of 200 starts at 40. A `top` of
  // 0 counts as given.
  return `<g transform="translate(0 ${top ?? (height - y) / 2})">${lines.join('')}</g>`
}
