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
  if (!first_name) errors.first_name = 'Please enter a valid first name'
  if (!isValidEmail(email)) errors.email = 'Please enter a valid email'
  if (!gender) errors.gender = 'Please select a gender'
  if (!validateDateAndAge(dob)) errors.dob = NO_DATE
  return errors
}
