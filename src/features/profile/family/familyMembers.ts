import type { CustomerRelation, MembersList, RecordId } from '@/core/api/customerRecords'
import type { UserState } from '@/core/user/userSlice'

/** A member, or the customer in their place. Only the customer's gender may be "-". */
export type ListedMember = Omit<CustomerRelation, 'gender'> & { gender?: string }
export type MembersById = Partial<Record<RecordId, ListedMember>>

/** The customer as one of the family. */
export const selfOf = ({ id = '', first_name, last_name, dob, age, gender }: UserState): ListedMember => ({
  id,
  name: [first_name, last_name].join(' ').trim(),
  dob,
  age: age ?? undefined,
  relationship: 'self',
  mobile_number: null,
  gender: gender === 'male' ? 'm' : gender === 'female' ? 'f' : '-',
})

/** The customer comes first, unless the server has them among the members. */
export const withSelf = (members: ListedMember[], self: ListedMember) =>
  members.some(({ relationship }) => relationship === 'self') ? members : [self, ...members]

export const byId = (members: ListedMember[]): MembersById =>
  Object.fromEntries(members.map(member => [member.id, member]))

/** The members that remain of the merges under way. */
export const remainingIds = ({ member_groups_under_merge: merges = [] }: MembersList) =>
  merges.flatMap(({ master_member: id }) => id ?? [])
