/*
 * Builds two square Lottie documents at import, one for an accepted coupon and one for a refused
 * one. Both run to frame 150 and arrange their layers around the middle. What comes first in a
 * list lies on top, which is why the tick precedes its disc and the ground comes last.
 */
import {
  animation,
  circle,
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

const SIZE = 150
const MIDDLE = SIZE / 2
const LAST_FRAME = 150
const inTheMiddle = () => still([MIDDLE, MIDDLE])

const couponAnimation = (name: string, layers: Layer[]) =>
  animation({ name, size: SIZE, lastFrame: LAST_FRAME, layers })

const CONFETTI = [Colors.orange100, Colors.astonGreen40, Colors.orange60, Colors.green80]
const PIECES = 10

/**
 * Spreads the pieces evenly round the seal. Index 0 flies straight up and index 5 straight down,
 * since y grows downwards.
 */
function confetti(index: number) {
  const angle = (2 * Math.PI * index) / PIECES
  const at = (reach: number) => [MIDDLE + reach * Math.sin(angle), MIDDLE - reach * Math.cos(angle)]
  // Even pieces are rounded squares that reach 68 units, odd ones circles that stop at 60.
  return shapeLayer(
    'Confetti',
    { position: moving([10, at(30)], [45, at(index % 2 ? 60 : 68)]), opacity: moving([80, 100], [115, 0]) },
    group(index % 2 ? circle(8) : rectangle([0, 0], [9, 9], 2), fill(CONFETTI[index % CONFETTI.length]!)),
  )
}

/** A seal that swells and throws confetti. */
export const couponAcceptedAnimation = couponAnimation('Coupon accepted', [
  shapeLayer(
    'Seal',
    {
      position: inTheMiddle(),
      scale: moving([0, [100, 100]], [10, [88, 88]], [26, [108, 108]], [40, [100, 100]]),
    },
    group(line([-18, 1], [-5, 14], [19, -13]), stroke(Colors.white, 8)),
    group(circle(92), fill(Colors.green100)),
  ),
  ...Array.from({ length: PIECES }, (_, index) => confetti(index)),
])

/**
 * Six keys, seven frames apart, from frame 20 to 55. x runs 75, 68, 82, 70, 78, 75, so the ticket
 * ends where it began.
 */
const shaking = moving(
  ...[0, -7, 7, -5, 3, 0].map((x, step): [number, number[]] => [20 + step * 7, [MIDDLE + x, MIDDLE]]),
)

/** A ticket that shakes its head. */
export const couponRefusedAnimation = couponAnimation('Coupon refused', [
  shapeLayer(
    'Ticket',
    { position: shaking },
    group(line([-12, -12], [12, 12]), line([12, -12], [-12, 12]), stroke(Colors.white, 7)),
    group(circle(22, [-50, 0]), circle(22, [50, 0]), fill(Colors.red05)),
    group(rectangle([0, 0], [100, 66], 12), fill(Colors.red60)),
  ),
  shapeLayer('Ground', { position: inTheMiddle() }, group(circle(SIZE), fill(Colors.red05))),
])
