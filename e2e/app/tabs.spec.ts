import { expect, test } from '../support/app'

test('a pressed tab opens and sends two events; pressed again, it sends one', async ({ app, page }) => {
  await app.open({ as: 'returning' })
  await app.tab('Tests').click()
  await expect(app.tab('Tests')).toHaveAttribute('aria-selected', 'true')
  const pressesOf = () => app.eventsAt('mixpanel').filter(name => name === 'Tests Icon Clicked').length
  await expect.poll(pressesOf).toBe(2)
  await app.tab('Tests').press('Space')
  await expect.poll(pressesOf).toBe(3)
  await app.expectAccessible()

  await page.goBack()
  await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
})

test('if several tabs are pressed before the page has changed, the last one opens', async ({ app, page }) => {
  await app.open({ as: 'returning' })
  const pressAtOnce = (...names: string[]) =>
    page.evaluate(async names => {
      for (const name of names) {
        document.querySelector<HTMLElement>(`[role=tab][aria-label=${name}]`)!.click()
        // React has handled the press, but no frame has been drawn yet.
        await new Promise<void>(resolve => queueMicrotask(() => queueMicrotask(resolve)))
      }
    }, names)
  const eventsOf = (name: string) =>
    app.eventsAt('mixpanel').filter(event => event === `${name} Icon Clicked`)
  await app.tab('Home').waitFor()
  await pressAtOnce('Tests', 'Home', 'Tests', 'Checkups')
  await expect(page.getByRole('tab', { selected: true })).toHaveAccessibleName('Checkups')
  await expect.poll(() => eventsOf('Checkups')).toHaveLength(2)
  await pressAtOnce('Tests', 'Checkups')
  await expect(page.getByRole('tab', { selected: true })).toHaveAccessibleName('Checkups')
  // The screen above the tabs stays. The pressed tab is chosen below it.
  await pressAtOnce('Home', 'Records')
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('tab', { selected: true })).toHaveAccessibleName('Home')
  // Events for Home: the start, two presses, and its page. For Tests there are only the presses, since its page never
  // showed.
  await expect.poll(() => eventsOf('Home')).toHaveLength(4)
  expect(eventsOf('Tests')).toHaveLength(3)
})

for (const [name, title] of [
  ['Records', /record/i],
  ['Profile', /health profile/i],
] as const)
  test(`${name} opens above the tabs, and the back button leads back to them`, async ({ app, page }) => {
    await app.open({ as: 'returning' })
    await app.tab(name).click()
    await expect(page.getByRole('heading', { name: title })).toBeVisible()
    await expect(app.tab('Home')).toBeHidden()
    await app.expectAccessible()
    await page.goBack()
    await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
  })

test('a link to the tests selects their tab, and above a deeper screen opens one more', async ({
  app,
  company,
  page,
}) => {
  const link = { ROUTE: 'test-category-page', ACTION: 'navigate', bottomTabHidden: 'true' }
  await app.open({ as: 'returning' })
  await app.tab('Checkups').click()
  company.openLink(link)
  await expect(app.tab('Tests')).toHaveAttribute('aria-selected', 'true')

  await app.tab('Records').click()
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()
  company.openLink(link)
  await expect(page.getByRole('heading', { name: 'Lab Tests' })).toBeVisible()
  await expect(page.getByRole('tablist')).toBeHidden()
  await page.goBack()
  await expect(page.getByRole('heading', { name: /record/i })).toBeVisible()
})

test('the tab for a page outside the app opens it there and steps aside', async ({ app, company, page }) => {
  const phcUrl = `${company.settings.WEB}/family-health-pass-2`
  company.remoteConfig.set('NAVIGATION_CONFIG', { bottomTabs: ['HOME', 'TESTS', 'PHC'], phcUrl })
  await app.open({ as: 'returning' })
  await app.tab('Tests').click()
  const outside = page.waitForEvent('popup')
  await app.tab('PHC').click()
  expect((await outside).url()).toBe(phcUrl)
  await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
})

test('as the first tab it opens its page at the start, and not with every press of back', async ({
  app,
  company,
  page,
}) => {
  const phcUrl = `${company.settings.WEB}/family-health-pass-2`
  company.remoteConfig.set('NAVIGATION_CONFIG', { bottomTabs: ['PHC', 'TESTS', 'HOME'], phcUrl })
  const outside = page.waitForEvent('popup')
  await app.open({ as: 'returning' })
  expect((await outside).url()).toBe(phcUrl)
  await expect(page.getByRole('tab')).toHaveText(['PHC', 'Tests', 'Home'])
  await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')

  await app.tab('Tests').click()
  await page.goBack()
  await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
  const homeVisits = () => app.eventsAt('mixpanel').filter(name => name === 'Home Icon Clicked')
  await expect.poll(homeVisits).toHaveLength(2)
  expect(app.eventsAt('mixpanel').filter(name => name === 'Phc Icon Clicked')).toHaveLength(1)
})
