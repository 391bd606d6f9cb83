import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { openMemberPage } from '../health-profile/memberPageSteps'
import { expect, test } from '../support/app'
import { expectAbove } from '../support/expectAbove'
import { logPressure } from './selfTestSteps'

const DAY_MS = 24 * 60 * 60 * 1000

test('sugar and pressure measured at home are found among the records', async ({ app, company, page }) => {
  await openMemberPage({ app, company, page }, 'Lakshmi Raghavan')
  await page.getByRole('button', { name: 'Quick Actions' }).click()
  await page.getByRole('button', { name: 'Log a Self Test Value' }).click()

  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled()
  await page.getByLabel('Value', { exact: true }).fill('999')
  await page.getByRole('button', { name: /^Blood Sugar Type/ }).click()
  await page.getByRole('radio', { name: 'FBS: Fasting Blood Sugar' }).click()
  await app.expectAccessible()
  await page.getByRole('button', { name: 'Save' }).click()
  await expectAbove(
    page.getByText('Please enter a valid blood sugar value'),
    page.getByRole('button', { name: 'Save' }),
  )

  await page.getByLabel('Value', { exact: true }).fill('117')
  await page.getByLabel('Time').fill('12:01 am')
  await page.getByRole('button', { name: /^Date/ }).click()
  await page.getByLabel('Date', { exact: true }).fill('2026-03-05')
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByRole('button', { name: 'Date, 05/03/2026' })).toBeVisible()
  await expect(page.getByLabel('Time')).toHaveValue('12:01 AM')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect
    .poll(() => company.customers.get(KNOWN_NUMBERS.returning)?.health.records.at(-1))
    .toMatchObject({
      personId: 2004,
      at: expect.stringMatching(/^2026-03-05T00:01/),
      value: 117,
    })

  // The company stores the reading, but its answer is lost.
  company.faults.add({ method: 'POST', path: '/health_profile/vitals/*', harm: { kind: 'broken' }, times: 1 })
  await logPressure(page, '147', '93')
  await expect(page.getByText('Something went wrong, please try again')).toBeVisible()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('147/93')).toHaveCount(1)
  // The way back leads to the tabs.
  await page.getByRole('button', { name: 'Back' }).click()
  await expect(app.tab('Home')).toBeVisible()
})

test('an empty form that was left open over night takes the new day, and one with a value keeps its own', async ({
  app,
  company,
  page,
}) => {
  const now = new Date()
  const dayAfter = (days: number) => {
    const day = new Date(now.getTime() + days * DAY_MS)
    return page.getByRole('button', { name: `Date, ${day.toLocaleDateString('en-GB')}` })
  }
  await openMemberPage({ app, company, page }, 'Lakshmi Raghavan', { now: now.toISOString() })
  await page.getByRole('button', { name: 'Quick Actions' }).click()
  await page.getByRole('button', { name: 'Log a Self Test Value' }).click()
  await expect(dayAfter(0)).toBeVisible()
  await app.leaveFor(DAY_MS)
  await expect(dayAfter(1)).toBeVisible()
  await page.getByLabel('Value', { exact: true }).fill('117')
  await app.leaveFor(DAY_MS)
  await expect(dayAfter(1)).toBeVisible()
})
