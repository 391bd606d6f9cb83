import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { Heading } from '@/ui/text/Heading'

export type ManualMergeFlowProps = {
  bottomSheetModalRef: SheetRef
  /** The server's members. */
  membersList?: CustomerRelation[]
  selectedMembersForManualMerge: RecordId[]
  setSelectedMembersForManualMerge: (selected: RecordId[]) => void
  membersUnderMergeDel?: RecordId[]
  handleCloseBottomSheet: () => void
  showModalForMannualMerge: () => void
}

export const ManualMergeFlow = ({ bottomSheetModalRef }: ManualMergeFlowProps) => (
  <AppBottomSheet modal ref={bottomSheetModalRef} accessibilityLabel="Select profiles to merge">
    <Heading>Select profiles to merge</Heading>
  </AppBottomSheet>
)
