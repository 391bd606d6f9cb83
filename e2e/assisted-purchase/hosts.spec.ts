import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { homeWith } from '../support/homeWith'
import { openSearch, searchField } from '../support/searchSteps'
import { expectBetweenSystemBars } from '../support/sheets'
import {
  chatText,
  helpEventNames,
  helpEvents,
  LEAD,
  numberField,
  pressIn,
  pullDown,
  sheet,
} from './helpSteps'

const CHANNEL = /^(Order on|Chat on|Request a|Upload) /

/** The visible channels in reading order: from left to right, or from top to bottom. */
const channels = (page: Page) =>
  page.getByRole('button', { name: CHANNEL }).evaluateAll(buttons =>
    buttons
      .map(one => ({ name: one.ariaLabel, box: one.getBoundingClientRect() }))
      .sort((one, other) => one.box.x + one.box.y - other.box.x - other.box.y)
      .map(({ name }) => name),
  )

const TILES = { key: 'IconGridSection', data: { title: 'Checkups by kind', tagGroup: 1 } }
const tile = (page: Page) => button(page, 'Full Body Checkups')

async function openFilteredList(page: Page) {
  await tile(page).tap()
  await button(page, 'Back').waitFor()
}

test('the home page offers a chat and a call back, and keeps the number however far it is scrolled', async ({
  app,
  page,
  company,
}) => {
  await app.open({ as: 'delhi', at: 'noida' })
  await expect(page.getByRole('button', { name: /Noida|Delhi/ }).first()).toBeVisible()
  await expect
    .poll(() => channels(page))
    .toEqual(['Order on Call', 'Chat on WhatsApp', 'Upload Prescription'])
  expect(await chatText(page, () => button(page, 'Chat on WhatsApp').tap())).toBe(
    'Hi, I need some support. Can you help me?',
  )

  await button(page, 'Order on Call').tap()
  await expect(numberField(page)).toHaveValue('9000000004')
  await expect(button(sheet(page, 'form'), 'Back')).toBeHidden()
  await expectBetweenSystemBars(sheet(page, 'form'))
  await numberField(page).clear()
  await numberField(page).pressSequentially('598765-432109')
  await expect(numberField(page)).toHaveValue('9876543210')
  await app.expectAccessible()
  await pullDown(page, 'form')

  await page.mouse.move(180, 400)
  await page.mouse.wheel(0, 20_000)
  await expect(button(page, 'Order on Call')).not.toBeInViewport()
  await page.mouse.wheel(0, -20_000)
  await expect(button(page, 'Order on Call')).toBeInViewport({ ratio: 1 })
  await button(page, 'Order on Call').tap()
  await pressIn(page, 'form', 'Place Request')
  await expect(sheet(page, 'placed')).toContainText(`from this number ${company.settings.CALL_BACK_NUMBER}`)
  await expect(sheet(page, 'form')).toBeHidden()
  await app.expectAccessible()

  const [request, ...others] = company.callBackRequests()
  expect([request, ...others]).toMatchObject([
    { name: 'Kabir', number: '9876543210', channel: 'callback', prescriptionUrl: undefined },
  ])
  expect(company.log.last(LEAD)?.headers.authorization).toBeUndefined()
  const city = request!.cityCode
  expect(city).not.toBe('BLR')
  const opening = ['callback_request_ap_clicked Home BLR', `callback_request_ap_form_viewed Home ${city}`]
  await expect
    .poll(() => helpEvents(company).filter(event => !event.includes('impression')))
    .toEqual([
      'whatsapp_chat_ap_clicked Home BLR',
      ...opening,
      ...opening,
      'callback_request_ap_place_request_clicked Home BLR',
      `callback_request_ap_request_confirmation_viewed Home ${city}`,
      'callback_request_ap_request_placed Home BLR',
    ])
})

test('a search that finds nothing offers a chat about its words, and a call back', async ({
  app,
  page,
  company,
}) => {
  await app.open({ as: 'returning' })
  await openSearch(page, company, 'test')
  await searchField(page).fill('xylophone & co')
  await expect.poll(() => channels(page)).toEqual(['Order on WhatsApp', 'Order on Call'])
  expect(await chatText(page, () => button(page, 'Order on WhatsApp').tap())).toBe(
    'Hi, I need help finding a test. I was searching for xylophone & co',
  )

  await button(page, 'Order on Call').tap()
  await pressIn(page, 'form', 'Place Request')
  await expect(sheet(page, 'placed')).toBeVisible()
  expect(company.callBackRequests()).toMatchObject([{ number: '9000000002', channel: 'callback' }])
  await expect.poll(() => helpEvents(company)).toContain('callback_request_ap_request_placed Search BLR')
})

test('"Need Help?" opens a fresh menu each time, and each request is a lead of its own', async ({
  app,
  page,
  company,
}) => {
  const needHelp = button(page, 'Need Help?')
  homeWith(company, TILES)
  await app.open({ as: 'returning' })
  await openFilteredList(page)
  await needHelp.tap()
  await expect.poll(() => channels(page)).toEqual(['Chat on WhatsApp', 'Request a Call Back'])
  await app.expectAccessible()
  expect(await chatText(page, () => button(page, 'Chat on WhatsApp').tap())).toBe('Hi, I need some help.')

  await button(page, 'Request a Call Back').tap()
  await numberField(page).fill('9876543210')
  await pressIn(page, 'form', 'Place Request')
  await pullDown(page, 'placed')
  await button(page, 'Close').tap({ position: { x: 40, y: 200 } })
  await expect.poll(() => channels(page)).toEqual([])

  await needHelp.tap()
  await button(page, 'Request a Call Back').tap()
  await pressIn(page, 'form', 'Place Request')
  await expect(sheet(page, 'placed')).toBeVisible()
  expect(company.callBackRequests().map(({ number }) => number)).toEqual(['9000000002', '9876543210'])
  await expect.poll(() => helpEvents(company)).toContain('callback_request_ap_request_placed FilterPage BLR')
  expect(helpEventNames(app).filter(name => name.endsWith('need_help'))).toHaveLength(1)
})

test('the configuration chooses the channels', async ({ app, page, company }) => {
  company.remoteConfig.set('ASSISTED_PURCHASE_CONFIG', {
    isAssistedPurchaseEnabled: true,
    assistanceChannels: [
      {
        id: 'prescription',
        heading: 'Upload',
        subHeading: 'a Photo',
        icon: { url: 'prescription', width: 40 },
      },
      { id: 'letter', heading: 'Order on', subHeading: 'Paper', icon: { url: 'letter' } },
    ],
  })
  await app.open({ as: 'returning' })
  await expect.poll(() => channels(page)).toEqual(['Upload a Photo', 'Order on Paper'])
})

test('switched off, no page offers help', async ({ app, page, company }) => {
  company.remoteConfig.set('ASSISTED_PURCHASE_CONFIG', { isAssistedPurchaseEnabled: false })
  homeWith(company, TILES)
  await app.open({ as: 'returning' })
  await tile(page).waitFor()
  expect(await channels(page)).toEqual([])
  await openFilteredList(page)
  await expect(button(page, 'Need Help?')).toBeHidden()
  expect(helpEventNames(app)).toEqual([])
})
