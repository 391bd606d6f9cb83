/*
 * Gives goTo two tables for a visit that is already booked: one leads to a new time, the other to
 * a cancelled order. COMMON is spread first, so an error or a finished change is noticed before
 * any sheet; the sheets stand above the tracker, and home is last. Both tables use the key
 * tracker, with a different button for each goal.
 */
import { scrollDownTo } from '../support/pages'
import { BOOKING } from './bookingViews'
import { type Customer, pressing, type Views } from './customer'

const sheet = ({ page }: Customer, name: string) => page.getByRole('dialog', { name })
const picker = (customer: Customer) => sheet(customer, 'Reschedule collection slot')
const reasons = (customer: Customer) => sheet(customer, 'Reason for Cancellation')

const COMMON: Views = {
  failure: BOOKING.failure!,
  missingPage: pressing(({ button }) => button('Go to Home'), true),
  moved: {
    // The app may have left the screen before the notice came. Then the visit shows its new time.
    sign: customer => sheet(customer, 'Slot Updated').or(customer.page.getByText('Sun, 6th Jan | 09:00 AM')),
    act: async () => undefined,
  },
  cancelled: {
    sign: ({ page }) => page.getByText(/^(Order Cancelled|Refund Initiated)$/),
    act: async () => undefined,
  },
}

const home: Views = {
  home: {
    sign: ({ page }) => page.getByRole('tab', { name: 'Home' }),
    async act(customer) {
      const banner = customer.button(/^Banner: follow order/)
      // The pattern leaves out the order's id and may match several banners, so the scroll gets
      // first(); press narrows its target by itself.
      await scrollDownTo(customer.page, banner.first())
      await customer.press(banner)
    },
  },
}

/** From Home to a new time for the next visit. */
export const MOVING: Views = {
  ...COMMON,
  picker: {
    sign: picker,
    async act(customer) {
      const { page, press } = customer
      await press(page.getByRole('radio', { name: 'Tomorrow 06 JAN' }))
      // Day and time must agree with the text that moved looks for: 06 JAN at 09:00 AM becomes
      // Sun, 6th Jan | 09:00 AM.
      await press(page.getByRole('radio', { name: '09:00 AM' }))
      await press(picker(customer).getByRole('button', { name: 'Reschedule' }))
    },
  },
  tracker: pressing(({ button }) => button('Reschedule')),
  ...home,
}

/** From Home to a cancelled visit. */
export const CANCELLING: Views = {
  ...COMMON,
  reasons: {
    sign: reasons,
    async act(customer) {
      await customer.press(customer.page.getByRole('radio', { name: 'I booked by mistake' }))
      await customer.press(reasons(customer).getByRole('button', { name: 'Proceed' }))
    },
  },
  offer: pressing(customer =>
    sheet(customer, 'Book a different slot?').getByRole('button', { name: 'Cancel order' }),
  ),
  tracker: pressing(({ button }) => button('Cancel order')),
  ...home,
}
