import { useSyncExternalStore } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import type { InvestigationDataPoint, InvestigationEntry } from '@/core/api/healthProfileRecords'
import { createObservable } from '@/core/observable'
import { currentSession } from '@/core/store/session'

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

/** A card can't keep this itself: the list reuses its rows for other parameters. */
const states = createObservable<Partial<Record<string, ParameterState>>>({})

const UNTOUCHED: ParameterState = {}

type CardPlace = { customerRelationId?: RecordId; isVisualizing: boolean; item: InvestigationEntry }

/** One member, section and parameter. The sample's cards are others than the member's own. */
export function cardKeyOf({ customerRelationId, isVisualizing, item }: CardPlace): string {
  const { investigation_id, investigation_method_mapping_id } = item.master_investigation_detail
  const parameter = [investigation_id, investigation_method_mapping_id]
  return JSON.stringify([
    currentSession(),
    customerRelationId,
    isVisualizing,
    item.sectionTitle,
    ...parameter,
  ])
}

export const parameterState = (key: string): ParameterState => states.current()[key] ?? UNTOUCHED

export const changeParameter = (key: string, changes: ParameterState): void =>
  states.set({ ...states.current(), [key]: { ...parameterState(key), ...changes } })

/** Only the cards whose state changes are drawn again. */
export const useParameterState = (key: string): ParameterState =>
  useSyncExternalStore(states.subscribe, () => parameterState(key))

/** Also those of cards that no row draws at the moment. */
export function closeAllTabs(): void {
  for (const [key, state] of Object.entries(states.current()))
    if (state?.openTab) changeParameter(key, { openTab: undefined })
}
