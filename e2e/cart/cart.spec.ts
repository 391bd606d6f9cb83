/*
 * Drives the cart sheet and the bar that opens it, and checks the leads that go out when the cart
 * changes. Most checks compare three views of the same cart: what the page shows, what the app has
 * kept on the device, and what the company's log received. Faults and held requests are set up
 * before the action they should hit, and restarts show what was really stored. The later tests
 * turn to layout: double taps, long lists, and the place of the coupon.
 */
import type { Locator, Page } from '@playwright/test'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { formOf } from '../support/formOf'
import { atRest, expectBetweenSystemBars } from '../support/sheets'
import { TEST_RECORDS } from '../support/storedCart'

const [BLOOD_COUNT, VITAMIN_B12, FULL_BODY] = [40, 6101, 6201]
/**
 * Two tests and one checkup, which the bar sums up as "2 Tests & 1 Checkup". The const assertion
 * keeps "returning" a literal type instead of widening it to string.
 */
const THREE_ITEMS = { as: 'returning' as const, cart: [BLOOD_COUNT, VITAMIN_B12], checkups: [FULL_BODY] }
/**
 * Serves both as the filter for the company's log and, spread together with a harm, as the
 * description of a fault.
 */
const LEAD = { path: '/customer/lead/', method: 'POST' }
const COUPON = 'Use: HLVUXJ07'

async function openCart(page: Page) {
  await button(page, 'View details').click()
  const sheet = page.getByRole('dialog', { name: 'Your cart' })
  await atRest(sheet)
  return sheet
}

/** Expects that this part of the page ends above the tab bar. */
async function expectAboveTabs(part: Locator) {
  // The free space between the part's lower edge and the top of the tab bar. A part at y 600 with
  // height 48 over tabs at y 660 gives 12. While either box is missing the result is no number, so
  // the poll tries again.
  const gap = async () => {
    const [own, tabs] = [await part.boundingBox(), await part.page().getByRole('tablist').boundingBox()]
    return own && tabs && tabs.y - own.y - own.height
  }
  await expect.poll(gap).toBeGreaterThan(0)
}

for (const isRefused of [false, true])
  test(`a removed item is gone after a restart, with the lead ${isRefused ? 'refused' : 'taken'}`, async ({
    app,
    company,
    page,
  }) => {
    if (isRefused) company.faults.add({ ...LEAD, harm: { kind: 'refused', status: 500 } })
    await app.open(THREE_ITEMS)
    await expect(page.getByText('2 Tests & 1 Checkup')).toBeVisible()
    const sheet = await openCart(page)
    await expectBetweenSystemBars(sheet)
    await app.expectAccessible()

    // The next row moves up, but the second tap doesn't remove it.
    await button(sheet, 'Remove Complete Blood Count').dblclick()
    await expect(page.getByText('Test removed from the cart')).toBeVisible()
    await expect(sheet).toContainText('1 Test & 1 Checkup')
    // The exact list matters: one status means the double click sent one lead, not two.
    await expect
      .poll(() => company.log.find(LEAD).map(({ status }) => status))
      .toEqual([isRefused ? 500 : 201])
    // The app keeps a lead id only if the company took the lead. This is awaited before the
    // restart, which would otherwise race with the storing.
    await expect.poll(async () => Boolean((await app.kept('appLeads'))?.leadInfo.id)).toBe(!isRefused)

    await app.restart()
    await expect(page.getByText('1 Test & 1 Checkup')).toBeVisible()
    await openCart(page)
    await expect(sheet).not.toContainText('Complete Blood Count')
    await button(sheet, 'Remove Vitamin B12').click()
    // The app goes on with the lead from before the restart, or begins a new one.
    await expect.poll(() => company.log.find(LEAD).length).toBe(2)
    // A token in the second lead shows that it continues the first. After a refusal there was
    // nothing to continue, so the token must be absent. The poll above makes sure that the last
    // lead is the second one.
    expect('token' in formOf(company.log.last(LEAD))).toBe(!isRefused)

    await button(sheet, 'Remove Full Body Checkup').click()
    await expect(sheet).toContainText('Your cart is empty')
    await expect(button(sheet, 'Proceed')).toBeHidden()
    await button(sheet, 'Add test / checkup').click()
    await expect(sheet).toBeHidden()
    await expect(app.tab('Home')).toBeHidden()
  })

