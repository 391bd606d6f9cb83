/*
 * Makes the company's server slow, silent or failing while a customer saves notes, and checks that
 * her words and photos survive and that a note is stored only once. Most tests open a member's
 * page, write a note, add faults for the next requests and then save. What the customer sees is
 * compared with what the company has stored, which storedNotes reads directly. A fault must be
 * added before the click that sends its request.
 */
import type { Page } from '@playwright/test'
import { everyScreen } from '../../bench/support/everyScreen'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import type { Harm } from '../../services/server/faults'
import { screenInFront } from '../../wander/openScreens'
import { openMemberPage } from '../health-profile/memberPageSteps'
import { records, TIMELINE } from '../health-records/timelineSteps'
import { cartWithAddress } from '../slots/slotSteps'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { expectAbove } from '../support/expectAbove'
import { pickFiles, picture } from '../support/filePicker'
import { middleOf, tap } from '../support/tap'
import { body, CREATE, FAILED, openMenu, photos, startNote, title } from './noteSteps'

/**
 * The star stands in for the part of the path that differs from note to note.
 */
const CHANGE = { method: 'PATCH', path: '/health_profile/self_note/*' }
const SLOW = { kind: 'slow', ms: 3_000 } as const

/** The company's notes with this name, and the number of their photos. */
const storedNotes = (company: Company, name: string) =>
  company.customers
    .get(KNOWN_NUMBERS.returning)!
    .health.records.flatMap(record =>
      record.kind === 'note' && record.title === name ? [[record.html, record.photos.length]] : [],
    )

/**
 * The click puts the caret wherever it lands in the text, so the key press moves it to the end.
 * Thus ', and legs' is added to 'On both arms' and doesn't split it.
 */
async function write(page: Page, words: string) {
  await body(page).click()
  await page.keyboard.press('ControlOrMeta+End')
  await page.keyboard.type(words)
}

const addPhoto = (page: Page, name: string) =>
  pickFiles(page, () => button(page, 'Add photos from the gallery').click(), picture(name))

test('a note is edited again while its save is under way, and before the list knows it', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair')
  await startNote(page)
  await title(page).fill('Rash')
  await write(page, 'On both arms')
  await addPhoto(page, 'arms.png')
  await button(page, 'Save').click()
  const card = records(page, 'Rash')
  await expect(card).toContainText('On both arms')

  company.faults.add({ ...CHANGE, harm: SLOW })
  await openMenu(page, 'Edit')
  await write(page, ', and legs')
  await button(page, 'Remove photo 1').click()
  await addPhoto(page, 'legs.png')
  await button(page, 'Save').click()
  await button(page, 'Back').click()
  await openMenu(page, 'Edit')
  await expect(body(page)).toHaveText('On both arms, and legs')
  await write(page, '. Better')
  await button(page, 'Save').click()
  await expect(card).toContainText('On both arms, and legs. Better')
  expect(storedNotes(company, 'Rash')).toEqual([['<p>On both arms, and legs. Better</p>', 1]])

  await openMenu(page, 'Edit')
  await write(page, '. Gone')
  const stored = page.waitForResponse(answer => answer.request().method() === 'PATCH')
  await button(page, 'Save').click()
  await button(page, 'Back').click()
  company.faults.add({ ...TIMELINE, harm: { kind: 'refused', status: 500 } })
  await (await stored).finished()
  await openMenu(page, 'Edit')
  await expect(body(page)).toHaveText('On both arms, and legs. Better. Gone')
})

test('a note whose answer is lost is stored once, even if the customer changes it before the next try', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair')
  await startNote(page)
  await title(page).fill('Cough')
  await write(page, 'At night')
  await addPhoto(page, 'syrup.png')
  company.faults.add({ ...CREATE, harm: { kind: 'broken' }, times: 1 })
  await button(page, 'Save').click()
  await expect(page.getByText(FAILED)).toBeVisible()
  await write(page, ', and dry')
  company.faults.add({ ...TIMELINE, harm: { kind: 'refused', status: 500 }, times: 1 })
  await button(page, 'Save').click()
  await expect(button(page, 'Save')).toBeEnabled()
  expect(company.log.find(CREATE)).toHaveLength(1)
  await button(page, 'Save').click()
  await expect(records(page, 'Cough')).toContainText('At night, and dry')
  expect(storedNotes(company, 'Cough')).toEqual([['<p>At night, and dry</p>', 1]])
})

test('an edit whose connection died without a word holds up the next for two minutes at most', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair', { now: new Date().toISOString() })
  await startNote(page)
  await title(page).fill('Burn')
  await write(page, 'On the thumb')
  await button(page, 'Save').click()
  const card = records(page, 'Burn')
  await expect(card).toContainText('On the thumb')

  company.faults.add({ ...CHANGE, harm: { kind: 'unanswered' }, times: 1 })
  await openMenu(page, 'Edit')
  await write(page, ', from tea')
  await addPhoto(page, 'thumb.png')
  await button(page, 'Save').click()
  await expect.poll(() => company.log.find(CHANGE)).toHaveLength(1)
  await button(page, 'Back').click()
  await openMenu(page, 'Edit')
  await write(page, '. Better')
  await button(page, 'Save').click()
  await expect(button(page, 'Save')).toBeDisabled()
  // The first has had its time. Then it gets a moment to arrive.
  for (const ms of [120_000, 10_000]) await page.clock.fastForward(ms)
  await expect(card).toContainText('On the thumb, from tea. Better')
  expect(storedNotes(company, 'Burn')).toEqual([['<p>On the thumb, from tea. Better</p>', 1]])
})

