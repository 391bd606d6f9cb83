import { readFile } from 'node:fs/promises'
import { indianMoment, sayDate } from '../../services/data/indianTime'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { resultsOf } from '../../services/laboratory/report'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { readPdf } from '../support/readPdf'
import { openMemberPage } from './memberPageSteps'

/** In India it is the 20th already, in New York and at UTC still the 19th. */
const REPORTED_AT = indianMoment('2026-12-20', '01:30')

for (const timezoneId of ['Asia/Kolkata', 'America/New_York'])
  test.describe(`a phone in ${timezoneId}`, () => {
    test.use({ timezoneId })

    test('a new value is the same in the report, on its card and in its trend, and so is its date', async ({
      app,
      company,
      page,
    }) => {
      const [order] = company.orders.ofCustomer(KNOWN_NUMBERS.returning)
      const [patient] = order!.patients
      company.orderDesk.setStatus(order!, 'completed')
      order!.reached.completed = REPORTED_AT
      const measured = resultsOf(order!, patient!).flatMap(({ results }) => results)
      const value = measured.find(({ parameter }) => parameter.name === 'Haemoglobin')!.written

      await openMemberPage({ app, company, page }, patient!.name)
      const card = page.getByTestId('parameter').filter({ hasText: 'Haemoglobin' }).first()
      await expect(card).toContainText('Dec 20, 2026')
      await expect(card).toContainText(`${value} g/dL`)
      await button(card, 'Trend').click()
      const points = card.getByRole('radio')
      await expect(points.last()).toHaveAccessibleName(`20 Dec 2026: ${value}`)
      await expect(points.last()).toBeChecked()
      await app.expectAccessible()

      const [, day, older] = /^(.+ \d{4}): (.+)$/.exec((await points.nth(-3).getAttribute('aria-label'))!)!
      await points.nth(-3).click()
      await expect(card).toContainText(`${older} g/dL`)
      await expect(card).toContainText(day!.replace(/(\d+) (\w+) (\d+)/, '$2 $1, $3'))

      await page.getByRole('tab', { name: 'Records' }).last().click()
      await page.getByTestId('record').first().getByRole('button', { name: 'View PDF' }).click()
      const [file] = await Promise.all([page.waitForEvent('download'), button(page, 'Download').click()])
      const text = await readPdf(await readFile(await file.path()))
      expect(text).toContain(sayDate(REPORTED_AT))
      expect(text).toMatch(new RegExp(`Haemoglobin\\s+${value}\\s`))
    })
  })
