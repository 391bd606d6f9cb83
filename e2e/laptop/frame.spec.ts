/*
 * Tests the web build in a real browser: a wide window shows the app inside an iframe shaped like
 * a phone, with sign-in hints beside it, while a narrow window or a phone's browser gets the app
 * alone. Tests that need a site take `address`, which starts a server for that test and closes it
 * afterwards. What lies inside the phone is reached through `phoneOf`, what lies beside it through
 * `page` itself, and mixing the two finds nothing. `drag` moves the real mouse over either.
 */
import type { Locator, Page } from '@playwright/test'
import { KNOWN_NUMBERS, POSITIONS } from '../../services/data/knownCustomers'
import { laptopPages } from '../../services/laptop/laptop'
import { serveApp } from '../../services/server/serveApp'
import { expect, test as base } from '../support/app'

const test = base.extend<{ address: string }>({
  address: async ({ company }, use) => {
    const pages = laptopPages('dist/web', company.controlPage)
    const site = await serveApp({ folder: 'dist/web', settings: company.settings, pages })
    // The test runs while `use` is pending, so the server is closed only once the test has ended.
    await use(site.url)
    await site.close()
  },
})

test.use({
  viewport: { width: 1440, height: 720 },
  isMobile: false,
  hasTouch: false,
  geolocation: POSITIONS.noida,
  permissions: ['geolocation'],
})

/**
 * Locators made from `page` don't look into iframes, so each step inside the phone has to start
 * here.
 */
const phoneOf = (page: Page) => page.frameLocator('iframe[title="The app"]')

/** Drags with the mouse, from the middle of the element. */
async function drag(page: Page, thing: Locator, by: { x?: number; y?: number }) {
  // Hovering scrolls the element into view and puts the pointer on its middle. The box is measured
  // after that, since scrolling would move it.
  await thing.hover()
  const box = (await thing.boundingBox())!
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2]
  await page.mouse.down()
  // The way is split into twelve moves, so that the page sees a drag and not one jump: -120 pixels
  // become twelve moves of -10.
  await page.mouse.move(x + (by.x ?? 0), y + (by.y ?? 0), { steps: 12 })
  await page.mouse.up()
}

test('a newcomer signs in with the hints beside the phone, and goes back with the browser', async ({
  address,
  company,
  page,
}) => {
  await page.setViewportSize({ width: 1280, height: 600 })
  await page.goto(address)
  const phone = phoneOf(page)
  const press = (name: string) => phone.getByRole('button', { name }).click()
  await expect(page.getByRole('link', { name: 'Behind the scenes' })).toHaveAttribute(
    'href',
    company.controlPage,
  )
  // Even at a height of 600 the window has to show the phone whole, give or take one percent of
  // its area.
  await expect(page.locator('iframe')).toBeInViewport({ ratio: 0.99 })

  await press('Login/Signup')
  await expect(phone.locator('.system-bar')).toHaveCount(2)
  await expect(phone.getByLabel('Mobile number')).toBeVisible()
  // This runs in the outer document. The steps made inside an iframe belong to the same session
  // history, so going back here has to close the sign-in screen in the phone.
  await page.evaluate(() => history.back())
  await expect(phone.getByLabel('Mobile number')).toBeHidden()

  await press('Login/Signup')
  await phone.getByLabel('Mobile number').fill(await page.getByText(KNOWN_NUMBERS.delhi).innerText())
  await press('Continue')
  // The hints show the one-time password as a text of exactly four digits. It is looked up outside
  // the phone and typed inside it.
  const password = page.getByText(/^\d{4}$/)
  await expect(password).toBeInViewport({ ratio: 1 })
  await phone.getByLabel('One-time password').fill(await password.innerText())
  await expect(phone.getByRole('tab', { name: 'Home' })).toBeVisible()
  await expect(page.getByText(`Used. It was sent to ${KNOWN_NUMBERS.delhi}`)).toBeVisible()

  // Evaluated inside the iframe, where `innerWidth` is the phone's 360 and not the window's 1280.
  // Location and camera are asked for here because an iframe may be allowed less than the page
  // around it.
  const inside = await phone.locator('body').evaluate(async () => {
    const { featurePolicy } = document as unknown as {
      featurePolicy: { allowsFeature(name: string): boolean }
    }
    const { coords } = await new Promise<GeolocationPosition>(found =>
      navigator.geolocation.getCurrentPosition(found),
    )
    return { width: innerWidth, latitude: coords.latitude, camera: featurePolicy.allowsFeature('camera') }
  })
  expect(inside).toEqual({ width: 360, latitude: POSITIONS.noida.latitude, camera: true })

  // The waiting starts before the click, so the download can't slip by unnoticed.
  const download = page.waitForEvent('download')
  await phone.locator('body').evaluate(() => {
    const href = URL.createObjectURL(new Blob(['A report']))
    Object.assign(document.createElement('a'), { href, download: 'report.txt' }).click()
  })
  expect((await download).suggestedFilename()).toBe('report.txt')
})

test('the mouse drags the welcome’s pictures and a row that scrolls, and the drag presses nothing', async ({
  address,
  page,
}) => {
  // With this setting the pictures don't turn by themselves.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.goto(address)
  const phone = phoneOf(page)
  await drag(page, phone.getByRole('img', { name: 'A woman books' }), { x: -120 })
  await expect(phone.getByRole('img', { name: 'A smiling phlebotomist' })).toBeVisible()

  // Adds a row whose button, at 900 pixels, is wider than the phone. The button changes its own
  // text when clicked, so a click left over from the drag would show.
  await phone.locator('body').evaluate(body =>
    body.insertAdjacentHTML(
      'beforeend',
      `<div id="row" style="position: fixed; inset: 200px 0 auto; overflow-x: auto">
        <button style="width: 900px; height: 80px" onclick="this.textContent = 'Pressed'">A card</button>
      </div>`,
    ),
  )
  const row = phone.locator('#row')
  await drag(page, row, { x: -100 })
  expect(await row.evaluate(({ scrollLeft }) => scrollLeft)).toBeGreaterThan(90)
  await expect(row).toHaveText('A card')
  // A plain click must still get through after a drag whose click was held back.
  await row.click()
  await expect(row).toHaveText('Pressed')
})

test('a narrow window gets the app alone, also one that was wide before', async ({ address, page }) => {
  await page.goto(address)
  await expect(page.getByText('Numbers to sign in with')).toBeVisible()
  await page.setViewportSize({ width: 390, height: 800 })
  // The same address is loaded again after the resize, so the width at loading decides what is
  // shown.
  await page.reload()
  await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
  await expect(page).toHaveURL(address)
  // Inside the phone's frame there are two of these bars. An app that stands alone has none.
  await expect(page.locator('.system-bar')).toHaveCount(0)
})

test.describe('in a phone’s browser', () => {
  test.use({ viewport: { width: 390, height: 800 }, isMobile: true, hasTouch: true })
  test('the app stands alone', async ({ address, page }) => {
    await page.goto(address)
    await expect(page.getByRole('button', { name: 'Login/Signup' })).toBeVisible()
    await expect(page).toHaveURL(address)
  })
})
