/*
 * Builds the furniture, devices, plants and signs of the scenes as SVG strings, from the shapes
 * and from one another. What comes in one look is a constant, and what varies in colour, size or
 * content is a function. The constants are put together while the module loads, so whatever they
 * use must be declared above them, as `drop` is for the sample case and `tube` for the rack.
 * Inside a thing the later parts cover the earlier ones, and many joints are hidden that way, so
 * the order of the terms matters.
 */
import {
  AMBER,
  at,
  box,
  circle,
  CORAL,
  faint,
  GOLD,
  GREEN,
  HONEY,
  INK,
  LEAF,
  line,
  MINT,
  NIGHT,
  ORANGE,
  PALE,
  path,
  PEACH,
  PINE,
  SPRING,
  TEAL,
  tilted,
  WARM,
  WHITE,
  WOOD,
} from './shapes'

// The things in the scenes, to the scale of a person. A thing that stands has its origin in the middle of its foot. A
// thing that hangs, flies or is held has it in its centre.

/** A soft patch of wall behind a scene, 200 wide and 170 high. */
export const wall = (colour: string) =>
  path('M-98-66C-106-128-60-170 2-168s100 42 98 104C98-16 74 0 0 0s-92-18-98-66Z', colour)

/**
 * The height stops shrinking at 3, so narrow shadows stay visible: a width of 100 would give about
 * 2.3 and gets 3, while 176 gives 4. Only widths above 132 use the division.
 */
export const floorShadow = (width: number, colour: string) =>
  `<ellipse rx="${width / 2}" ry="${Math.max(3, width / 44)}" fill="${colour}"/>`

/**
 * The stem starts at -27, inside the pot, and the pot and its rim are drawn later to hide that
 * end.
 */
export const PLANT =
  line('M0-27c0-20 0-34 2-50', PINE, 3) +
  path('M2-71c-10-6-14-18-10-32 12 6 16 18 10 32Z', LEAF) +
  path('M1-55c2-16 12-24 26-24 0 16-10 26-26 24Zm-1 14c-14 2-24-6-28-20 16-2 26 6 28 20Z', GREEN) +
  path('M-17-31h36L15-5a6 6 0 0 1-6 5H-7a6 6 0 0 1-6-5Z', HONEY) +
  box(-19, -36, 40, 9, 3, GOLD)

export const tree = (crown = SPRING) =>
  path('M-26-62c0-28 12-48 26-48s26 20 26 48-12 34-26 34-26-6-26-34Z', crown) +
  line('M0 0v-62m0 22 11-12', PINE, 4)

export const drop = (colour: string) =>
  path('M0-12C5-6 8.5-2 8.5 2.5a8.5 8.5 0 0 1-17 0C-8.5-2-5-6 0-12Z', colour)

export const heart = (colour: string) =>
  path('M0 18S-21 6-21-7a11 11 0 0 1 21-6 11 11 0 0 1 21 6C21 6 0 18 0 18Z', colour)

/**
 * The pulse line starts and ends at -2: its steps of -7, 13 and -6 add up to zero.
 */
export const BEATING_HEART = heart(CORAL) + line('M-14-2h7l3-7 6 13 4-6h8', WHITE, 2.2)

export const sparkle = (colour: string) => path('M0-8Q1-1 8 0 1 1 0 8-1 1-8 0-1-1 0-8Z', colour)

/**
 * Has the radius of the open circle that `checklist` and the phone screens draw for an unticked
 * row, so one can stand in for the other.
 */
export const TICK = circle(0, 0, 10, GREEN) + line('M-4.5 0l3 3.5 6-7', WHITE, 2.4)

export const SAMPLE_CASE =
  line('M-9-35v-5a5 5 0 0 1 5-5h8a5 5 0 0 1 5 5v5', INK, 3.5) +
  box(-25, -37, 50, 37, 8, ORANGE) +
  line('M-23-24h46', HONEY, 3) +
  circle(0, -20, 10.5, WHITE) +
  at(0, -20, 0.58, drop(GREEN))

