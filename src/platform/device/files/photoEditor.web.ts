import { drawPhoto } from './drawPhoto.web'
import { TURNED_QUALITY, type PhotoEditor } from './photoEditor.types'

async function withPixels<Result>(uri: string, read: (photo: ImageBitmap) => Promise<Result>) {
  const photo = await createImageBitmap(await (await fetch(uri)).blob())
  return read(photo).finally(() => photo.close())
}

export const photoEditor: PhotoEditor = {
  measure: uri => withPixels(uri, async ({ width, height }) => ({ width, height })),
  rotate: (uri, degrees) =>
    withPixels(uri, photo =>
      drawPhoto({ width: photo.height, height: photo.width }, TURNED_QUALITY, canvas => {
        canvas.translate(photo.height / 2, photo.width / 2)
        canvas.rotate((degrees * Math.PI) / 180)
        canvas.drawImage(photo, -photo.width / 2, -photo.height / 2)
      }),
    ),
  crop: (uri, { x, y, width, height }, result) =>
    withPixels(uri, photo =>
      drawPhoto(result, result.quality, canvas =>
        canvas.drawImage(photo, x, y, width, height, 0, 0, result.width, result.height),
      ),
    ),
}
