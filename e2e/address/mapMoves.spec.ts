/*
 * Checks how the map answers to fingers, keys, wheel and buttons, and that its code stays out of
 * the scripts loaded at the start. Places are read from the coordinates in the naming requests,
 * and the zoom from the addresses of the loaded tiles. The main test relies on the company's log:
 * each of its moves must cause a new request, while moves that the map makes by itself must cause
 * none.
 */
import type { Page } from '@playwright/test'
import { readFileSync } from 'node:fs'
import type { Company } from '../../services/company'
import { POSITIONS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { leaveMemberDetails } from '../support/memberDetailsSteps'
import { atRest } from '../support/sheets'
import { addressSheet, button, openMap } from './addressSteps'

const GEOCODING = { path: '/geocode/json' }
/** One or two pixels, at the zoom that the map has after finding the phone. */
const NEARLY_DEGREES = 0.00003

const map = (page: Page) => page.getByRole('application', { name: 'Map' })
const confirm = (page: Page) => button(page, 'Enter Complete Address')
/**
 * The zoom is part of a tile's address, so a loaded tile of that zoom shows that the map has
 * really drawn it.
 */
const tileOfZoom = (page: Page, zoom: number) =>
  page.locator(`.leaflet-tile-loaded[src*="/tiles/${zoom}/"]`).first()

/** Calls `act` to move the map. Returns how far north and east of her home the pin's new place is. */
async function move(page: Page, company: Company, act: () => Promise<unknown>) {
  const namings = company.log.find(GEOCODING).length
  await act()
  await expect.poll(() => company.log.find(GEOCODING).length).toBeGreaterThan(namings)
  await expect(confirm(page)).toBeEnabled()
  // The query holds "latitude,longitude" in one value, which is split and turned into two numbers.
  const point = new URLSearchParams(company.log.last(GEOCODING)!.query).get('latlng')!
  const [latitude, longitude] = point.split(',').map(Number) as [number, number]
  return { north: latitude - POSITIONS.bengaluru.latitude, east: longitude - POSITIONS.bengaluru.longitude }
}

/** How far the user's dot is from the middle of the map. */
async function dotOffPx(page: Page) {
  const [dot, box] = [(await page.locator('.user-dot').boundingBox())!, (await map(page).boundingBox())!]
  // Compares the two centres. A dot 20 wide at x 170 has its centre at 180, which is also the
  // middle of a map 360 wide at x 0, so that part is 0.
  return Math.hypot(
    dot.x + dot.width / 2 - box.x - box.width / 2,
    dot.y + dot.height / 2 - box.y - box.height / 2,
  )
}

async function pinchOpen(page: Page) {
  // Playwright's own touchscreen can only tap, so two fingers need the DevTools protocol, which
  // Chromium alone offers.
  const devtools = await page.context().newCDPSession(page)
  // The sides -1 and 1 give the ids 0 and 2. With 30 apart the fingers are at x 80 and 140, and
  // with 60 at 50 and 170.
  const fingers = (apart: number) => [-1, 1].map(side => ({ id: side + 1, x: 110 + side * apart, y: 200 }))
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: fingers(30) })
  for (const apart of [40, 50, 60])
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: fingers(apart) })
  // An empty list of points lifts both fingers.
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test('the map zooms about the pin, follows the keys, and its own moves are no gestures', async ({
  app,
  company,
  page,
}) => {
  await openMap(app)
  await expect(confirm(page)).toBeEnabled()
  await expect(tileOfZoom(page, 17)).toBeVisible()
  await expect.poll(() => dotOffPx(page)).toBeLessThan(2)

  // The pointer rests away from the middle, so a wheel that zoomed about the pointer would shift
  // the pin's place and be noticed.
  await page.mouse.move(60, 200)
  // Each number is the zoom expected after its step. The map starts at 17, so the order can't be
  // changed: 18, 19, then back to 18.
  const zooms: [number, () => Promise<unknown>][] = [
    [18, () => pinchOpen(page)],
    [19, () => map(page).press('+')],
    [18, () => page.mouse.wheel(0, 100)],
  ]
  for (const [zoom, act] of zooms) {
    const { north, east } = await move(page, company, act)
    expect(Math.hypot(north, east)).toBeLessThan(NEARLY_DEGREES)
    await expect(tileOfZoom(page, zoom)).toBeVisible()
  }
  const { east } = await move(page, company, () => map(page).press('ArrowRight'))
  expect(east).toBeGreaterThan(NEARLY_DEGREES)

  // From here two namings are expected, one for Locate me and one for the arrow key at the end.
  company.log.clear()
  await move(page, company, () => button(page, 'Locate me').click())
  await expect.poll(() => dotOffPx(page)).toBeLessThan(2)
  await confirm(page).click()
  await expect(map(page)).toBeHidden()
  // Resized while the form is in front, so the map has to centre itself anew on return, without
  // asking for a name.
  await page.setViewportSize({ width: 340, height: 700 })
  await page.goBack()
  await expect(map(page)).toBeVisible()
  await expect.poll(() => dotOffPx(page)).toBeLessThan(2)
  await move(page, company, () => map(page).press('ArrowUp'))
  expect(company.log.find(GEOCODING)).toHaveLength(2)
})

test('a map can be left in the midst of a zoom', async ({ app, page }) => {
  await openMap(app)
  await expect(tileOfZoom(page, 17)).toBeVisible()
  await map(page).press('+')
  // No wait for the new tiles here: the map has to go while its zoom is still under way.
  await page.goBack()
  await expect(map(page)).toHaveCount(0)
  // By now the zoom would have ended. If this causes an error, the journey fails.
  await leaveMemberDetails(page)
  await atRest(addressSheet(page))
})

test('the start script holds nothing of the map', () => {
  const scripts = [
    ...readFileSync('dist/web/index.html', 'utf8').matchAll(/<script src="([^"]*_expo[^"]*)"/g),
  ]
  // If the pattern found no script, the loop below would check nothing and pass.
  expect(scripts).not.toEqual([])
  for (const [, path] of scripts) expect(readFileSync(`dist/web/${path}`, 'utf8')).not.toMatch(/leaflet/i)
})