/** As a person's `holding`, for the right arm hanging down. */
export const CARRIED_CASE = at(27, 99, 1, SAMPLE_CASE)

/**
 * The glass and the filling share the same round bottom at 20. The filling starts at -4, so the
 * part above it, up to the cap at -20, looks empty.
 */
export const tube = (filling: string) =>
  path('M-6-20H6v34a6 6 0 0 1-12 0Z', WHITE) +
  path('M-6-4H6v18a6 6 0 0 1-12 0Z', filling) +
  line('M-6-20H6', INK, 6)

/**
 * The tubes stand at -16, 0 and 16 and reach down to -22 + 0.85 × 20 = -5. The box comes last and
 * hides their lower ends.
 */
export const RACK =
  [CORAL, GOLD, LEAF].map((filling, place) => at(place * 16 - 16, -22, 0.85, tube(filling))).join('') +
  box(-27, -15, 54, 15, 3, PINE)

/**
 * The barrel is tilted inside its own `at`, so it turns around its own origin and not around the
 * microscope's foot.
 */
export const MICROSCOPE =
  line('M-27-4h54', INK, 9) +
  line('M11-4c16-10 18-38-4-50', '#2f6358', 10) +
  line('M-23-19h30', TEAL, 6) +
  at(
    -5,
    -55,
    1,
    tilted(-24, box(-8, -22, 17, 40, 5, PINE), box(-6, -34, 13, 14, 3, INK), box(-4, 18, 9, 10, 2, GOLD)),
  ) +
  circle(15, -27, 5.5, GOLD)

/**
 * The two orange lights are strokes of almost no length, 8 wide, that show as dots through the
 * round caps.
 */
export const ANALYSER =
  box(-52, -78, 104, 78, 10, WHITE) +
  box(-43, -68, 54, 32, 5, INK) +
  line('M-36-48h9l5-12 7 18 5-9h13', LEAF, 2.5) +
  line('M22-62h.01M36-62h.01', ORANGE, 8) +
  line('M20-48h19M20-40h12', MINT, 4) +
  box(-43, -26, 86, 18, 5, PALE) +
  line('M-33-20v7M-20-20v7M-7-20v7M6-20v7', CORAL, 6) +
  line('M19-20v7M32-20v7', GOLD, 6)

/** 58 high. */
export const counter = (width: number) =>
  box(-width / 2 + 8, -52, width - 16, 52, 4, HONEY) +
  [-1, 1]
    .map(
      side =>
        box((side * width) / 4.6 - width / 5.6, -38, width / 2.8, 24, 3, AMBER) +
        line(`M${(side * width) / 4.6 - 6}-26h12`, WOOD, 3.5),
    )
    .join('') +
  line(`M${-width / 2}-53h${width}`, ORANGE, 10)

/** 58 high. */
export const SIDE_TABLE = line('M-14-54-20-2M14-54 20-2', WOOD, 4.5) + line('M-26-55h52', ORANGE, 7)

/**
 * The arms come last and cover the ends of the back and the seat. For a width of 112 the arms take
 * -56 to -32 and 32 to 56, while the back runs from -44 to 44 and the seat from -46 to 46. The
 * parts have fixed margins, so below 48 the arms would overlap. In the leg path the minus of `-14`
 * also separates it from the number before it.
 */
export const sofa = (width: number, cloth = TEAL, shade = '#2f6358') =>
  line(`M${20 - width / 2}-14V-3M${width / 2 - 20}-14V-3`, WOOD, 7) +
  box(12 - width / 2, -104, width - 24, 84, 24, cloth) +
  box(10 - width / 2, -44, width - 20, 32, 8, shade) +
  box(-width / 2, -72, 24, 60, 12, shade) +
  box(width / 2 - 24, -72, 24, 60, 12, shade)

