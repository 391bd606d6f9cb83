/*
 * Builds a three-second loop of a rider seen through a round window, a 480 square whose corner
 * radius is 240. The rider stays in the middle, while the street and the road marks slide left
 * behind. Both slide by one `BLOCK`, after which the view is the same as at the start. Shapes and
 * layers are listed front to back.
 */
import { stateAnimation } from '@/features/active-orders/pictures/parts'
import {
  circle,
  composition,
  fill,
  gliding,
  group,
  line,
  moving,
  rectangle,
  seenThrough,
  shapeLayer,
  still,
  stroke,
  type Key,
} from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

const SKIN = '#c98a5e'
const SHADED_SKIN = '#a86a42'

/** The street's houses repeat after this length. */
const BLOCK = 480

/**
 * `x` is the middle. The wall stands on y 60 and rises to a gable at -124; the roof is a thick
 * line along it.
 */
const house = (x: number, wall: string, roof: string) => [
  group(line([x - 62, -78], [x, -132], [x + 62, -78]), stroke(roof, 20)),
  group(rectangle([x, 22], [26, 60], 10), fill(Colors.white)),
  group(rectangle([x - 30, -30], [24, 24], 6), rectangle([x + 30, -30], [24, 24], 6), fill(Colors.white)),
  group(outline(`M${x - 52} 60V-80L${x}-124L${x + 52}-80V60Z`), fill(wall)),
]

/**
 * The crown is centred at half its height, so its lower edge stays at 0 whatever the height: 130
 * gives -130 to 0. The trunk reaches 10 into it.
 */
const tree = (x: number, height: number) => [
  group(line([x, 56], [x, -10]), stroke(Colors.deepGreen20, 10)),
  group(rectangle([x, -height / 2], [64, height], 32), fill(Colors.green20)),
]

/**
 * Everything has to fit within `BLOCK` from one house to the same house in the next block. The
 * last tree stands at 370, which leaves 110 before that.
 */
const block = (from: number) => [
  ...house(from, Colors.orange20, Colors.orange40),
  ...tree(from + 130, 130),
  ...house(from + 250, Colors.white, Colors.green40),
  ...tree(from + 370, 110),
]

// The phlebotomist on the scooter is drawn 115 high, with the wheels at 0.

const head = [
  group(line([-1, -91], [-1, -90]), stroke(Colors.astonGreen140, 2.4)),
  group(outline('M-4-86C-2-84 0-85 1-86'), stroke(Colors.orange160, 1.7)),
  group(
    outline('M-19-91C-21-101-14-108-7-108C1-108 6-103 6-95H-8C-10-95-11-93-11-90V-87C-15-87-18-88-19-91Z'),
    fill(Colors.green100),
  ),
  group(circle(22, [-7, -93]), fill(SKIN)),
  group(line([-9, -84], [-9, -80]), stroke(SHADED_SKIN, 8)),
]

/**
 * The limbs are thick lines, not outlines. Body, scooter and box share one set of coordinates: the
 * hand ends at [16, -57], on the handlebar, so moving one part means moving the other.
 */
const body = [
  group(line([-10, -72], [0, -58], [14, -57]), stroke(Colors.green80, 9)),
  group(line([14, -57], [16, -57]), stroke(SKIN, 7)),
  ...head,
  group(line([-16, -50], [-12, -72]), stroke(Colors.green100, 19)),
  group(line([6, -21], [14, -21]), stroke(Colors.white, 7)),
  group(line([-16, -48], [6, -47], [7, -23]), stroke(Colors.astonGreen100, 11)),
]

const scooter = [
  group(circle(8, [28, -48]), fill(Colors.orange40)),
  group(line([14, -58], [23, -58]), stroke(Colors.astonGreen100, 4)),
  group(outline('M20-22C24-26 32-26 36-20'), stroke(Colors.orange100, 6)),
  group(line([17, -18], [25, -52]), stroke(Colors.orange100, 9)),
  group(line([-36, -43], [-10, -43]), stroke(Colors.astonGreen100, 6)),
  group(
    outline('M-44-22C-44-35-36-42-24-42H-4C-2-32 2-26 8-24H14V-16H-40C-43-16-44-19-44-22Z'),
    fill(Colors.orange100),
  ),
]

const sampleBox = [
  group(outline('M-42-60C-39-56-38-55-38-53C-38-47-46-47-46-53C-46-55-45-56-42-60Z'), fill(Colors.white)),
  group(rectangle([-42, -66], [28, 8], 4), fill(Colors.orange80)),
  group(rectangle([-42, -57], [28, 26], 5), fill(Colors.deepGreen100)),
]

/**
 * With its middle at -11 and a diameter of 22, the wheel touches 0, the point that is placed on
 * the road.
 */
const wheel = (x: number) => [
  group(circle(10, [x, -11]), fill(Colors.grey20)),
  group(circle(22, [x, -11]), fill(Colors.grey100)),
]

/**
 * In percent, and shared by rider and wheels so that they keep fitting together: a height of 115
 * becomes about 334.
 */
const SCALE = still([290, 290])
const GROUND = 144

/**
 * Seven keys, 50 frames apart, that alternate between 144 and 139. As y grows downwards, 139 is
 * the higher place. The first and last are equal, so the loop has no jerk.
 */
const bumps = [0, 1, 2, 3, 4, 5, 6].map((bump): Key => [bump * 50, [24, bump % 2 ? GROUND - 5 : GROUND]])

/**
 * Rider and wheels are separate layers, so the body bobs while the wheels keep to the ground. Two
 * blocks are needed: as the first slides out on the left, the second takes its place, ending at
 * -160, where the first began.
 */
const ride = composition(
  'Ride',
  { parent: 'Picture' },
  shapeLayer('Rider', { scale: SCALE, position: moving(...bumps) }, ...body, ...scooter, ...sampleBox),
  shapeLayer('Wheels', { scale: SCALE, position: still([24, GROUND]) }, ...wheel(-28), ...wheel(29)),
  shapeLayer(
    'Road marks',
    { position: gliding([0, [0, 166]], [300, [-BLOCK, 166]]) },
    group(
      ...Array.from({ length: 12 }, (_, index) => line([index * 80 - 240, 0], [index * 80 - 200, 0])),
      stroke(Colors.white, 8),
    ),
  ),
  shapeLayer('Road', {}, group(rectangle([0, 195], [500, 120], 0), fill(Colors.deepGreen20))),
  shapeLayer(
    'Street',
    { position: gliding([0, [0, 80]], [300, [-BLOCK, 80]]) },
    ...block(-160),
    ...block(BLOCK - 160),
  ),
  shapeLayer('Sky', {}, group(rectangle([0, 0], [500, 500], 0), fill(Colors.orange10))),
)

/** The phlebotomist rides through the streets. */
export const tervoOnTheWay = stateAnimation(
  300,
  ...seenThrough(
    shapeLayer('View', { parent: 'Picture' }, group(rectangle([0, 0], [480, 480], 240), fill(Colors.white))),
    ride,
  ),
)
