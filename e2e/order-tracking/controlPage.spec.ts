/*
 * Drives two pages of one browser against the same company: the control page sets banners and
 * moves an order on, while the app shows the result. The banners must be set before the app opens.
 */
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { scrollDownTo } from '../support/pages'

test('the control page puts an order’s banner on Home, and its tracker follows the order from there', async ({
  app,
  company,
  context,
  page,
}) => {
  const controlPage = await context.newPage()
  await controlPage.goto(company.controlPage)
  await controlPage.getByLabel('Whose orders').selectOption({ label: 'Anjali Reddy 9000000006' })
  await controlPage.getByRole('button', { name: 'Put their banners on Home' }).click()

  // The control page was opened last and lies in front.
  await page.bringToFront()
  await app.open({ as: 'ordering', at: 'hyderabad' })
  const banner = button(page, 'Banner: follow order HYD7290107')
  await scrollDownTo(page, banner)
  await banner.click()
  await expect(page.getByText('Tervo on the way')).toBeVisible()

  const order = controlPage.getByRole('article').filter({ hasText: 'HYD7290107' })
  // Nothing touches the app after this, so its tracker has to take up the new status by itself.
  await order.getByRole('button', { name: 'Next: delivering sample to lab' }).click()
  await expect(page.getByText('Rate your experience')).toBeVisible()
})
