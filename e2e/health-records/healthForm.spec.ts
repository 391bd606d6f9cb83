/*
 * Tests the health profile form, which saves each field by itself and offers "Save" for what was
 * refused. The first test fills an empty profile while chosen writes fail, then reads the summary;
 * another checks the age in a time zone behind UTC. The last switches between members during slow
 * and refused answers, to show that what belongs to one person never lands in another's form.
 * Faults are added just before the step they should hit, because a fault limited to one time is
 * used up by the next matching request.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { bannerTo } from '../support/homeWith'
import { chooseMember, openRecords } from './recordsSteps'

const NOT_SAVED = "Couldn't save, Please try again"

/**
 * The exact match matters for numbers: without it "72 Kgs" would also fit a choice such as "172
 * Kgs".
 */
const choose = (page: Page, value: string) => page.getByRole('radio', { name: value, exact: true }).click()

async function pick(page: Page, field: string, value: string) {
  await button(page, field).click()
  await choose(page, value)
  // When the dialog closes, the field gets the focus back and the browser scrolls to it. An earlier press would miss.
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

/** The next write to a path fails, and the form says so. */
async function refusedOnce(page: Page, company: Company, path: string, save: () => Promise<unknown>) {
  const harm = { kind: 'refused', status: 500 } as const
  // The customer's own fields are changed with PATCH, diseases and notes with POST. Naming the
  // method keeps a read of the same path from using up the single fault.
  const heal = company.faults.add({ path, harm, times: 1, method: path === '/customer/' ? 'PATCH' : 'POST' })
  await save()
  await expect(page.getByText(NOT_SAVED)).toBeVisible()
  // The message has to go before the next step, or a following call could take this old message
  // for its own.
  await expect(page.getByText(NOT_SAVED)).toBeHidden()
  heal()
}

test('an empty profile opens the form; "Save" sends refused fields again, and the summary shows all of them', async ({
  app,
  page,
  company,
}) => {
  bannerTo(company, 'HealthProfile')
  // The diseases to choose from don't come at the first try.
  company.faults.add({ path: '/common/diseases/', harm: { kind: 'refused', status: 500 }, times: 1 })
  await app.open({ as: 'unserved' })
  await button(page, 'Banner').click()
  await expect(page.getByLabel('Day')).toBeVisible()
  await app.expectAccessible()

  await refusedOnce(page, company, '/customer/', () => pick(page, 'Select Weight', '72 Kgs'))
  await button(page, '_ feet  _ inches').click()
  await choose(page, '5 feet')
  await choose(page, '7 inches')
  await page.getByText('DONE').click()
  // The digits are typed in one run, day 05, month 03 and year 1990, so the focus has to move on
  // from field to field by itself.
  await page.getByLabel('Day').pressSequentially('05031990')
  await pick(page, 'Select Activity level', 'Daily')
  await pick(page, 'Select Smoking', 'Past smoker')
  await refusedOnce(page, company, '/customer/disease/', async () => {
    await button(page, 'Select disease').click()
    await page.getByRole('checkbox', { name: 'Asthma' }).click()
    await page.getByText('DONE').click()
  })
  const note = page.getByLabel('Other chronic diseases / notes')
  await refusedOnce(page, company, '/customer/disease/', async () => {
    await note.fill('Broke an arm in 2019')
    // Leaving the field is what sends the note; filling it in is not enough.
    await note.blur()
  })
  await page.getByLabel('Other allergies').fill('Dust')
  // When she leaves the field for the button, the field is saved. The button's label then turns into a loader under her
  // finger.
  company.faults.add({ path: '/customer/', method: 'PATCH', harm: { kind: 'slow', ms: 2_500 }, times: 1 })
  await button(page, 'Save').hover()
  // The press is split into down and up, so that the button can change in between. The save must
  // still go ahead when the finger is lifted.
  await page.mouse.down()
  await expect(button(page, 'Save')).toHaveAttribute('aria-busy', 'true')
  await page.mouse.up()
  await expect(page.getByText('Saved!')).toBeVisible()

  await button(page, 'Back').click()
  // Weight, disease and note were refused at first, so their presence here shows that "Save" sent
  // them again. The 24.9 agrees with the weight and height: 5 feet 7 inches are about 1.702 m, and
  // 72 / 1.702² is about 24.86.
  for (const text of ['5 feet 7 inches', '72.00 Kgs', '24.9', 'Daily', 'Past smoker', 'Asthma', 'Dust'])
    await expect(page.getByText(text, { exact: true })).toBeVisible()
  await expect(page.getByText('Broke an arm in 2019')).toBeVisible()
  await app.expectAccessible()
  // The form lies below this page, but the way back skips it.
  await button(page, 'Back').click()
  await expect(button(page, 'Banner')).toBeVisible()
})

test.describe('west of London', () => {
  const timezoneId = 'America/New_York'
  test.use({ timezoneId })

  test('nobody is a year older on the eve of their birthday', async ({ app, page, company }) => {
    const DAY_MS = 24 * 60 * 60_000
    // The Canadian format gives year-month-day, which the slicing below relies on. The day is
    // reckoned in the browser's zone, as the machine running the test may be in another.
    const tomorrow = new Date(Date.now() + DAY_MS).toLocaleDateString('en-CA', { timeZone: timezoneId })
    const customer = company.customers.get(KNOWN_NUMBERS.returning)!
    // If tomorrow is 2030-06-10, the birth date becomes 1990-06-10 and the age today is still 39.
    // A bare date read as midnight UTC falls on the evening before in New York, which would make
    // it 40 a day early.
    customer.profile.dob = `${Number(tomorrow.slice(0, 4)) - 40}${tomorrow.slice(4)}`
    bannerTo(company, 'HealthProfile')
    await app.open({ as: 'returning' })
    await button(page, 'Banner').click()
    await expect(page.getByText('39', { exact: true })).toBeVisible()
  })
})

test('each person has a form of their own, however slow or refused the switch between them', async ({
  app,
  page,
  company,
}) => {
  const details = '/health_record/details/'
  const note = page.getByLabel('Other chronic diseases / notes')
  await openRecords(app, company)
  await app.tab('HEALTH PROFILE').click()
  await expect(page.getByText('To view a health profile, please select a user.')).toBeVisible()
  await chooseMember(page, 'Arjun Nair')
  await button(page, 'Select disease').click()
  await page.getByRole('checkbox', { name: 'Asthma' }).click()
  // The note waits for the disease. So it is still being saved when another person is shown.
  const hurry = company.faults.add({ path: '/customer/disease/', harm: { kind: 'slow', ms: 1_500 } })
  await page.getByText('DONE').click()
  await note.fill('Arjun’s knee')
  // The wait starts before the switch, so the answer can't be missed. It looks for "knee" alone,
  // which is found however the curly apostrophe is encoded.
  const noteSent = page.waitForResponse(answer => Boolean(answer.request().postData()?.includes('knee')))
  // With three seconds of delay there is a stretch in which Lakshmi is chosen but her details are
  // not there, and Arjun's note must not show in it.
  const hasten = company.faults.add({ path: details, harm: { kind: 'slow', ms: 3_000 } })
  await chooseMember(page, 'Lakshmi Raghavan')
  await expect(note).toBeHidden()
  await expect(note).toHaveValue(/^Cataract/)
  hurry()
  hasten()
  // The late save must be over before Arjun's form is opened again, or the last check could run
  // ahead of it.
  await noteSent

  const heal = company.faults.add({ path: details, harm: { kind: 'refused', status: 500 } })
  await chooseMember(page, 'Tara Nair')
  await expect(page.getByText('We couldn’t load the health profile.')).toBeVisible()
  await expect(note).toBeHidden()
  heal()
  await button(page, 'Try again').click()
  await expect(page.getByLabel('Year')).toHaveValue('2015')
  // An empty note shows that neither Arjun's nor Lakshmi's text was carried over to Tara.
  await expect(note).toHaveValue('')
  await pick(page, 'Select Weight', '30 Kgs')
  await button(page, 'Save').click()
  await expect(page.getByText('Saved!')).toBeVisible()

  await chooseMember(page, 'Arjun Nair')
  await expect(note).toHaveValue('Arjun’s knee')
  await expect(button(page, '1 selected')).toBeVisible()
  // The button still asks for a weight, so the 30 Kgs saved for Tara did not reach Arjun.
  await expect(button(page, 'Select Weight')).toBeVisible()
})
