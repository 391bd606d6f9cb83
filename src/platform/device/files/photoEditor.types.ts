import type { Size } from './largestMiddlePart'

/** In whole pixels, and within the photo. */
export type PhotoPart = Size & { x: number; y: number }

/** Clockwise. */
export type Turn = 90 | 270

/** Turning happens again and again, and each time loses a little. */
export const TURNED_QUALITY = 0.92

/** Each edit writes a JPEG copy and gives its address; the photo itself stays as it is. */
export type PhotoEditor = {
  /** In pixels, the way up that the photo is shown. */
  measure(uri: string): Promise<Size>
  rotate(uri: string, degrees: Turn): Promise<string>
  /** `quality` is 0 to 1. */
  crop(uri: string, part: PhotoPart, result: Size & { quality: number }): Promise<string>
}
