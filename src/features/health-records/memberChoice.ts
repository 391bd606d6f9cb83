import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'

/** Whose records and health form are shown: everybody's ("All"), the customer's or a member's. */
export type MemberChoice = Pick<CustomerRelation, 'dob' | 'age'> & {
  /** "All" has the customer's. */
  id?: RecordId
  name?: string
  relationship?: string
  gender?: string
  mobile_number?: string | null
  /** Only for "All": a person may have that name, too. */
  isEverybody?: true
}
