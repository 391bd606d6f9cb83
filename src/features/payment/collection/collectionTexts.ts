import type { EstimationResponse } from '@/core/api/estimationRecords'
import { formatTimeToIST, getDayLabelByCovertingToIst } from '@/core/dateTimeUtils'

export type CollectionAddress = NonNullable<EstimationResponse['address']>

/** What the customer calls the place. */
export const addressTitle = ({ label, labelMetadata }: CollectionAddress = {}) =>
  (label === 'other' ? labelMetadata : label) ?? ''

export function addressLine({ autofillLocation, city = '', pincode }: CollectionAddress = {}) {
  return autofillLocation || (pincode ? `${city}  |  ${pincode}` : city)
}

/** "Tomorrow | Jan 08, 2030 | 07:30 AM" */
export const slotLine = (time?: string) =>
  [getDayLabelByCovertingToIst(time), formatTimeToIST(time, 'MMM DD, YYYY | hh:mm A')]
    .filter(Boolean)
    .join(' | ')
