import type { Size } from '@/platform/device/files/largestMiddlePart'
import type { PhotoPart } from '@/platform/device/files/photoEditor.types'

export type Point = { x: number; y: number }

/** How much a picture is enlarged, and how far its middle lies from the middle of the frame. */
export type Zoom = Point & { scale: number }

/** In points. `picture` is its size before it is enlarged, and no smaller than `frame`. */
export type Stage = { picture: Size; frame: Size }

export const NO_ZOOM: Zoom = { scale: 1, x: 0, y: 0 }

const LARGEST_SCALE = 5

function within(value: number, least: number, most: number) {
  'worklet'
  return Math.min(Math.max(value, least), most)
}

/** Moves the picture, but only as far as it still fills the frame. */
export function moved({ scale, x, y }: Zoom, by: Point, { picture, frame }: Stage): Zoom {
  'worklet'
  const reachX = (picture.width * scale - frame.width) / 2
  const reachY = (picture.height * scale - frame.height) / 2
  return { scale, x: within(x + by.x, -reachX, reachX), y: within(y + by.y, -reachY, reachY) }
}

/** Enlarges the picture. The point at `focus`, measured from the frame's middle, stays where it is. */
export function enlarged(zoom: Zoom, factor: number, focus: Point, stage: Stage): Zoom {
  'worklet'
  const scale = within(zoom.scale * factor, 1, LARGEST_SCALE)
  const growth = scale / zoom.scale - 1
  return moved({ ...zoom, scale }, { x: (zoom.x - focus.x) * growth, y: (zoom.y - focus.y) * growth }, stage)
}

/** The photo's pixels that show in the frame. */
export function partInFrame({ scale, x, y }: Zoom, { picture, frame }: Stage, photo: Size): PhotoPart {
  const pixelsPerPoint = photo.width / (picture.width * scale)
  // Android refuses a part that reaches over the edge by a single pixel.
  const along = (side: keyof Size, shift: number) => {
    const length = within(Math.round(frame[side] * pixelsPerPoint), 1, photo[side])
    const start = Math.round((photo[side] - length) / 2 - shift * pixelsPerPoint)
    return { start: within(start, 0, photo[side] - length), length }
  }
  const [across, down] = [along('width', x), along('height', y)]
  return { x: across.start, y: down.start, width: across.length, height: down.length }
}
