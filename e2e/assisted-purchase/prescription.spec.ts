import { expect, test } from '../support/app'
import { button } from '../support/button'
import { takePhoto } from '../support/camera'
import {
  chatText,
  download,
  helpEventNames,
  holdBack,
  LEAD,
  numberField,
  PDF,
  pick,
  pressIn,
  pullDown,
  sheet,
  UPLOAD,
} from './helpSteps'

const PICTURE = {
  name: 'scan.png',
  mimeType: 'image/png',
  buffer: Buffer.from('\x89PNG\r\n\x1a\n\x00\xff', 'latin1'),
}
const WITH_PRESCRIPTION = "Hi, I need some support. Can you help me? Here's my prescription "

test('a PDF leads to a call back, of which the control page tells', async ({
  app,
  page,
  context,
  company,
}) => {
  await app.open({ as: 'returning' })
  await button(page, 'Upload Prescription').tap()
  await expect(sheet(page, 'sources')).toBeVisible()
  await app.expectAccessible()
  await pick(page, 'Upload PDF', PDF)
  await expect(sheet(page, 'channels')).toBeVisible()
  await app.expectAccessible()
  await pressIn(page, 'channels', 'Order on Call')
  await expect(sheet(page, 'form')).toContainText(`Prescription Attached${PDF.name}`)
  await app.expectAccessible()
  await pressIn(page, 'form', 'Place Request')

  await expect
    .poll(() => helpEventNames(app))
    .toEqual([
      'assisted_purchase_impression_hp',
      'prescription_upload_ap_clicked',
      'prescription_upload_options_ap_view',
      'prescription_upload_ap_upload_pdf_clicked',
      'prescription_upload_ap_prescription_uploaded',
      'prescription_upload_ap_connection_channels_viewed',
      'prescription_upload_ap_callback_request_clicked',
      'prescription_upload_ap_callback_request_form_viewed',
      'prescription_upload_ap_callback_request_place_request_clicked',
      'prescription_upload_ap_callback_request_request_confirmation_viewed',
      'prescription_upload_ap_request_placed',
    ])
  expect(company.log.last(UPLOAD)?.headers.authorization).toBeUndefined()

  const desk = await context.newPage()
  await desk.goto(company.controlPage)
  await expect(desk.locator('#callBacks')).toContainText(/9000000002.*prescription/)
  const address = await desk.getByRole('link', { name: PDF.name }).getAttribute('href')
  expect(await download(address!)).toEqual(PDF.buffer)
  const uploaded = company.analytics.mixpanel.find(({ name }) => name?.endsWith('prescription_uploaded'))
  expect(uploaded?.properties?.prescription_url).toBe(address)
})

test('after a cancelled pick a picture leads to a chat, and so does a photo', async ({
  app,
  page,
  company,
}) => {
  async function fileInChat() {
    const text = await chatText(page, () => pressIn(page, 'channels', 'Chat on WhatsApp'))
    await expect(page.getByRole('dialog')).toHaveCount(0)
    expect(text).toContain(WITH_PRESCRIPTION)
    return download(text.replace(WITH_PRESCRIPTION, ''))
  }
  await app.open({ as: 'returning' })
  await button(page, 'Upload Prescription').tap()
  await pick(page, 'Upload Image')
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await button(page, 'Upload Prescription').tap()
  await pick(page, 'Upload Image', PICTURE)
  expect(await fileInChat()).toEqual(PICTURE.buffer)

  await button(page, 'Upload Prescription').tap()
  await pressIn(page, 'sources', 'Take a Photo')
  await takePhoto(page)
  await button(page, 'Upload').tap()
  expect((await fileInChat()).toString('hex', 0, 3)).toBe('ffd8ff')
  expect(company.log.find(UPLOAD)).toHaveLength(2)
  expect(company.log.find(LEAD)).toEqual([])
})

test('in the form a file is attached and removed, and a photo taken without losing the number', async ({
  app,
  page,
  company,
}) => {
  await app.open({ as: 'returning' })
  await button(page, 'Order on Call').tap()
  await numberField(page).fill('9876543210')
  await pressIn(page, 'form', 'Attach Prescription')
  await pick(page, 'Upload Image', PICTURE)
  await expect(sheet(page, 'form')).toContainText(PICTURE.name)
  await pressIn(page, 'form', 'Remove prescription')
  await expect(sheet(page, 'form')).toContainText('Do you have a prescription? (Optional)')

  await pressIn(page, 'form', 'Attach Prescription')
  await pressIn(page, 'sources', 'Take a Photo')
  await takePhoto(page)
  await button(page, 'Upload').tap()
  await pressIn(page, 'form', 'Place Request')
  await expect(sheet(page, 'placed')).toBeVisible()
  expect(company.callBackRequests()).toMatchObject([
    { number: '9876543210', channel: 'callback', fileName: expect.stringMatching(/^prescription-\d+\.jpg$/) },
  ])
})

test('an upload that is refused, offline or slow can be tried again', async ({ app, page, context }) => {
  async function upload(file = PDF) {
    await button(page, 'Upload Prescription').tap()
    await pick(page, 'Upload PDF', file)
  }
  await app.open({ as: 'returning' })
  await upload({ ...PDF, buffer: Buffer.from('A shopping list') })
  await expect(page.getByText('Please choose a picture or a PDF.')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await context.setOffline(true)
  await upload()
  await expect(page.getByText("Something went wrong. We couldn't upload your prescription.")).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await context.setOffline(false)

  const letGo = await holdBack(page, UPLOAD)
  await upload()
  await expect(sheet(page, 'waiting')).toContainText('Uploading..')
  await app.expectAccessible()
  await pullDown(page, 'waiting')
  letGo()
  await pressIn(page, 'channels', 'Order on Call')
  await expect(sheet(page, 'form')).toContainText(PDF.name)
})

test('a request that is refused, offline or slow keeps number and file until it is placed', async ({
  app,
  page,
  context,
  company,
}) => {
  const failure = page.getByText('Something went wrong, please try again')
  const placeRequest = button(page, 'Place Request')
  await app.open({ as: 'returning' })
  await button(page, 'Upload Prescription').tap()
  await pick(page, 'Upload PDF', PDF)
  await pressIn(page, 'channels', 'Order on Call')
  await numberField(page).fill('9876543210')

  company.faults.add({ ...LEAD, harm: { kind: 'refused', status: 500 }, times: 1 })
  await pressIn(page, 'form', 'Place Request')
  await expect(failure).toBeVisible()
  await expect(failure).toBeHidden()

  await context.setOffline(true)
  await placeRequest.tap()
  await expect(failure).toBeVisible()
  await context.setOffline(false)

  const letGo = await holdBack(page, LEAD)
  await placeRequest.tap()
  await expect(placeRequest).toHaveAttribute('aria-busy', 'true')
  await placeRequest.tap()
  await expect(sheet(page, 'placed')).toBeHidden()
  letGo()
  await expect(sheet(page, 'placed')).toBeVisible()
  expect(company.callBackRequests()).toMatchObject([{ number: '9876543210', fileName: PDF.name }])
})
