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
  /** The doctor's id in the company's directory, if they are in it. */
  partnerId: orNull(asId),
  /** The doctor has sent the company an order for this customer. */
  autoTagDoctor: asBoolean,
})
export type Doctor = Read<typeof asDoctor>

/** The same doctor, as the server answers after adding them. */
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
