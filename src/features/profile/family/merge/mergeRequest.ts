import type { RecordId } from '@/core/api/customerRecords'
import type { MergeRequest } from '@/core/api/patientApi'

type MergeChoice = {
  selected: RecordId[]
  primary: RecordId
  /** The customer's own id, when their profile may take part. */
  customer?: RecordId
  /** Of the suggestion that is followed. */
  suggestion?: { match_algo_version?: unknown }
}

export const mergeRequestOf = ({ selected, primary, customer, suggestion }: MergeChoice): MergeRequest => ({
  ...(primary === customer ? { master_customer: primary } : { master_member: primary }),
  merge_members: selected.filter(id => id !== primary),
  ...suggestion,
  is_manual: !suggestion,
})
