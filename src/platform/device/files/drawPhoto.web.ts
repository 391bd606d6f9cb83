import { addressOf } from './fileAddresses.web'
import type { Size } from './largestMiddlePart'

/** Makes a JPEG file of the picture that `draw` draws, and gives its address. */
export async function drawPhoto(
  { width, height }: Size,
  quality: number,
  draw: (canvas: OffscreenCanvasRenderingContext2D) => void,
): Promise<string> {
  const canvas = new OffscreenCanvas(width, height)
  draw(canvas.getContext('2d')!)
  return addressOf(await canvas.convertToBlob({ type: 'image/jpeg', quality }))
}
