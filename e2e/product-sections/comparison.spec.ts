/*
 * Checks the plan comparison from the banner on Home, from the search and across a change of city.
 * Small helpers find the picker and its parts by role and name, and expected prices are read from
 * the catalogue of the city in question rather than written out here. The picker is opened, has to
 * come to rest, gets its choices and closes before the page behind it is checked. The company
 * object works on both sides: a test sets up its faults beforehand, and reads its requests and
 * tracked events afterwards.
 */
import type { Page } from '@playwright/test'
import { catalogueOf } from '../../services/catalogue/cityCatalogue'
import { expect, test } from '../support/app'
import { button } from '../support/button'
import { homeWith } from '../support/homeWith'
import { openSearch, resultCard, searchField } from '../support/searchSteps'
import { atRest } from '../support/sheets'

const COMPARISON = { path: '/checkup-comparison/' }
const LEAD = { path: '/customer/lead/' }
const TITLE = 'Compare Full Body Health Checkups'

const picker = (page: Page) => page.getByRole('dialog', { name: 'Full Body Checkup Plans' })
const slots = (page: Page) => picker(page).getByRole('tab')
/**
 * The name is tied to the start because one plan's name can stand inside another's: ‘Full Body
 * Checkup’ would otherwise also find ‘Advanced Full Body Checkup’.
 */
const plan = (page: Page, name: string) =>
  picker(page).getByRole('checkbox', { name: new RegExp(`^${name}`) })
/**
 * Needs a number after the name, as in ‘Blood 24 Parameters’. The end is left open, so singular
 * and plural both fit.
 */
