import { typedDateOf, validateDateAndAge, type TypedDate } from '@/core/dates/birthDate'
import { compareStrings, isValidEmail, stripAndLowerCase } from '@/core/text'
import type { UserState } from '@/core/user/userSlice'

/** The fields that customers can change in their own record, by the record's names. `first_name` is the whole name. */
export type ProfileFields = { first_name: string; email: string; gender: string; dob: TypedDate }
export type ProfileErrors = Partial<Record<keyof ProfileFields, string>>

export const NO_DATE = 'Please enter a valid date'

const wholeName = ({ first_name, last_name }: UserState) => `${first_name ?? ''} ${last_name ?? ''}`.trim()

export const fieldsOf = (stored: UserState): ProfileFields => ({
  first_name: wholeName(stored),
  email: stored.email ?? '',
  gender: stored.gender ?? '',
  dob: typedDateOf(stored.dob),
})

/** An e-mail address that is on record already is accepted, even if it breaks the rule. */
export function profileErrors(
  { first_name, email, gender, dob }: ProfileFields,
  stored: UserState,
): ProfileErrors {
  const errors: ProfileErrors = {}
  if (!first_name.trim()) errors.first_name = 'Please enter a valid first name'
  if (!isValidEmail(email.trimEnd()) && !(email && isSameEmail(email, stored.email)))
    errors.email = 'Please enter a valid email'
  if (!gender) errors.gender = 'Please select a gender'
  if (!validateDateAndAge(dob)) errors.dob = NO_DATE
  return errors
}

export const isSameEmail = (one: string, other?: string | null) =>
  stripAndLowerCase(one) === stripAndLowerCase(other)

/** The record has the surname apart. If the text doesn't end with it, the whole text becomes the first name. */
export function typedNames(typed: string, stored: UserState) {
  const { first_name, last_name } = stored
  if (compareStrings(typed, wholeName(stored))) return { first_name, last_name }
  const name = typed.trim()
  if (last_name && name.endsWith(` ${last_name}`))
    return { first_name: name.slice(0, -last_name.length).trimEnd(), last_name }
  return { first_name: name, last_name: last_name && '' }
}
