/*
 * Builds the waiting and the failure animation as Lottie documents at import, with the front layer
 * first. The waiting one begins and ends with the same length of arc and, after three full turns,
 * at the same angle, so it can loop without a jump.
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
import { Colors } from '@/ui/kit/colors'

const RING_SIZE = 80
const ringPosition = still([RING_SIZE / 2, RING_SIZE / 2])

/** An arc that shrinks and grows again while it runs round a ring three times. */
export const waitingAnimation = animation({
  name: 'Waiting for the bank',
  size: RING_SIZE,
  lastFrame: 300,
  framesPerSecond: 100,
  layers: [
    shapeLayer(
      'Arc',
      { position: ringPosition, rotation: moving([10, 0], [290, 1080]) },
      group(circle(68), drawnUpTo(moving([10, 100], [150, 10], [290, 100])), stroke(Colors.orange100, 7)),
    ),
    shapeLayer('Ring', { position: ringPosition }, group(circle(68), stroke(Colors.grey10, 7))),
  ],
})

const SIZE = 144
const LAST_FRAME = 180
const position = still([SIZE / 2, SIZE / 2])
/**
 * Keys at frames 24 to 59, seven apart, with x starting and ending at 72. Cross and disc share
 * them and move as one, while the halo stands still.
 */
const shaking = moving(
  ...[0, -6, 6, -4, 3, 0].map((x, step): [number, number[]] => [24 + step * 7, [SIZE / 2 + x, SIZE / 2]]),
)
/**
 * A stroke takes ten frames. The two run from 4 to 14 and from 12 to 22, so the cross is complete
 * before the shaking starts at 24.
 */
const crossed = (from: number) => drawnUpTo(moving([from, 0], [from + 10, 100]))

/** A cross draws itself on a red disc, which shakes its head. */
export const failureAnimation = animation({
  name: 'Payment failed',
  size: SIZE,
  lastFrame: LAST_FRAME,
  layers: [
    shapeLayer(
      'Cross',
      { position: shaking, opacity: moving([164, 100], [178, 0]) },
      group(line([-15, -15], [15, 15]), crossed(4), stroke(Colors.white, 9)),
      group(line([15, -15], [-15, 15]), crossed(12), stroke(Colors.white, 9)),
    ),
    shapeLayer('Disc', { position: shaking }, group(circle(96), fill(Colors.red100))),
    shapeLayer('Halo', { position }, group(circle(122), fill(Colors.red10))),
  ],
})
