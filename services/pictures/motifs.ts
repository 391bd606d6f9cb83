/*
 * Holds a set of small SVG drawings as ready strings and puts any of them at a given place and
 * size. The strings are put together once, when the module loads, so the helpers and the three
 * shared people must be defined before the table that uses them. `place` then wraps a drawing in a
 * group that moves and scales it, and that also sets the fill, stroke colour, stroke width and
 * round line ends which shapes inherit unless they set their own. Within a drawing, later shapes
 * cover earlier ones.
 */
import { AMBER, box, circle, GREEN, INK, line, MINT, ORANGE, PALE, path, WARM, WHITE } from './shapes'

/**
 * Turns about 50 50, the middle of the field, so a drawing stays centred. Positive degrees turn
 * clockwise, because y grows downwards. At -35 the right end of a bar at 74 50 rises to about 69.7
 * 36.2. Petals that turn about another centre need a transform of their own.
 */
const turned = (degrees: number, content: string) => `<g transform="rotate(${degrees} 50 50)">${content}</g>`

/**
 * `hair` colours both hair paths. `behind` may be left out for short hair, but `front` is
 * required, since it covers the top of the bare head.
 */
type Person = { skin: string; hair: string; clothes: string; behind?: string; front: string }

/**
 * The order of the parts is the order of the layers: hair behind, clothes, neck, head, front hair,
 * eyes, mouth. Clothes come after the hair behind, so they hide its lower ends on the shoulders.
 * Without that hair the path is `M0 0`, a move that draws nothing, which keeps the path data valid
 * and the order the same for everyone.
 */
const person = ({ skin, hair, clothes, behind = '', front }: Person) =>
  path(behind || 'M0 0', hair) +
  path('M14 94c1-19 15-27 36-27s35 8 36 27Z', clothes) +
  path('M42 58h16v11a8 8 0 0 1-16 0Z', skin) +
  path('M32 40a18 18 0 0 1 36 0v6a18 18 0 0 1-36 0Z', skin) +
  path(front, hair) +
  line('M43.5 45v1.5M56.5 45v1.5', INK, 3) +
  line('M45 54c3 2.6 7 2.6 10 0', INK, 2.25)

/**
 * The scale applies before the shift, so `x` and `y` stay in units of the outer field. With -2, 4
 * and 0.62, the middle of the man at 50 50 lands on 29 35. Lines shrink along with the shapes: a
 * stroke of 2.75 comes out at about 1.7.
 */
