import { screenInFront } from '../../wander/openScreens'
import { findDeadEnd } from '../../wander/rest'
import { findTargets } from '../../wander/targets'
import { expect, test } from './app'

test('a random walk finds the way on beside a web page that never comes', async ({ company, page }) => {
  company.faults.add({ host: 'WEB', harm: { kind: 'unanswered' } })
  const content = `<button>Back</button><iframe src="${company.settings.WEB}/terms"></iframe>`
  await page.setContent(content, { waitUntil: 'commit' })
  expect(await findTargets(page)).toEqual([expect.objectContaining({ name: 'Back' })])
})

test('a random walk doesn’t complain of the screen that is an animation alone', async ({ app, page }) => {
  await app.open({ as: 'returning' })
  await app.tab('Home').waitFor()
  await screenInFront(page, { name: 'HealthProfileMenuScreen' })
  await expect.poll(() => findTargets(page)).toEqual([])
  expect(await findDeadEnd(page)).toBeUndefined()
})
