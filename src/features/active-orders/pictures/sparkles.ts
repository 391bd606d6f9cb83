/*
 * Builds a loop of 150 frames without the shared frame of the order pictures, so positions count
 * from the corner of a 100 by 100 square.
 */
import { animation, fill, group, moving, shapeLayer, still } from '@/ui/animations/lottie'
import { outline } from '@/ui/animations/outline'
import { Colors } from '@/ui/kit/colors'

/**
 * `brightest` has to lie between 0 and 105, because the dimmest moment follows 45 frames later and
 * must come before 150. With 75 the keys are 0, 75, 120 and 150.
 */
const star = (name: string, at: number[], size: number, brightest: number) =>
  shapeLayer(
    name,
    {
      position: still(at),
      scale: moving(
        [0, [size, size]],
        [brightest, [size * 1.25, size * 1.25]],
        [brightest + 45, [size * 0.6, size * 0.6]],
        [150, [size, size]],
      ),
    },
    group(
      outline('M0-30C4-10 10-4 30 0C10 4 4 10 0 30C-4 10-10 4-30 0C-10-4-4-10 0-30Z'),
      fill(Colors.white),
    ),
  )

/** Two stars that twinkle in turn, for a button. */
export const sparkles = animation({
  name: 'Sparkles',
  size: 100,
  lastFrame: 150,
  layers: [star('Star', [42, 58], 110, 20), star('Small star', [78, 22], 56, 75)],
})
