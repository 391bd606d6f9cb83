import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { UserState } from '@/core/user/userSlice'

/** A member, or the customer in their place. Only the customer's gender may be "-". */
export type ListedMember = Omit<CustomerRelation, 'gender'> & { gender?: string }
export type MembersById = Partial<Record<RecordId, ListedMember>>

/**
 * The customer's id in lists of the family. The company numbers members and customers separately, so a relative may
 * have the same number as the customer.
 */
export const CUSTOMER = 'customer'

/** The customer as one of the family. */
export const selfOf = ({ first_name, last_name, dob, age, gender }: UserState): ListedMember => ({
  id: CUSTOMER,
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

/** The members who remain after the running merges. */
export function remainingIds({ membersList, id: customer }: UserState): RecordId[] {
  const { members = [], member_groups_under_merge: merges = [] } = membersList
  const isMember = (id: RecordId) => members.some(member => member.id === id)
  return merges.flatMap(({ master_member: id = [] }) => (id === customer && !isMember(id) ? CUSTOMER : id))
}