export const BENCH =
  line('M-58-90V-2M58-90V-2', INK, 5) +
  line('M-68-84H68M-68-66H68', GOLD, 12) +
  line('M-72-36H72', ORANGE, 10)

export const cloud = (colour: string) =>
  path('M-24 12a12 12 0 0 1-1-24A17 17 0 0 1 6-17a14 14 0 0 1 17 7 11 11 0 0 1 1 22Z', colour)

/**
 * Falls from its origin down to 28 instead of being centred on it, so it can be set just below a
 * cloud.
 */
export const rain = (colour: string) =>
  line('M-16 0l-3 8M0 4l-3 8M16 0l-3 8M-10 18l-3 8M8 20l-3 8', colour, 2.5)

/**
 * The slanted rays go from 16 to 20 on both axes, which is about 22.6 to 28.3 from the centre and
 * so matches the straight ones from 22 to 28.
 */
export const SUN =
  circle(0, 0, 15, GOLD) +
  line('M0-22v-6M0 22v6M-22 0h-6M22 0h6M-16-16l-4-4M16 16l4 4M16-16l4-4M-16 16l-4 4', GOLD, 3)

/**
 * The frame is a full shape with a pane 6 smaller on each side laid over it. Nothing clips the
 * weather to the pane, so it has to fit by its own numbers: the hills end exactly at -27 and 27.
 * The bars come last, to cross over it.
 */
export const archedWindow = (weather: 'sun' | 'rain', frame = WHITE) =>
  path('M-33 39V-6a33 33 0 0 1 66 0v45Z', frame) +
  path('M-27 33V-6a27 27 0 0 1 54 0v39Z', weather === 'sun' ? PALE : SPRING) +
  (weather === 'sun'
    ? circle(-11, -9, 9, HONEY) + path('M-27 23c8-10 18-12 26-6s18 4 28-4v20h-54Z', SPRING)
    : at(0, -11, 0.6, cloud(WHITE)) + at(2, 3, 1, rain(PINE))) +
  line('M0-33v66M-27 1h54', frame, 3)

export const house = (walls = WHITE, light = SPRING) =>
  box(22, -104, 14, 34, 2, HONEY) +
  path('M-46 0v-62L0-98l46 36V0Z', walls) +
  line('M-56-56 0-100l56 44', ORANGE, 9) +
  path('M-11 0v-30a11 11 0 0 1 22 0V0Z', INK) +
  box(-37, -48, 17, 19, 3, light) +
  box(20, -48, 17, 19, 3, light) +
  circle(0, -68, 7, light)

/**
 * Each floor adds 18 to a base of 18, and the box starts as far above the origin as it is high, so
 * the tower stands on it. Three floors give a box from -72 to 0.
 */
export function tower(floors: number, colour: string, light: string) {
  // One row of three short strokes for each floor, from x -11 to 11 and even around the middle.
  // With three floors the rows lie at -22, -40 and -58.
  const windows = Array.from({ length: floors }, (_, floor) => `M-11 ${-22 - floor * 18}h3m6.5 0h3m6.5 0h3`)
  return box(-21, -18 - floors * 18, 42, 18 + floors * 18, 3, colour) + line(windows.join(''), light, 4)
}

/**
 * The origin is the tip, not the centre, so `at` takes the very spot the pin points to.
 */
export const PIN = path('M0 0S-15-14-15-26a15 15 0 0 1 30 0C15-14 0 0 0 0Z', CORAL) + circle(0, -26, 6, WHITE)

export const CLOCK =
  circle(0, 0, 27, ORANGE) +
  circle(0, 0, 22, WHITE) +
  path('M0 0v-22A22 22 0 0 1 22 0Z', PEACH) +
  line('M0-14V0l9 7', INK, 3.2)

/**
 * The centre lies one radius above zero, so the wheel touches the ground on which the rider's
 * origin lies.
 */
const wheel = (x: number) => circle(x, -17, 17, '#3c3c3c') + circle(x, -17, 8, WHITE)

