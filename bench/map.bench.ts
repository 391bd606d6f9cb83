import type { Page } from '@playwright/test'
import { button, openMap } from '../e2e/address/addressSteps'
import { expect } from '../e2e/support/app'
import { bench } from './support/bench'

const DRAG_MS = 3_000
const MOVE_EVERY_MS = 16
/** How far the finger swings on the map, there and back. */
const SWING = { x: 140, y: 170 }
const ASKED_AFTER_A_MOVE = [
  ['checks', '/order/location/serviceable/'],
  ['geocodings', '/geocode/json'],
  ['vagueness requests', '/address/valid'],
] as const

/** A finger that goes round and round over the map, and stays down until it is lifted. */
async function fingerOn(page: Page) {
  const box = (await page.getByRole('application', { name: 'Map' }).boundingBox())!
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', ms: number) => {
    const angle = (ms / DRAG_MS) * 3 * Math.PI
    const x = box.x + box.width / 2 + SWING.x * Math.cos(angle)
    const y = box.y + box.height / 2 + SWING.y * Math.sin(angle)
    return devtools.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] })
  }
  return {
    async drag() {
      await touch('touchStart', 0)
      const start = Date.now()
      // A finger doesn't wait for the page.
      const moves = setInterval(() => void touch('touchMove', Date.now() - start), MOVE_EVERY_MS)
      await page.waitForTimeout(DRAG_MS)
      clearInterval(moves)
    },
    lift: () => devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
  }
}

bench('dragging the map', async ({ app, page, meter, note }) => {
  await openMap(app)
  const confirm = button(page, 'Enter Complete Address')
  const finger = await fingerOn(page)
  for (let round = 0; round < 3; round++) {
    await expect(confirm).toBeEnabled()
    const drag = await meter.measure(finger.drag)
    const tiles = drag.requests({ host: 'MAP_TILES_HOST' })
    note('frames a second', drag.framesPerSecond, { atLeast: 55 })
    note('longest frame (ms)', drag.longestFrameMs)
    note('components drawn', drag.components)
    note('tiles', tiles)
    note('other requests', drag.requests() - tiles, { atMost: 0 })

    const lift = await meter.measure(async () => {
      await finger.lift()
      await expect(confirm).toBeEnabled()
    })
    for (const [name, path] of ASKED_AFTER_A_MOVE)
      note(`${name} after the finger is lifted`, lift.requests({ path }), { atMost: 1 })
  }
})
