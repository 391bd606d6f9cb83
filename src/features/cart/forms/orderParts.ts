/*
 * Turns pieces of an order (people, slots, voucher, city and the customer's source) into named
 * parts of a form. The functions share no state: each picks what it needs from its arguments and
 * returns a new record, so they can run in any order and be spread into one form. Values that are
 * missing mostly become undefined instead of empty text.
 */
import { NEW_USER, OLD_USER } from '@/analytics/userProperties'
import type { SlotList } from '@/core/api/slotRecords'
import { chosenSlots } from '@/core/api/slotRecords'
import type { CityRecord } from '@/core/location/cities'
import type { Parts, Person } from '@/features/cart/forms/formParts'
import { itemParts, text, trimmed } from '@/features/cart/forms/formParts'
import type { PreparedPatient } from '@/features/cart/forms/preparePatientsList'
import type { DoctorDetails } from '@/features/cart/funnelChoices'
import type { AdditionalTests } from '@/features/cart/itemConstants'
import type { CartPatient } from '@/features/cart/patients/newPatient'

// The common data of the forms that price and place an order.

export type OrderArguments = {
  additionalTest: AdditionalTests
  textualPrescription?: string
  doctorDetails?: DoctorDetails
  validVoucher?: string | null
  selectedCity?: Partial<CityRecord>
  /** Where the customer came from. */
  conversionData?: Record<string, unknown> | string | null
  selectedSlotDateIndex?: number
  isNewUser?: boolean
  patients: CartPatient[]
  /** A missing list asks for an order without slots; an empty one doesn't. */
  slotDetails?: SlotList | null
}

/** A patient's details as they were typed, without stand-ins. */
export const asGiven = (patient?: PreparedPatient): Person => ({
  patient_name: trimmed(patient?.name),
  age: text(patient?.age),
  gender: text(patient?.gender.label),
})

/** Only the first patient carries the notes. */
export const otherPatientParts = (person: Person, patient: PreparedPatient): Parts => ({
  ...person,
  textual_prescription: '',
  ...itemParts(patient),
})

export function slotParts({ slotDetails }: OrderArguments): Parts {
  // Null and undefined both end here. An empty list is truthy, so it goes on and is written out as
  // slots.
  if (!slotDetails) return { allow_without_slots: 'true' }
  const slots = chosenSlots(slotDetails)
  // The slot_data parts describe the first chosen slot alone, while slots carries the whole
  // choice.
  const [first] = slots
  return {
    'slot_data.slot_id': text(first?.slot_id) || undefined,
    'slot_data.token': first?.token || undefined,
    'slot_data.hub_details': first?.hub_details ? JSON.stringify(first.hub_details) : undefined,
    slots: JSON.stringify(slots),
  }
}

export const voucherAndCityParts = ({ validVoucher, selectedCity }: OrderArguments): Parts => ({
  voucher_code: trimmed(validVoucher) || undefined,
  city_code: selectedCity && text(selectedCity.city_code),
})

/**
 * A missing or empty source gives no part at all, not even the customer's choices. An empty record
 * is truthy and still gets them.
 */
export function attributionPart(order: OrderArguments): Parts {
  // Without an index the day is "D0"; index 2 gives "D2".
  const { conversionData: source, isNewUser, selectedSlotDateIndex = 0 } = order
  if (!source) return {}
  const choices = {
    userType: isNewUser ? NEW_USER : OLD_USER,
    day_number_selected: `D${selectedSlotDateIndex}`,
  }
  // A text source goes out without the choices, as a JSON string with its own quotes: ads becomes
  // "ads". In a record the choices are spread last, so they win over source fields of the same
  // name.
  return {
    other_source_meta: JSON.stringify(typeof source === 'string' ? source : { ...source, ...choices }),
  }
}
