/*
 * Joins the known parts of an address or a patient's data into one line for display.
 */
import type { OrderAddress, OrderPatient } from '@/core/api/orderRecords'
import { toTitleCase } from '@/core/text'

export const localityOf = ({ autofillLocation, autofill_location }: OrderAddress) =>
  autofillLocation || autofill_location

/** "14, Magnolia Court, Indiranagar - 560038", as far as it is known. */
export function addressLine(address: OrderAddress = {}): string {
  // Empty parts are dropped before joining, so no separator is left over: a locality and a pincode
  // alone give "Indiranagar - 560038".
  const place = [address.address, localityOf(address)].filter(Boolean).join(', ')
  return [place, address.pincode].filter(Boolean).join(' - ')
}

/** "34 Years | Female" */
export function ageAndGender({ patientAge = '', patientGender }: OrderPatient): string {
  // An age of 1 gives "1 Year", 34 gives "34 Years".
  const age = patientAge === '' ? '' : `${patientAge} ${Number(patientAge) > 1 ? 'Years' : 'Year'}`
  return [age, toTitleCase(patientGender ?? '')].filter(Boolean).join(' | ')
}
