import type { Page } from '@playwright/test'
import { openMemberPage, raiseSheet } from '../health-profile/memberPageSteps'
import { records } from '../health-records/timelineSteps'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { waitForLivePicture } from '../support/camera'
import { expectAbove } from '../support/expectAbove'
import { pickFiles, picture } from '../support/filePicker'
import { formOf } from '../support/formOf'
import { body, CREATE, FAILED, openMenu, photos, startNote, title } from './noteSteps'

const tool = (page: Page, name: string) =>
  page
    .getByRole('toolbar')
    .locator('[role=button], [role=checkbox], button')
    .and(page.getByLabel(name, { exact: true }))

test('a note is written with formatting, edited through the camera and deleted', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair')
  await startNote(page)
  await expect(button(page, 'Save')).toBeDisabled()
  await title(page).fill('first week')
  await title(page).press('Enter')
  await expect(body(page)).toBeFocused()

  await test.step('all tools of the editor work', async () => {
    await button(page, 'Formatting').click()
    await app.expectAccessible()
    for (const [format, words] of [
      ['Bold', 'Slept'],
      ['Italic', 'really'],
      ['Underline', 'well'],
    ] as const) {
      await tool(page, format).click()
      await expect(tool(page, format)).toBeChecked()
      await page.keyboard.type(words)
      await tool(page, format).click()
      await expect(tool(page, format)).not.toBeChecked()
      await page.keyboard.type(' ')
    }
    await tool(page, 'Insert link').click()
    const address = page.getByRole('textbox', { name: 'Web address' })
    await address.fill('javascript:alert(1)')
    await address.press('Enter')
    await expect(page.getByText('Please enter a web address')).toBeVisible()
    await address.fill('example.com/sleep')
    await button(page, 'Insert').click()
    await expect(body(page)).toBeFocused()

    await page.keyboard.press('Enter')
    await tool(page, 'Bulleted list').click()
    await page.keyboard.type('Milk')
    await page.keyboard.press('Enter')
    await page.keyboard.type('warm')
    await tool(page, 'Indent').click()
    await page.keyboard.press('Enter')
    await page.keyboard.type('Rice')
    await tool(page, 'Outdent').click()
    await tool(page, 'Hide keyboard').click()
    await expect(body(page)).not.toBeFocused()
  })

  const gallery = button(page, 'Add photos from the gallery')
  await pickFiles(page, () => gallery.click(), picture('lunch.png'), picture('dinner.png'))
  await expect(photos(page)).toHaveCount(2)
  await button(page, 'Save').click()

  const card = records(page, 'First Week')
  await expect(card).toContainText('Slept really well example.com/sleep Milk warm Rice')
  await expect(button(page, '2 photos')).toBeVisible()
  expect(formOf(company.log.find(CREATE)[0]).note).toBe(
    '<p><strong>Slept</strong> <em>really</em> <u>well</u> <a href="https://example.com/sleep">example.com/sleep</a> </p>' +
      '<ul><li><p>Milk</p><ul><li><p>warm</p></li></ul></li><li><p>Rice</p></li></ul><p></p>',
  )

  await openMenu(page, 'Edit')
  await expect(body(page)).toContainText('Slept really well')
  await body(page).getByText('Rice').click()
  await page.keyboard.press('End')
  await page.keyboard.type(' and dal')
  await button(page, 'Take a photo').click()
  await waitForLivePicture(page)
  await button(page, 'Take photo').click()
  await expect(photos(page)).toHaveCount(3)
  await expect(body(page)).toContainText('Rice and dal')
  await button(page, 'Remove photo 1').click()
  await button(page, 'Remove photo 1').click()
  await expect(photos(page)).toHaveCount(1)
  await button(page, 'Save').click()
  await expect(card).toContainText('Rice and dal')
  await expect(button(page, 'Photo')).toBeVisible()

  await openMenu(page, 'Edit')
  await body(page).waitFor()
  await openMenu(page, 'Delete')
  await expect(body(page)).toBeHidden()
  await expect(card).toBeHidden()
  await expect(button(page, 'Quick Actions')).toBeVisible()
})

