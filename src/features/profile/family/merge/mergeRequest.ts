import type { RecordId } from '@/core/api/customerRecords'
import type { MergeRequest } from '@/core/api/familyApi'
import { CUSTOMER, type MembersById } from '@/features/profile/family/familyMembers'

type MergeChoice = {
  selected: RecordId[]
  primary: RecordId
  /** The customer's own id, when their profile may take part. */
  customer?: RecordId
  /** Of the suggestion that is followed. */
  suggestion?: { match_algo_version?: unknown }
}

export const mergeRequestOf = ({ selected, primary, customer, suggestion }: MergeChoice): MergeRequest => ({
  ...(primary === CUSTOMER ? { master_customer: customer } : { master_member: primary }),
  merge_members: selected.filter(id => id !== primary),
  ...suggestion,
  is_manual: !suggestion,
})

/**
 * Who of those to merge is the account holder: their own card, or the member as whom the company lists them. Merged
 * into anybody else, their records would go with them.
 */
export const accountHolderAmong = (selected: RecordId[], people: MembersById) =>
  selected.find(id => id === CUSTOMER) ?? selected.find(id => people[id]?.relationship === 'self')
