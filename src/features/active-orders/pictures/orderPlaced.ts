import { contour, ground, shining, stateAnimation } from '@/features/active-orders/pictures/parts'
import {
  circle,
  drawnUpTo,
  fill,
  group,
  line,
  moving,
  nullLayer,
  rectangle,
  shapeLayer,
  still,
  stroke,
} from '@/ui/animations/lottie'
import { Colors } from '@/ui/kit/colors'

/** The seal of a placed order turns over, and is ticked again. */
export const orderPlaced = stateAnimation(
  300,
  shapeLayer(
    'Tick',
    { parent: 'Seal' },
    group(
      line([-34, 2], [-10, 26], [36, -24]),
      drawnUpTo(moving([64, 100], [66, 0], [84, 0], [120, 100])),
      stroke(Colors.white, 20),
    ),
  ),
  ...shining('Disc', 'Seal', () => circle(172), {
    from: [-60, -80],
    to: [60, 80],
    colors: [Colors.green80, Colors.deepGreen100],
  }),
  nullLayer('Seal', {
    parent: 'Sheet',
    position: still([94, 100]),
    scale: moving([40, [100, 100]], [65, [0, 106]], [90, [112, 112]], [108, [100, 100]]),
  }),
  ...shining('Clip', 'Sheet', () => rectangle([0, -158], [112, 48], 20), {
    from: [-50, -180],
    to: [50, -130],
    colors: [Colors.orange60, Colors.orange100],
  }),
  shapeLayer(
    'Writing',
    { parent: 'Sheet' },
    group(circle(26, [-70, -86]), circle(26, [-70, -34]), circle(26, [-70, 18]), fill(Colors.orange60)),
    group(
      line([-32, -86], [74, -86]),
      line([-32, -34], [74, -34]),
      line([-32, 18], [0, 18]),
      stroke(Colors.deepGreen20, 18),
    ),
  ),
  shapeLayer(
    'Paper',
    { parent: 'Sheet' },
    group(rectangle([0, 0], [236, 312], 30), contour(), fill(Colors.white)),
  ),
  nullLayer('Sheet', { parent: 'Picture', position: still([-16, 4]) }),
  ground(Colors.orange10),
)
