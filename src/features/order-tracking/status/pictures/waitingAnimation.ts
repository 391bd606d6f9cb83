/*
 * Builds a looping hourglass: the sand runs for 150 frames, then the whole glass turns by 180
 * degrees until frame 190. The parts are layers around the neck at [0, 0], and one composition
 * moves them together. After the turn, the full lower heap lies where the upper one began, so the
 * last frame matches the first.
 */
import {
  animation,
  composition,
  fill,
  group,
  line,
  moving,
  shapeLayer,
  still,
  stroke,
} from '@/ui/animations/lottie'
import { Colors } from '@/ui/kit/colors'

/**
 * The frame's corner at [56, 84] is about 101 from the centre, but half the width is 90. At 76 per
 * cent it comes to about 77 and fits.
 */
const WIDTH = 180
const HEIGHT = 240
const RUN_END = 150
const LAST_FRAME = 190

/** From the neck upwards, or downwards. */
const sand = (direction: 1 | -1) =>
  group(line([0, 0], [-36, 62 * direction], [36, 62 * direction], [0, 0]), fill(Colors.orange80))

/**
 * The upper sand shrinks towards the neck. The lower sand is anchored at its base, y = 62, and so
 * grows upwards from the floor.
 */
const hourglass = [
  shapeLayer(
    'Frame',
    {},
    group(line([-56, -84], [56, -84]), line([-56, 84], [56, 84]), stroke(Colors.astonGreen100, 12)),
  ),
  shapeLayer('Sand above', { scale: moving([0, [100, 100]], [RUN_END, [0, 0]]) }, sand(-1)),
  shapeLayer(
    'Sand below',
    {
      anchor: still([0, 62]),
      position: still([0, 62]),
      scale: moving([0, [0, 0]], [RUN_END, [100, 100]]),
    },
    sand(1),
  ),
  shapeLayer(
    'Stream',
    { opacity: moving([0, 0], [8, 100], [RUN_END - 20, 100], [RUN_END, 0]) },
    group(line([0, 0], [0, 58]), stroke(Colors.orange80, 4)),
  ),
  shapeLayer(
    'Glass',
    {},
    group(
      line([-46, -80], [46, -80], [4, 0], [46, 80], [-46, 80], [-4, 0], [-46, -80]),
      stroke(Colors.astonGreen100, 5),
      fill(Colors.deepGreen10),
    ),
  ),
]

/** An hourglass that runs out and is turned over. */
export const waitingAnimation = animation({
  name: 'Waiting',
  size: [WIDTH, HEIGHT],
  lastFrame: LAST_FRAME,
  layers: [
    composition(
      'Hourglass',
      {
        position: still([WIDTH / 2, HEIGHT / 2]),
        rotation: moving([RUN_END, 0], [LAST_FRAME, 180]),
        // Its corners would leave the picture.
        scale: moving([RUN_END, [100, 100]], [RUN_END + 20, [76, 76]], [LAST_FRAME, [100, 100]]),
      },
      ...hourglass,
    ),
  ],
})
