/*
 * Builds a 210-frame Lottie picture in which three lines are written on a sheet and a round seal
 * then pops up and gets its tick. Layers go from front to back: the seal covers the sheet, and the
 * ground lies behind both. The last line is finished at frame 62, so the seal can start at 70.
 */
import {
  animation,
  circle,
  drawnUpTo,
  fill,
  group,
  line,
  moving,
  rectangle,
  shapeLayer,
  still,
  stroke,
} from '@/ui/animations/lottie'
import { Colors } from '@/ui/kit/colors'

const WIDTH = 180
const HEIGHT = 240
const SHEET = [WIDTH / 2 - 6, HEIGHT / 2]

/**
 * A row takes 24 frames. Starting at 6, 22 and 38, the next one sets off 8 frames before the
 * previous one ends.
 */
const row = (y: number, from: number) =>
  group(
    line([-30, y], [34, y]),
    drawnUpTo(moving([from, 0], [from + 24, 100])),
    stroke(Colors.deepGreen20, 9),
  )

/** An order is written, row by row, and sealed. */
export const orderPlacedAnimation = animation({
  name: 'Order placed',
  size: [WIDTH, HEIGHT],
  lastFrame: 210,
  layers: [
    shapeLayer(
      'Seal',
      { position: still([132, 176]), scale: moving([70, [0, 0]], [92, [112, 112]], [104, [100, 100]]) },
      group(
        line([-14, 1], [-4, 11], [15, -10]),
        drawnUpTo(moving([92, 0], [112, 100])),
        stroke(Colors.white, 8),
      ),
      group(circle(68), stroke(Colors.white, 6), fill(Colors.green100)),
    ),
    shapeLayer(
      'Order',
      { position: still(SHEET) },
      group(rectangle([0, -78], [52, 20], 8), fill(Colors.orange100)),
      row(-36, 6),
      row(-8, 22),
      row(20, 38),
      group(rectangle([0, 0], [124, 156], 16), stroke(Colors.astonGreen100, 5), fill(Colors.white)),
    ),
    shapeLayer('Ground', { position: still([90, 120]) }, group(circle(176), fill(Colors.orange10))),
  ],
})