const scaled = (content: string, x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`

/**
 * Drawn once and used twice, alone and in the family, so a change here shows in both. The long
 * hair ends at y 80, below the top of the clothes at 67, and therefore falls behind the shoulders.
 */
const WOMAN = person({
  skin: '#e8b48c',
  hair: '#3f3230',
  clothes: ORANGE,
  behind: 'M24 80c4-8 2-20 2-36a24 24 0 0 1 48 0c0 16-2 28 2 36Z',
  front: 'M32 44c10 0 19-6 22-14 2 7 7 12 14 13 1-14-7-23-18-23s-19 10-18 24Z',
})
/**
 * Has no hair behind the head, so the front path alone must reach down both sides of the face.
 */
const MAN = person({
  skin: '#d79b70',
  hair: '#2f2a2a',
  clothes: GREEN,
  front: 'M31 42c-5-15 5-25 19-25s24 9 19 25c-2-6-4-9-7-11-8 3-18 3-24 0-3 2-5 5-7 11Z',
})
/**
 * Has the same body and head as the adults and looks small only through its place in the family:
 * scale 0.58 and a start at y 36 put its lower edge at about 90.5, against 62.3 for the adults. It
 * comes last there, and so stands in front of them.
 */
const CHILD = person({
  skin: '#e0a67c',
  hair: '#3f3230',
  clothes: AMBER,
  front: 'M31 42c-4-13 5-24 19-24 5 0 8-3 8-6 6 4 14 15 11 30-6-1-12-5-15-10-4 6-14 10-23 10Z',
})

/** Drawings on a field of 100 by 100, in one hand: deep green lines, warm and green areas. */
export const MOTIFS = {
  drop:
    path('M50 11S21 43 21 62a29 29 0 0 0 58 0C79 43 50 11 50 11Z', ORANGE) +
    line('M33 63a17 17 0 0 0 13 15', AMBER, 5),
  heart:
    path('M50 85S14 63 14 38.5a20 20 0 0 1 36-12 20 20 0 0 1 36 12C86 63 50 85 50 85Z', ORANGE) +
    line('M23 50h14l6-13 11 24 7-11h16', WHITE, 4.5),
  sugar:
    box(43, 72, 14, 20, 3, WHITE) +
    box(27, 10, 46, 68, 14, GREEN) +
    box(34, 19, 32, 23, 5, WHITE) +
    line('M41 31h5m5 0h8', INK, 4.5) +
    circle(50, 59, 8, ORANGE) +
    path('M83 26s-7 8-7 13a7 7 0 0 0 14 0c0-5-7-13-7-13Z', ORANGE),
  thyroid:
    box(41, 8, 18, 84, 8, PALE) +
    line('M41 20h18M41 30h18M41 80h18', INK, 2.5) +
    path(
      'M44 50c-8-22-30-27-33-5-2 18 9 36 21 36 8 0 10-7 12-14h12c2 7 4 14 12 14 12 0 23-18 21-36-3-22-25-17-33 5Z',
      ORANGE,
    ) +
    line('M20 46c-1 9 3 18 9 22', AMBER, 4.5),
  vitamin:
    turned(
      40,
      path('M32 50h36v18a18 18 0 0 1-36 0Z', WHITE) +
        path('M32 50V32a18 18 0 0 1 36 0v18Z', ORANGE) +
        line('M40 44V33a9 9 0 0 1 4-7', AMBER, 4.5),
    ) +
    circle(23, 27, 9, GREEN) +
    line('M23 11v2M23 41v2M7 27h2M37 27h2', GREEN, 3),
  fever:
    path('M39 20a10 10 0 0 1 20 0v37a20 20 0 1 1-20 0Z', WHITE) +
    line('M49 34v36', ORANGE, 7) +
    circle(49, 73, 11, ORANGE, 'stroke="none"') +
    line('M69 18h11M69 30h7M69 42h11', INK, 3) +
    line('M24 22c-5 6 5 9 0 15s5 9 0 15', ORANGE, 3.5),
  allergy:
    line('M50 60v31m0-6c9 0 15-5 16-13-9-1-15 4-16 13Z', INK, 2.75) +
    path('M50 85c9 0 15-5 16-13-9-1-15 4-16 13Z', GREEN) +
    [0, 72, 144, 216, 288]
      .map(
        degrees =>
          `<g transform="rotate(${degrees} 50 38)">${path('M50 38c-13-8-13-27 0-27s13 19 0 27Z', AMBER)}</g>`,
      )
      .join('') +
    circle(50, 38, 8.5, ORANGE) +
    circle(17, 60, 3, ORANGE, 'stroke="none"') +
    circle(26, 73, 2.25, ORANGE, 'stroke="none"') +
    circle(86, 58, 3, ORANGE, 'stroke="none"'),
  hormone:
    line('M57 57l18 12M57 34l16-10M38 67v17', INK, 3) +
    path('m38 23 19 11v23L38 68 19 57V34Z', MINT) +
    circle(38, 45.5, 8, WHITE) +
    circle(79, 72, 11, ORANGE) +
    circle(77, 21, 8.5, GREEN) +
    circle(38, 88, 6, AMBER),
  bone: turned(
    -45,
    path(
      'M33 41a11.5 11.5 0 1 0-18 9 11.5 11.5 0 1 0 18 9h34a11.5 11.5 0 1 0 18-9 11.5 11.5 0 1 0-18-9Z',
      WARM,
    ) + line('M36 48h20', AMBER, 4),
  ),
  hair:
    path('M18 24h64a5 5 0 0 1 5 5v12a5 5 0 0 1-5 5H18a5 5 0 0 1-5-5V29a5 5 0 0 1 5-5Z', ORANGE) +
    line('M21 47v21M31 47v21M41 47v21M51 47v21M61 47v21M71 47v21M80 47v21', INK, 3.5) +
    line('M14 84c12-8 20 7 32 0s20 7 32 0c4-2 6-3 9-2', GREEN, 4),
  sleep:
    path('M56 14a38 38 0 1 0 31 54A34 34 0 0 1 56 14Z', AMBER) +
    line('M62 28h15L62 46h15M82 14h9l-9 11h9', INK, 3.5),
  stomach:
    path(
      'M38 9v20c0 9-17 13-20 31-3 20 13 32 33 30 22-2 35-18 35-37 0-15-9-24-20-24-9 0-13 6-14 12V9Z',
      ORANGE,
    ) + line('M30 62c2 10 11 15 22 13', AMBER, 5),
  baby:
    path('M42 22c0-4-3-5-3-9 0-7 22-7 22 0 0 4-3 5-3 9Z', AMBER) +
    box(31, 22, 38, 12, 4, ORANGE) +
    path('M34 34h32c5 5 7 10 7 17v29a10 10 0 0 1-10 10H37a10 10 0 0 1-10-10V51c0-7 2-12 7-17Z', WHITE) +
    path('M27 58h46v22a10 10 0 0 1-10 10H37a10 10 0 0 1-10-10Z', MINT) +
    line('M60 47h8M63 57h5M60 67h8', INK, 2.75),
  woman: WOMAN,
  man: MAN,
  family: scaled(MAN, -2, 4, 0.62) + scaled(WOMAN, 40, 4, 0.62) + scaled(CHILD, 22, 36, 0.58),
  elder:
    person({
      skin: '#e3ab82',
      hair: '#d9dedc',
      clothes: INK,
      behind: 'M29 50a8 8 0 0 1-3-14c2-12 12-20 24-20s22 8 24 20a8 8 0 0 1-3 14Z',
      front: 'M32 40c6-2 11-6 13-11 6 5 14 8 23 9-1-10-8-17-18-17s-18 8-18 19Z',
    }) +
    line(
      'M38 46a5.5 5.5 0 1 0 11 0 5.5 5.5 0 1 0-11 0m13 0a5.5 5.5 0 1 0 11 0 5.5 5.5 0 1 0-11 0m-2 0h2',
      ORANGE,
      2.25,
    ),
  nurse:
    person({
      skin: '#d9a077',
      hair: '#2f2a2a',
      clothes: WHITE,
      front: 'M31 42c-4-12 4-22 19-22s23 10 19 22c-3-4-5-6-8-7-7 2-15 2-22 0-3 1-5 3-8 7Z',
    }) +
    path('M31 30c1-12 8-18 19-18s18 6 19 18c-12-5-26-5-38 0Z', GREEN) +
    line('M50 17v8m-4-4h8', WHITE, 3) +
    path('M41 69l9 11 9-11', GREEN) +
    line('M70 82h9m-4.5-4.5v9', ORANGE, 3.5),
  fitness: turned(
    -35,
    line('M26 50h48', INK, 7) +
      box(17, 33, 12, 34, 4, ORANGE) +
      box(71, 33, 12, 34, 4, ORANGE) +
      box(7, 39, 10, 22, 4, AMBER) +
      box(83, 39, 10, 22, 4, AMBER),
  ),
  shield:
    path('M50 10c10 7 21 10 32 11v25c0 22-14 36-32 44-18-8-32-22-32-44V21c11-1 22-4 32-11Z', GREEN) +
    line('m35 50 11 11 20-23', WHITE, 6),
  liver:
    path(
      'M12 50c-1-22 20-30 44-28 20 2 33 6 33 17 0 12-17 13-28 21-12 9-20 20-33 18C17 76 13 64 12 50Z',
      ORANGE,
    ) +
    line('M58 22c-5 12-4 25 3 37', INK, 2.75) +
    line('M22 52c0-10 7-15 16-17', AMBER, 5),
  kidney:
    line('M41 50c8 2 5 20 5 40M59 50c-8 2-5 20-5 40', AMBER, 6) +
    path('M35 18c-17-3-25 16-23 34 2 17 14 28 24 23 9-5 2-13 2-24s9-14 8-22c-1-6-5-10-11-11Z', ORANGE) +
    path('M65 18c17-3 25 16 23 34-2 17-14 28-24 23-9-5-2-13-2-24s-9-14-8-22c1-6 5-10 11-11Z', ORANGE) +
    line('M20 50c1 8 4 14 9 17', AMBER, 4.5),
  pancreas:
    path(
      'M11 62c-1-15 11-23 25-20 17 4 31-2 42-14 7-7 16 1 12 10-8 17-24 21-38 24-12 3-15 15-27 15-9 0-14-7-14-15Z',
      AMBER,
    ) + line('M22 62c6-6 14-5 24-7 14-2 26-8 34-19', ORANGE, 4),
  clock:
    circle(50, 50, 37, WHITE) +
    path('M50 50V13a37 37 0 0 1 37 37Z', AMBER) +
    line('M50 27v23l16 10', INK, 5) +
    circle(50, 50, 4, ORANGE),
  certificate:
    path('m33 58-9 33 14-5 10 8 4-26Z', GREEN) +
    path('m67 58 9 33-14-5-10 8-4-26Z', GREEN) +
    circle(50, 39, 29, ORANGE) +
    circle(50, 39, 19, WHITE) +
    line('m41 39 7 7 12-14', GREEN, 5),
  report:
    path('M27 8h34l18 18v58a8 8 0 0 1-8 8H27a8 8 0 0 1-8-8V16a8 8 0 0 1 8-8Z', WHITE) +
    path('M61 8v18h18Z', AMBER) +
    line('M31 36h24M31 48h36', INK, 3.5) +
    line('M31 74l10-10 9 7 17-14', ORANGE, 4.5),
} as const

/**
 * Follows the keys of the table, so a new drawing can be used by name at once, and a misspelt name
 * fails the type check instead of printing `undefined` into a picture.
 */
export type Motif = keyof typeof MOTIFS

/** A drawing at its place: its field is as wide as `size`. */
export const place = (motif: Motif, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})" fill="none" stroke="${INK}" stroke-width="2.75" ` +
  `stroke-linecap="round" stroke-linejoin="round">${MOTIFS[motif]}</g>`
