import { press, see, type } from './phone/steps'

/** On an order's tracker: both views of its state, and the address for its reports. */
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
}
