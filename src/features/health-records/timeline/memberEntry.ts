import type { CustomerRelation } from '@/core/api/customerRecords'

/** A member, or an entry that stands for nobody in particular. */
export type MemberEntry = CustomerRelation | { id?: undefined; name: string }

export const ALL_MEMBERS: MemberEntry = { name: 'All Members' }
