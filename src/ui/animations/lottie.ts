import { Colors } from '@/ui/kit/colors'

// The parts of our own animations, in the short names of the Lottie format. In each shape the kind, `ty`, has to come
// first for Android's player.

type Point = [x: number, y: number]

export const still = (value: unknown) => ({ a: 0, k: value })

export type Key = [frame: number, value: unknown]

export const keyed = (pace: object, keys: Key[]) => ({
  a: 1,
  k: keys.map(([t, value]) => ({ t, s: Array.isArray(value) ? value : [value], ...pace })),
})

/** A value that eases from one key frame to the next. */
export const moving = (...keys: Key[]) => keyed({ o: { x: 0.4, y: 0 }, i: { x: 0.4, y: 1 } }, keys)

/** A value that moves evenly from one key frame to the next. */
export const gliding = (...keys: Key[]) => keyed({ o: { x: 0.2, y: 0.2 }, i: { x: 0.8, y: 0.8 } }, keys)

type Value = ReturnType<typeof still>

/** Scale and opacity are in percent, the rotation in degrees. */
type Placing = {
  /** The name of another layer. This one moves with it. */
  parent?: string
  anchor?: Value
  position?: Value
  scale?: Value
  rotation?: Value
  opacity?: Value
}

export const placed = ({ anchor, position, scale, rotation, opacity }: Placing = {}) => ({
  a: anchor ?? still([0, 0]),
  p: position ?? still([0, 0]),
  s: scale ?? still([100, 100]),
  r: rotation ?? still(0),
  o: opacity ?? still(100),
})

const channels = (color: string) => [1, 3, 5].map(at => parseInt(color.slice(at, at + 2), 16) / 255)

const paint = (color: string) => still([...channels(color), 1])

export const fill = (color: string, opacity = 100) => ({ ty: 'fl', c: paint(color), o: still(opacity), r: 1 })

const evenly = (colors: string[]) => colors.map((_, index) => index / (colors.length - 1))

/** The places of the colours go from 0 to 1. Where two outlines cover each other there is a hole. */
export const gradientFill = (from: Point, to: Point, colors: string[], places = evenly(colors)) => ({
  ty: 'gf',
  o: still(100),
  r: 2,
  t: 1,
  s: still(from),
  e: still(to),
  g: {
    p: colors.length,
    k: still(colors.flatMap((color, index) => [places[index], ...channels(color)])),
  },
})

/** A line with round ends and corners. */
export const stroke = (color: string, width: number) => ({
  ty: 'st',
  c: paint(color),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
})

/** Draws only this part of the lines before it, in percent. */
export const drawnUpTo = (end: Value) => ({ ty: 'tm', s: still(0), e: end, o: still(0), m: 1 })

export const circle = (diameter: number, centre: Point = [0, 0]) => ({
  ty: 'el',
  d: 1,
  p: still(centre),
  s: still([diameter, diameter]),
})

export const rectangle = (centre: Point, size: Point, radius: number) => ({
  ty: 'rc',
  d: 1,
  p: still(centre),
  s: still(size),
  r: still(radius),
})

/** The browser's player changes an outline while it draws it, so don't use an outline or a part of one twice. */
export const path = (outline: Value) => ({ ty: 'sh', ks: outline })

export function line(...points: Point[]) {
  const straight = () => points.map(() => [0, 0])
  return path(still({ c: false, v: points, i: straight(), o: straight() }))
}

/** Shapes, followed by their paint. */
export const group = (...items: object[]) => ({ ty: 'gr', it: [...items, { ty: 'tr', ...placed() }] })

export type Layer = {
  nm: string
  parent?: string
  /** The layers of a composition. */
  layers?: Layer[]
  [field: string]: unknown
}

const layer = (kind: number, name: string, placing: Placing) => ({
  ty: kind,
  nm: name,
  parent: placing.parent,
  ks: placed(placing),
})

/** Earlier layers, and earlier groups in a layer, lie above later ones. */
export const shapeLayer = (name: string, placing: Placing, ...groups: object[]) => ({
  ...layer(4, name, placing),
  shapes: groups,
})

/** An invisible layer. It moves all layers that name it as their parent. */
export const nullLayer = (name: string, placing: Placing) => layer(3, name, placing)

const SPACE = 20_000
const MIDDLE = [SPACE / 2, SPACE / 2]

/** Layers that are moved, faded or masked as one. They are drawn around 0, 0, and nothing cuts them off. */
export const composition = (name: string, placing: Placing, ...layers: Layer[]) => ({
  ...layer(0, name, { anchor: still(MIDDLE), ...placing }),
  w: SPACE,
  h: SPACE,
  layers: [
    ...layers.map(each => ({ ...each, parent: each.parent ?? 'Middle' })),
    nullLayer('Middle', { position: still(MIDDLE) }),
  ],
})

/** Shows a layer only inside the mask. */
export const seenThrough = (mask: Layer, seen: Layer) => [
  { ...mask, td: 1 },
  { ...seen, tt: 1 },
]

type Gradient = { size: Point; from: Point; to: Point; colors: string[] }

/** An area in colours that blend into each other: a painted rectangle, cut out along the outlines. */
export const gradientArea = (name: string, placing: Placing, outlines: object[], gradient: Gradient) =>
  composition(
    name,
    placing,
    ...seenThrough(
      shapeLayer('Outline', {}, group(...outlines, fill(Colors.white))),
      composition(
        'Colours',
        {},
        shapeLayer(
          'Rectangle',
          {},
          group(
            rectangle([0, 0], gradient.size, 0),
            gradientFill(gradient.from, gradient.to, gradient.colors),
          ),
        ),
      ),
    ),
  )

type Animation = {
  name: string
  /** The side of a square, or width and height. */
  size: number | readonly [width: number, height: number]
  /** 60 frames take a second, unless `framesPerSecond` says otherwise. */
  lastFrame: number
  framesPerSecond?: number
  layers: Layer[]
}

/** The whole Lottie document. */
export function animation({ name, size, lastFrame, framesPerSecond = 60, layers }: Animation) {
  const [width, height] = typeof size === 'number' ? [size, size] : size
  const assets: { id: string; layers: object[] }[] = []

  /** Puts a composition's layers among the document's assets, and gives their id. */
  function fileAsset(parts: Layer[]) {
    const asset = { id: String(assets.length + 1), layers: [] as object[] }
    assets.push(asset)
    asset.layers = lasting(parts)
    return asset.id
  }

  /** Shows the layers from the first frame to the last. */
  const lasting = (all: Layer[]): object[] =>
    all.map(({ parent, layers: parts, ...others }, index) => ({
      ...others,
      ...(parts && { refId: fileAsset(parts) }),
      ...(parent && { parent: all.findIndex(each => each.nm === parent) + 1 }),
      ind: index + 1,
      ip: 0,
      op: lastFrame,
      st: 0,
    }))

  return {
    v: '5.7.5',
    nm: name,
    ddd: 0,
    fr: framesPerSecond,
    ip: 0,
    op: lastFrame,
    w: width,
    h: height,
    layers: lasting(layers),
    assets,
  }
}
