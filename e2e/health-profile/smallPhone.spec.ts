import type { Locator } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { atRest } from '../support/sheets'
import { openMemberPage, switchMember } from './memberPageSteps'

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

for (const { width, height, textSize } of [
  { width: 360, height: 740, textSize: 1 },
  { width: 360, height: 640, textSize: 1 },
  // The sheet has to rise for the invitation.
  { width: WIDTH, height: 568, textSize: 1 },
  { width: WIDTH, height: 568, textSize: 1.5 },
])
  test(`on a phone of ${width} by ${height} points, with ${textSize} times the text, the page tells whose it is, and nothing covers the invitation to a first test`, async ({
    app,
    company,
    page,
  }) => {
    await page.setViewportSize({ width, height })
    await openMemberPage({ app, company, page }, 'Tara Nair', {
      settings: { BROWSER_FONT_SCALE: String(textSize) },
    })
    const isUncovered = (place: Locator) =>
      expect
        .poll(async () => {
          const { y, height } = (await place.boundingBox())!
          return (await button(page, 'Quick Actions').boundingBox())!.y - y - height
        })
        .toBeGreaterThan(0)
    await isUncovered(button(page, 'Order now'))
    const update = button(page, 'Update Profile')
    const handle = page.getByRole('button', { name: /^Show (more|the profile)$/ })
    // These trials of a click wait until it rests, and fail when anything lies over it.
    for (const part of [handle, button(page, 'Back'), page.getByText('Tara Nair'), update])
      await part.click({ trial: true })
    const { y, height: updateHeight } = (await update.boundingBox())!
    expect((await handle.boundingBox())!.y, 'the sheet leaves a gap').toBeGreaterThan(y + updateHeight + 3)

    await page.getByRole('switch', { name: 'Sample Snapshot' }).click()
    await page.getByText('BOOKMARKS').first().waitFor()
    await page.getByRole('tab', { name: 'Health Records' }).click({ trial: true })

    await switchMember(page, 'Meera Raghavan')
    const name = page.getByTestId('parameter').getByText('Haemoglobin').first()
    if (width > WIDTH) await isUncovered(name)
  })
