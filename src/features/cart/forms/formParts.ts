import { GENDER_MAP } from '@/core/user/memberOptions'
import type { PreparedPatient } from '@/features/cart/forms/preparePatientsList'
import type { CartAddress, DoctorDetails } from '@/features/cart/funnelChoices'
import type { AdditionalTests } from '@/features/cart/itemConstants'

// The common parts of the lead and the order's forms. They are sent in the order in which they are written.

/** An undefined part is left out of its form. */
export type Parts = Record<string, string | undefined>

/** For a part that must be sent, even without a value. */
export const text = (value?: string | number | null) => String(value ?? '')
export const trimmed = (value?: string | null) => text(value).trim()

export const additionalTestsPart = (tests: AdditionalTests): Parts => ({
  additional_tests: Object.values(tests)
    .flatMap(({ label, value }) => (value ? [label] : []))
    .join(','),
})

export const itemParts = (patient?: PreparedPatient): Parts => ({
  test_list: JSON.stringify(patient?.testIds ?? []),
  panel_list: JSON.stringify(patient?.checkupIds ?? []),
})

export type Person = { patient_name: string; age: string; gender: string }

const USUAL_AGE = 25

/** For forms that are sent before all patients are filled in: gaps take the first patient's value, or a default. */
export const withStandIns =
  (first: PreparedPatient | undefined, unnamed: string, genderAs: 'label' | 'value') =>
  (patient?: PreparedPatient): Person => ({
    patient_name: trimmed(patient?.name) || (patient !== first && first?.name) || unnamed,
    age: text(patient?.age || first?.age || USUAL_AGE),
    gender: patient?.gender[genderAs] || first?.gender[genderAs] || GENDER_MAP.m[genderAs],
  })

export const otherPatientsParts = (
  others: PreparedPatient[],
  partsOf: (patient: PreparedPatient) => Parts,
): Parts =>
  Object.fromEntries(
    others.flatMap((patient, index) =>
      Object.entries(partsOf(patient)).map(([name, value]) => [
        `additional_patient_details[${index}]${name}`,
        value,
      ]),
    ),
  )

export function addressParts(address: CartAddress | undefined, { withId = true } = {}): Parts {
  if (!address?.address) return {}
  return {
    'address.id': withId ? text(address.id) : undefined,
    'address.address': address.address,
    'address.autofill_location': text(address.autofill_location),
    'address.latitude': text(address.latitude),
    'address.longitude': text(address.longitude),
    'address.label': address.label || 'home',
    'address.gmap_link': address.gmap_link || undefined,
    'address.label_metadata': address.label_metadata || undefined,
  }
}

/** The doctor's name and number, as far as they are known. */
export const doctorParts = (doctor?: DoctorDetails): Parts => ({
  doctor_name: trimmed(doctor?.name) || undefined,
  doctor_number: trimmed(doctor?.phoneNumber) || undefined,
})

/** Both, or neither. */
export function doctorPair(doctor?: DoctorDetails): Parts {
  const parts = doctorParts(doctor)
  return parts.doctor_name && parts.doctor_number ? parts : {}
}
