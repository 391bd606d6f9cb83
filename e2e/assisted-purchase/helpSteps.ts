import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { expect, type App } from '../support/app'
import { button } from '../support/button'
import { pickFiles, type FileToPick } from '../support/filePicker'
import { atRest } from '../support/sheets'

export const LEAD = { method: 'POST', path: '/customer/lead/' }
export const UPLOAD = { method: 'POST', path: '/prescription/upload/' }

export const SHEETS = {
  sources: 'Upload Prescription',
  waiting: 'Uploading',
  channels: 'How would you like to connect?',
  form: 'Request a Call Back',
  placed: 'Request Placed!',
}

export const sheet = (page: Page, name: keyof typeof SHEETS) =>
  page.getByRole('dialog', { name: SHEETS[name] })

export const numberField = (page: Page) => page.getByRole('textbox', { name: 'Contact Number' })

/** Presses a button of a sheet, once the sheet takes touches. */
export async function pressIn(page: Page, name: keyof typeof SHEETS, label: string) {
  await atRest(sheet(page, name))
  await button(sheet(page, name), label).tap()
}

export async function pullDown(page: Page, name: keyof typeof SHEETS) {
  await atRest(sheet(page, name))
  await sheet(page, name).getByRole('heading').hover()
  await page.mouse.down()
  await page.mouse.move(180, page.viewportSize()!.height - 2, { steps: 12 })
  await page.mouse.up()
  await expect(sheet(page, name)).toBeHidden()
}

export const PDF = {
  name: 'Dr Rao.pdf',
  mimeType: 'application/pdf',
  buffer: Buffer.from('%PDF-1.4 Lipid profile'),
}

/** Chooses a source, and then a file in its picker. Without a file it cancels the picker. */
export const pick = (page: Page, source: 'Upload Image' | 'Upload PDF', ...file: FileToPick[]) =>
  pickFiles(page, () => pressIn(page, 'sources', source), ...file)

/** The text with which the chat opens after `press`. */
export async function chatText(page: Page, press: () => Promise<unknown>) {
  const [chat] = await Promise.all([page.context().waitForEvent('page'), press()])
  const text = await chat.locator('.bubble').innerText()
  await chat.close()
  return text
}

/** Holds requests back until the returned function is called. */
export async function holdBack(page: Page, { path }: { path: string }) {
  let letGo = () => {}
  const free = new Promise<void>(resolve => (letGo = resolve))
  await page.route(`**${path}`, route => free.then(() => route.continue()))
  return letGo
}

export const download = async (address = '') => Buffer.from(await (await fetch(address)).arrayBuffer())

const IS_OF_HELP = /_ap_|^assisted_purchase/

export const helpEventNames = (app: App) => app.eventsAt('mixpanel').filter(name => IS_OF_HELP.test(name))

/** The events of help with ordering, each as its name, page and city. */
export const helpEvents = (company: Company) =>
  company.analytics.mixpanel.flatMap(({ name = '', properties }) =>
    IS_OF_HELP.test(name) ? `${name} ${properties?.pageName} ${properties?.cityCode}` : [],
  )
