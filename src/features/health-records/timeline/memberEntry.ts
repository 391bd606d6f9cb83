import type { CustomerRelation } from '@/core/api/customerRecords'

/** A member, or the entry "All Members". */
export type MemberEntry = CustomerRelation | { id?: undefined; name: string }

export const ALL_MEMBERS: MemberEntry = { name: 'All Members' }
