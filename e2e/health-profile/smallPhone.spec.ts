import type { Locator } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { openMemberPage } from './memberPageSteps'

const WIDTH = 320
const PAGE_MARGIN = 20

const isCut = (text: Locator) => text.evaluate(node => node.scrollWidth > node.clientWidth)

test('on a small phone with large letters, titles are whole and a field keeps its unit', async ({
  app,
  company,
  page,
}) => {
  await page.setViewportSize({ width: WIDTH, height: 568 })
  await openMemberPage({ app, company, page }, 'Lakshmi Raghavan', {
    settings: { BROWSER_FONT_SCALE: '1.3' },
  })
  for (const name of ['Snapshot', 'Records']) {
    const title = page.getByRole('tab', { name: new RegExp(`${name}$`) }).getByText(name, { exact: true })
    const { height } = (await title.boundingBox())!
    expect(height, `${name} stands on one line`).toBeLessThan(40)
    expect(await isCut(title), `${name} is cut`).toBe(false)
  }

  // This trial click fails if another element covers the field.
  await page.getByPlaceholder('Search for Parameters').click({ trial: true })

  await button(page, 'Quick Actions').click()
  await atRest(page.getByRole('dialog', { name: 'What would you like to do?' }))
  await button(page, 'Log a Self Test Value').click()
  const unit = page.getByText('mg/dL', { exact: true }).filter({ visible: true })
  const { x, width } = (await unit.boundingBox())!
  expect(x + width).toBeLessThan(WIDTH - PAGE_MARGIN)
})

for (const size of [
  { width: 360, height: 740 },
  // In this window the sheet has to be raised first.
  { width: WIDTH, height: 568 },
])
  test(`nothing covers the invitation to a first test on a phone of ${size.width} points`, async ({
    app,
    company,
    page,
  }) => {
    await page.setViewportSize(size)
    await openMemberPage({ app, company, page }, 'Tara Nair')
    const invitation = button(page, 'Order now')
    await invitation.waitFor()
    await expect
      .poll(async () => {
        const { y, height } = (await invitation.boundingBox())!
        return (await button(page, 'Quick Actions').boundingBox())!.y - y - height
      })
      .toBeGreaterThan(0)
  })
