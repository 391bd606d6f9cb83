import type { Locator } from '@playwright/test'

const STEPS = 12
const STEP_MS = 20

/**
 * Moves a finger over an element, through its middle. Negative numbers go left and up. The finger may rest before it is
 * lifted.
 */
export async function drag(over: Locator, { x = 0, y = 0, restsMs = 0 }) {
  const page = over.page()
  const box = (await over.boundingBox())!
  const at = (share: number) => [
    { x: box.x + box.width / 2 + x * (share - 0.5), y: box.y + box.height / 2 + y * (share - 0.5) },
  ]
  const devtools = await page.context().newCDPSession(page)
  // Sends each touch with its own time. By a busy machine's clock, an even swipe might seem to turn back.
  const startedAt = Date.now()
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', afterMs: number, touchPoints = at(0)) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: (startedAt + afterMs) / 1000 })

  await touch('touchStart', 0)
  for (let step = 1; step <= STEPS; step++) await touch('touchMove', step * STEP_MS, at(step / STEPS))
  if (restsMs) await page.waitForTimeout(restsMs)
  await touch('touchEnd', STEPS * STEP_MS + restsMs, [])
}
