/*
 * Builds three animations of 120 frames on a square of 160 from shared parts: a calendar, a round
 * ground and a badge. Layers are listed from front to back, so the badge or the mark comes first
 * and the ground last; another order would hide shapes behind filled ones. Shapes are placed
 * relative to their layer's position, which for most parts is the middle of the square.
 */
import {
  animation,
  circle,
  drawnUpTo,
  fill,
  group,
  line,
  moving,
  rectangle,
  shapeLayer,
  still,
  stroke,
  type Layer,
} from '@/ui/animations/lottie'
import { Colors } from '@/ui/kit/colors'

const SIZE = 160
const LAST_FRAME = 120
const INK = Colors.astonGreen100
const position = still([SIZE / 2, SIZE / 2])

const calendarAnimation = (name: string, layers: Layer[]) =>
  animation({ name, size: SIZE, lastFrame: LAST_FRAME, layers })

/**
 * A function, so that each group gets a stroke object of its own.
 */
const outline = () => stroke(INK, 3)

/** Rings, a head in this colour, and an empty leaf. */
const calendar = (head: string) => [
  shapeLayer(
    'Head',
    { position },
    group(
      rectangle([-24, -43], [9, 22], 4.5),
      rectangle([24, -43], [9, 22], 4.5),
      fill(Colors.white),
      outline(),
    ),
    group(rectangle([0, -31], [100, 24], 9), fill(head), outline()),
  ),
  shapeLayer('Leaf', { position }, group(rectangle([0, 3], [100, 92], 12), fill(Colors.white), outline())),
]

/**
 * Grows from 80 to 100 percent during the first 24 frames.
 */
const ground = (color: string) =>
  shapeLayer(
    'Ground',
    { position, scale: moving([0, [80, 80]], [24, [100, 100]]) },
    group(circle(SIZE - 4), fill(color)),
  )

/** At the lower right corner it pops up, and then its sign is drawn. */
const badge = (color: string, ...strokes: ReturnType<typeof line>[]) =>
  shapeLayer(
    'Badge',
    {
      position: still([SIZE / 2 + 42, SIZE / 2 + 40]),
      scale: moving([44, [0, 0]], [62, [114, 114]], [74, [100, 100]]),
    },
    group(...strokes, drawnUpTo(moving([66, 0], [88, 100])), stroke(Colors.white, 6)),
    group(circle(48), fill(color), outline()),
  )

/**
 * Twelve days, row by row: three rows of four. Index 1 is [-10, -8] and index 6 is [10, 11], both
 * measured from the middle. The mark's layer moves by itself, so it needs these points with 80
 * added: it goes from [70, 72] to [90, 91] between frames 12 and 42, before the badge starts to
 * grow at 44.
 */
const DAYS = [-8, 11, 30].flatMap(y => [-30, -10, 10, 30].map((x): [number, number] => [x, y]))
const OLD_DAY = 1
const NEW_DAY = 6

/**
 * The index must be within DAYS; the `!` only silences the type check.
 */
const day = (index: number) => rectangle(DAYS[index]!, [13, 11], 3.5)

/** The mark moves from one day of a calendar to another. */
export const slotUpdatedAnimation = calendarAnimation('Slot updated', [
  badge(Colors.green100, line([-10, 1], [-3, 8], [10, -7])),
  shapeLayer(
    'Mark',
    {
      position: moving(
        [12, [SIZE / 2 + DAYS[OLD_DAY]![0], SIZE / 2 + DAYS[OLD_DAY]![1]]],
        [42, [SIZE / 2 + DAYS[NEW_DAY]![0], SIZE / 2 + DAYS[NEW_DAY]![1]]],
      ),
    },
    group(rectangle([0, 0], [17, 15], 5), fill(Colors.orange80)),
  ),
  shapeLayer('Days', { position }, group(...DAYS.map((_, index) => day(index)), fill(Colors.green20))),
  ...calendar(Colors.green100),
  ground(Colors.green10),
])

/** The days of a calendar fade, and it is crossed out. */
export const orderCancelledAnimation = calendarAnimation('Order cancelled', [
  badge(Colors.red80, line([-8, -8], [8, 8]), line([8, -8], [-8, 8])),
  shapeLayer(
    'Days',
    { position, opacity: moving([10, 100], [44, 35]) },
    group(...DAYS.map((_, index) => day(index)), fill(Colors.orange60)),
  ),
  ...calendar(Colors.orange80),
  ground(Colors.red05),
])

/**
 * Heights of the three lines. Each starts 28 frames after the one before and takes 26 to draw:
 * frames 8 to 34, 36 to 62 and 64 to 90. All fade out by 116, before the last frame, so a repeat
 * starts from an empty sheet without a jump.
 */
const LINES = [-12, 6, 24]

/** Line after line is written on an order's sheet, again and again. */
export const processingAnimation = calendarAnimation('Processing', [
  ...LINES.map((y, index) =>
    shapeLayer(
      'Line',
      { position, opacity: moving([100, 100], [116, 0]) },
      group(
        line([-28, y], [index === 2 ? 8 : 28, y]),
        drawnUpTo(moving([8 + index * 28, 0], [34 + index * 28, 100])),
        stroke(index === 0 ? Colors.orange80 : Colors.green60, 6),
      ),
    ),
  ),
  shapeLayer(
    'Sheet',
    { position },
    group(rectangle([0, -48], [36, 14], 6), fill(Colors.orange80), outline()),
    group(rectangle([0, 2], [88, 100], 12), fill(Colors.white), outline()),
  ),
  shapeLayer('Ground', { position }, group(circle(SIZE - 4), fill(Colors.orange10))),
])
