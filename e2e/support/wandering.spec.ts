import { findTargets } from '../../wander/targets'
import { expect, test } from './app'

test('a random walk finds the way on beside a web page that never comes', async ({ company, page }) => {
  company.faults.add({ host: 'WEB', harm: { kind: 'unanswered' } })
  const content = `<button>Back</button><iframe src="${company.settings.WEB}/terms"></iframe>`
  await page.setContent(content, { waitUntil: 'commit' })
  expect(await findTargets(page)).toEqual([expect.objectContaining({ name: 'Back' })])
})
