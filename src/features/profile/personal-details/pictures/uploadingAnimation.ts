/*
 * Builds a loop of 90 frames in which an arrow crosses a disc that also serves as its window,
 * inside a ring with a moving arc. The last frame has to look like the first, or the loop would
 * jump.
 */
import {
  animation,
  circle,
  fill,
  gliding,
  group,
  line,
  moving,
  seenThrough,
  shapeLayer,
  still,
  stroke,
} from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

const SIZE = 136
const LAST_FRAME = 90
const MIDDLE = SIZE / 2
const position = still([MIDDLE, MIDDLE])

/**
 * At 90 from the middle the arrow is wholly outside the disc's radius of 46, so its jump back to
 * the start isn't seen.
 */
const arrow = shapeLayer(
  'Arrow',
  {
    position: moving(
      [0, [MIDDLE, MIDDLE + 90]],
      [38, [MIDDLE, MIDDLE]],
      [56, [MIDDLE, MIDDLE]],
      [LAST_FRAME, [MIDDLE, MIDDLE - 90]],
    ),
  },
  group(line([0, 22], [0, -22]), line([-18, -4], [0, -22], [18, -4]), stroke(Colors.white, 8)),
)

const disc = (name: string) => shapeLayer(name, { position }, group(circle(92), fill(Colors.green100)))

const arc = shapeLayer(
  'Arc',
  { position, rotation: gliding([0, 0], [LAST_FRAME, 360]) },
  group(outline('M0 -60C33 -60 60 -33 60 0'), stroke(Colors.green100, 6)),
)

const ring = shapeLayer('Ring', { position }, group(circle(120), stroke(Colors.green20, 6)))

/** An arrow flies up through a disc, again and again, while an arc goes round it. */
export const uploadingAnimation = animation({
  name: 'Uploading',
  size: SIZE,
  lastFrame: LAST_FRAME,
  layers: [...seenThrough(disc('Window'), arrow), disc('Disc'), arc, ring],
})