const profile = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name} \\d+ Parameter`) })
/**
 * Throws if the city has no such checkup, so ask only for plans that the city offers.
 */
const priceOf = (city: string, packageId: number) => catalogueOf(city).checkups.get(packageId)!.consumerPrice

/**
 * Returns only when the sheet has come to rest, so that a following tap doesn't aim at a moving
 * target.
 */
async function openPicker(page: Page, by: string) {
  await button(page, by).tap()
  await atRest(picker(page))
}

async function goOn(page: Page) {
  await button(page, 'Compare plans').tap()
  await expect(picker(page)).toBeHidden()
}

// Covers a narrow screen with enlarged letters and a wider one with normal letters, since both
// change how text wraps and so how high the banner becomes.
for (const [width, textSize] of [
  [320, '1.5'],
  [390, '1'],
] as const)
  test(`what stands below the banner stays in place when the plans come: ${width} points wide, text size ${textSize}`, async ({
    app,
    company,
    page,
  }) => {
    await page.setViewportSize({ width, height: 844 })
    homeWith(
      company,
      { key: 'CompareCheckups' },
      { key: 'BrandPrimaryS', data: { navigation: { route: 'Profile' } } },
    )
    // The promise runs its function at once, so the real resolver has replaced this empty one
    // before the route below can use it.
    let letThrough = () => {}
    const turn = new Promise<void>(resolve => (letThrough = resolve))
    // Holds back the answer with the plans until the test has measured the page. Once the promise
    // is resolved it stays so, and later requests pass without waiting.
    await page.route(
      ({ pathname }) => pathname.endsWith(COMPARISON.path),
      route => turn.then(() => route.continue()),
    )
    await app.open({ as: 'returning', settings: { BROWSER_FONT_SCALE: textSize } })
    await expect(page.getByRole('heading', { name: 'Compare Checkups' })).toBeVisible()
    const top = async () => (await button(page, 'Banner').boundingBox())!.y
    const before = await top()
    letThrough()
    // The button can be pressed only once the plans are there.
    await button(page, 'Compare').tap({ trial: true })
    // Compares the exact position, with no tolerance: a shift of a single pixel fails the test.
    expect(await top()).toBe(before)
  })

test('from the banner two plans are compared, one is changed and put into the cart', async ({
  app,
  company,
  page,
}) => {
  homeWith(company, { key: 'CompareCheckups' })
  await app.open({ as: 'returning' })
  await openPicker(page, 'Compare')
  await expect(slots(page)).toHaveText([/Advanced Full Body Checkup/, /Vital Health Checkup/])
  await app.expectAccessible()
  await goOn(page)
  await expect(profile(page, 'Blood')).toHaveAttribute('aria-expanded', 'true')
  await app.expectAccessible()

  await openPicker(page, 'Change Plan')
  // This plan takes the place of one of the two that were compared. Its price, read under id 1003,
  // must then appear on the page.
  await plan(page, 'Full Body Checkup').tap()
  await goOn(page)
  await expect(page.getByText(`₹ ${priceOf('BLR', 1003)}`)).toBeVisible()

  await profile(page, 'Liver').tap()
  // A count of zero shows that the Blood profile's rows have left the page, not merely the screen.
  await expect(page.getByText('Haemoglobin', { exact: true })).toHaveCount(0)
  // The long profile above closes, but the opened one stays in view.
  await expect(page.getByText('Total Bilirubin').first()).toBeInViewport()
  await expect(page.getByText(TITLE)).not.toBeInViewport()
  await expect(button(page, 'Add to Cart').last()).toBeInViewport({ ratio: 1 })
  // The last button belongs to the plan just chosen: the cart and the tracked price below both
  // point to that product.
  await button(page, 'Add to Cart').last().tap()
  await expect(button(page, 'Remove')).toBeVisible()
  await expect(profile(page, 'Liver')).toHaveAttribute('aria-expanded', 'true')
  // The cart has it under its master id, like a product from the search.
  await expect.poll(async () => (await app.kept('newCart')).checkupIds).toEqual(['6201'])

  // The message covers the back button.
  const message = page.getByText(/^Checkup added to the cart/)
  await expect(message).toBeVisible()
  await expect(message).toBeHidden()
  await button(page, 'Back').tap()
  await openPicker(page, 'Compare')
  await expect(slots(page)).toHaveText([/Advanced Full Body Checkup/, /Vital Health Checkup/])

  // The three rows stand for the three openings of the picker: from the banner, by ‘Change Plan’,
  // and from the banner again. Order and number both count, so an event sent twice would fail
  // here.
  await expect
    .poll(() => app.eventsAt('firebase').filter(name => /compar|plans|cart/.test(name)))
    .toEqual([
      ...['compare_plan_cta_clicked', 'comparison_bottom_sheet_viewed', 'comparison-page-viewed'],
      ...['plans_changed', 'comparison_bottom_sheet_viewed', 'af_add_to_cart'],
      ...['compare_plan_cta_clicked', 'comparison_bottom_sheet_viewed'],
    ])
  const sent = (event: string) => company.analytics.mixpanel.find(({ name }) => name === event)?.properties
  // These are the two plans from before the change, not the newly chosen pair.
  expect(sent('plans_changed')).toMatchObject({
    option1: 'Advanced Full Body Checkup',
    option2: 'Vital Health Checkup',
  })
  expect(sent('af_add_to_cart')).toMatchObject({
    af_content_id: '6201',
    af_price: priceOf('BLR', 1003),
    from: 'comparison-page',
  })
})

test('from the search a plan gets its partner, and the cart holds although the lead is refused', async ({
  app,
  company,
  page,
}) => {
  company.faults.add({ ...LEAD, harm: { kind: 'refused', status: 500 } })
  await app.open({ as: 'returning' })
  await openSearch(page, company, 'checkup')
  await searchField(page).fill('complete care')
  await resultCard(page, 'Complete Care Checkup').getByRole('button', { name: 'Compare' }).tap()
  await atRest(picker(page))
  // The plan from the search fills the first slot. The second still shows its number and prompt,
  // and with one plan alone the comparison can't start.
  await expect(slots(page)).toHaveText([/Complete Care Checkup/, 'SelectOption 2'])
  await expect(button(page, 'Compare plans')).toBeDisabled()
  await plan(page, 'Basic Health Checkup').tap()
  await goOn(page)

  await button(page, 'Add to Cart').first().tap()
  // Waits for the refusal itself. Without this the checks below could pass before the lead had
  // failed.
  await expect.poll(() => company.log.last(LEAD)?.status).toBe(500)
  await expect(page.getByText('1 Checkup').filter({ visible: true })).toBeVisible()
  await expect(button(page, 'Remove').getByText('Remove')).toBeInViewport({ ratio: 1 })
  await button(page, 'Remove').tap()
  // Two buttons mean that both compared plans can be added again, so nothing is left in the cart.
  await expect(button(page, 'Add to Cart')).toHaveCount(2)
})

test('another city brings its prices, and a plan that it lacks leaves its slot empty', async ({
  app,
  company,
  page,
}) => {
  // The button that opens the choice of city bears the present city's name, so the caller has to
  // know where the customer is now.
  const moveTo = async (from: string, city: string) => {
    await button(page, from).tap()
    await page.getByRole('radio', { name: city }).tap()
  }
  homeWith(company, { key: 'CompareCheckups' })
  await app.open({ as: 'returning' })
  await expect(page.getByText(`₹ ${priceOf('BLR', 1002)}`)).toBeVisible()

  await moveTo('Bengaluru', 'Hyderabad')
  await expect(page.getByText(`₹ ${priceOf('HYD', 1002)}`)).toBeVisible()
  await openPicker(page, 'Compare')
  // The plan from slot 1 isn't sold here, so that slot empties. The other plan keeps slot 2 and
  // doesn't move up.
  await expect(slots(page)).toHaveText(['SelectOption 1', /Vital Health Checkup/])
  await expect(plan(page, 'Basic Health Checkup')).toContainText(`₹ ${priceOf('HYD', 1001)}`)
  await plan(page, 'Basic Health Checkup').tap()
  await expect(slots(page)).toHaveText([/Basic Health Checkup/, /Vital Health Checkup/])
  await page.keyboard.press('Escape')
  await expect(picker(page)).toBeHidden()

  // Set before the move, so that the request for the new city's plans meets it. The section then
  // goes away instead of showing Hyderabad's prices in Mumbai.
  company.faults.add({ ...COMPARISON, harm: { kind: 'refused', status: 500 } })
  await moveTo('Hyderabad', 'Mumbai')
  await expect(page.getByText('Compare Checkups')).toBeHidden()
})
