/*
 * Builds a three-second loop with two equal heartbeats, 150 frames apart, on top of the shared
 * report. The pulse line fades out by frame 124, is wound back from 126 to 128 while it can't be
 * seen, and is drawn again from 132 to 220. The heart's layers must come before the report's to
 * lie in front of it.
 */
import { ground, report, shining, stateAnimation } from '@/features/active-orders/pictures/parts'
import {
  drawnUpTo,
  group,
  line,
  moving,
  nullLayer,
  shapeLayer,
  still,
  stroke,
  type Key,
} from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

/**
 * A function because `shining` draws the shape twice, for contour and colour, and each needs its
 * own outline.
 */
const heart = () =>
  outline(
    'M0 96C-58 56-104 18-104-32C-104-68-78-92-48-92C-28-92-10-82 0-64C10-82 28-92 48-92C78-92 104-68 104-32C104 18 58 56 0 96Z',
  )

/** A heart beats on a finished report. */
export const reportsReady = stateAnimation(
  300,
  shapeLayer(
    'Pulse',
    { parent: 'Heart', opacity: moving([100, 100], [124, 0], [130, 0], [132, 100]) },
    group(
      line([-70, -8], [-34, -8], [-16, -40], [12, 30], [30, -8], [70, -8]),
      drawnUpTo(moving([126, 100], [128, 0], [132, 0], [220, 100])),
      stroke(Colors.white, 14),
    ),
  ),
  ...shining('Red heart', 'Heart', heart, {
    from: [-60, -90],
    to: [50, 90],
    colors: ['#ff9c74', '#f4502f'],
  }),
  nullLayer('Heart', {
    parent: 'Report',
    position: still([84, 98]),
    scale: moving(
      ...[0, 150].flatMap((beat): Key[] => [
        [beat, [100, 100]],
        [beat + 18, [112, 112]],
        [beat + 40, [100, 100]],
        [beat + 58, [108, 108]],
        [beat + 84, [100, 100]],
      ]),
      [300, [100, 100]],
    ),
  }),
  ...report(),
  ground(Colors.orange10),
)