test('a note that fails after she went back is offered again with its photos', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair')
  await startNote(page)
  await title(page).fill('Fever')
  await write(page, 'Since noon')
  await addPhoto(page, 'thermometer.png')
  company.faults.add({ ...CREATE, harm: SLOW, times: 1 })
  company.faults.add({ ...CREATE, harm: { kind: 'broken' }, times: 1 })
  await button(page, 'Save').click()
  await button(page, 'Back').click()
  await startNote(page)
  await title(page).fill('Another one')
  await button(page, 'Show note').click()
  await expect(title(page).filter({ visible: true })).toHaveValue('Fever')
  await expect(photos(page)).toHaveCount(1)
  await button(page, 'Save').click()
  await expect(title(page)).toHaveValue('Another one')
  expect(storedNotes(company, 'Fever')).toEqual([['<p>Since noon</p>', 1]])
})

test('a failed edit waits for her in the note, until she leaves it without saving', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair')
  await startNote(page)
  await title(page).fill('Sleep')
  await write(page, 'Six hours')
  await button(page, 'Save').click()
  company.faults.add({ ...CHANGE, harm: SLOW, times: 1 })
  company.faults.add({ ...CHANGE, harm: { kind: 'refused', status: 400 }, times: 1 })
  await openMenu(page, 'Edit')
  await write(page, ', then awake')
  await button(page, 'Save').click()
  await button(page, 'Back').click()
  await expect(button(page, 'Show note')).toBeVisible()
  await openMenu(page, 'Edit')
  await expect(body(page)).toHaveText('Six hours, then awake')
  await expect(button(page, 'Show note')).toBeHidden()
  await button(page, 'Back').click()
  await openMenu(page, 'Edit')
  await expect(body(page)).toHaveText('Six hours')
})

/** She saves the note and goes back, and the save fails after that. */
async function saveInVain(page: Page, company: Company, request: typeof CREATE, harm: Harm) {
  company.faults.add({ ...request, harm: SLOW, times: 1 })
  company.faults.add({ ...request, harm, times: 1 })
  await button(page, 'Save').click()
  await button(page, 'Back').click()
  await button(page, 'Show note').waitFor()
}

test('a double tap on another message leaves the offer of her note', async ({ app, company, page }) => {
  await openMemberPage({ app, company, page }, 'Tara Nair', { recordView: true })
  await startNote(page)
  await title(page).fill('Cold')
  await write(page, 'Runny nose')
  await saveInVain(page, company, CREATE, { kind: 'broken' })
  await page.getByRole('checkbox', { name: 'Bookmark' }).filter({ visible: true }).click()
  const told = page.getByText('Bookmark added')
  await told.click({ trial: true })
  const finger = await middleOf(told)
  await tap(page, finger)
  await tap(page, finger)
  await openMenu(page, 'Delete')
  await expect(told).toBeHidden()
  await expect(button(page, 'Show note')).toBeVisible()
})

test('the offer of her note leaves the buttons free that stand alone at the foot of other screens', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair', cartWithAddress([40], 'Kengeri'))
  await startNote(page)
  await title(page).fill('Cold')
  await write(page, 'Runny nose')
  await saveInVain(page, company, CREATE, { kind: 'broken' })
  const screens = await everyScreen(company)
  for (const [name, label] of [
    ['ProductPage', 'Need Help?'],
    ['FilterPage', 'Need Help?'],
    ['CheckupComparison', 'Change Plan'],
    ['SelectSlots', 'Contact Support'],
  ] as const) {
    await screenInFront(page, { name, params: screens[name] })
    await expectAbove(button(page, 'Show note'), button(page, label).filter({ visible: true }))
  }
})

test('a note is offered until she has edited or deleted it among her records', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair', { recordView: true })
  const offer = button(page, 'Show note')
  const card = records(page, 'Cold')
  await startNote(page)
  await title(page).fill('Cold')
  await write(page, 'Runny nose')
  await addPhoto(page, 'spray.png')
  await saveInVain(page, company, CREATE, { kind: 'broken' })
  await openMenu(page, 'Edit')
  await write(page, ', sore throat')
  await expect(offer).toBeHidden()
  await saveInVain(page, company, CHANGE, { kind: 'refused', status: 500 })
  await offer.click()
  await button(page, 'Save').click()
  await expect(card).toContainText('Runny nose, sore throat')
  expect(storedNotes(company, 'Cold')).toEqual([['<p>Runny nose, sore throat</p>', 1]])

  await openMenu(page, 'Edit')
  await write(page, '. Fever')
  await saveInVain(page, company, CHANGE, { kind: 'refused', status: 500 })
  await openMenu(page, 'Delete')
  await button(page, 'Yes, Delete').click()
  await expect(card).toBeHidden()
  await expect(offer).toBeHidden()
})
