import type { SavedAddress } from '@/core/api/customerRecords'

/** What the customer calls the address. */
export const labelOf = ({ label, label_metadata }: Partial<SavedAddress>) =>
  (label === 'other' ? label_metadata : label) ?? ''
