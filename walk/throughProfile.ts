/*
 * Opens the profile's sections in turn, closing one before the next. The log-out is cancelled, so
 * the customer stays signed in.
 */
import { closeSheet, press, see } from './phone/steps'
import { throughOwnDoctors } from './throughAccount'
import { throughFamily } from './throughFamily'

export async function throughProfile() {
  await throughFamily()
  await press('Saved Addresses')
  await see('Add New Address')
  await closeSheet()
  await throughOwnDoctors()
  await closeSheet()
  await press('Log Out')
  await see(/^Are you sure/)
  await press('Cancel')
}
