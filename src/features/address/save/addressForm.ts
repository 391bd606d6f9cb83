import { readApiError } from '@/core/http/apiError'
import { isRecord } from '@/core/records'
import type { ConfirmedAddress } from '@/features/address/map/mapAddress'

export type AddressLabel = 'home' | 'other'

export type AddressFields = { address: string; landmark: string; label: AddressLabel; otherLabel: string }

/** By the field's name at the server; `error` is about the whole. */
export type AddressErrors = Partial<Record<string, string>>

export function addressRecordOf(place: ConfirmedAddress, fields: AddressFields) {
  const { address, landmark, label, otherLabel } = fields
  return {
    ...place,
    address,
    label,
    description: '',
    infoText: landmark,
    is_deleted: false,
    landmark,
    ...(label === 'other' && { label_metadata: otherLabel || 'Other' }),
  }
}

const isTexts = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every(entry => typeof entry === 'string')

/** What the server has against single fields. Any other failure names none. */
export function fieldErrorsOf(failure: unknown): AddressErrors {
  const { message } = readApiError(failure)
  if (!isRecord(message) || !Object.values(message).every(isTexts)) return {}
  const entries = Object.entries(message as Record<string, string[]>)
  return Object.fromEntries(entries.map(([field, texts]) => [field, texts.join(' ')]))
}
