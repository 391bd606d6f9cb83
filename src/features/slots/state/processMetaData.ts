import type { CollectionInfoEntry, MultipleSlotsResponse } from '@/core/api/slotRecords'
import type { AppThunk } from '@/core/store/state'
import { clearCollectionDetailsForAllPatients, updatePatient } from '@/features/cart/patients/patientsSlice'
import { UNLOADED, type SlotState } from '@/features/slots/state/slotState'

// Each day's slots come with the scheduler's plan for the order. The number of collections and the way of settling them
// are read only when the screen loads (`isInitial`). They must not change while the customer is choosing.

export function processMetaData(
  state: SlotState,
  plan: MultipleSlotsResponse,
  isInitial: boolean,
): SlotState {
  const { cds_collections: entries, cds_collection_reason: reason, configuration } = plan
  const informed = {
    ...state,
    collectionInfo: entries?.length ? bySequence(entries) : state.collectionInfo,
    collectionReason: reason || state.collectionReason,
  }
  if (!isInitial || !configuration) return informed
  return {
    ...informed,
    isAutomaticSlotSelection: configuration.auto_select_slots ?? false,
    isOverRideToManualCollection: configuration.override_to_manual_collection ?? false,
    collections: Array.from({ length: Math.max(1, configuration.collection_count ?? 1) }, () => UNLOADED),
  }
}

function bySequence(entries: CollectionInfoEntry[]): CollectionInfoEntry[] {
  const length = Math.max(entries.length, ...entries.map(({ sequence = 0 }) => sequence))
  return Array.from({ length }, (_, index) => entries.find(({ sequence }) => sequence === index + 1) ?? {})
}

/** Stores with each patient which samples are taken in which collection. */
export const storeCollectionDetails =
  ({ cds_order_mapping = [], configuration }: MultipleSlotsResponse, isInitial: boolean): AppThunk =>
  dispatch => {
    for (const { identifier, collection_details: collectionDetails } of cds_order_mapping)
      if (identifier) dispatch(updatePatient({ id: String(identifier), changes: { collectionDetails } }))
    if (isInitial && configuration?.override_to_manual_collection)
      dispatch(clearCollectionDetailsForAllPatients())
  }
