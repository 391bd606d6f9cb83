import type { RefObject } from 'react'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { InvestigationEntry, OwnReport } from '@/core/api/health/healthProfileRecords'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/** The settings that the member's page gives to all cards of parameters, by way of their list. */
export type CardSetting = {
  /** The member who has these values. */
  customerRelationId?: RecordId
  customer?: CustomerRelation
  /** The built-in sample is shown. */
  isVisualizing: boolean
  /** The member has no values, so the sample is offered. */
  showVisualize: boolean
  /** The reports of the company's own laboratories. */
  reportDetails?: OwnReport[] | null
  /** Loads the values again without showing that. */
  fetchDataAfterBookMark?: () => void
  /** The sheet with a parameter's actions. Call `setSelectedCard` with the parameter first. */
  innvestigationCardRef: RefObject<SheetMethods | null>
  setSelectedCard: (entry: InvestigationEntry) => void
  setIsBottomSheetOpen?: (isOpen: boolean) => void
}