/** Our collector on his way, to the right. 150 wide and 150 high. */
export const RIDER =
  faint(0.7, line('M-112-70h24M-104-54h20M-116-38h30', SPRING, 4)) +
  wheel(-44) +
  wheel(54) +
  at(-54, -62, 0.9, SAMPLE_CASE) +
  path('M-72-24c-2-22 10-34 28-34H-8l8 26h22l10-52 12 2 2 40c12 0 24 6 26 20H36c-2 4-6 6-10 6h-98Z', GOLD) +
  line('M-72-61H-8', INK, 7) +
  line('M38-82 34-98H22', INK, 5) +
  circle(47, -80, 6, WHITE) +
  line('M-18-70H8L10-38', INK, 16) +
  line('M8-34h12', WHITE, 9) +
  line('M-18-76-10-106', GREEN, 30) +
  line('M6-96h18', '#c98a5e', 9) +
  line('M-9-108 5-96', LEAF, 13) +
  circle(-3, -133, 15, '#c98a5e') +
  path('M-21-128c-3-18 6-26 18-26s18 7 18 16H-3l-5 16Z', GREEN) +
  line('M6-133v1', NIGHT, 2.6) +
  line('M2-125q4 2 7-1', '#4a2513', 1.8)

/** A sheet with a row for each mark: ticked, or still open. 84 wide. */
export function checklist(marks: boolean[], colour = ORANGE) {
  // 24 for each row and 30 for the margins: three marks give 102, four give 126, and an empty list
  // still gives a bare sheet of 30.
  const height = 30 + marks.length * 24
  // Counting from the top edge at -height, the first row lies 34 down. With four marks the rows
  // are at -92, -68, -44 and -20, and the last one is at -20 for any number of marks. The bars
  // alternate between 46 and 32 so that they look like written lines.
  const rows = marks.map((isTicked, row) =>
    at(
      -22,
      34 + row * 24 - height,
      0.72,
      isTicked ? TICK : circle(0, 0, 10, PEACH),
      line(`M22 0h${row % 2 ? 32 : 46}`, isTicked ? SPRING : AMBER, 7),
    ),
  )
  // The board lies under a sheet that is 5 smaller on every side, and the clip on top reaches 5
  // above the board, so the whole is 5 higher than `height`.
  return (
    box(-42, -height, 84, height, 10, colour) +
    box(-37, 5 - height, 74, height - 10, 6, WHITE) +
    box(-16, -5 - height, 32, 15, 6, INK) +
    rows.join('')
  )
}

/** 76 wide and 140 high. The origin of what it shows is the screen's centre. */
export const phone = (...shown: string[]) =>
  box(-38, -140, 76, 140, 13, INK) +
  box(-33, -135, 66, 130, 9, WHITE) +
  path('M-33-126a9 9 0 0 1 9-9h48a9 9 0 0 1 9 9v7h-66Z', ORANGE) +
  line('M-7-129H7', INK, 3.5) +
  at(0, -64, 1, ...shown)

/**
 * Laid out around the centre of the phone's screen. The pale bars are full tracks 44 long, and the
 * coloured ones are drawn over them to fill 32, 18 and 38 of it.
 */
export const RESULTS =
  circle(0, -24, 16, 'none', `stroke="${GREEN}" stroke-width="6"`) +
  line('M-6-24l4 5 8-9', GREEN, 3.5) +
  line('M-22 10h44M-22 25h44M-22 40h44', PALE, 5) +
  line('M-22 10h32M-22 40h38', LEAF, 5) +
  line('M-22 25h18', GOLD, 5)

/** A board with a rising curve, 80 by 56. */
export const CHART =
  box(-40, -28, 80, 56, 9, WHITE) +
  line('M-29-15v31h58', AMBER, 3) +
  line('M-22 8c8 0 8-16 16-16s8 10 14 10 8-12 18-15', GREEN, 3.5)

