/*
 * Builds an animation of 210 frames in which one day's mark shrinks to nothing at frame 43,
 * springs up to 114 percent and settles at 82. The tick is wiped between 42 and 44, when the mark
 * is almost too small to see, and drawn anew from 68. The rings are lines stroked 12 wide in white
 * over 34 in ink, which leaves the usual rim of 11.
 */
import { contour, ground, INK, shining, stateAnimation } from '@/features/active-orders/pictures/parts'
import {
  drawnUpTo,
  fill,
  group,
  line,
  moving,
  nullLayer,
  rectangle,
  shapeLayer,
  still,
  stroke,
} from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

/**
 * Three rows of four, from [-96, -18] to [96, 114]. The layer "Day" sits on the seventh, [32, 48],
 * so the two have to change together.
 */
const DAYS = [-18, 48, 114].flatMap(y => [-96, -32, 32, 96].map((x): [number, number] => [x, y]))

const head = () => outline('M-148-74V-104C-148-123-135-136-116-136H116C135-136 148-123 148-104V-74Z')

/** A day of a calendar is taken. */
export const slotConfirmed = stateAnimation(
  210,
  shapeLayer(
    'Tick',
    { parent: 'Day' },
    group(
      line([-34, 2], [-10, 26], [36, -24]),
      drawnUpTo(moving([42, 100], [44, 0], [68, 0], [96, 100])),
      stroke(Colors.white, 20),
    ),
  ),
  shapeLayer(
    'Mark',
    { parent: 'Day' },
    group(rectangle([0, 0], [140, 132], 36), contour(), fill(Colors.green100)),
  ),
  nullLayer('Day', {
    parent: 'Calendar',
    position: still([32, 48]),
    scale: moving([24, [100, 100]], [43, [0, 0]], [66, [114, 114]], [82, [100, 100]]),
  }),
  shapeLayer(
    'Rings',
    { parent: 'Calendar' },
    group(line([-72, -158], [-72, -112]), line([72, -158], [72, -112]), stroke(Colors.white, 12)),
    group(line([-72, -158], [-72, -112]), line([72, -158], [72, -112]), stroke(INK, 34)),
  ),
  ...shining('Head', 'Calendar', head, {
    from: [-140, -130],
    to: [140, -80],
    colors: [Colors.orange60, Colors.orange100],
  }),
  shapeLayer(
    'Days',
    { parent: 'Calendar' },
    group(...DAYS.map(at => rectangle(at, [42, 38], 12)), fill(Colors.green20)),
  ),
  shapeLayer(
    'Leaf',
    { parent: 'Calendar' },
    group(rectangle([0, 12], [296, 296], 34), contour(), fill(Colors.white)),
  ),
  nullLayer('Calendar', { parent: 'Picture' }),
  ground(Colors.green10),
)
