import type { Size } from './largestMiddlePart'

/** In whole pixels, and within the photo. */
export type PhotoPart = Size & { x: number; y: number }

/** Clockwise. */
export type Turn = 90 | 270

/** A photo may be turned several times, and loses a little quality each time. */
export const TURNED_QUALITY = 0.92

/** Each edit writes a JPEG copy and gives its address; the photo itself stays as it is. */
export type PhotoEditor = {
  /** In pixels, as the photo is shown. */
  measure(uri: string): Promise<Size>
  rotate(uri: string, degrees: Turn): Promise<string>
  /** `quality` is 0 to 1. */
  crop(uri: string, part: PhotoPart, result: Size & { quality: number }): Promise<string>
}
