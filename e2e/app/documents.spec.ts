/*
 * Gives the app remote settings of a wrong shape and checks that its screens still work. Each test
 * puts its documents into company.remoteConfig before app.open, so they are in place when the app
 * starts.
 */
import { expect, test } from '../support/app'

const UPDATE = { enableForceUpdate: true, enableForVersionsLessThan: '9.0.0' }

test('a bound that is a number forces no update, and a list of permissions that is null holds nobody up', async ({
  app,
  company,
  page,
}) => {
  // Only the type of the bound is wrong. Read as a version, 4.1 would lie above 4.0.0, and an
  // update would be asked for.
  company.remoteConfig.set('APP_UPDATE_CONFIG', { ...UPDATE, enableForVersionsLessThan: 4.1 })
  company.remoteConfig.set('PERMISSION_CONFIG', { enable: true, permissions: null })
  await app.open({ settings: { APP_VERSION: '4.0.0' } })
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
})

test('the update screen does without a description that is a list', async ({ app, company, page }) => {
  const updateScreenDetails = { title: 'Time for an update', description: ['Faster', 'Safer'] }
  company.remoteConfig.set('APP_UPDATE_CONFIG', { ...UPDATE, updateScreenDetails })
  await app.open()
  await expect(page.getByRole('heading', { name: 'Time for an update' })).toBeVisible()
  await expect(page.getByText('Faster')).toBeHidden()
})

test('a permission with an icon that the app lacks shows its texts', async ({ app, company, page }) => {
  // Every plain object inherits both icon names, so a bare lookup by key would find something that
  // is no icon. The null between them must not stop the entry after it.
  const permissions = [
    { icon: '__proto__', title: 'Microphone' },
    null,
    { icon: 'constructor', title: 'Steps' },
  ]
  company.remoteConfig.set('PERMISSION_CONFIG', { enable: true, permissions })
  await app.open()
  await expect(page.getByText('Microphone')).toBeVisible()
  await expect(page.getByText('Steps', { exact: true })).toBeVisible()
})