/**
 * The ribbons come first so that the disc hides their upper ends.
 */
export const ROSETTE =
  path('M-11 8-16 30l9-3 5 8L2 12ZM11 8l5 22-9-3-5 8-4-23Z', CORAL) +
  circle(0, 0, 16, GOLD) +
  at(0, 0, 1.1, TICK)

export const MOSQUITO =
  faint(0.9, path('M0-2C-6-20-18-24-22-18s6 14 22 16Zm2 0C4-20 14-26 19-20S14-6 2-2Z', WHITE)) +
  line('M-16 5 6 0', INK, 7) +
  circle(11, -1, 4.5, INK) +
  line('M14 0l12 6M-4 4l-5 9-6 4M2 3l1 10-4 6M6 2l7 9v7', INK, 1.5) +
  line('M-12 2l1 4M-6 .5l1 4', WHITE, 1.5)

export const THERMOMETER =
  line('M0-24V16', WHITE, 11) +
  circle(0, 20, 10, WHITE) +
  line('M0-12V18', CORAL, 4) +
  circle(0, 20, 6, CORAL)

/**
 * Although it is held, its origin is the middle of its lower edge. The strip at the top is drawn
 * first, and the body covers its last 4 units.
 */
export const SUGAR_METER =
  box(-4, -68, 8, 16, 2, WHITE) +
  box(-19, -56, 38, 56, 10, INK) +
  box(-13, -49, 26, 22, 4, PALE) +
  line('M-7-38h3m4 0h7', GREEN, 4) +
  circle(0, -14, 6, GOLD)

export const SHIELD =
  path('M0-30c8 6 17 8 26 8C26 4 18 22 0 31-18 22-26 4-26-22c9 0 18-2 26-8Z', GREEN) +
  line('M-10 0l7 8 14-16', WHITE, 4.5)

/**
 * The light middle panel repeats the canopy's lower edge between -18 and 18, so both curves must
 * change together.
 */
export const UMBRELLA =
  line('M0-40V36', INK, 3) +
  path('M-52-14c4-44 100-44 104 0-10-8-22-8-34 0-10-8-26-8-36 0-12-8-24-8-34 0Z', GREEN) +
  path('M-18-14C-16-30-10-42 0-47c10 5 16 17 18 33-10-8-26-8-36 0Z', SPRING)

/**
 * The bowl hides the lower part of the fruit. The meal icon of the product pages paints the same
 * outline over it in another colour, so a change to the bowl's path has to be made there too.
 */
export const FRUIT_BOWL =
  circle(-11, -21, 9, CORAL) +
  circle(11, -21, 9, LEAF) +
  circle(0, -28, 9, GOLD) +
  path('M-25-18h50C24-6 14 0 0 0s-24-6-25-18Z', WHITE)

/**
 * Five petals, 72 degrees apart, close the circle. Each is one circle drawn 9 above the centre and
 * then turned around it, and the middle comes last to cover where they meet.
 */
export const flower = (petals: string) =>
  line('M0 0v-44', PINE, 3) +
  path('M0-12c2-10 8-14 16-14 0 9-6 15-16 14Z', GREEN) +
  at(
    0,
    -48,
    1,
    ...[0, 72, 144, 216, 288].map(degrees => tilted(degrees, circle(0, -9, 6.5, petals))),
    circle(0, 0, 5, WARM),
  )

/** A bubble of speech whose tip is the origin, at its lower right. */
export const speech = (colour: string, ink: string) =>
  box(-56, -38, 62, 29, 11, colour) +
  path('M-12-11 0 0v-11Z', colour) +
  line('M-44-28h38M-44-19h22', ink, 3.5)

/**
 * The white bar comes first and shows only above and below the coral shape that crosses it.
 */
export const THYROID =
  line('M0-20V20', WHITE, 9) + path('M0-2C-4-18-20-20-20 0s12 22 20 10c8 12 20 10 20-10S4-18 0-2Z', CORAL)
