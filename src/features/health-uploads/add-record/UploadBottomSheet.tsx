import type { RefObject } from 'react'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type UploadBottomSheetProps = {
  uploadSheetRef: RefObject<SheetMethods | null>
  customer?: CustomerRelation
  memberId?: RecordId
  selectedTab: 'snapshot' | 'records'
  /** Called with false whenever the sheet closes. */
  setIsBottomSheetOpen: (isOpen: false) => void
}

/** All that can be added to a member's health profile. */
export const UploadBottomSheet = (_: UploadBottomSheetProps) => null
