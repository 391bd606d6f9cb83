/*
 * Builds a six-second loop of a flask on a hot plate. The liquid is a composition of two waves
 * that run in opposite directions, cut to the flask's shape by a mask. The bubbles lie outside
 * that composition and aren't cut, so their paths draw in towards the middle as the flask narrows.
 * The last one starts at frame 320 and arrives at 590, just before the end.
 */
import { contour, stateAnimation } from '@/features/active-orders/pictures/parts'
import {
  circle,
  composition,
  fill,
  gliding,
  gradientArea,
  group,
  line,
  rectangle,
  seenThrough,
  shapeLayer,
  stroke,
} from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

/**
 * Called anew for the contour, the mask and the white back, since outlines must not be shared. The
 * path is left open at the top, where the stopper covers the gap.
 */
const glass = () =>
  outline('M-44-160V-74L-138 84C-156 116-140 158-102 158H102C140 158 156 116 138 84L44-74V-160')

/**
 * The length of one wave, 80 up and 80 down; it must match the numbers in the path below. The
 * surfaces travel two waves, 320, so the last frame looks like the first. Shifted by -320, the
 * outline still reaches x 160, beyond the flask's side.
 */
const WAVE = 160

/** The liquid's outline: six waves wide, and deep enough for the whole flask. */
const wave = (height: number) =>
  outline(`M-480 0${`c40-${height} 40-${height} 80 0c40 ${height} 40 ${height} 80 0`.repeat(6)}V260H-480Z`)

const surface = (name: string, colors: string[], from: number, to: number, y: number) =>
  gradientArea(name, { position: gliding([0, [from, y]], [600, [to, y]]) }, [wave(18)], {
    size: [1000, 600],
    from: [0, -20],
    to: [0, 180],
    colors,
  })

/** A bubble that rises from the hot plate to the surface, above which it is hidden. */
const bubble = (x: number, size: number, from: number) =>
  shapeLayer(
    'Bubble',
    {
      parent: 'Picture',
      position: gliding(
        [from, [x, 178]],
        [from + 90, [x * 0.8 - 8, 110]],
        [from + 180, [x * 0.6 + 8, 40]],
        [from + 270, [x * 0.4, -56]],
      ),
    },
    group(circle(size), stroke(Colors.white, 9), fill(Colors.white, 45)),
  )

/** A sample is tested: waves and bubbles in a flask. */
export const processingOrder = stateAnimation(
  600,
  shapeLayer(
    'Glass',
    { parent: 'Picture' },
    group(circle(22, [96, 186]), fill(Colors.white)),
    group(line([-104, 186], [40, 186]), stroke(Colors.orange40, 10)),
    group(rectangle([0, 186], [280, 56], 24), contour(), fill(Colors.orange100)),
    group(rectangle([0, -168], [124, 36], 18), contour(), fill(Colors.orange80)),
    group(line([-18, -130], [-18, -80]), stroke(Colors.green10, 12)),
    group(glass(), contour()),
  ),
  bubble(-70, 44, 0),
  bubble(20, 58, 150),
  bubble(80, 36, 320),
  composition(
    'Flask',
    { parent: 'Picture' },
    ...seenThrough(
      shapeLayer('Inside', {}, group(glass(), fill(Colors.white))),
      composition(
        'Liquid',
        {},
        surface('Wave', [Colors.green80, Colors.deepGreen100], 0, -2 * WAVE, 6),
        surface('Wave behind', [Colors.green40, Colors.green60], -2 * WAVE, 0, -8),
      ),
    ),
    shapeLayer('Glass behind', {}, group(glass(), fill(Colors.white))),
    shapeLayer('Ground', {}, group(circle(480), fill(Colors.green10))),
  ),
)
