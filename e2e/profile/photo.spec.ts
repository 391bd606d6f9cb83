/*
 * Changes the customer's photo under four conditions: no file picked, a refused upload, a slow one
 * and a lost one. The picture may appear before the upload has ended, so the tests wait for the
 * spinner to go before they judge what is left.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { pickFiles, picture, type FileToPick } from '../support/filePicker'
import { loseNext } from '../support/loseNext'
import { openProfile } from './profileSteps'

const UPLOAD = { method: 'PATCH', path: '/customer/' }
const PICTURE = picture('Goa 2024, with Arjun.png')

const photo = (page: Page) => page.getByRole('img', { name: 'Your photo' })
const spinner = (page: Page) => page.getByRole('progressbar', { name: 'Uploading your photo' })

const pickPhoto = (page: Page, ...file: FileToPick[]) =>
  pickFiles(page, () => button(page, 'Change your photo').click(), ...file)

test('a new photo is there to stay; one that can’t be sent changes nothing', async ({
  app,
  company,
  page,
}) => {
  await openProfile(app)
  await app.expectAccessible()

  // No file is given here. The count of two events further down shows that this pick isn't among
  // them.
  await pickPhoto(page)
  // Without a number of times the fault lasts until end is called, so repeated requests would be
  // refused as well.
  const end = company.faults.add({ ...UPLOAD, harm: { kind: 'refused', status: 500 } })
  await pickPhoto(page, PICTURE)
  // The request must be seen first, because the spinner is also hidden before the upload begins.
  await expect.poll(() => company.log.find(UPLOAD).length).toBeGreaterThan(0)
  await expect(spinner(page)).toBeHidden()
  await expect(photo(page)).toBeHidden()
  end()

  // The delay of 2.5 seconds leaves time to see the spinner and the new photo together.
  company.faults.add({ ...UPLOAD, times: 1, harm: { kind: 'slow', ms: 2_500 } })
  await pickPhoto(page, PICTURE)
  await expect(spinner(page)).toBeVisible()
  await expect(photo(page)).toBeVisible()
  await expect(spinner(page)).toBeHidden()
  // The picked PNG is sent as a JPEG, and its own file name isn't passed on.
  expect(company.log.last(UPLOAD)?.parts).toMatchObject([
    { name: 'profile_image', fileName: '6fd5e029-3e48-459e-94a7-6f2dde36cf18.jpg', type: 'image/jpeg' },
  ])
  // There is one event for each picked photo.
  await expect
    .poll(() => app.eventsAt('firebase').filter(name => name === 'add_photo_clicked'))
    .toHaveLength(2)

  const before = await photo(page).locator('img').getAttribute('src')
  const isLost = loseNext(page, 'PATCH', '**/customer/')
  await pickPhoto(page, PICTURE)
  await isLost
  await expect(spinner(page)).toBeHidden()
  // After the lost upload the picture from before must be back, so the sources are compared.
  await expect(photo(page).locator('img')).toHaveAttribute('src', before!)

  await app.restart()
  await button(page, 'Account and settings').click()
  await expect(photo(page)).toBeVisible()
})
