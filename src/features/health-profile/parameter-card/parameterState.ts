import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationDataPoint, InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { createRowStates } from '@/core/rowStates'

export type CardTab = 'trend' | 'remarks'

/** The customer's actions on a card. */
export type ParameterState = {
  openTab?: CardTab
  /** The value that the customer has pressed in the trend. */
  chosen?: { point: InvestigationDataPoint; from: Fetched }
  /** The customer's last press on the bookmark, and the newest entry that may not include it yet. */
  bookmark?: { isBookmarked: boolean; isBeingSaved: boolean; from: Fetched }
}

/** This object stays the same until the entry is fetched again, even if sections and searches copy the entry. */
type Fetched = object

export const fetchOf = ({
  investigation_data_points,
  master_investigation_detail,
}: InvestigationEntry): Fetched => investigation_data_points ?? master_investigation_detail

type CardPlace = { customerRelationId?: RecordId; isVisualizing: boolean; item: InvestigationEntry }

/** A key for each member, section and parameter. The sample's cards have keys of their own. */
export function cardKeyOf({ customerRelationId, isVisualizing, item }: CardPlace): string {
  const { investigation_id, investigation_method_mapping_id } = item.master_investigation_detail
  const parameter = [investigation_id, investigation_method_mapping_id]
  return JSON.stringify([customerRelationId, isVisualizing, item.sectionTitle, ...parameter])
}

const cards = createRowStates<ParameterState>()

export const parameterState = cards.of
export const changeParameter = cards.change
export const useParameterState = (key: string): ParameterState => cards.useValue(() => cards.of(key))

/** When the card is opened again, its trend begins at the last value. */
export const CLOSED = { openTab: undefined, chosen: undefined }

/** Also closes the tabs of cards that aren't drawn at the moment. */
export function closeAllTabs(): void {
  for (const [key, { openTab }] of cards.all()) if (openTab) cards.change(key, CLOSED)
}
