/*
 * Types a birth date into three different forms and checks what the company has stored. The table
 * gives each form a way to open it and a way to read the date back, and one loop turns every entry
 * into a test with the same steps.
 */
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, type App, test } from '../support/app'
import { button } from '../support/button'
import { bannerTo } from '../support/homeWith'
import { MEERA, openFromBanner, save } from './bannerSteps'

type Form = { open: (app: App, company: Company) => Promise<unknown>; dob: (company: Company) => unknown }

const FORMS: Record<string, Form> = {
  'her own details': {
    open: (app, company) => openFromBanner(app, company, 'edit'),
    dob: company => company.customers.get(MEERA)?.profile.dob,
  },
  'a member’s details': {
    open: (app, company) => openFromBanner(app, company, 'child'),
    // Gives undefined while the customer or the member can't be found; the poll then simply asks
    // again.
    dob: company => company.customers.get(MEERA)?.members.find(({ id }) => id === 2003)?.dob,
  },
  'the health form': {
    async open(app, company) {
      bannerTo(company, 'HealthProfile')
      await app.open({ as: 'unserved' })
      await button(app.page, 'Banner').click()
    },
    // Must read the same customer that the form was opened for, here ‘unserved’ and not Meera.
    dob: company => company.customers.get(KNOWN_NUMBERS.unserved)?.profile.dob,
  },
}

for (const [name, { open, dob }] of Object.entries(FORMS))
  test(`${name}: a day and a month of one digit are enough, and two can be typed`, async ({
    app,
    company,
    page,
  }) => {
    const type = async (part: string, digits: string) => {
      // Empties the field, then types key by key. Filling in ‘15’ at once would hide a field that
      // turns the first digit into ‘01’ too early.
      await page.getByLabel(part, { exact: true }).fill('')
      await page.getByLabel(part, { exact: true }).pressSequentially(digits)
    }
    await open(app, company)
    await type('Day', '5')
    await type('Month', '8')
    await type('Year', '1990')
    await expect(page.getByLabel('Day', { exact: true })).toHaveValue('05')
    await expect(page.getByLabel('Month', { exact: true })).toHaveValue('08')
    await type('Day', '15')
    await expect(page.getByLabel('Day', { exact: true })).toHaveValue('15')
    // This single digit is followed directly by Save, with no other field in between, and must
    // still be stored as ‘09’.
    await type('Month', '9')
    await save(page)
    await expect.poll(() => dob(company)).toBe('1990-09-15')
  })
