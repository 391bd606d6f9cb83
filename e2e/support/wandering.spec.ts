import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { Chance } from '../../wander/chance'
import { screenInFront } from '../../wander/openScreens'
import { findDeadEnd } from '../../wander/rest'
import { changeCustomer, openPlace, type Walk } from '../../wander/steps'
import { findTargets } from '../../wander/targets'
import { expect, test } from './app'
import { signIn } from './signInSteps'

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

test('if the app is left during a sign-in, a random walk opens nothing of a customer who never came in', async ({
  app,
  company,
  context,
  page,
}) => {
  const walk: Walk = {
    ...{ app, company, context, page },
    // Anjali begins to sign in, and the next place is a family member's page.
    chance: new Chance(2),
    part: 'records',
    pressed: new Map(),
    troubleEndsIn: 0,
  }
  await app.open({ as: 'returning' })
  const mend = company.faults.add({ path: '/user/otp/validate/', harm: { kind: 'unanswered' } })
  expect(await changeCustomer(walk)).toBe(`signed in as ${KNOWN_NUMBERS.ordering}`)
  await app.restart()
  mend()
  await signIn(page, company, KNOWN_NUMBERS.returning)
  await app.tab('Home').waitFor()
  expect(await openPlace(walk)).toBe('a link led to HealthProfilePage')
  await expect
    .poll(() => company.log.find({ path: '/health_profile/important_investigations/' }))
    .not.toEqual([])
  expect(app.audit()).toEqual([])
})
