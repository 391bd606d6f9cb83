import { asId } from '@/core/api/customerRecords'
import type { Read } from '@/core/readers'
import { asBoolean, asEither, asNumber, asRecord, asText, orNull, required } from '@/core/readers'

const asPhoneNumber = asEither(asText, asNumber)

/** One of the customer's own doctors. */
export const asDoctor = asRecord({
  id: required(asId),
  name: asText,
  /** The phone number stands under one of two names. */
  mobile_number: asPhoneNumber,
  number: asPhoneNumber,
  clinicName: asText,
  clinicAddress: asText,
  /** Of a doctor who is in the directory. */
  partnerId: orNull(asId),
  /** Has sent the company an order for this customer. */
  autoTagDoctor: asBoolean,
})
export type Doctor = Read<typeof asDoctor>

/** The same doctor in the answer to their creation. */
export const asCreatedDoctor = asRecord({
  id: required(asId),
  doctor_name: asText,
  doctor_number: asPhoneNumber,
})

/** A doctor of the company's directory. */
export const asFoundDoctor = asRecord({
  id: asId,
  doctor_id: required(asId),
  first_name: asText,
  last_name: asText,
  clinic_name: asText,
  address: asText,
})
export type FoundDoctor = Read<typeof asFoundDoctor>

export const asDoctorInfo = asRecord({ phone_number: asPhoneNumber })
