import { press, see, type } from './phone/steps'

/** On an order's tracker: both views of its state, the address for its reports, a reason to cancel, and another slot. */
export async function throughTracker() {
  await press('Hide Details')
  await press(/^See all Details/)
  await press('Click here')
  await type('Email id', 'meera.raghavan@example')
  await press('Update email')
  await see('Please use a valid email address')
  await type('Email id', 'meera.raghavan@example.org')
  await press('Update email')
  await press('Resend')
  await see('Resend in 00:59')

  await press('Cancel order')
  await see('Book a different slot?')
  await press('Cancel order')
  await press('Reason not listed here', 'radio')
  await type('Your reason', 'I am travelling')
  await press('Close')

  await press('Reschedule')
  await press(/^\w+day \d\d [A-Z]{3}$/, 'radio')
  await press('06:00 PM', 'radio')
  await press('Reschedule')
  await see('Slot Updated')
  await press('Track Order')
}
