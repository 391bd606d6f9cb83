/*
 * Builds a four-second animation, 400 frames at 100 per second, in which a pin makes three hops
 * along a road between two buildings. The pin's movement is split over a chain of empty layers:
 * "Journey" goes from stop to stop, "Arrival" lifts the pin at the end, "Hop" raises it and "Lean"
 * tilts it. The shadow hangs on "Journey" directly, so it stays on the road while the pin is in
 * the air. Layers listed earlier lie in front. The pin is transparent at frame 0 and from 365,
 * which hides the jump back when the picture repeats.
 */
import { contour, INK, stateAnimation } from '@/features/active-orders/pictures/parts'
import {
  circle,
  fill,
  gradientArea,
  group,
  line,
  moving,
  nullLayer,
  rectangle,
  shapeLayer,
  still,
  stroke,
  type Key,
} from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

/**
 * The middle of the house, in the coordinates of "Town". The road's ends, its gradient and the
 * outer stops follow this value, but the road's bends and the two middle stops are plain numbers
 * and have to be adjusted by hand if a building moves.
 */
const HOME = -128
const LAB = 92

/** The road leads from one door round to the other. */
const road = () =>
  outline(
    `M${HOME - 20} 40H${HOME + 20}V82C${HOME + 20} 118-92 128-62 128H26C56 128 ${LAB - 20} 118 ${LAB - 20} 82V40H${LAB + 20}V92C${LAB + 20} 142 80 168 26 168H-62C-116 168 ${HOME - 20} 142 ${HOME - 20} 92Z`,
  )

/**
 * Front to back: door, roof edge, roof, wall. The wall reaches down to y 50 (middle 8, height 84)
 * while the road begins at y 40, so the road's end is hidden behind the house.
 */
const home = [
  group(rectangle([HOME, 26], [38, 52], 10), contour(), fill(Colors.green60)),
  group(line([HOME - 72, -28], [HOME, -84], [HOME + 72, -28]), contour()),
  group(outline(`M${HOME - 72}-28L${HOME}-84L${HOME + 72}-28Z`), contour(), fill(Colors.orange80)),
  group(rectangle([HOME, 8], [108, 84], 10), contour(), fill(Colors.white)),
]

/**
 * Also front to back, from the white cross to the wall. The lower row of windows leaves out the
 * middle place, where the door stands.
 */
const laboratory = [
  group(line([LAB, -138], [LAB, -106]), line([LAB - 16, -122], [LAB + 16, -122]), stroke(Colors.white, 14)),
  group(circle(84, [LAB, -122]), contour(), fill(Colors.green100)),
  group(rectangle([LAB, 20], [46, 64], 10), contour(), fill(Colors.orange60)),
  group(
    ...[-62, 0, 62].map(x => rectangle([LAB + x, -40], [34, 30], 8)),
    ...[-62, 62].map(x => rectangle([LAB + x, 10], [34, 30], 8)),
    fill(Colors.green40),
  ),
  group(rectangle([LAB, -82], [212, 34], 14), contour(), fill(Colors.green80)),
  group(rectangle([LAB, -14], [188, 130], 10), contour(), fill(Colors.white)),
]

/** The places on the road where the pin stops, each with its frame. */
const STOPS: Key[] = [
  [30, [HOME, 76]],
  [120, [-72, 146]],
  [210, [18, 148]],
  [300, [LAB, 76]],
]

/** A value that changes between two stops and returns at each of them. */
const hopping = (atRest: unknown, between: unknown) =>
  moving(...[0, 1, 2, 3, 4, 5, 6].map((half): Key => [30 + half * 45, half % 2 ? between : atRest]))

/** A pin with a sample hops from the customer's home to the laboratory. */
export const deliveringSampleToLab = stateAnimation(
  400,
  shapeLayer(
    'Pin',
    { parent: 'Lean', opacity: moving([0, 0], [24, 100], [325, 100], [365, 0]) },
    group(
      outline('M0-114C13-98 22-87 22-75C22-62 12-53 0-53C-12-53-22-62-22-75C-22-87-13-98 0-114Z'),
      fill('#f4502f'),
    ),
    group(circle(82, [0, -82]), fill(Colors.white)),
    group(
      outline('M0 0C-31-30-56-51-56-84C-56-116-31-138 0-138C31-138 56-116 56-84C56-51 31-30 0 0Z'),
      contour(),
      fill(Colors.orange100),
    ),
  ),
  nullLayer('Lean', {
    parent: 'Hop',
    rotation: hopping(0, 12),
  }),
  nullLayer('Hop', {
    parent: 'Arrival',
    position: hopping([0, 0], [0, -34]),
  }),
  nullLayer('Arrival', { parent: 'Journey', position: moving([325, [0, 0]], [365, [0, -40]]) }),
  shapeLayer(
    'Shadow',
    { parent: 'Journey', scale: still([100, 50]), opacity: moving([0, 0], [24, 30], [325, 30], [355, 0]) },
    group(circle(52), fill(INK)),
  ),
  nullLayer('Journey', { parent: 'Road place', position: moving(...STOPS) }),
  shapeLayer('Buildings', { parent: 'Town' }, ...home, ...laboratory),
  gradientArea('Road', { parent: 'Road place' }, [road()], {
    size: [500, 500],
    from: [HOME, 100],
    to: [LAB, 100],
    colors: [Colors.orange40, Colors.orange80],
  }),
  nullLayer('Road place', { parent: 'Town' }),
  nullLayer('Town', { parent: 'Picture', position: still([8, 4]) }),
  gradientArea('Ground', { parent: 'Country' }, [circle(480)], {
    size: [500, 500],
    from: [0, -200],
    to: [0, 200],
    colors: [Colors.green05, Colors.green20],
  }),
  nullLayer('Country', { parent: 'Picture' }),
)
