/*
 * Takes customers through the choice of a new address: placing the pin, having the place named and
 * checked, filling in the form and saving. The helpers wait on two signs, the requests in the
 * company's log and the confirm button, which is enabled once the pin's place has a name. The
 * tests compare what the screen shows with what the requests, the kept cart and the company's
 * customer record hold. Faults and held requests are timed between these waits, so the order of
 * the steps matters.
 */
import type { Page } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { expect, test } from '../support/app'
import { drag } from '../support/drag'
import { leaveMemberDetails, openMemberDetails } from '../support/memberDetailsSteps'
import { button, mapDrawn, openMap, slotStep } from './addressSteps'

/**
 * These four serve as filters for the company's log, and CHECK and SAVING are also spread into
 * faults.
 */
const CHECK = { path: '/order/location/serviceable/' }
const GEOCODING = { path: '/geocode/json' }
const VAGUENESS = { path: '/address/valid' }
const SAVING = { method: 'POST', path: '/customer/address/' }

const map = (page: Page) => page.getByRole('application', { name: 'Map' })
const confirm = (page: Page) => button(page, 'Enter Complete Address')
const addressField = (page: Page) => page.getByRole('textbox', { name: 'Address', exact: true })
const placeSearch = (page: Page) => page.getByRole('textbox', { name: /^Search for area/ })
/**
 * The line is known by its ending, and copies that aren't visible are left out.
 */
const addressLine = (page: Page) => page.getByText(/, India$/).filter({ visible: true })

/** Waits until the panel names a place, and gives its line. */
async function namedPlace(page: Page) {
  // While a new place is being looked up the button is disabled, so waiting for it avoids reading
  // the line of the place before.
  await expect(confirm(page)).toBeEnabled()
  return addressLine(page).innerText()
}

/** The finger rests before it is lifted, so the map doesn't glide on. */
async function moveMap(page: Page, company: Company, way: { x?: number; y?: number }) {
  await mapDrawn(page)
  // Counted before the drag, because a check sent during the drag would otherwise already be part
  // of the number to exceed.
  const checks = company.log.find(CHECK).length
  await drag(map(page), { ...way, restsMs: 200 })
  await expect.poll(() => company.log.find(CHECK).length).toBeGreaterThan(checks)
}

async function pickPlace(page: Page, text: string, row: RegExp) {
  await placeSearch(page).fill(text)
  await button(page, row).first().click()
  // The list stays until the place's details have come.
  await expect(button(page, row)).toHaveCount(0)
}

test('a new customer drags her door under the pin, saves it and comes to the slots', async ({
  app,
  company,
  page,
}) => {
  company.customers.change(KNOWN_NUMBERS.nameless, { hasOnboarded: true })
  await openMemberDetails(app, { as: 'nameless' })
  await button(page, 'Add another member').click()
  await page.getByRole('textbox', { name: 'Full name' }).fill('Nila Iyer')
  await page.getByRole('textbox', { name: 'Age' }).fill('29')
  await page.getByRole('radio', { name: 'Female' }).click()
  await leaveMemberDetails(page)
  // Nobody presses Add New Address here: leaving the member details brings this customer straight
  // to the map.
  const atFix = await namedPlace(page)
  expect(atFix).toContain('Indiranagar')
  await app.expectAccessible()

  // Emptied so that the counts of one check, one naming and one vagueness request cover this drag
  // alone.
  company.log.clear()
  await moveMap(page, company, { x: 140, y: 120 })
  const atDoor = await namedPlace(page)
  expect(atDoor).not.toBe(atFix)
  expect([CHECK, GEOCODING, VAGUENESS].map(request => company.log.find(request).length)).toEqual([1, 1, 1])
  // The check's query carries the pin's coordinates, which the kept address must repeat at the
  // end.
  const point = new URLSearchParams(company.log.last(CHECK)!.query)

  await confirm(page).click()
  await expect(addressField(page)).toBeVisible()
  await page.goBack()
  // Coming back from the form must not move the pin or name another place.
  expect(await namedPlace(page)).toBe(atDoor)
  await confirm(page).click()
  await addressField(page).fill('Flat 4B, Lotus Towers')
  await app.expectAccessible()
  await button(page, 'Save Address and Proceed').click()
  await expect(slotStep(page)).toBeVisible()
  await expect
    .poll(async () => (await app.kept('newCart')).selectedAddress)
    .toMatchObject({
      address: 'Flat 4B, Lotus Towers',
      autofill_location: atDoor,
      label: 'home',
      latitude: Number(point.get('latitude')),
      longitude: Number(point.get('longitude')),
      city: 'Bengaluru',
      cityCode: 'BLR',
    })
  await page.goBack()
  await expect(button(page, /Flat 4B, Lotus Towers/)).toBeVisible()
})

