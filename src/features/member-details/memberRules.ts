import type { DoctorDetails } from '@/features/cart/funnelChoices'
import type { CartItemIds } from '@/features/cart/newCartSlice'
import type { CartPatient } from '@/features/cart/patients/newPatient'
import { isEmptyObject } from '@/ui/text/isEmptyObject'

export const MEMBER_ERRORS = {
  noMemberError: 'Select at least one member or add another member',
  name: 'Enter member’s name',
  validName: 'Enter valid member’s name',
  age: 'Enter valid age',
  gender: 'Select a gender',
  test: 'Add test / checkup',
  doctor: 'Please select an option from below',
} as const

const YOUNGEST_AGE = 2

/** For names, and for the notes of an order. */
export const ONLY_ENGLISH_ALPHABETS_REGEX = /^[A-Za-z]+(?:\s+[A-Za-z]+)*$/

const hasItems = ({ testIds, checkupIds }: CartPatient) => testIds.length + checkupIds.length > 0

function nameError(name: string) {
  if (!name) return MEMBER_ERRORS.name
  return ONLY_ENGLISH_ALPHABETS_REGEX.test(name) ? '' : MEMBER_ERRORS.validName
}

/** The faults that keep a patient from being booked. An empty text means no fault. */
export const errorsOf = (patient: CartPatient): CartPatient['errors'] => ({
  name: nameError(patient.name.trim()),
  age: Number(patient.age) >= YOUNGEST_AGE ? '' : MEMBER_ERRORS.age,
  gender: isEmptyObject(patient.gender) ? MEMBER_ERRORS.gender : '',
  test: hasItems(patient) ? '' : MEMBER_ERRORS.test,
})

export const isIncomplete = (patient: CartPatient) => Object.values(errorsOf(patient)).some(Boolean)

/** A patient who was added, but without any details yet. */
const isNobody = ({ name, age, gender }: CartPatient) => !name.trim() && !age && !gender.value

export const isBlank = (patient: CartPatient) => isNobody(patient) && !hasItems(patient)

const itemsOf = (holder?: CartItemIds) => JSON.stringify([holder?.testIds, holder?.checkupIds])

/** A patient who was added, and for whom the customer has done nothing since. */
export const isUntouched = (patient: CartPatient) =>
  isNobody(patient) && itemsOf(patient) === itemsOf(patient.joinedWith)

/** "No prescribing doctor", with the id 0, is an answer too. */
export const isDoctorAnswered = (doctor?: DoctorDetails) =>
  Boolean(doctor?.name) || Number(doctor?.id ?? -1) >= 0
