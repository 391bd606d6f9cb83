// Writes the three animations of the search bar: npx tsx scripts/searchWords.ts The letters are outlines, since a
// Lottie player may not find the app's fonts.
import { writeFileSync } from 'node:fs'
import path from 'node:path'
import { letter } from '../services/pictures/lettering'

/**
 * Each key becomes a file's name. Each word takes 60 frames, which is two seconds at 30 frames a
 * second, so four words repeat after eight.
 */
const DOCUMENTS = {
  searchForTests: ['tests', 'Vitamin D', 'HbA1c', 'Thyroid'],
  searchForCheckups: ['checkups', 'Full Body', 'Diabetes', 'Heart'],
  searchForTestsOrCheckups: ['tests', 'checkups', 'Vitamin D', 'Full Body'],
}

/** Units to a point: with this many, whole numbers are exact enough. */
const UNITS = 8
const WIDTH = 212 * UNITS
const HEIGHT = 32 * UNITS
const LETTER_SIZE = 14 * UNITS
const BASELINE = 21 * UNITS
const RISE = 6 * UNITS
const FRAMES_PER_WORD = 60
const FRAMES_PER_CHANGE = 8
const GREY = [0.54, 0.54, 0.54, 1]
const INK = [0.24, 0.24, 0.24, 1]

type Point = [number, number]

/**
 * Lottie's form for a value that never changes. `moving` makes the other form, with keyframes.
 */
const still = (value: unknown) => ({ a: 0, k: value })

/**
 * Each step has its frame `t` and its value `s`. The handles `o` and `i` make a change start
 * quickly and end gently.
 */
const moving = (...steps: [frame: number, value: number[]][]) => ({
  a: 1,
  k: steps.map(([t, s]) => ({ t, s, o: { x: 0.4, y: 0 }, i: { x: 0.2, y: 1 } })),
})

/** One closed outline of lines and quadratic curves, as Lottie's vertices with their tangents. */
function shapeOf(contour: string) {
  const shape = { c: true, v: [] as Point[], i: [] as Point[], o: [] as Point[] }
  // Lottie has cubic curves. A quadratic curve becomes the same cubic one if each tangent goes two
  // thirds of the way to the control point: from 0 towards 30 it is 20. Tangents are relative to
  // their vertex.
  const towards = (from: Point, to: Point) =>
    from.map((at, axis) => Math.round(((to[axis]! - at) * 2) / 3)) as Point
  for (const [, command, numbers] of contour.matchAll(/([MLQ])([^MLQ]+)/g)) {
    const values = numbers!.trim().split(' ').map(Number)
    const end = values.slice(-2).map(Math.round) as Point
    const control = values.slice(0, 2) as Point
    // A curve also bends the way out of the vertex before it, which was stored with a straight
    // exit.
    if (command === 'Q') shape.o[shape.o.length - 1] = towards(shape.v.at(-1)!, control)
    shape.v.push(end)
    shape.i.push(command === 'Q' ? towards(end, control) : [0, 0])
    shape.o.push([0, 0])
  }
  return { ty: 'sh', ks: still(shape) }
}

function layer(text: string, color: number[], [ip, op]: Point, motion: { p: object; o: object }) {
  // Each outline ends with `Z`, so the split leaves an empty piece at the end, which is dropped.
  const contours = letter(text, LETTER_SIZE, 'medium').path.split('Z').filter(Boolean)
  return {
    ty: 4,
    nm: text,
    ip,
    op,
    st: 0,
    ks: { ...motion, a: still([0, 0, 0]), s: still([100, 100, 100]), r: still(0) },
    shapes: [...contours.map(shapeOf), { ty: 'fl', c: still(color), o: still(100), r: 1 }],
  }
}

/** Each word rises into its place, stays, and then rises out of view. */
function animation(words: string[]) {
  const lead = 'Search for '
  const x = Math.round(letter(lead, LETTER_SIZE, 'medium').width)
  const frames = words.length * FRAMES_PER_WORD
  const at = (rise: number) => [x, BASELINE - rise, 0]
  // The second word starts at frame 60, has arrived at 68, leaves at 112 and is gone at 120, when
  // the third starts. Its height goes from 216 to 168 and then to 120, since y grows downwards.
  const changing = words.map((word, place) => {
    const start = place * FRAMES_PER_WORD
    const end = start + FRAMES_PER_WORD
    const [arrived, leaving] = [start + FRAMES_PER_CHANGE, end - FRAMES_PER_CHANGE]
    return layer(word, INK, [start, end], {
      p: moving([start, at(-RISE)], [arrived, at(0)], [leaving, at(0)], [end, at(RISE)]),
      o: moving([start, [0]], [arrived, [100]], [leaving, [100]], [end, [0]]),
    })
  })
  const layers = [layer(lead, GREY, [0, frames], { p: still([0, BASELINE, 0]), o: still(100) }), ...changing]
  const numbered = layers.map((each, place) => ({ ind: place + 1, ...each }))
  return { v: '5.7.0', fr: 30, ip: 0, op: frames, w: WIDTH, h: HEIGHT, assets: [], layers: numbered }
}

const folder = path.join(__dirname, '..', 'src', 'features', 'home', 'header', 'animations')
for (const [name, words] of Object.entries(DOCUMENTS))
  writeFileSync(path.join(folder, `${name}.json`), `${JSON.stringify(animation(words))}\n`)
