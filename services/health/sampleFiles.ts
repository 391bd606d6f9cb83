/*
 * Turns the description of a sample file into the bytes of a real one. The field "draws" selects
 * the drawing: papers become a PDF, letters become rich text, and the rest become SVG pictures.
 * The scenes are put together once when the module loads, whereas the other kinds are drawn from
 * their own texts at each call. Everything leaves through one function as a Buffer.
 */
import { pdf, textRows } from '../pages/pdf'
import { person } from '../pictures/people'
import { write } from '../pictures/poster'
import {
  AMBER,
  at,
  box,
  circle,
  dotted,
  faint,
  GOLD,
  INK,
  LEAF,
  line,
  MINT,
  ORANGE,
  PALE,
  path,
  PEACH,
  PINE,
  SPRING,
  svg,
  TEAL,
  tilted,
  WARM,
  WHITE,
} from '../pictures/shapes'
import { FRUIT_BOWL, house, PLANT, SUGAR_METER, SUN, tree } from '../pictures/things'

/**
 * These fields lie directly on the sample, so the sample itself can be handed over as the heading
 * of its page.
 */
type Heading = { head: string; about: string }

/** The content of a file of the data set. It is drawn when somebody opens it. */
export type SampleFile =
  | ({ draws: 'paper'; pages: string[][][] } & Heading)
  | ({ draws: 'photographed paper'; rows: string[][] } & Heading)
  | { draws: 'prescription'; doctor: string; lines: string[] }
  | { draws: 'letter'; lines: string[] }
  | { draws: 'photo'; scene: Scene }

/**
 * The floor starts at 250 and is 110 high, so it ends exactly at the 360 of the picture. A scene
 * must begin with this, as later shapes are painted over earlier ones.
 */
const ground = (sky: string, floor: string) => box(0, 0, 480, 360, 0, sky) + box(0, 250, 480, 110, 0, floor)
/**
 * Drawn around the origin, with the groove running from -12 to 12, so that x and y are the middle
 * of the pill.
 */
const pill = (x: number, y: number) => at(x, y, 1, circle(0, 0, 20, WHITE), line('M-12 0h24', MINT, 4))

/** The things that customers photograph for their notes. */
const SCENES = {
  breakfast: ground(WARM, AMBER) + at(240, 300, 4.5, FRUIT_BOWL),
  walk: ground(MINT, SPRING) + at(120, 290, 1.6, tree()) + at(250, 330, 1.5, person('father')),
  meter: ground(PALE, TEAL) + at(240, 310, 3.2, SUGAR_METER),
  park:
    ground(PALE, LEAF) + at(390, 80, 1.3, SUN) + [90, 210, 350].map(x => at(x, 290, 1.7, tree())).join(''),
  pharmacy: ground(PEACH, GOLD) + at(240, 300, 1.7, house()),
  balcony: ground(WARM, ORANGE) + at(160, 300, 2, PLANT) + at(320, 300, 2, PLANT),
  tablets: ground(TEAL, PINE) + [150, 210, 270, 330].map(x => pill(x, 170) + pill(x, 225)).join(''),
  stairs: ground(PEACH, AMBER) + path('M60 330h360V110h-90v55h-90v55h-90v55H60Z', ORANGE),
}

/**
 * Taken from the keys above, so a new scene becomes a valid name as soon as it is drawn.
 */
export type Scene = keyof typeof SCENES

/** Handwriting has a look of its own, but people must be able to read it here. */
function prescription(doctor: string, lines: string[]): string {
  // Lines stand 38 apart from 184 on. The tenth is at 526, and an eleventh at 564 would almost
  // touch the signature's dotted line at 570.
  return svg(
    480,
    640,
    box(0, 0, 480, 640, 0, '#f7f4ec'),
    write(doctor || 'City Care Centre', 36, 64, 24, 'bold', INK),
    line('M36 84h408', PINE, 2),
    write('Rx', 36, 136, 34, 'bold', PINE),
    ...lines.map((text, index) => write(text, 36, 184 + index * 38, 17, 'plain', '#27418f')),
    dotted('M300 570h130', INK, 2),
    line('M310 560c18-30 28-26 24-4s22-28 34-12 20 8 44-8', '#27418f', 3),
  )
}

/**
 * Shared by the PDF page and the photographed one, so that both look like prints of the same
 * house.
 */
const PRINT = '#3d5a98'

/** A page of another laboratory or of a shop, in up to three columns. */
const paper = ({ head, about }: Heading, pages: string[][][]) =>
  pdf(
    pages.flatMap(rows => [
      { height: 6, ground: PRINT, startsPage: true },
      { height: 18 },
      ...textRows(head, { size: 19, isBold: true, colour: PRINT }),
      ...textRows(about, { size: 11 }),
      { height: 22 },
      ...rows.flatMap(cells => [
        { height: 24, cells: cells.map((text, column) => ({ text, x: column * 190, y: 16 })) },
        { height: 0.7, ground: '#c9d1e3' },
      ]),
    ]),
  )

/** The same page on a table, as in somebody's photo. */
const photographedPaper = ({ head, about }: Heading, rows: string[][]) =>
  svg(
    600,
    800,
    box(0, 0, 600, 800, 0, '#dcc8ab') + line('M0 250h600M0 520h600', '#c9b18e', 3),
    at(
      44,
      50,
      1,
      tilted(
        -1.5,
        faint(0.25, box(8, 12, 510, 700, 4, '#000000')),
        box(0, 0, 510, 700, 4, '#fbfaf6') + box(0, 0, 510, 12, 4, PRINT),
        write(head, 30, 66, 25, 'bold', PRINT),
        write(about, 30, 96, 15, 'plain', INK),
        ...rows.flatMap((cells, row) => [
          ...cells.map((text, column) =>
            write(text, 30 + column * 175, 158 + row * 44, 16, column === 1 ? 'bold' : 'plain', INK),
          ),
          line(`M30 ${174 + row * 44}h450`, '#c9d1e3', 1),
        ]),
      ),
    ),
  )

/** Rich text, which Word also opens as a ".doc". */
const letter = (lines: string[]) =>
  `{\\rtf1\\ansi\\deff0{\\fonttbl{\\f0 Georgia;}}\\f0\\fs24 ${lines.map(text => `${text}\\par\n`).join('')}}`

export function drawSampleFile(sample: SampleFile): Buffer {
  if (sample.draws === 'paper') return paper(sample, sample.pages)
  // A photograph shows a single sheet, hence rows and not pages. Rows stand 44 apart, so twelve
  // fit: the rule under a thirteenth would be at 174 + 12 * 44 = 702, below the sheet's 700.
  if (sample.draws === 'photographed paper') return Buffer.from(photographedPaper(sample, sample.rows))
  if (sample.draws === 'prescription') return Buffer.from(prescription(sample.doctor, sample.lines))
  if (sample.draws === 'letter') return Buffer.from(letter(sample.lines))
  // Only photos are left here. The size must match the 480 by 360 for which the scenes are laid
  // out.
  return Buffer.from(svg(480, 360, SCENES[sample.scene]))
}
