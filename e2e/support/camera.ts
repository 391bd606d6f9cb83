import type { Page } from '@playwright/test'
import { existsSync, mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'

const SCENE = { width: 360, height: 640 }
/** The brightness and the two colour values of each quarter, in reading order. */
const QUARTERS = { red: [81, 90, 240], green: [145, 54, 34], blue: [41, 240, 110], yellow: [210, 16, 146] }

/** A film that shows one picture with four colours. They show how a photo was turned and cut. */
function writeScene(): string {
  const file = path.join(__dirname, '../../.cache/four-colours.y4m')
  if (existsSync(file)) return file
  const colours = Object.values(QUARTERS)
  const planes = [1, 2, 2].map((coarseness, plane) => {
    const [width, height] = [SCENE.width / coarseness, SCENE.height / coarseness]
    const quarter = (at: number) => (at % width < width / 2 ? 0 : 1) + (at < (width * height) / 2 ? 0 : 2)
    return Uint8Array.from({ length: width * height }, (_, at) => colours[quarter(at)]![plane]!)
  })
  const head = `YUV4MPEG2 W${SCENE.width} H${SCENE.height} F10:1 Ip A1:1 C420jpeg\nFRAME\n`
  mkdirSync(path.dirname(file), { recursive: true })
  writeFileSync(file, Buffer.concat([Buffer.from(head), ...planes]))
  return file
}

/** Settings for Chromium: a camera that sees this picture. */
export const FAKE_CAMERA = [
  '--use-fake-device-for-media-stream',
  `--use-file-for-fake-video-capture=${writeScene()}`,
]
/**
 * The headless shell can't ask for permission, and needs this setting to give a camera. Use the full browser for a
 * journey about the permission.
 */
export const UNASKED_CAMERA = [...FAKE_CAMERA, '--use-fake-ui-for-media-stream']

/** Opens the camera from the home page, by way of the prescription's sheet. */
export async function openCamera(page: Page) {
  await page.getByRole('button', { name: 'Upload Prescription' }).tap()
  await page.getByRole('button', { name: 'Take a Photo' }).tap()
}

export const waitForLivePicture = (page: Page) =>
  page.waitForFunction(
    () => (document.querySelector('video')?.readyState ?? 0) >= HTMLMediaElement.HAVE_CURRENT_DATA,
  )

/** Takes a photo, which leads from the camera to the preview. */
export async function takePhoto(page: Page) {
  await waitForLivePicture(page)
  await page.getByRole('button', { name: 'Take photo', exact: true }).tap()
  await page.getByRole('button', { name: 'Retake' }).waitFor()
}

/** Returns a function that counts the camera's open streams. Call this before the app opens. */
export async function watchStreams(page: Page) {
  await page.addInitScript(() => {
    const { mediaDevices } = navigator
    const open = mediaDevices.getUserMedia.bind(mediaDevices)
    const tracks: MediaStreamTrack[] = []
    mediaDevices.getUserMedia = async wishes => {
      const stream = await open(wishes)
      tracks.push(...stream.getTracks())
      return stream
    }
    Object.defineProperty(window, 'openStreams', {
      get: () => tracks.filter(({ readyState }) => readyState === 'live').length,
    })
  })
  return () => page.evaluate(() => Reflect.get(window, 'openStreams') as number)
}
