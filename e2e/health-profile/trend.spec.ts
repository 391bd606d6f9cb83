import { readFile } from 'node:fs/promises'
import { indianDate, indianMoment, sayDate } from '../../services/data/indianTime'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { resultsOf } from '../../services/laboratory/report'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { expectAbove } from '../support/expectAbove'
import { readPdf } from '../support/readPdf'
import { expectAtTop, openMemberPage, raiseSheet } from './memberPageSteps'

/** A week ago, at a moment when the new day had begun in India, but not yet in New York or in UTC. */
const REPORTED_AT = indianMoment(indianDate(Date.now()), '01:30', -7)
/** Such as "Dec 20, 2026". */
const DAY = new Intl.DateTimeFormat('en-US', {
  timeZone: 'Asia/Kolkata',
  year: 'numeric',
  month: 'short',
  day: '2-digit',
}).format(REPORTED_AT)
const dayFirst = (day: string) => day.replace(/(\w+) (\d+), (\d+)/, '$2 $1 $3')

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
      await raiseSheet(page)
      const card = page.getByTestId('parameter').filter({ hasText: 'Haemoglobin' }).first()
      await expect(card).toContainText(DAY)
      await expect(card).toContainText(`${value} g/dL`)
      await button(card, 'Trend of Haemoglobin').click()
      const points = card.getByRole('radio')
      await expect(points.last()).toHaveAccessibleName(`${dayFirst(DAY)}: ${value}`)
      await expect(points.last()).toBeChecked()
      await app.expectAccessible()

      const earlier = await points.nth(-3).getAttribute('aria-label')
      const [day, olderValue] = earlier!.split(': ')
      await points.nth(-3).click()
      await expect(card).toContainText(`${olderValue} g/dL`)
      expect(dayFirst((await card.innerText()).split('\n')[0]!)).toBe(day)
      // A closed card shows the last value again.
      await button(card, 'Trend of Haemoglobin').click()
      await expect(card).toContainText(`${value} g/dL`)

      await button(page, 'Show the profile').click()
      await page.getByRole('tab', { name: 'Health Records' }).click()
      const record = page.getByTestId('record').filter({ hasText: DAY })
      await button(record, 'View PDF').click()
      const [file] = await Promise.all([page.waitForEvent('download'), button(page, 'Download').click()])
      const text = await readPdf(await readFile(await file.path()))
      expect(text).toContain(sayDate(REPORTED_AT))
      expect(text).toMatch(new RegExp(`Haemoglobin\\s\\D*${value}\\s`))
    })
  })

test('a trend that is opened at the foot of the page comes into view as a whole', async ({
  app,
  company,
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 })
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  const card = page.getByTestId('parameter').first()
  await button(card, 'Trend of Haemoglobin').click()
  await button(page, 'Show the profile').waitFor()
  const buttons = (await button(page, 'Quick Actions').boundingBox())!
  await expect
    .poll(async () => {
      const { y, height } = (await card.boundingBox())!
      return y + height
    })
    .toBeLessThan(buttons.y)
  await expect(card.getByRole('radio').last()).toBeInViewport({ ratio: 1 })
})

test('a trend stays in view while the one above it folds up', async ({ app, company, page }) => {
  await openMemberPage({ app, company, page }, 'Meera Raghavan')
  await raiseSheet(page)
  await page.getByRole('tab', { name: 'CARDIAC PROFILE' }).click()
  await expectAtTop(page, 'CARDIAC PROFILE')
  await button(page, 'Trend of HDL Cholesterol').click()
  await expect(page.getByRole('radio').last()).toBeVisible()
  const next = page.getByTestId('parameter').filter({ has: button(page, 'Trend of LDL Cholesterol') })
  await next.hover()
  await page.mouse.wheel(0, 280)
  await button(next, 'Trend of LDL Cholesterol').click()
  await expect(next.getByRole('radio').last()).toBeVisible()
  await expect(page.getByRole('radio')).toHaveCount(await next.getByRole('radio').count())
  await expectAbove(page.getByText(/^CARDIAC PROFILE \(/).last(), next.getByText('LDL Cholesterol'))
})
