// What an animation of our own is written with, in the short names of the Lottie format. Android's player wants to
// meet a shape's kind, `ty`, before anything else.

type Point = [x: number, y: number]

export const still = (value: unknown) => ({ a: 0, k: value })

const EASED = { o: { x: 0.4, y: 0 }, i: { x: 0.4, y: 1 } }

/** A value that eases from one frame's to the next. */
export const moving = (...keys: [frame: number, value: unknown][]) => ({
  a: 1,
  k: keys.map(([t, value]) => ({ t, s: Array.isArray(value) ? value : [value], ...EASED })),
})

type Value = ReturnType<typeof still>

/** Scale and opacity are in percent, the rotation in degrees. */
type Placing = { anchor?: Value; position?: Value; scale?: Value; rotation?: Value; opacity?: Value }

export const placed = ({ anchor, position, scale, rotation, opacity }: Placing = {}) => ({
  a: anchor ?? still([0, 0]),
  p: position ?? still([0, 0]),
  s: scale ?? still([100, 100]),
  r: rotation ?? still(0),
  o: opacity ?? still(100),
})

const paint = (color: string) =>
  still([...[1, 3, 5].map(at => parseInt(color.slice(at, at + 2), 16) / 255), 1])

export const fill = (color: string, opacity = 100) => ({ ty: 'fl', c: paint(color), o: still(opacity), r: 1 })

/** With round ends and corners. */
export const stroke = (color: string, width: number) => ({
  ty: 'st',
  c: paint(color),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
})

/** Draws the lines before it only this far, in percent. */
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

/** The browser's player rewrites an outline where it stands, so no outline or part of one may be used twice. */
export const path = (outline: Value) => ({ ty: 'sh', ks: outline })

export function line(...points: Point[]) {
  const straight = () => points.map(() => [0, 0])
  return path(still({ c: false, v: points, i: straight(), o: straight() }))
}

/** Shapes, followed by what they are painted with. */
export const group = (...items: object[]) => ({ ty: 'gr', it: [...items, { ty: 'tr', ...placed() }] })

/** Earlier layers, and earlier groups in a layer, lie above later ones. */
export const shapeLayer = (name: string, placing: Placing, ...groups: object[]) => ({
  ty: 4,
  nm: name,
  ks: placed(placing),
  shapes: groups,
})

/** Shows the layers from the first frame to this one. */
const lasting = (lastFrame: number, layers: object[]) =>
  layers.map((layer, index) => ({ ...layer, ind: index + 1, ip: 0, op: lastFrame, st: 0 }))

type Animation = {
  name: string
  /** Of a square, or its width and height. */
  size: number | readonly [width: number, height: number]
  /** 60 of them take a second, unless it says otherwise. */
  lastFrame: number
  framesPerSecond?: number
  /** Layers that others show by their id. */
  assets?: { id: string; layers: object[] }[]
  layers: object[]
}

/** The whole document. */
export function animation(props: Animation) {
  const { name, size, lastFrame, framesPerSecond = 60, assets = [], layers } = props
  const [width, height] = typeof size === 'number' ? [size, size] : size
  return {
    v: '5.7.4',
    nm: name,
    fr: framesPerSecond,
    ip: 0,
    op: lastFrame,
    w: width,
    h: height,
    assets: assets.map(asset => ({ ...asset, layers: lasting(lastFrame, asset.layers) })),
    layers: lasting(lastFrame, layers),
  }
}
