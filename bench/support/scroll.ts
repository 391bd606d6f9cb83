import type { Page } from '@playwright/test'

/** Points a second, as with a quick finger. */
const SPEED = 1_500
/** The first points of a touch don't scroll, since the touch may still become a tap. */
const SLACK = 15
/** If a finger rests this long before it is lifted, the list stops at once. */
const REST_MS = 100

/**
 * A finger scrolls the list in the middle of the window, evenly and beyond the window's edge. Positive numbers go down
 * the list. This isn't a mouse's wheel, since the browser would ask the page's scripts before each of its steps.
 */
export async function scrollBy(page: Page, points: number) {
  const { width, height } = page.viewportSize()!
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...moved: number[]) =>
    devtools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: moved.map(by => ({ x: width / 2, y: height / 2 - by })),
    })

  const way = points + Math.sign(points) * SLACK
  const moveMs = (1000 * Math.abs(way)) / SPEED
  await touch('touchStart', 0)
  const startedAt = Date.now()
  for (let share = 0; share < 1;) {
    share = Math.min(1, (Date.now() - startedAt) / moveMs)
    await touch('touchMove', way * share)
  }
  await page.waitForTimeout(REST_MS)
  await touch('touchMove', way)
  await touch('touchEnd')
  await devtools.detach()
}
