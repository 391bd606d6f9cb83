/*
 * Puts a lock in front of the shared report and shakes it twice in three seconds. Sign, body and
 * shackle hang on "Lock", so one rotation turns them together. The body is listed before the
 * shackle and hides its lower ends. The sign's stroke of 13 shrinks to about 11 at 84 percent, the
 * width of the contours.
 */
import { contour, ground, INK, report, stateAnimation } from '@/features/active-orders/pictures/parts'
import { rupee } from '@/features/active-orders/pictures/paymentPending'
import {
  fill,
  group,
  moving,
  nullLayer,
  rectangle,
  shapeLayer,
  still,
  stroke,
  type Key,
} from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

/**
 * Turns in degrees, 9 frames apart: a shake from frame 60 ends at 105. It begins and ends at 0, so
 * the lock hangs straight between shakes.
 */
const SHAKE = [0, -8, 8, -6, 5, 0]

/** A finished report behind a lock that opens for a payment. */
export const unpaidReports = stateAnimation(
  300,
  shapeLayer(
    'Sign',
    { parent: 'Lock', scale: still([84, 84]), position: still([0, 44]) },
    group(...rupee(), stroke(INK, 13)),
  ),
  shapeLayer(
    'Body',
    { parent: 'Lock' },
    group(rectangle([0, 44], [176, 140], 34), contour(), fill(Colors.orange80)),
  ),
  shapeLayer(
    'Shackle',
    { parent: 'Lock' },
    group(outline('M-48-20V-50C-48-78-28-98 0-98C28-98 48-78 48-50V-20'), stroke(Colors.white, 14)),
    group(outline('M-48-20V-50C-48-78-28-98 0-98C28-98 48-78 48-50V-20'), stroke(INK, 36)),
  ),
  nullLayer('Lock', {
    parent: 'Report',
    position: still([76, 66]),
    rotation: moving(...[60, 190].flatMap(start => SHAKE.map((turn, step): Key => [start + step * 9, turn]))),
  }),
  ...report(),
  ground(Colors.green10),
)