test('a note that was deleted on its own screen stays away from lists that can’t be fetched again', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Arjun Nair', { recordView: true })
  await raiseSheet(page)
  await page.getByRole('tab', { name: 'SELF NOTES' }).click()
  const note = records(page, 'Knee')
  await expect(note).toBeVisible()
  await openMenu(page, 'Edit')
  await body(page).waitFor()
  const timeline = { method: 'GET', path: '/health_profile/timeline/' }
  company.faults.add({ ...timeline, harm: { kind: 'refused', status: 500 } })
  await openMenu(page, 'Delete')
  await expect(page.getByText('We couldn’t load the records.')).toBeVisible()
  const before = company.log.find(timeline).length
  await button(page, 'Back').click()
  await expect.poll(() => company.log.find(timeline).length).toBeGreaterThan(before)
  await expect(page.getByText(/^One place to store all important/)).toBeVisible()
  await expect(note).toHaveCount(0)
})

test('words pasted from a page stay apart, there and on the card, and nothing of it runs', async ({
  app,
  company,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair')
  await startNote(page)
  await title(page).fill('Results')
  await body(page).click()
  await body(page).evaluate((element, html) => {
    const clipboardData = new DataTransfer()
    clipboardData.setData('text/html', html)
    element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  }, PASTED)
  await button(page, 'Save').click()
  await expect(records(page, 'Results')).toContainText('June Sugar 5 Salt 120 by Dr Rao')
  expect(formOf(company.log.find(CREATE)[0]).note).toBe(
    '<h2>June</h2><p>Sugar 5</p><p>Salt 120</p><p><strong>by </strong><em>Dr Rao</em></p>',
  )
  expect(await page.title()).not.toBe('Stolen')
})
const PASTED = `<h2>June</h2><table><tr><td>Sugar</td><td>5</td></tr><tr><td>Salt</td><td>120</td></tr></table>
  <b>by</b> <i>Dr Rao</i><img src="x:" onerror="document.title = 'Stolen'"><script>document.title = 'Stolen'</script>`

test('a note that can’t be saved keeps its text, and a late answer doesn’t move a customer who has left', async ({
  app,
  company,
  context,
  page,
}) => {
  await openMemberPage({ app, company, page }, 'Tara Nair')
  await startNote(page)
  await title(page).fill('Rash')
  await body(page).click()
  await page.keyboard.type('On both arms')
  const save = button(page, 'Save')

  company.faults.add({ ...CREATE, harm: { kind: 'refused', status: 500 }, times: 1 })
  await save.click()
  await expectAbove(page.getByText(FAILED), save)
  await page.getByText(FAILED).click()
  await expect(page.getByText(FAILED)).toBeHidden()
  await expect(title(page)).toHaveValue('Rash')
  await expect(body(page)).toHaveText('On both arms')

  await context.setOffline(true)
  await save.click()
  await expect(page.getByText(FAILED)).toBeVisible()
  await context.setOffline(false)

  company.faults.add({ ...CREATE, harm: { kind: 'slow', ms: 4_000 }, times: 1 })
  await expect(save).toBeEnabled()
  await save.click()
  await expect(save).toBeDisabled()
  await button(page, 'Back').click()
  await expect(body(page)).toBeHidden()
  await startNote(page)
  await title(page).fill('Another one')
  // The app may never send the events that it noted offline.
  await expect
    .poll(() => company.analytics.mixpanel.filter(({ name }) => name === 'self_note_uploaded').at(-1))
    .toMatchObject({ properties: { status: 'Success' } })
  await expect(title(page)).toHaveValue('Another one')
  expect(company.log.find(CREATE).filter(({ status }) => status === 201)).toHaveLength(1)
})
