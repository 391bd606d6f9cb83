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
import { Colors } from '@/ui/kit/colors'

const SIZE = 144
const LAST_FRAME = 180
const position = still([SIZE / 2, SIZE / 2])

const tick = shapeLayer(
  'Tick',
  { position, opacity: moving([164, 100], [178, 0]) },
  group(line([-20, 2], [-6, 16], [21, -14]), drawnUpTo(moving([4, 0], [28, 100])), stroke(Colors.white, 9)),
)

const disc = shapeLayer(
  'Disc',
  { position, scale: moving([0, [100, 100]], [16, [108, 108]], [36, [100, 100]]) },
  group(circle(96), fill(Colors.green100)),
)

const ripple = shapeLayer(
  'Ripple',
  { position, scale: moving([8, [66, 66]], [70, [100, 100]]), opacity: moving([30, 100], [90, 0]) },
  group(circle(SIZE), fill(Colors.green40)),
)

const halo = shapeLayer('Halo', { position }, group(circle(122), fill(Colors.green10)))

/** A tick draws itself on a green disc, from which a ripple goes out. */
export const successAnimation = animation({
  name: 'Success',
  size: SIZE,
  lastFrame: LAST_FRAME,
  layers: [tick, disc, ripple, halo],
})
