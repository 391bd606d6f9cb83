import type { RecordId } from '@/core/api/customerRecords'
import type { MergeRequest } from '@/core/api/familyApi'
import { CUSTOMER, type MembersById } from '@/features/profile/family/familyMembers'

type MergeChoice = {
  selected: RecordId[]
  primary: RecordId
  /** The customer's own id, when their profile may take part. */
  customer?: RecordId
  /** The suggestion that the customer follows, if there is one. */
  suggestion?: { match_algo_version?: unknown }
}

export const mergeRequestOf = ({ selected, primary, customer, suggestion }: MergeChoice): MergeRequest => ({
  ...(primary === CUSTOMER ? { master_customer: customer } : { master_member: primary }),
  merge_members: selected.filter(id => id !== primary),
  ...suggestion,
  is_manual: !suggestion,
})

/**
 * The account holder, if they are among the profiles to merge: their own card, or the company's member for them. They
 * must remain. Otherwise their records would move to somebody else.
 */
export const accountHolderAmong = (selected: RecordId[], people: MembersById) =>
  selected.find(id => id === CUSTOMER) ?? selected.find(id => people[id]?.relationship === 'self')