test('with the location refused a search finds a vague place, and Jaipur is not served', async ({
  app,
  company,
  context,
  page,
}) => {
  await openMap(app, { at: 'refused' })
  await expect(page.getByText(/^Please grant location access/)).toBeVisible()
  // Without a position there is no place to confirm, so the button stays disabled until a search
  // gives one.
  await expect(confirm(page)).toBeDisabled()
  await button(page, 'Locate me').click()
  await expect(page.getByText('Allow location in your browser’s site settings')).toBeVisible()

  await pickPlace(page, 'jayanagar', /^Jayanagar/)
  await expect(page.getByText(/^This is not an exact location/)).toBeVisible()
  // A vague place brings a warning but doesn't stop her from going on.
  await expect(confirm(page)).toBeEnabled()

  await pickPlace(page, 'bani park', /^Bani Park/)
  await expect(addressLine(page)).toContainText('Jaipur')
  // Jaipur is named like any other place; that it isn't served shows only when she confirms it.
  await confirm(page).click()
  await expect(page.getByText('Location Unserviceable')).toBeVisible()
  await app.expectAccessible()
  // The wait begins before the click, since the new page could open before a wait started
  // afterwards.
  const opening = context.waitForEvent('page')
  await button(page, 'Contact Support').click()
  const chat = await opening
  await expect(chat.getByText(/following address: ".*Jaipur.*"\./)).toBeVisible()
  await chat.close()

  await button(page, 'Change Location').click()
  await expect(page.getByText('Velzin Labs')).toBeVisible()
  await expect.poll(() => app.eventsAt('mixpanel')).toContain('app_address_lu_change_location_clicked')
  // The filter asks for POST, so that reading the addresses wouldn't count as saving one.
  expect(company.log.find(SAVING)).toEqual([])
})

test('a late address doesn’t replace a newer one, and a failed check can be tried again', async ({
  app,
  company,
  page,
}) => {
  await openMap(app)
  // The first naming must be over before the route is set, or it would be the one that is held.
  await namedPlace(page)
  let heldNamings = 0
  // The promise runs its function at once, so the real resolver has replaced this empty one before
  // anything calls it.
  let letThrough = () => {}
  const turn = new Promise<void>(resolve => (letThrough = resolve))
  // The counter goes up with each naming request. Number 1 waits for the turn, while number 2 and
  // later ones pass straight through.
  await page.route(
    ({ pathname }) => pathname.endsWith(GEOCODING.path),
    route => (++heldNamings === 1 ? turn.then(() => route.continue()) : route.continue()),
  )
  // moveMap waits for the serviceability check and not for the name, so it can return while the
  // naming is held.
  await moveMap(page, company, { x: 140 })
  await expect.poll(() => heldNamings).toBe(1)
  await expect(confirm(page)).toBeDisabled()
  await moveMap(page, company, { y: 140 })
  const newer = await namedPlace(page)
  // The older answer is let go only after the newer line has been read. The last step of the test
  // compares the form's line with that one.
  letThrough()

  // Refused a single time, so the first press fails and the second gets through. The failure must
  // show as a network error and not as an unserved place.
  company.faults.add({ ...CHECK, times: 1, harm: { kind: 'refused', status: 500 } })
  await confirm(page).click()
  await expect(page.getByText('Network Error')).toBeVisible()
  await expect(page.getByText('Location Unserviceable')).toBeHidden()
  await confirm(page).click()
  await expect(addressField(page)).toBeVisible()
  await expect(addressLine(page)).toHaveText(newer)
})

