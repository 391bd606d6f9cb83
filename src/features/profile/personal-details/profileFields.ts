import { typedDateOf, validateDateAndAge, type TypedDate } from '@/core/dates/birthDate'
import { isValidEmail } from '@/core/text'
import type { UserState } from '@/core/user/userSlice'

/** The fields that customers can change in their own record, by the record's names. */
export type ProfileFields = { first_name: string; email: string; gender: string; dob: TypedDate }
export type ProfileErrors = Partial<Record<keyof ProfileFields, string>>

export const NO_DATE = 'Please enter a valid date'

export const fieldsOf = ({ first_name, email, gender, dob }: UserState): ProfileFields => ({
  first_name: first_name ?? '',
  email: email ?? '',
  gender: gender ?? '',
  dob: typedDateOf(dob),
})

export function profileErrors({ first_name, email, gender, dob }: ProfileFields): ProfileErrors {
  const errors: ProfileErrors = {}
  if (!first_name.trim()) errors.first_name = 'Please enter a valid first name'
  if (!isValidEmail(email.trimEnd())) errors.email = 'Please enter a valid email'
  if (!gender) errors.gender = 'Please select a gender'
  if (!validateDateAndAge(dob)) errors.dob = NO_DATE
  return errors
}

/** " r meera " for "R. Meera": the words, to compare them. */
const wordsOf = (name: string) => ` ${name} `.toLowerCase().replace(/[\s.]+/g, ' ')

/**
 * The record has the surname apart, and the form shows only the first name. So a customer who completes the name types
 * the surname a second time. If it isn't at the end, the whole text becomes the first name, and no surname follows it.
 */
export function typedNames(typed: string, { first_name, last_name }: UserState) {
  const name = typed.trim()
  if (last_name && name.endsWith(` ${last_name}`))
    return { first_name: name.slice(0, -last_name.length).trimEnd(), last_name }
  const isWhole = last_name && name !== first_name && wordsOf(name).includes(wordsOf(last_name))
  return { first_name: name, last_name: isWhole ? '' : last_name }
}
