import type { Locator } from '@playwright/test'

const STEPS = 12
const STEP_MS = 20

/** Draws a finger over something, through its middle. Left and up are negative. It may rest before it lets go. */
export async function drag(over: Locator, { x = 0, y = 0, restsMs = 0 }) {
  const page = over.page()
  const box = (await over.boundingBox())!
  const at = (share: number) => [
    { x: box.x + box.width / 2 + x * (share - 0.5), y: box.y + box.height / 2 + y * (share - 0.5) },
  ]
  const devtools = await page.context().newCDPSession(page)
  // Each touch is sent with its time. By the clock of a busy machine, an even swipe may read as one that turned back.
  const startedAt = Date.now()
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', afterMs: number, touchPoints = at(0)) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: (startedAt + afterMs) / 1000 })

  await touch('touchStart', 0)
  for (let step = 1; step <= STEPS; step++) await touch('touchMove', step * STEP_MS, at(step / STEPS))
  if (restsMs) await page.waitForTimeout(restsMs)
  await touch('touchEnd', STEPS * STEP_MS + restsMs, [])
}
