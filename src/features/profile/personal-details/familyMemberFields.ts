import { asCustomerRelation, type CustomerRelation } from '@/core/api/customerRecords'
import { isDateEmpty, isRealDate, typedDateOf, writtenDate, type TypedDate } from '@/core/dates/birthDate'
import { parseJson } from '@/core/json'
import { PhoneNumberHelper } from '@/core/phoneNumber'
import { plainTypedName } from '@/core/text'
import type { GenderCode } from '@/core/user/memberOptions'

/** The fields of `FamilyMemberEdit` as the customer fills them in. */
export type TypedMember = {
  relationship: string
  name: string
  dob: TypedDate
  mobileNumber: string
  gender?: GenderCode
}
export type MemberErrors = Partial<Record<keyof TypedMember, string>>

/** The member for whom the screen was opened, if there is one. */
export const memberIn = (relative?: string): CustomerRelation | undefined =>
  relative ? asCustomerRelation(parseJson(relative)) : undefined

export const typedMemberOf = (member?: CustomerRelation): TypedMember => ({
  relationship: member?.relationship ?? '',
  name: member?.name ?? '',
  dob: typedDateOf(member?.dob),
  mobileNumber: member?.mobile_number ?? '',
  gender: member?.gender,
})

type Known = Pick<CustomerRelation, 'name' | 'mobile_number'>

/** The name that the member already has stays as it is. A new one is stored without its dots and apostrophes. */
const storedName = (name: string, known?: Known) => (name === known?.name ? name : plainTypedName(name))

/** The name and number that the member already has are accepted, even if they couldn't be typed here. */
export function memberErrors(
  { relationship, name, mobileNumber, gender, dob }: TypedMember,
  known?: Known,
): MemberErrors {
  const errors: MemberErrors = {}
  if (!relationship) errors.relationship = 'Please select a relationship'
  if (!name || (name !== known?.name && !/^[A-Za-z ]+$/.test(storedName(name))))
    errors.name = 'Please enter a valid name'
  const number = PhoneNumberHelper.getFormattedPhoneNumber(mobileNumber)
  if (!number.isValid && mobileNumber !== known?.mobile_number) errors.mobileNumber = number.errorMessage
  if (!gender) errors.gender = 'Select gender'
  if (!isDateEmpty(dob) && !isRealDate(dob)) errors.dob = 'Please enter a valid date in DD-MM-YYYY format'
  return errors
}

export const memberRecordOf = (
  { name, relationship, gender, dob, mobileNumber }: TypedMember,
  known?: Known,
) => ({
  name: storedName(name, known),
  relationship,
  gender,
  dob: isDateEmpty(dob) ? null : writtenDate(dob),
  mobile_number: mobileNumber || null,
})
