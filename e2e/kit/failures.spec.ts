/*
 * Breaks a section and then a page of the kit, and expects a message in place of each, one report
 * for each in that order, and a way back.
 */
import { expect, test } from '../support/app'

test('a section and a page each fail alone, are reported, and come back with another try', async ({
  app,
  page,
}) => {
  app.breaksOnPurpose = true
  await app.openKit()
  await page.getByRole('button', { name: 'Break a section' }).click()
  await expect(page.getByText('We couldn’t show this part.')).toBeVisible()
  await page.getByRole('button', { name: 'Break a page' }).click()
  await expect(page.getByRole('alert').filter({ hasText: 'Something went wrong' })).toBeVisible()
  await expect
    .poll(app.drawingErrors)
    .toMatchObject([{ message: 'Section could not be drawn' }, { message: 'Page could not be drawn' }])

  // The first of the buttons belongs to the section. The page isn't tried again, so its own button
  // stays hidden.
  await page.getByTestId('Failures').getByRole('button', { name: 'Try again' }).first().click()
  await expect(page.getByRole('button', { name: 'Break a section' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Break a page' })).toBeHidden()
})
