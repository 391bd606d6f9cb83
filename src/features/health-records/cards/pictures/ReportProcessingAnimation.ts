import {
  animation,
  circle,
  fill,
  gradientFill,
  group,
  keyed,
  path,
  shapeLayer,
  still,
} from '@/ui/animations/lottie'
import { Colors } from '@/ui/kit/colors'

const SIZE = 40
const TEETH = 6
const TIP = 9
const ROOT = 6.6

/** The corners of a tooth: the angle from the tooth's middle in degrees, and the distance from the cog's centre. */
const CORNERS = [
  [-20, ROOT],
  [-12, TIP],
  [12, TIP],
  [20, ROOT],
] as const

function cog() {
  const corners = Array.from({ length: TEETH }, (_, tooth) =>
    CORNERS.map(([degrees, radius]) => {
      const angle = ((tooth * 360) / TEETH + degrees) * (Math.PI / 180)
      return [radius * Math.cos(angle), radius * Math.sin(angle)]
    }),
  ).flat()
  const straight = () => corners.map(() => [0, 0])
  return path(still({ c: true, v: corners, i: straight(), o: straight() }))
}

/** The cog turns a little too far, comes back and rests. */
const turning = keyed({ o: { x: 0.34, y: 1.55 }, i: { x: 0.65, y: 1 } }, [
  [0, 0],
  [60, 360],
])

/** A cog on a dark disc: a report is being read. */
export const ReportProcessingAnimation = animation({
  name: 'Report processing',
  size: SIZE,
  lastFrame: 90,
  layers: [
    shapeLayer(
      'Cog',
      { position: still([SIZE / 2, SIZE / 2]), rotation: turning },
      group(
        cog(),
        circle(6),
        gradientFill([-TIP, 0], [TIP, 0], [Colors.grey20, Colors.white, Colors.grey20], [0, 0.31, 1]),
      ),
      group(circle(SIZE), fill(Colors.grey120)),
    ),
  ],
})
