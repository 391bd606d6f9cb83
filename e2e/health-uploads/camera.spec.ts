/*
 * Takes photos with the camera, edits them and uploads the result, and covers a camera that is
 * refused first and allowed later. The test picture has a different colour in each corner, so one
 * string of four colours tells how a photo is turned and what a crop has kept. Both tests begin to
 * watch the camera streams before they open the app, and both end by expecting that none is left
 * open.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { openCamera, takePhoto, waitForLivePicture, watchStreams } from '../support/camera'

const UPLOAD = { path: '/prescription/upload/' }

/** The size of a picture, and the colour near each of its corners, in reading order. */
const lookAt = (page: Page, address: string) =>
  page.evaluate(async address => {
    const picture = await createImageBitmap(await (await fetch(address)).blob())
    const { width, height } = picture
    const canvas = new OffscreenCanvas(width, height).getContext('2d')!
    canvas.drawImage(picture, 0, 0)
    const colourAt = (x: number, y: number) => {
      // A channel counts as on above 128. Blue is asked first, so (20, 30, 200) is blue; red with
      // green, as in (250, 240, 10), is yellow; without blue and red the answer is green, even for
      // black.
      const [red, green, blue] = [...canvas.getImageData(x * width, y * height, 1, 1).data].map(
        one => one > 128,
      )
      return blue ? 'blue' : red && green ? 'yellow' : red ? 'red' : 'green'
    }
    // The rows are the outer loop, which gives the reading order. In a picture 2000 wide the
    // columns read are x = 200 and x = 1800.
    return { width, height, corners: [0.1, 0.9].flatMap(y => [0.1, 0.9].map(x => colourAt(x, y))).join(' ') }
  }, address)

test('a photo is retaken, turned and cropped, and the edited one is uploaded', async ({
  app,
  page,
  company,
}) => {
  const openStreams = await watchStreams(page)
  const photo = page.getByRole('img', { name: 'Photo 1 of 1' }).locator('img')
  const address = async () => (await photo.getAttribute('src'))!
  // A picture that can't be fetched or decoded gives undefined instead of an error, so that a poll
  // tries again while the app swaps one address for the next.
  const corners = async () => (await lookAt(page, await address()).catch(() => undefined))?.corners
  await app.open({ as: 'returning' })
  await openCamera(page)
  await waitForLivePicture(page)
  await app.expectAccessible()
  await takePhoto(page)
  await expect.poll(corners).toBe('red green blue yellow')
  await expect.poll(openStreams).toBe(0)
  await app.expectAccessible()

  await test.step('the wheel enlarges it', async () => {
    const { width } = (await photo.boundingBox())!
    await photo.hover()
    await page.mouse.wheel(0, -600)
    await expect.poll(async () => (await photo.boundingBox())!.width).toBeGreaterThan(1.5 * width)
  })

  await button(page, 'Rotate left').tap()
  // A quarter turn to the left brings the right column, green over yellow, to the top row, and the
  // left column, red over blue, to the bottom row.
  await expect.poll(corners).toBe('green yellow red blue')

  await test.step('a photo that is gone cannot be turned', async () => {
    await page.evaluate(gone => URL.revokeObjectURL(gone), await address())
    // The listener has to be in place before the tap. An alert holds up the page until it is
    // accepted, so that happens here and not after the tap.
    const told = page.waitForEvent('dialog').then(async alert => {
      await alert.accept()
      return alert.message()
    })
    await button(page, 'Rotate left').tap()
    expect(await told).toBe('Error\n\nFailed to rotate the image.')
  })

  await button(page, 'Retake').tap()
  await takePhoto(page)
  await expect.poll(corners).toBe('red green blue yellow')
  await button(page, 'Rotate right').tap()
  await expect.poll(corners).toBe('blue red yellow green')

  await button(page, 'Crop').tap()
  const underFrame = page.getByRole('img', { name: 'Photo to crop' })
  await expect(underFrame).toBeVisible()
  await app.expectAccessible()
  // Moves the picture so that its left half lies under the frame.
  const { x } = (await underFrame.boundingBox())!
  await page.mouse.move(40, 350)
  await page.mouse.down()
  await page.mouse.move(340, 350, { steps: 10 })
  await page.mouse.up()
  await expect.poll(async () => (await underFrame.boundingBox())!.x).toBeGreaterThan(x + 200)
  await button(page, 'Done').tap()
  // The photo was turned to blue red over yellow green. Its left half has only blue above and
  // yellow below, so both columns now read the same.
  await expect.poll(corners).toBe('blue blue yellow yellow')
  // The bytes are read before the upload, while the photo is still on the screen, and are compared
  // later with the stored file byte for byte.
  const edited = await page.evaluate(
    async address => [...new Uint8Array(await (await fetch(address)).arrayBuffer())],
    await address(),
  )

  const answered = page.waitForResponse(
    answer => answer.url().endsWith(UPLOAD.path) && answer.status() === 201,
  )
  await button(page, 'Upload').tap()
  await expect(page.getByText('How would you like to connect?')).toBeVisible()
  const { file_url: kept } = await (await answered).json()
  expect(Buffer.from(await (await fetch(kept)).arrayBuffer()).equals(Buffer.from(edited))).toBe(true)
  expect(await lookAt(page, kept)).toEqual({ width: 2000, height: 3000, corners: 'blue blue yellow yellow' })
  expect(company.log.find(UPLOAD)).toHaveLength(1)
  expect(await openStreams()).toBe(0)
})

test('the camera is refused, and allowed later @full-browser', async ({ app, page, context }) => {
  const openStreams = await watchStreams(page)
  // Grants the position. The browser then refuses everything else.
  await app.open({ as: 'returning' })
  await openCamera(page)
  await expect(page.getByText('Please grant camera permission from settings')).toBeVisible()
  await app.expectAccessible()
  await button(page, 'Go Back').tap()

  await context.grantPermissions(['camera'])
  await openCamera(page)
  await waitForLivePicture(page)
  expect(await openStreams()).toBe(1)
  await button(page, 'Cancel').tap()
  await expect(app.tab('Home')).toBeVisible()
  await expect.poll(openStreams).toBe(0)
})
