import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { Heading } from '@/ui/text/Heading'

export type DeleteProfileFLowProps = {
  bottomSheetModalRef: SheetRef
  /** The server's members. */
  customerRelations?: CustomerRelation[]
  membersUnderMergeDel?: RecordId[]
  handleCloseDeleteBottomSheet: () => void
}

export const DeleteProfileFLow = ({ bottomSheetModalRef }: DeleteProfileFLowProps) => (
  <AppBottomSheet modal ref={bottomSheetModalRef} accessibilityLabel="Select profiles to delete">
    <Heading>Select profiles to delete</Heading>
  </AppBottomSheet>
)
