/*
 * Turns an estimation's address and time into display text, renaming the camelCase address fields
 * to the snake_case ones that the saved-address helpers take.
 */
import type { EstimationResponse } from '@/core/api/estimationRecords'
import { formatTimeToIST, getDayLabelByCovertingToIst } from '@/core/dates/dateTimeUtils'
import { labelOf, locationTextOf } from '@/features/address/saved/addressTexts'

export type CollectionAddress = NonNullable<EstimationResponse['address']>

/**
 * The default covers an undefined address, so labelOf then gets an object whose fields are
 * undefined.
 */
export const addressTitle = ({ label, labelMetadata }: CollectionAddress = {}) =>
  labelOf({ label, label_metadata: labelMetadata })

export const addressLine = ({ autofillLocation, city, pincode }: CollectionAddress = {}) =>
  locationTextOf({ autofill_location: autofillLocation, city, pincode })

/** "Tomorrow | Jan 08, 2030 | 07:30 AM" */
export const slotLine = (time?: string) =>
  [getDayLabelByCovertingToIst(time), formatTimeToIST(time, 'MMM DD, YYYY | hh:mm A')]
    .filter(Boolean)
    .join(' | ')
