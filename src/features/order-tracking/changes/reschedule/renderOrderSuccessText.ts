import { isTimeInWorkingHours } from '@/core/dates/dateTimeUtils'

const SCHEDULED = [
  'Your order has been confirmed. Our Tervo will be at your doorstep at the time booked by you',
  '',
] as const
const CALLED_SOON = ['We will call you shortly to confirm', 'and schedule your collection'] as const
const CALLED_LATER = [
  'We are open from 6:00 am to 9:45 pm',
  "Once we're open, we'll call you to schedule",
] as const

/** The next step for an order that has just been placed, in two lines. */
export function renderOrderSuccessText(requestStatus?: string) {
  if (requestStatus === 'scheduled') return SCHEDULED
  return isTimeInWorkingHours() ? CALLED_SOON : CALLED_LATER
}
