import type { Doctor, FoundDoctor } from '@/core/api/doctorRecords'
import { stripString } from '@/core/text'
import type { DoctorDetails } from '@/features/cart/funnelChoices'

export const PHONE_LENGTH = 10
/** The number that the server gets for a doctor who has none in the directory. */
const NO_NUMBER = '123'

export const initialDoctorDetails: DoctorDetails = {
  name: '',
  phoneNumber: '',
  threadId: null,
  isAutoCompleted: false,
  clinicName: '',
  clinicAddress: '',
  partnerId: 0,
}

export const NO_PRESCRIBING_DOCTOR: DoctorDetails = { ...initialDoctorDetails, id: 0 }

/** No choice yet: an auto-tagged doctor may still be chosen for the customer. */
export const OPEN_CHOICE: DoctorDetails = {
  name: '',
  phoneNumber: '',
  threadId: null,
  isAutoCompleted: false,
}
/** No choice either, but the app no longer chooses a doctor by itself. */
export const WITHDRAWN_CHOICE: DoctorDetails = { ...OPEN_CHOICE, id: -1 }

export const knownDoctor = (doctor: Doctor): DoctorDetails => ({
  ...initialDoctorDetails,
  id: String(doctor.id).trim(),
  name: doctor.name?.trim() ?? '',
  phoneNumber: stripString(doctor.mobile_number) ?? stripString(doctor.number),
  clinicName: stripString(doctor.clinicName),
  clinicAddress: stripString(doctor.clinicAddress),
  partnerId: doctor.partnerId,
  autoTagDoctor: doctor.autoTagDoctor,
})

export const nameOf = ({ first_name = '', last_name = '' }: FoundDoctor) =>
  `${first_name} ${last_name}`.trim()

export function directoryDoctor(found: FoundDoctor, number?: string | number): DoctorDetails {
  const phoneNumber = stripString(number) ?? NO_NUMBER
  return {
    ...initialDoctorDetails,
    id: phoneNumber,
    name: nameOf(found),
    phoneNumber,
    clinicName: stripString(found.clinic_name),
    clinicAddress: stripString(found.address),
    partnerId: found.doctor_id,
  }
}

type TypedDoctor = { name: string; phoneNumber: string; isAutoCompleted: boolean }

export const typedDoctor = ({ name, phoneNumber, isAutoCompleted }: TypedDoctor): DoctorDetails => ({
  ...initialDoctorDetails,
  id: name.trim(),
  name: name.trim(),
  phoneNumber: stripString(phoneNumber),
  isAutoCompleted,
  partnerId: null,
})

/** Returns true if a typed doctor can be added. Otherwise `report` gets the errors. The number is optional. */
export function validateDoctorDetails(
  { name, phoneNumber }: DoctorDetails,
  report: (errors: Record<string, string>) => void,
): boolean {
  const errors: Record<string, string> = {}
  const number = stripString(phoneNumber)
  if (!stripString(name)) errors.name = "Please enter doctor's name"
  if (number && number.length !== PHONE_LENGTH) errors.phoneNumber = 'Please enter a 10 digit mobile number'
  const isValid = Object.keys(errors).length === 0
  if (!isValid) report(errors)
  return isValid
}

/** The line under a doctor's name. A partner's number is not shown. */
export function describeDoctor({
  clinicName,
  clinicAddress,
  phoneNumber,
  partnerId,
}: DoctorDetails): string[] {
  const whereabouts = phoneNumber && !partnerId ? `+91 ${phoneNumber}` : clinicAddress
  return [clinicName, whereabouts].flatMap(line => line || [])
}

export const isKnownDoctorChosen = (doctor: DoctorDetails, choice: DoctorDetails) =>
  choice.id ? choice.id === doctor.id : Boolean(choice.name) && choice.name === doctor.name

/**
 * A doctor's own order is for one person. So when others join, the choice of this doctor is taken back. If it was made
 * for several patients, it stays. Returns the new choice, or undefined if nothing changes.
 */
export function automaticChoice(
  known: DoctorDetails[],
  choice: DoctorDetails,
  ticked: { before: number; now: number },
) {
  if (ticked.now > 1) return choice.autoTagDoctor && ticked.before <= 1 ? OPEN_CHOICE : undefined
  const tagged = known.filter(({ autoTagDoctor }) => autoTagDoctor).at(-1)
  return tagged && choice.id === undefined ? { ...tagged, userSelected: true } : undefined
}
