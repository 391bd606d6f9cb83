// The genders and relationships that a family member may have: the texts in forms, and the codes in records.

export type GenderCode = 'm' | 'f' | 'o'
export type Gender = 'male' | 'female' | 'other'
export type Option<Value extends string = string> = { label: string; value: Value }

/** From the letter that a family member's record holds to the option shown. */
export const GENDER_MAP = {
  m: { label: 'Male', value: 'male' },
  f: { label: 'Female', value: 'female' },
  o: { label: 'Other', value: 'other' },
} as const satisfies Record<GenderCode, Option<Gender>>

export const genderShortForm: Record<Gender, GenderCode> = { male: 'm', female: 'f', other: 'o' }

export const genderOptions: Option<Gender>[] = [GENDER_MAP.m, GENDER_MAP.f, GENDER_MAP.o]

export const relationshipOptions: Option[] = [
  { value: 'spouse', label: 'Spouse' },
  { value: 'child', label: 'Child' },
  { value: 'parent', label: 'Parent' },
  { value: 'grandparent', label: 'Grandparent' },
  { value: 'sibling', label: 'Sibling' },
  { value: 'others', label: 'Others' },
]
