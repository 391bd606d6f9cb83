import type { RecordId } from '@/core/api/customerRecords'
import type { ListedMember, MembersById } from '@/features/profile/family/familyMembers'
import { Heading } from '@/ui/text/Heading'

export type MergeModalProps = {
  selectedMembersToMerge: RecordId[]
  formattedMembers: MembersById
  /** The customer's id, when they are among those to merge. */
  customer?: RecordId
  /** Whoever may be merged away. */
  allMembers?: ListedMember[]
  /** The step was opened from a suggestion. */
  mergeCard?: boolean
  /** Of the suggestion. */
  match_algo_version?: unknown
  close: () => void
  setSelectedMembersForManualMerge: (selected: RecordId[]) => void
}

export const MergeModal = (_props: MergeModalProps) => <Heading>Choose Primary Profile</Heading>
