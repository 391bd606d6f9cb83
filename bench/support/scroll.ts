import type { Page } from '@playwright/test'

/** Points a second: a brisk finger. */
const SPEED = 1_500

/** Scrolls what lies in the middle of the window, at an even pace. Down the list is positive. */
export async function scrollBy(page: Page, points: number) {
  const { width, height } = page.viewportSize()!
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Input.synthesizeScrollGesture', {
    x: width / 2,
    y: height / 2,
    yDistance: -points,
    speed: SPEED,
    gestureSourceType: 'mouse',
  })
  await devtools.detach()
}