test('the cart is cleared only on "Yes, Remove", and a late lead stays gone', async ({ app, page }) => {
  let letLeadThrough = () => {}
  // The promise hands its resolver out, so the test itself decides when the lead may reach the
  // company. The executor runs at once, so the empty function is replaced before anyone can call
  // it.
  const leadsTurn = new Promise<void>(resolve => (letLeadThrough = resolve))
  await page.route(`**${LEAD.path}`, route => leadsTurn.then(() => route.continue()))
  await app.open(THREE_ITEMS)
  const sheet = await openCart(page)
  const question = page.getByRole('dialog', { name: 'Remove tests' })

  await button(sheet, 'Clear Cart').click()
  await atRest(question)
  await expect(question).toContainText('You have 2 tests & 1 checkup in your cart.')
  await expectBetweenSystemBars(question)
  await app.expectAccessible()
  await button(question, 'No, Keep').click()
  await expect(question).toBeHidden()
  await atRest(sheet)

  // This removal sends the lead that the route holds back. It is still waiting while the cart is
  // cleared.
  await button(sheet, 'Remove Vitamin B12').click()
  await button(sheet, 'Clear Cart').click()
  await expect(question).toContainText('You have 1 test & 1 checkup in your cart.')
  await button(question, 'Yes, Remove').click()
  await expect(page.getByText('Cart is cleared')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(button(page, 'View details')).toBeHidden()

  // The wait starts before the lead is released, or the event could pass unnoticed.
  const answered = page.waitForEvent('requestfinished', request => request.url().endsWith(LEAD.path))
  letLeadThrough()
  await answered
  await app.tab('Tests').click()
  await expect(app.tab('Tests')).toHaveAttribute('aria-selected', 'true')
  // The restart comes after the lead has been answered. If that answer had brought the lead or the
  // items back into storage, the checks below would find them.
  await app.restart()
  await expect(app.tab('Home')).toBeVisible()
  expect((await app.kept('appLeads'))?.leadInfo.id).toBeFalsy()
  expect(await app.kept('newCart')).toMatchObject({ testIds: [], checkupIds: [] })
})

test('"Proceed" sends a lead with the customer and her items, and opens the members', async ({
  app,
  company,
  page,
}) => {
  await app.open(THREE_ITEMS)
  // The customer's record has come, with her family.
  await expect
    .poll(async () => (await app.kept('user'))?.order_count_data)
    .toMatchObject({ app_order_count: 3 })
  await expectAboveTabs(button(page, 'Proceed'))
  await expect(page.getByText(COUPON)).toBeHidden()
  await button(page, 'Proceed').click()
  await expect(page.getByRole('heading', { name: 'Who is getting tested?' })).toBeVisible()

  await expect.poll(() => company.log.find(LEAD).map(({ status }) => status)).toEqual([201])
  const lead = formOf(company.log.last(LEAD))
  expect(lead).toMatchObject({ name: expect.stringContaining('Meera'), number: KNOWN_NUMBERS.returning })
  // Both lists travel as JSON strings inside the form, and their ids are strings there, unlike the
  // numbers in the cart fixture.
  expect(JSON.parse(lead.test_list!)).toMatchObject([{ test_id: '40' }, { test_id: '6101' }])
  expect(JSON.parse(lead.panel_list!)).toMatchObject([{ package_id: '6201' }])
  await expect.poll(() => app.eventsAt('firebase')).toContain('cart_book_now_clicked')
})

test('a double tap on "Add to Cart" only adds, though "Proceed" comes under the finger', async ({
  app,
  page,
}) => {
  // In a window of this height, the first card's button stands where the bar's button will be.
  await page.setViewportSize({ width: 360, height: 780 })
  await app.open({ as: 'returning' })
  await app.tab('Tests').click()
  // The delay holds each press down for 60 ms, which gives the bar time to appear between the two
  // taps.
  await button(page, 'Add to Cart').first().dblclick({ delay: 60 })
  await expect(button(page, 'Proceed')).toBeVisible()
  await app.tab('Home').click()
  // The Home event is a marker. Once it has arrived, the earlier taps have had their chance to
  // report, so the missing cart event below says something.
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('Home Icon Clicked')
  expect(app.eventsAt('mixpanel')).not.toContain('cart_book_now_clicked')
})

test('a long cart scrolls between its heading and its footer', async ({ app, page }) => {
  const items = TEST_RECORDS.slice(0, 30)
  await app.open({ as: 'returning', cart: items.map(({ id }) => Number(id)) })
  const sheet = await openCart(page)
  // The wheel acts on whatever lies under the mouse, so the pointer must first rest on the list
  // inside the sheet.
  await sheet.getByText(items[1]!.title, { exact: true }).hover()
  // Scrolls and looks again until the last item shows. The short inner timeouts let a failed round
  // end quickly, and the heading must stay in full view in the same round.
  await expect(async () => {
    await page.mouse.wheel(0, 2_000)
    await expect(button(sheet, `Remove ${items.at(-1)!.title}`)).toBeInViewport({ timeout: 500 })
    await expect(sheet.getByText('Tests added here are for')).toBeInViewport({ ratio: 1, timeout: 500 })
  }).toPass({ timeout: 20_000 })
  await expect(button(sheet, 'Clear Cart')).toBeInViewport()
  await button(sheet, 'Hide details').click()
  await expect(sheet).toBeHidden()
})

test.describe('a customer without orders is offered the coupon', () => {
  test.beforeEach(({ company }) => company.customers.change(KNOWN_NUMBERS.returning, { appOrderCount: 0 }))

  test('once, while her cart is empty', async ({ app, page }) => {
    await app.open({ as: 'returning' })
    // The locator is strict, so a second coupon on the page would fail this test. That is what
    // "once" in the title rests on.
    await expectAboveTabs(page.getByText(COUPON))
    await expect(page.getByText(COUPON).locator('..')).toContainText('Get 15% off on orders above ₹500*')
    await app.expectAccessible()
  })

  test('in the bar, which a link into the tabs leaves above the tab bar', async ({ app, company, page }) => {
    await app.open(THREE_ITEMS)
    await expect(button(page, 'Proceed')).toBeVisible()
    company.openLink({ ROUTE: 'test-category-page', ACTION: 'navigate', bottomTabHidden: 'true' })
    await expect(app.tab('Tests')).toHaveAttribute('aria-selected', 'true')
    // Several coupons may match here, hence the visible filter and the last one. The measurement
    // also needs the tab bar, so it must be there although the link asks to hide it.
    await expectAboveTabs(page.getByText(COUPON).filter({ visible: true }).last())
  })
})
