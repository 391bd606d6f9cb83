import { contour, ground, INK, stateAnimation } from '@/features/active-orders/pictures/parts'
import {
  circle,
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

/** The sign of the rupee, around its middle. */
export const rupee = () => [
  outline('M-26-38H26'),
  outline('M-26-13H26'),
  outline('M-24-38H-10C10-38 18-27 18-13C18 3 6 12-10 12H-24L14 44'),
]

/** A coin hovers over a purse and can't get in yet. */
export const paymentPending = stateAnimation(
  300,
  shapeLayer(
    'Clasp',
    { parent: 'Purse' },
    group(circle(26, [98, 74]), fill(INK)),
    group(rectangle([118, 74], [118, 78], 30), contour(), fill(Colors.orange80)),
  ),
  shapeLayer(
    'Front',
    { parent: 'Purse' },
    group(line([-128, 12], [60, 12]), stroke(Colors.green60, 9)),
    group(rectangle([0, 74], [320, 196], 40), contour(), fill(Colors.green100)),
  ),
  shapeLayer('Sign', { parent: 'Coin' }, group(...rupee(), stroke(INK, 11))),
  shapeLayer(
    'Metal',
    { parent: 'Coin' },
    group(circle(116), stroke(Colors.orange20, 8)),
    group(circle(160), contour(), fill(Colors.orange60)),
  ),
  nullLayer('Coin', {
    parent: 'Purse',
    position: moving(
      [0, [-20, -60]],
      [70, [-20, -112]],
      [150, [-20, -96]],
      [220, [-20, -112]],
      [300, [-20, -60]],
    ),
    rotation: moving([0, 0], [70, -10], [150, 8], [220, -6], [300, 0]),
  }),
  shapeLayer(
    'Back',
    { parent: 'Purse' },
    group(rectangle([0, 10], [284, 120], 36), contour(), fill(Colors.deepGreen100)),
  ),
  nullLayer('Purse', { parent: 'Picture', position: still([-8, 8]) }),
  ground(Colors.orange10),
)
