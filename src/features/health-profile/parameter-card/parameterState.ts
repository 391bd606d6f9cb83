import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationDataPoint, InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { createRowStates } from '@/core/rowStates'

export type CardTab = 'trend' | 'remarks'

/** What the customer did with a card. */
export type ParameterState = {
  openTab?: CardTab
  /** The value that was pressed in the trend. */
  chosen?: { point: InvestigationDataPoint; from: Fetched }
  /** What the last press on the bookmark asked for, and the entry that couldn't know of it yet. */
  bookmark?: { isBookmarked: boolean; isBeingSaved: boolean; from: Fetched }
}

/** Stays the same object until the entry is fetched again, however often it is copied into a section or a search. */
type Fetched = object

export const fetchOf = ({
  investigation_data_points,
  master_investigation_detail,
}: InvestigationEntry): Fetched => investigation_data_points ?? master_investigation_detail

type CardPlace = { customerRelationId?: RecordId; isVisualizing: boolean; item: InvestigationEntry }

/** One member, section and parameter. The sample's cards are others than the member's own. */
export function cardKeyOf({ customerRelationId, isVisualizing, item }: CardPlace): string {
  const { investigation_id, investigation_method_mapping_id } = item.master_investigation_detail
  const parameter = [investigation_id, investigation_method_mapping_id]
  return JSON.stringify([customerRelationId, isVisualizing, item.sectionTitle, ...parameter])
}

const cards = createRowStates<ParameterState>()

export const parameterState = cards.of
export const changeParameter = cards.change
export const useParameterState = (key: string): ParameterState => cards.useValue(() => cards.of(key))

/** Also those of cards that no row draws at the moment. */
export function closeAllTabs(): void {
  for (const [key, { openTab }] of cards.all()) if (openTab) cards.change(key, { openTab: undefined })
}
