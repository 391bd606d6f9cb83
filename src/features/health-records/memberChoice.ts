import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'

/** The choice whose records and health form are shown: everybody ("All"), the customer or a member. */
export type MemberChoice = Pick<CustomerRelation, 'dob' | 'age'> & {
  /** "All" has the customer's id. */
  id?: RecordId
  name?: string
  relationship?: string
  gender?: string
  mobile_number?: string | null
  /** Only "All" has this. Its name isn't enough to tell, since a person may have the same name. */
  isEverybody?: true
}
