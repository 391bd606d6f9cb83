import { expect, test } from './app'

test('a tab comes to the front and says so twice; pressed again, once', async ({ app, page }) => {
  await app.open({ as: 'returning' })
  await app.tab('Tests').click()
  await expect(app.tab('Tests')).toHaveAttribute('aria-selected', 'true')
  const pressesOf = () => app.eventsAt('mixpanel').filter(name => name === 'Tests Icon Clicked').length
  await expect.poll(pressesOf).toBe(2)
  await app.tab('Tests').click()
  await expect.poll(pressesOf).toBe(3)

  await page.goBack()
  await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
})

for (const [name, title] of [
  ['Records', /record/i],
  ['Profile', /health profile/i],
] as const)
  test(`${name} opens above the tabs, and the back button leads back to them`, async ({ app, page }) => {
    await app.open({ as: 'returning' })
    await app.tab(name).click()
    await expect(page.getByRole('heading', { name: title })).toBeVisible()
    await expect(page.getByRole('tablist')).toBeHidden()
    await page.goBack()
    await expect(app.tab('Home')).toHaveAttribute('aria-selected', 'true')
  })
