import type { ConfirmedAddress } from '@/features/address/map/mapAddress'

export type AddressLabel = 'home' | 'other'

export type AddressFields = { address: string; landmark: string; label: AddressLabel; otherLabel: string }

/** What the customer had entered when she went back to the map. `sent` is the record that she last tried to save. */
export type EnteredAddress = AddressFields & { sent?: string }

/** The errors by the server's names of the fields. `error` is about the whole form. */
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
