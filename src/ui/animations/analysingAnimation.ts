import {
  animation,
  fill,
  group,
  line,
  moving,
  path,
  placed,
  rectangle,
  shapeLayer,
  still,
  stroke,
} from '@/ui/animations/lottie'
import { Colors } from '@/ui/kit/colors'

const SIZE = 326
const LAST_FRAME = 767.63
const MIDDLE = still([SIZE / 2, SIZE / 2])

/** The beam moves down and up again, three times in a cycle. */
const sweep = moving(
  ...[0, 1, 2, 3, 4, 5, 6].map((turn): [number, number[]] => [
    (LAST_FRAME * turn) / 6,
    [SIZE / 2, turn % 2 ? 232 : 94],
  ]),
)

const beam = shapeLayer(
  'Beam',
  { position: sweep },
  group(line([-80, 0], [80, 0]), stroke(Colors.orange100, 6)),
  group(rectangle([0, 0], [152, 24], 12), fill(Colors.orange100, 16)),
)

const paper = shapeLayer(
  'Paper',
  { position: MIDDLE },
  group(line([-44, -50], [-20, -50]), line([-32, -62], [-32, -38]), stroke(Colors.green100, 8)),
  group(line([2, -58], [42, -58]), line([2, -42], [26, -42]), stroke(Colors.astonGreen20, 6)),
  group(
    line([-44, -10], [42, -10]),
    line([-44, 12], [42, 12]),
    line([-44, 34], [14, 34]),
    stroke(Colors.deepGreen20, 7),
  ),
  group(line([6, 64], [16, 54], [22, 64], [32, 57], [42, 61]), stroke(Colors.astonGreen100, 4)),
  group(rectangle([0, 0], [132, 172], 14), stroke(Colors.astonGreen100, 5), fill(Colors.white)),
)

/** A closed, round outline through points at these distances from the middle. */
function blob(...radii: number[]) {
  const around = (reach: (radius: number) => number, turn: number) =>
    radii.map((radius, index) => {
      const angle = (2 * Math.PI * index) / radii.length + turn
      return [reach(radius) * Math.cos(angle), reach(radius) * Math.sin(angle)]
    })
  const handle = (radius: number) => radius * 0.36
  return {
    c: true,
    v: around(radius => radius, 0),
    i: around(handle, -Math.PI / 2),
    o: around(handle, Math.PI / 2),
  }
}

const atRest = () => blob(146, 132, 148, 134, 146, 130)
const breathing = moving(
  [0, atRest()],
  [383.3, blob(132, 148, 132, 148, 130, 146)],
  [766.6, atRest()],
  [767, atRest()],
)

/** The wait for an upload: a beam passes over a sheet of paper, before a shape that slowly breathes. */
export const analysingAnimation = animation({
  name: 'Flow 3',
  size: SIZE,
  lastFrame: LAST_FRAME,
  framesPerSecond: 120,
  layers: [
    {
      ty: 0,
      nm: 'Mask group',
      w: SIZE,
      h: SIZE,
      ks: placed({ anchor: still([75, 75]), position: still([75, 75]) }),
      layers: [beam, paper],
    },
    shapeLayer('Vector', { position: MIDDLE }, group(path(breathing), fill(Colors.deepGreen10))),
  ],
})
