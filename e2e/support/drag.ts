import type { Locator } from '@playwright/test'

const STEPS = 12

/** Draws a finger over something, through its middle. Left and up are negative. It may rest before it lets go. */
export async function drag(over: Locator, { x = 0, y = 0, restsMs = 0 }) {
  const page = over.page()
  const box = (await over.boundingBox())!
  const at = (share: number) => [
    { x: box.x + box.width / 2 + x * (share - 0.5), y: box.y + box.height / 2 + y * (share - 0.5) },
  ]
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) })
  for (let step = 1; step <= STEPS; step++)
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(step / STEPS) })
  if (restsMs) await page.waitForTimeout(restsMs)
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}
