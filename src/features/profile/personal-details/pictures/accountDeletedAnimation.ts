/*
 * Builds the animation's data once, when the module loads, from four layers that share one centre.
 * The person rises and fades first, the disc then grows in the same place, and the tick is drawn
 * on the disc. The first layer in the list lies on top, so the white tick has to come before the
 * disc.
 */
import {
  animation,
  circle,
  drawnUpTo,
  fill,
  group,
  line,
  moving,
  shapeLayer,
  still,
  stroke,
} from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

const SIZE = 240
const MIDDLE = SIZE / 2
const position = still([MIDDLE, MIDDLE])

const tick = shapeLayer(
  'Tick',
  { position },
  group(
    line([-32, 4], [-10, 26], [34, -22]),
    drawnUpTo(moving([48, 0], [72, 100])),
    stroke(Colors.white, 14),
  ),
)

/**
 * Starts before the person has faded at frame 38, and overshoots to 108 before it settles.
 */
const disc = shapeLayer(
  'Disc',
  { position, scale: moving([30, [0, 0]], [52, [108, 108]], [64, [100, 100]]) },
  group(circle(150), fill(Colors.green100)),
)

const person = shapeLayer(
  'Person',
  {
    position: moving([10, [MIDDLE, MIDDLE]], [38, [MIDDLE, MIDDLE - 26]]),
    opacity: moving([14, 100], [38, 0]),
  },
  group(circle(46, [0, -26]), fill(Colors.deepGreen60)),
  group(outline('M-46 50C-46 22 -26 6 0 6C26 6 46 22 46 50Z'), fill(Colors.deepGreen60)),
)

const ground = shapeLayer('Ground', { position }, group(circle(196), fill(Colors.deepGreen10)))

/** Somebody's picture goes, and a tick takes its place. */
export const accountDeletedAnimation = animation({
  name: 'Account deleted',
  size: SIZE,
  lastFrame: 84,
  layers: [tick, disc, person, ground],
})
