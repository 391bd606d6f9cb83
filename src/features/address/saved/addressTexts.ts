import type { SavedAddress } from '@/core/api/customerRecords'

type Address = Omit<Partial<SavedAddress>, 'pincode'> & { pincode?: string | number }

/** The customer's own name for the address. */
export const labelOf = ({ label, label_metadata }: Address) =>
  (label === 'other' ? label_metadata : label) ?? ''

/** The address's place, without the house. */
export const locationTextOf = ({ autofill_location, city = '', pincode }: Address) =>
  autofill_location || (pincode ? `${city}  |  ${pincode}` : city)

export const lineOf = (saved: Address) => (saved.address ? `${saved.address}, ` : '') + locationTextOf(saved)
