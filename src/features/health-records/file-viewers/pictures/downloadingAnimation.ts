/*
 * Builds the looping picture of a running download from three layers that share one square and one
 * timeline. The sheet fades in, sinks and fades out, and the tray gives way a little as it lands.
 */
import {
  animation,
  circle,
  fill,
  gliding,
  group,
  line,
  moving,
  rectangle,
  shapeLayer,
  still,
  stroke,
} from '@/ui/animations/lottie'
import { Colors } from '@/ui/kit/colors'

const SIZE = 140
const LAST_FRAME = 100

/** A sheet of paper sinks into a tray, over and over. */
const sheet = shapeLayer(
  'Sheet',
  {
    position: moving([0, [70, 34]], [70, [70, 84]], [LAST_FRAME, [70, 84]]),
    opacity: gliding([0, 0], [14, 100], [62, 100], [80, 0], [LAST_FRAME, 0]),
  },
  group(
    line([-11, -10], [4, -10]),
    line([-11, 0], [11, 0]),
    line([-11, 10], [7, 10]),
    stroke(Colors.green100, 3.5),
  ),
  group(rectangle([0, 0], [42, 50], 7), stroke(Colors.astonGreen100, 3), fill(Colors.white)),
)

/**
 * The tray dips by 4 between frames 58 and 74, around the sheet's arrival at frame 70, and is back
 * at 104 in the last frame, so the loop has no jump.
 */
const tray = shapeLayer(
  'Tray',
  { position: moving([0, [70, 104]], [58, [70, 104]], [74, [70, 108]], [LAST_FRAME, [70, 104]]) },
  group(rectangle([0, 0], [18, 5], 2.5), fill(Colors.white, 70)),
  group(rectangle([0, 0], [76, 28], 10), fill(Colors.orange100)),
)

const disc = shapeLayer(
  'Disc',
  { position: still([SIZE / 2, SIZE / 2]) },
  group(circle(136), fill(Colors.green10)),
)

/**
 * The first layer lies on top. The tray must precede the sheet to cover it as it sinks.
 */
export const downloadingAnimation = animation({
  name: 'Downloading',
  size: SIZE,
  lastFrame: LAST_FRAME,
  layers: [tray, sheet, disc],
})
