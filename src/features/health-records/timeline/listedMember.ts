import type { CustomerRelation } from '@/core/api/customerRecords'

/** A member, or an entry that stands for nobody in particular. */
export type ListedMember = CustomerRelation | { id?: undefined; name: string }

export const ALL_MEMBERS: ListedMember = { name: 'All Members' }
