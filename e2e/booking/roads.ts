import type { BrowserContext } from '@playwright/test'
import type { Company } from '../../services/company'
import { KNOWN_NUMBERS } from '../../services/data/knownCustomers'
import { NOW } from '../slots/slotSteps'
import { type App, expect } from '../support/app'
import { scrollDownTo } from '../support/pages'
import { BOOKING, PATIENTS } from './bookingViews'
import { CANCELLING, MOVING } from './changingViews'
import { Customer, type Trouble } from './customer'

type World = { app: App; company: Company; context: BrowserContext }

/** A new customer books for two people. If an answer gets lost, she may have to order again, but she pays only once. */
export async function book({ app, company, context }: World, trouble: Trouble) {
  const customer = new Customer('9876543210', app, company, context, trouble)
  await trouble.begin?.(customer)
  await app.open({ now: NOW })
  await customer.goTo('order', BOOKING)
  company.faults.clear()
  expect(app.audit()).toEqual([])
  const paid = company.orders.ofCustomer(customer.number).filter(({ isPaid }) => isPaid)
  expect(paid).toMatchObject([{ patients: PATIENTS.map(name => ({ name })) }])
}

const CHANGES = {
  moved: { views: MOVING, outcome: { visits: [Date.parse('2030-01-06T03:30:00Z')] } },
  cancelled: { views: CANCELLING, outcome: { status: 'cancelled' } },
}

/** Meera follows her next visit from Home, and changes it. */
export async function change({ app, company, context }: World, goal: keyof typeof CHANGES, trouble: Trouble) {
  const visit = company.orders.ofCustomer(KNOWN_NUMBERS.returning)[0]!
  company.offerTrackers(visit.mobileNumber)
  const customer = new Customer(visit.mobileNumber, app, company, context, trouble)
  await app.open({ as: 'returning', now: NOW })
  // The trouble begins only after this. The banner comes with the configuration, which this doesn't test.
  await scrollDownTo(app.page, customer.button(/^Banner: follow order/).first())
  await trouble.begin?.(customer)
  await customer.goTo(goal, CHANGES[goal].views)
  company.faults.clear()
  expect(visit).toMatchObject(CHANGES[goal].outcome)
  expect(app.audit()).toEqual([])
}
