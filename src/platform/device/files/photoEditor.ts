import {
  ImageManipulator,
  SaveFormat,
  type ImageManipulatorContext,
  type ImageRef,
} from 'expo-image-manipulator'
import { TURNED_QUALITY, type PhotoEditor } from './photoEditor.types'

/** Frees the pixels at once. They take tens of megabytes, and the garbage collector comes late. */
async function withPixels<Result>(edit: ImageManipulatorContext, read: (photo: ImageRef) => Promise<Result>) {
  let photo: ImageRef | undefined
  try {
    photo = await edit.renderAsync()
    return await read(photo)
  } finally {
    photo?.release()
    edit.release()
  }
}

/** Writes an edited photo as a JPEG file. */
export const saveEdit = (edit: ImageManipulatorContext, compress: number) =>
  withPixels(edit, photo => photo.saveAsync({ compress, format: SaveFormat.JPEG }))

export const photoEditor: PhotoEditor = {
  measure: async uri =>
    withPixels(ImageManipulator.manipulate(uri), async ({ width, height }) => ({ width, height })),
  rotate: async (uri, degrees) =>
    (await saveEdit(ImageManipulator.manipulate(uri).rotate(degrees), TURNED_QUALITY)).uri,
  async crop(uri, part, { width, height, quality }) {
    const cut = { originX: part.x, originY: part.y, width: part.width, height: part.height }
    return (await saveEdit(ImageManipulator.manipulate(uri).crop(cut).resize({ width, height }), quality)).uri
  },
}
