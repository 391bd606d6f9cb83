import type { Page } from '@playwright/test'
import { type Company, startCompany } from '../../services/company'
import { HUBS } from '../../services/data/cities'
import { POSITIONS } from '../../services/data/knownCustomers'
import { type App, expect, test as base } from '../support/app'
import { button } from '../support/button'
import { leaveMemberDetails, openMemberDetails } from '../support/memberDetailsSteps'
import { storedCart } from '../support/storedCart'

/** In India it is half past one at night on Saturday, the fifth; in New York still Friday. */
export const NOW = '2030-01-04T20:00:00Z'

export const test = base.extend({
  company: async ({}, use) => {
    const aheadMs = Date.parse(NOW) - Date.now()
    const company = await startCompany({ now: () => Date.now() + aheadMs })
    await use(company)
    await company.close()
  },
})

export const ITEMS = { bloodCount: 40, fasting: 30, afterMeal: 31, urine24: 103, stone: 105 }
export const DAY_PLAN = { method: 'POST', path: '/task/slots/multiple' }
export const LOCK = { method: 'POST', path: '/task/lock/slot/multiple' }

/** A radio button for a day ("Sunday 06 JAN") or a time ("09:00 AM"). */
export const choice = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })
export const instantCard = (page: Page) => page.getByRole('radio', { name: /^INSTANT/ })
export const summary = (page: Page) => page.getByRole('heading', { name: 'Order Summary' })

/** A cart from an earlier day, for `app.open`. Its address is Meera's home, or one at that hub. */
export function cartWithAddress(cart: number[], hubName?: string) {
  const { latitude, longitude } = HUBS.find(({ name }) => name === hubName) ?? POSITIONS.bengaluru
  const place = {
    address: '14, Magnolia Court',
    autofill_location: hubName ?? 'Indiranagar',
    latitude,
    longitude,
  }
  const selectedAddress = { id: 3001, label: 'home', cityCode: 'BLR', ...place }
  return { cart, kept: { newCart: { ...storedCart(cart).newCart, selectedAddress } } }
}

/** Meera goes from her cart to the slots. */
export async function openSlots(app: App, cart = [ITEMS.bloodCount], hubName?: string) {
  await openMemberDetails(app, { now: NOW, ...cartWithAddress(cart, hubName) })
  await leaveMemberDetails(app.page)
}

export async function confirm(page: Page) {
  await button(page, 'Confirm Slot').click()
  await expect(summary(page)).toBeVisible()
}

type SentLock = { on_demand_slot: boolean; requested_collection_slots: { slot_datetime: string }[] }

export const lastLock = (company: Company) => company.log.last(LOCK)?.json as SentLock

/** The times of the last lock, in UTC and without year and month: "05T03:30". */
export const lockedTimes = (company: Company) =>
  lastLock(company).requested_collection_slots.map(slot => slot.slot_datetime.slice(8, 16))

export const daysAsked = (company: Company) =>
  company.log.find(DAY_PLAN).map(({ json }) => (json as { request_date: string }).request_date.slice(8))
