import {
  animation,
  circle,
  fill,
  gradientArea,
  group,
  line,
  nullLayer,
  rectangle,
  shapeLayer,
  still,
  stroke,
  type Layer,
} from '@/ui/animations/lottie'
import { Colors } from '@/ui/kit/colors'

export const INK = Colors.astonGreen100

/** The dark line around every larger thing in these pictures. */
export const contour = () => stroke(INK, 11)

/** The picture of an order's state. Layers whose parent is "Picture" are drawn around its middle. */
export const stateAnimation = (lastFrame: number, ...layers: Layer[]) =>
  animation({
    name: 'Comp 1',
    size: 500,
    framesPerSecond: 100,
    lastFrame,
    layers: [...layers, nullLayer('Picture', { position: still([250, 250]) })],
  })

export const ground = (color: string) =>
  shapeLayer('Ground', { parent: 'Picture' }, group(circle(480), fill(color)))

type Colours = Omit<Parameters<typeof gradientArea>[3], 'size'>

/** A thing in colours that blend into each other, with its contour. It moves with the layer `parent`. */
export const shining = (name: string, parent: string, drawShape: () => object, colours: Colours) => [
  shapeLayer(`${name}, contour`, { parent }, group(drawShape(), contour())),
  gradientArea(name, { parent }, [drawShape()], { size: [400, 400], ...colours }),
]

/** A finished report. Layers on its lower right corner have the layer "Report" as their parent. */
export const report = () => [
  shapeLayer(
    'Writing',
    { parent: 'Report' },
    group(line([-82, -95], [-73, -86], [-57, -105]), stroke(Colors.white, 9)),
    group(rectangle([-70, -96], [56, 56], 16), fill(Colors.green80)),
    group(line([-18, -112], [78, -112]), line([-18, -78], [40, -78]), stroke(Colors.deepGreen20, 16)),
    group(line([-88, -30], [-36, -30]), line([-88, 8], [-58, 8]), stroke(Colors.deepGreen20, 16)),
  ),
  shapeLayer(
    'Paper',
    { parent: 'Report' },
    group(rectangle([0, 0], [256, 324], 30), contour(), fill(Colors.white)),
  ),
  nullLayer('Report', { parent: 'Picture', position: still([-26, -4]) }),
]
