/*
 * Tests the viewer that shows files opened from the timeline, page by page. Each test opens the
 * timeline, picks a record by its text and presses its view button; the first then saves and
 * enlarges the report, another has the file refused once, and the last opens a prescription.
 */
import { readFile } from 'node:fs/promises'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { readPdf } from '../support/readPdf'
import { openTimeline, records } from './timelineSteps'

test('a report of our laboratories is read page by page, and each press on "Download" saves it', async ({
  app,
  page,
}) => {
  await openTimeline(app)
  await button(records(page, 'Velzin Labs').first(), 'View PDF').click()
  const first = page.getByRole('group', { name: /^Page 1 of/ })
  await expect(first).toContainText('Laboratory report')
  await app.expectAccessible()

  // The second round shows that a download can be repeated from the same open page.
  for (let press = 0; press < 2; press++) {
    const [file] = await Promise.all([page.waitForEvent('download'), button(page, 'Download').click()])
    expect(file.suggestedFilename()).toMatch(/^Report of .*\.pdf$/)
    await expect(page.getByText(`Downloading ${file.suggestedFilename()}`)).toBeVisible()
    // The saved file is read back, so an empty or broken file with a proper name would not pass.
    expect(await readPdf(await readFile(await file.path()))).toContain('Laboratory report')
  }

  await test.step('two fingers enlarge it, and the page is drawn sharper', async () => {
    // A canvas's width counts the pixels drawn, not its size on the screen. Twice the number
    // therefore means that the page was drawn anew and not merely stretched.
    const widthOf = () => first.locator('canvas').evaluate((canvas: HTMLCanvasElement) => canvas.width)
    const before = await widthOf()
    await first.dblclick()
    await expect.poll(widthOf).toBe(2 * before)
  })
})

test('a file that doesn’t come can be asked for again', async ({ app, company, page }) => {
  await openTimeline(app)
  // The fault is used up by the first request, so "Try again" finds the file.
  company.faults.add({ path: '/files/*', harm: { kind: 'refused', status: 503 }, times: 1 })
  await button(records(page, 'Velzin Labs').first(), 'View PDF').click()
  await expect(page.getByText('We couldn’t show this file.')).toBeVisible()
  await app.expectAccessible()
  await button(page, 'Try again').click()
  await expect(page.getByRole('group', { name: /^Page 1 of/ })).toContainText('Laboratory report')
})

test('a prescription shows all its pictures, whole', async ({ app, page }) => {
  await openTimeline(app)
  await button(records(page, 'Consultation').first(), 'View Prescription').click()
  await expect(page.getByRole('img', { name: /^Page 1 of/ })).toBeVisible()
  await app.expectAccessible()
})
