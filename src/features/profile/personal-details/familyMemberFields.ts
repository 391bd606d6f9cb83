import { asCustomerRelation, type CustomerRelation } from '@/core/api/customerRecords'
import type { MemberFields } from '@/core/api/familyApi'
import { isDateEmpty, isRealDate, typedDateOf, writtenDate, type TypedDate } from '@/core/dates/birthDate'
import { parseJson } from '@/core/json'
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

/** The name that the member already has is accepted, even if it couldn't be typed here. */
export function memberErrors(
  { relationship, name, gender, dob }: TypedMember,
  knownName?: string,
): MemberErrors {
  const errors: MemberErrors = {}
  if (!relationship) errors.relationship = 'Please select a relationship'
  if (!name || (name !== knownName && !/^[A-Za-z ]+$/.test(name))) errors.name = 'Please enter a valid name'
  if (!gender) errors.gender = 'Select gender'
  if (!isDateEmpty(dob) && !isRealDate(dob)) errors.dob = 'Please enter a valid date in DD-MM-YYYY format'
  return errors
}

export const memberRecordOf = ({
  name,
  relationship,
  gender,
  dob,
  mobileNumber,
}: TypedMember): MemberFields => ({
  name,
  relationship,
  gender,
  dob: isDateEmpty(dob) ? null : writtenDate(dob),
  mobile_number: mobileNumber || null,
})
