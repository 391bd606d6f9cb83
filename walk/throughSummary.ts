import { act } from '@testing-library/react-native/pure'
import { mainStore } from '@/app/store'
import { navigationRef } from '@/core/navigation/navigationRef'
import { productTestSerializer } from '@/features/cart/cartRecords'
import { updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { HUBS } from '../services/data/cities'
import { indianDate, indianMoment, withoutZone } from '../services/data/indianTime'
import { KNOWN_NUMBERS } from '../services/data/knownCustomers'
import { company } from './phone/company'
import { closeSheet, press, see, seeWebPage } from './phone/steps'
import { prepareTwoVisits, TWO_VISITS } from './throughSlots'

/** This test makes the order expensive enough for a coupon. */
const BLOOD_COUNT = productTestSerializer({ id: 40, title: 'Blood count', discountedPrice: 349 })

/** Prepares an order whose slots are held on the next two mornings. */
export async function prepareHeldSlots() {
  await prepareTwoVisits([...TWO_VISITS, BLOOD_COUNT])
  const slots = [1, 2].map(days => {
    const startsAt = indianMoment(indianDate(Date.now()), '09:00', days)
    const { slotId: slot_id, token } = company.slotBook.hold(HUBS[0]!, startsAt, KNOWN_NUMBERS.returning)
    return { slot_id, token, slot_datetime: withoutZone(startsAt) }
  })
  await act(async () => void mainStore.dispatch(updateBookedSlotDetails(slots)))
}

/** On the order summary: its sheets, the best coupon, and an order. */
export async function throughSummary() {
  await press(/3 Tests/)
  await see('Meera’s Cart')
  await closeSheet()
  await press('2nd Collection')
  await press('Got it')
  await press(/^Apply /)
  await press('Proceed')
  await press(/^Pay ₹\d+ & Confirm$/)
  // Without the payment SDK the customer pays by the order's link.
  await press('Done')
  await seeWebPage()
  expect(navigationRef.getCurrentRoute()?.name).toBe('TrackingPageWebView')
}
