import type { HealthProfileAccount } from '@/core/api/health/healthProfileRecords'
import { calculateAge as yearsSince, formatDateToISO } from '@/core/dates/birthDate'
import { getDateFromString } from '@/core/dates/recordDates'

/** The typed and chosen values. They are empty at first. */
export type MemberFormData = {
  name: string
  dob: Date | null
  /** "Male", "Female" or "other". */
  gender: string
  bloodType: string
  contactNo: string
  relationship: string
  heightft: string
  heightin: string
  weight: string
  bmi: string
  waistSize: string
  smoking: string
  drinking: string
  workout: string
  email: string
}
export type TextField = Exclude<keyof MemberFormData, 'dob'>
export type HandleChange = <Field extends keyof MemberFormData>(
  field: Field,
  value: MemberFormData[Field],
) => void

export const EMPTY_FORM: MemberFormData = {
  name: '',
  dob: null,
  gender: '',
  bloodType: '',
  contactNo: '',
  relationship: '',
  heightft: '',
  heightin: '',
  weight: '',
  bmi: '',
  waistSize: '',
  smoking: '',
  drinking: '',
  workout: '',
  email: '',
}

export const OTHER_BLOOD_TYPE = 'Other'
export const BLOOD_TYPES = ['A+', 'A-', 'B+', 'B-', 'AB+', 'AB-', 'O+', 'O-', OTHER_BLOOD_TYPE]
export const isValidBloodType = (text: string) => BLOOD_TYPES.includes(text)

/** The age in full years, or a text if the date is invalid. */
export function calculateAge(date?: Date | null): number | 'Invalid date' {
  if (!date || isNaN(date.valueOf())) return 'Invalid date'
  return Math.max(0, yearsSince(date))
}

const GENDERS: Partial<Record<string, string>> = { m: 'Male', f: 'Female' }
const genderOf = (code?: string | null) => (code ? (GENDERS[code] ?? 'other') : '')

function dateOf(text?: string | null): Date | null {
  const date = text ? getDateFromString(text) : null
  return date && !isNaN(date.valueOf()) ? date : null
}

const textOf = (value?: string | number | null) => String(value ?? '')

/**
 * Two versions of a member's account: `form` is shown, and `loaded` is compared with it to find changes. They differ if
 * there is something to save from the start: the customer's own number, or a height without its parts.
 */
export function formsOf(account: HealthProfileAccount, ownNumber: string) {
  const person = account.customer_relation ?? {}
  const lifestyle = account.health_profile ?? {}
  const physique = lifestyle.physique ?? {}
  const [heightft = '', heightin = ''] = textOf(physique.height).split('.')
  const loaded: MemberFormData = {
    name: textOf(person.name),
    dob: dateOf(person.dob),
    gender: genderOf(person.gender),
    bloodType: textOf(lifestyle.blood_type),
    contactNo: textOf(person.mobile_number),
    relationship: textOf(person.relationship),
    heightft: heightft || '0',
    heightin: heightin || '0',
    weight: textOf(physique.weight),
    bmi: textOf(physique.BMI),
    waistSize: textOf(physique.waist_size),
    smoking: textOf(lifestyle.smoking_activity),
    drinking: textOf(lifestyle.drinking_activity),
    workout: textOf(lifestyle.activity_level),
    email: textOf(account.email),
  }
  const isSelf = loaded.relationship === 'self'
  const contactNo = loaded.contactNo || (isSelf ? ownNumber : '')
  return { loaded, form: { ...loaded, contactNo, heightft, heightin } }
}

// For the measures, an empty field counts as 0, and so does a text that isn't a number.

const METRES_PER_FOOT = 0.3048

const heightInFeet = ({ heightft, heightin }: MemberFormData) => Number(heightft) + Number(heightin) / 12 || 0
const weightInKg = ({ weight }: MemberFormData) => Number(weight) || 0

export function bmiOf(form: MemberFormData): number {
  const metres = heightInFeet(form) * METRES_PER_FOOT
  return metres ? weightInKg(form) / metres ** 2 : 0
}

const CHECKS: [isWrong: (form: MemberFormData) => boolean, message: string][] = [
  [({ name }) => !name.trim(), 'Name is required'],
  [({ dob }) => !dob, 'Date of Birth is required'],
  [({ gender }) => !gender, 'Gender is required'],
  [({ bloodType }) => bloodType === OTHER_BLOOD_TYPE, 'Enter a valid blood type'],
  [({ heightft }) => Number(heightft) > 12, 'Height in feet cannot be more than 12'],
  [({ heightin }) => Number(heightin) > 11, 'Height in inches cannot be more than 11'],
  [({ weight }) => Number(weight) > 1000, 'Weight cannot be more than 1000 kg'],
  [({ waistSize }) => Number(waistSize) > 300, 'Waist size cannot be more than 300 cm'],
]

/** If several fields are wrong, the customer gets the last message. */
export const faultIn = (form: MemberFormData) => CHECKS.filter(([isWrong]) => isWrong(form)).at(-1)?.[1]

const isSet = (value: unknown) => Boolean(value) && !(Array.isArray(value) && value.length === 0)
const whatIsSet = (fields: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => isSet(value)))

/** A customer who types "5.6" in the field for the feet may stop at "5.". */
const withoutLastPoint = (text: string) => text.replace(/\.$/, '')

type Conditions = { family_conditions: unknown[]; health_conditions: unknown[] }

/** The request's body. It includes the conditions of a new member. For other members, a separate request sends them. */
export function memberBodyOf(form: MemberFormData, conditions?: Conditions): Record<string, unknown> {
  const physique = whatIsSet({
    height: heightInFeet(form) && [form.heightft, form.heightin].map(withoutLastPoint).join('.'),
    weight: weightInKg(form),
    BMI: bmiOf(form),
    waist_size: form.waistSize,
  })
  return whatIsSet({
    name: form.name.trim(),
    dob: form.dob && formatDateToISO(form.dob),
    gender: form.gender,
    smoking_activity: form.smoking,
    activity_level: form.workout,
    mobile_number: form.contactNo,
    drinking_activity: form.drinking,
    blood_type: form.bloodType,
    relationship: form.relationship.toLowerCase(),
    email: form.relationship === 'self' && form.email.trim(),
    family_conditions: conditions?.family_conditions,
    health_conditions: conditions?.health_conditions,
    physique: Object.keys(physique).length > 0 && physique,
  })
}

/** The member's details on their page. */
export const shownFieldsOf = ({ name, dob, gender, relationship }: MemberFormData) => ({
  name,
  dob: dob && formatDateToISO(dob),
  age: dob && yearsSince(dob),
  gender: gender === 'Male' ? ('m' as const) : gender === 'Female' ? ('f' as const) : ('o' as const),
  relationship,
})
