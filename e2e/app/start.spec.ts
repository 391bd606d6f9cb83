import { expect, test } from '../support/app'

const tabsOf = (...bottomTabs: string[]) => ({ bottomTabs })

test('the first start leads to the sign-in', async ({ app, page }) => {
  await app.open({ wholeStart: true })
  await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
  await expect(page.getByRole('tablist')).toBeHidden()
  await app.expectAccessible()
})

test('a signed-in customer finds the tabs as the company has just arranged them', async ({
  app,
  company,
  page,
}) => {
  company.remoteConfig.set('NAVIGATION_CONFIG', tabsOf('TESTS', 'HOME'))
  await app.open({ as: 'returning' })
  await expect(page.getByRole('tab')).toHaveText(['Tests', 'Home'])
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Tests')

  company.remoteConfig.set('NAVIGATION_CONFIG', tabsOf('HOME', 'CHECKUPS', 'CHECKUPS', 'CELLAR'))
  await app.restart()
  await expect(page.getByRole('tab')).toHaveText(['Home', 'Checkups'])
})

test('the loading dots stay until slow documents have come', async ({ app, company, page }) => {
  company.remoteConfig.set('NAVIGATION_CONFIG', tabsOf('CHECKUPS', 'TESTS'))
  company.faults.add({ path: '/remote-config/', harm: { kind: 'slow', ms: 2_000 } })
  await app.open({ as: 'returning', wholeStart: true })
  await page.getByRole('tablist').waitFor()
  expect(await page.getByRole('tab').allTextContents()).toEqual(['Checkups', 'Tests'])
})

for (const harm of [{ kind: 'refused', status: 503 }, { kind: 'broken' }] as const)
  test(`the app starts with its own documents when theirs are ${harm.kind}`, async ({
    app,
    company,
    page,
  }) => {
    company.remoteConfig.set('NAVIGATION_CONFIG', tabsOf('TESTS'))
    company.faults.add({ path: '/remote-config/', harm })
    await app.open({ as: 'returning' })
    await expect(page.getByRole('tab')).toHaveText(['Home', 'Tests', 'Checkups', 'Records', ''])
  })

test('a document that is no JSON is passed over, and no other', async ({ app, company, page }) => {
  company.remoteConfig.set('APP_UPDATE_CONFIG', '{ enableForceUpdate: yes')
  company.remoteConfig.set('NAVIGATION_CONFIG', tabsOf('TESTS', 'CHECKUPS'))
  await app.open({ as: 'returning' })
  await expect(page.getByRole('tab')).toHaveText(['Tests', 'Checkups'])
})

test('a customer whose record got lost on the way gets in at the next attempt', async ({
  app,
  company,
  page,
}) => {
  company.faults.add({ path: '/customer/', harm: { kind: 'broken' }, times: 1 })
  await app.open({ as: 'returning', hasOnboarded: false })
  await expect(page.getByRole('tablist')).toBeVisible()
})
