/*
 * Taps twice at one point of the screen, 300 ms apart, and checks that the second tap doesn't
 * reach what the newly opened screen has put there. The page's clock is paused for this, so the
 * gap doesn't depend on the machine.
 */
import { expect, test } from '../support/app'
import { middleOf, tap } from '../support/tap'

const hasOpenedChat = 'a chat with support'

for (const [role, opener, opens, under] of [
  ['button', 'Account and settings', 'My Account', hasOpenedChat],
  ['tab', 'Profile', 'Health Profile', 'the profile of a relative'],
] as const)
  test(`the second tap of a double tap on "${opener}" doesn't open ${under}`, async ({ app, page }) => {
    await app.open({ as: 'returning', now: '2026-03-09T08:00' })
    // A trial waits until the button can be tapped, without tapping it. Its middle is measured
    // now, because the opened screen may cover it later.
    await page.getByRole(role, { name: opener }).tap({ trial: true })
    const finger = await middleOf(page.getByRole(role, { name: opener }))
    const title = page.getByRole('heading', { name: opens })
    const hasLeft = async () =>
      under === hasOpenedChat ? page.context().pages().length > 1 : !(await title.isVisible())

    // For the app, 300 ms pass between the taps, even if this machine takes longer to draw.
    await page.clock.pauseAt('2026-03-09T09:00')
    await tap(page, finger)
    // 15 steps of 20 ms make the 300 ms, and the title has to stand at each step.
    for (let passed = 0; passed < 300; passed += 20) {
      await expect(title).toBeVisible()
      await page.clock.runFor(20)
    }
    await tap(page, finger)
    await page.clock.runFor(1_000)
    expect(await hasLeft()).toBe(false)

    // A later tap at the same point does work, which shows that the point was well chosen.
    await page.clock.resume()
    await tap(page, finger)
    await expect.poll(hasLeft).toBe(true)
  })