test('a save that is refused, then fails, then succeeds keeps the texts and stores one address', async ({
  app,
  company,
  page,
}) => {
  // The array belongs to the company's own record, so an address saved later turns up in it behind
  // the known ones.
  const { addresses } = company.customers.get(KNOWN_NUMBERS.returning)!
  const known = addresses.length
  const save = button(page, 'Save Address and Proceed')
  await openMap(app)
  await confirm(page).click()
  await addressField(page).fill('Third floor')
  await page.getByPlaceholder('Red gate next to supermarket').fill('Blue door')
  await page.getByPlaceholder('Enter label (e.g. Office)').fill('Studio')

  // The text is listed under the name of the field it concerns, and the page shows it word for
  // word.
  const body = { label: ['This label is in use.'] }
  company.faults.add({ ...SAVING, times: 1, harm: { kind: 'refused', status: 400, body } })
  await save.click()
  await expect(page.getByRole('alert').getByText('This label is in use.')).toBeVisible()

  // Added only after the first refusal is on screen, which fixes the order: 400, then 500, then
  // success.
  company.faults.add({ ...SAVING, times: 1, harm: { kind: 'refused', status: 500 } })
  await save.click()
  await expect(page.getByText(/Something went wrong on our side/)).toBeVisible()
  await save.click()
  await expect(slotStep(page)).toBeVisible()
  // Lists must be of equal length to match, so a refused save that had been stored too would fail
  // here. Her own label is kept as the metadata of the label "other".
  expect(addresses.slice(known)).toMatchObject([
    { address: 'Third floor', landmark: 'Blue door', label: 'other', label_metadata: 'Studio' },
  ])
})

test('what she has typed for a new address outlasts each way back to the map, and ends with the map', async ({
  app,
  company,
  page,
}) => {
  const { addresses } = company.customers.get(KNOWN_NUMBERS.returning)!
  const landmark = page.getByPlaceholder('Red gate next to supermarket')
  const label = page.getByPlaceholder('Enter label (e.g. Office)')
  await openMap(app)
  // A browser doesn't go on drawing a map that was left too early.
  await mapDrawn(page)
  await confirm(page).click()
  await addressField(page).fill('Flat 4B')
  await landmark.fill('Blue door')
  await label.fill('Studio')

  // The form shows the address line too, so the place can be read here before she goes back and
  // moves the pin.
  const atFix = await addressLine(page).innerText()
  await button(page, 'Back').click()
  await moveMap(page, company, { x: 140, y: 120 })
  expect(await namedPlace(page)).not.toBe(atFix)
  await confirm(page).click()
  await expect(addressField(page)).toHaveValue('Flat 4B')
  // Another value than before, so that the later check can't pass on the text of the first round.
  await addressField(page).fill('Flat 5C')

  await page.goBack()
  // Who gives up a search goes back to the map. The second time, the places haven't come yet.
  await placeSearch(page).fill('jaya')
  // This first search is given up with its rows on screen; the second is left before waiting for
  // any.
  await button(page, /^Jayanagar/).waitFor()
  await button(page, 'Back').click()
  await expect(button(page, /^Jayanagar/)).toBeHidden()
  await placeSearch(page).fill('jaya')
  await page.goBack()
  // Going back closed the search and emptied its field, but did not leave the map.
  await expect(placeSearch(page)).toHaveValue('')
  await pickPlace(page, 'bani park', /^Bani Park/)
  await confirm(page).click()
  // Bani Park is in Jaipur, which isn't served, so this button is her third way back to the map.
  await button(page, 'Change Location').click()
  // Remembered for the end, where an address saved from a newly opened map must carry this same
  // line.
  const atHome = await namedPlace(page)
  await confirm(page).click()
  await expect(addressField(page)).toHaveValue('Flat 5C')
  await expect(landmark).toHaveValue('Blue door')
  await expect(label).toHaveValue('Studio')

  // The first step back leaves the form, the second leaves the map, and with it go the typed
  // texts.
  await page.goBack()
  await page.goBack()
  await leaveMemberDetails(page)
  await button(page, 'Add New Address').click()
  await confirm(page).click()
  for (const field of [addressField(page), landmark, label]) await expect(field).toHaveValue('')
  // Only the address is filled in, so the stored record shows what the other two become when
  // empty: no landmark, and "Other" as the label's metadata.
  await addressField(page).fill('Third floor')
  await button(page, 'Save Address and Proceed').click()
  await expect(slotStep(page)).toBeVisible()
  expect(addresses.at(-1)).toMatchObject({
    address: 'Third floor',
    landmark: '',
    label_metadata: 'Other',
    autofill_location: atHome,
  })
})
