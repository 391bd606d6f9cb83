import type { RefObject } from 'react'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { InvestigationEntry, OwnReport } from '@/core/api/health/healthProfileRecords'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/** What the member's page tells all cards of parameters through their list. */
export type CardSetting = {
  /** The member whose values they are. */
  customerRelationId?: RecordId
  customer?: CustomerRelation
  /** The built-in sample is shown. */
  isVisualizing: boolean
  /** The member has no values, so the sample is offered. */
  showVisualize: boolean
  /** The reports of the company's own laboratories. */
  reportDetails?: OwnReport[] | null
  /** Loads the values again without a word. */
  fetchDataAfterBookMark?: () => void
  /** The sheet with a parameter's actions; the parameter is given to `setSelectedCard` first. */
  innvestigationCardRef: RefObject<SheetMethods | null>
  setSelectedCard: (entry: InvestigationEntry) => void
  setIsBottomSheetOpen?: (isOpen: boolean) => void
}
