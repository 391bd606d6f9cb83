import { expect, test } from '../support/app'
import { expectAbove } from '../support/expectAbove'

const OLD = { APP_VERSION: '4.1.2' }
const SKIPPABLE = {
  enableForceUpdate: true,
  enableForVersionsLessThan: '4.1.3',
  updateScreenDetails: { enableSkip: true, title: 'Time for an update', description: '' },
}

test('a build that is too old leads to the store, and nowhere else', async ({ app, company, page }) => {
  await app.open({ as: 'returning', settings: OLD })
  await expect(page.getByText('App Update Required')).toBeVisible()
  await expect(page.getByRole('button')).toHaveText(['Update app'])
  const store = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'Update app' }).click()
  expect((await store).url()).toBe(company.settings.ANDROID_PLAY_STORE_LINK)
})

test('a skipped update comes back after a day', async ({ app, company, page }) => {
  company.remoteConfig.set('APP_UPDATE_CONFIG', SKIPPABLE)
  const title = page.getByText('Time for an update')
  await app.open({ as: 'returning', settings: OLD, now: '2026-03-09T08:00' })
  await expect(title).toBeVisible()
  await app.expectAccessible()
  await page.getByRole('button', { name: 'Skip for now' }).click()
  await expect(app.tab('Home')).toBeVisible()

  await page.clock.setSystemTime(new Date('2026-03-10T07:59'))
  await app.restart()
  await expect(app.tab('Home')).toBeVisible()

  await page.clock.setSystemTime(new Date('2026-03-10T08:02'))
  await app.restart()
  await expect(title).toBeVisible()
})

test('both buttons are in sight on a small phone with large text, and offline', async ({
  app,
  company,
  context,
  page,
}) => {
  await page.setViewportSize({ width: 320, height: 568 })
  company.remoteConfig.set('APP_UPDATE_CONFIG', SKIPPABLE)
  await app.open({ as: 'returning', settings: { ...OLD, BROWSER_FONT_SCALE: '1.5' } })
  const update = page.getByRole('button', { name: 'Update app' })
  await expect(update).toBeInViewport({ ratio: 1 })
  await expect(page.getByRole('button', { name: 'Skip for now' })).toBeInViewport({ ratio: 1 })
  await context.setOffline(true)
  await expectAbove(page.getByRole('alert'), update)
})

test('the first build that is new enough is left alone', async ({ app }) => {
  await app.open({ as: 'returning', settings: { APP_VERSION: '4.1.3' } })
  await expect(app.tab('Home')).toBeVisible()
})

test('a link that comes behind the update screen opens once the update is skipped', async ({
  app,
  company,
  page,
}) => {
  company.remoteConfig.set('APP_UPDATE_CONFIG', SKIPPABLE)
  await app.open({ as: 'returning', settings: OLD })
  await page.getByText('Time for an update').waitFor()
  company.openLink({
    ROUTE: 'product-page',
    ACTION: 'navigate',
    type: 'test',
    productId: '40',
    media_source: 'clever_tap',
    messageId: 'm1',
  })
  await expect
    .poll(() => company.analytics.cleverTap)
    .toContainEqual({ call: 'inboxClicked', messageId: 'm1' })
  await page.getByRole('button', { name: 'Skip for now' }).click()
  await expect(page.getByRole('heading', { name: 'Complete Blood Count', exact: true })).toBeVisible()
})
