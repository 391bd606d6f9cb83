import type { RefObject } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import type { MasterHealthTag } from '@/core/api/healthProfileRecords'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/** A ticked condition; `parentId` only on one that stands under a master tag. */
export type SelectedCondition = { id: RecordId; parentId?: RecordId }

type SelectHealthConditionBottomSheetProps = {
  conditionsSheetRef: RefObject<SheetMethods | null>
  conditions: MasterHealthTag[]
  selectedConditions: SelectedCondition[]
  /** The master tag that is unfolded. */
  conditionAccordion?: RecordId
  setConditionAccordion: (id?: RecordId) => void
  handleConditionToggle: (masterId: RecordId) => void
  toggleCondition: (id: RecordId, masterId: RecordId) => void
  onConditionSave: () => void
  isLoading: boolean
}

/** Ticks health conditions of the company's list. What a tick means is its owner's business. */
export const SelectHealthConditionBottomSheet = (_: SelectHealthConditionBottomSheetProps) => null
