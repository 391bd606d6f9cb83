import type { CollectionInfoEntry, SchedulerSlot, SlotList } from '@/core/api/slotRecords'
import type { SlotPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import type { CollectionMeta, SelectableDay } from '@/features/cart/funnelChoices'
import type { SlotGroups } from '@/features/slots/slotGroups'

/** One visit of the order. Collections are numbered from 1. */
export type Collection = {
  selectableDays: SelectableDay[]
  selectedDateIndex: number
  /** The state of the chosen day's slots. If it is 'loaded' without `slots`, the day is booked out. */
  status: 'loading' | 'loaded' | 'failed'
  slots?: SlotGroups
  /** If the day has 'failed', this was chosen before. It counts again if it is still offered. */
  selectedSlot?: SchedulerSlot
  /** The app has chosen the slot by itself. */
  isProposed?: boolean
}

/** The offer of a visit as soon as somebody can be there, in place of all collections. */
export type InstantSlotState = {
  isAvailable: boolean
  isLoading: boolean
  /** A chosen instant slot stands for the whole order, and no collection has a slot of its own. */
  isSelected: boolean
  durationInMins: number
  slot?: SchedulerSlot
}

export type SlotState = {
  /** The state of the search for the first day with slots. It has 'failed' if it found none and a day got no answer. */
  scan: 'loading' | 'found' | 'noSlots' | 'failed'
  collections: Collection[]
  /** The number of the open collection. When all have their slot, it is one higher than the last. */
  currentCollection: number
  /** The data that the lock needs about each collection, in their order. */
  collectionInfo: CollectionInfoEntry[]
  /** Why the order needs several collections. */
  collectionReason: string
  /** The first collection's slot settles the later ones. */
  isAutomaticSlotSelection: boolean
  /** The order is scheduled by phone. */
  isOverRideToManualCollection: boolean
  /** A lock is under way. */
  isCTALoading: boolean
  instantSlot: InstantSlotState
  isInstantSlotEnabled: boolean
}

/** The functions of the pickers and the bar. They stay the same for as long as the screen lives. */
export type SlotOperations = {
  selectSlot: (collection: number, slot: SchedulerSlot) => void
  /** Takes the instant slot in place of every other choice. */
  selectInstantSlot: () => void
  handleChangeDate: (collection: number, dayIndex: number) => void
  handleOpenCollection: (collection: number) => void
  confirmSlot: (collection: number) => void
  /** Asks again for what has failed: the whole scan, or the first collection's day. */
  tryAgain: () => void
}

export const UNLOADED: Collection = { selectableDays: [], selectedDateIndex: 0, status: 'loading' }

export const initialSlotState: SlotState = {
  scan: 'loading',
  collections: [UNLOADED],
  currentCollection: 1,
  collectionInfo: [],
  collectionReason: '',
  isAutomaticSlotSelection: false,
  isOverRideToManualCollection: false,
  isCTALoading: false,
  instantSlot: { isAvailable: false, isLoading: false, isSelected: false, durationInMins: 10 },
  isInstantSlotEnabled: true,
}

/** The slots that a lock would hold: an entry for each collection, or the instant slot alone. */
export const selectedSlotsOf = ({ instantSlot, collections }: SlotState): SlotList =>
  instantSlot.isSelected
    ? [instantSlot.slot]
    : collections.map(({ status, selectedSlot }) => (status === 'loaded' ? selectedSlot : undefined))

/** The facts about this step, for the order summary and for events. */
export const collectionMetaOf = (state: SlotState, config: SlotPageConfig): CollectionMeta => ({
  isOverRideToManualCollection: state.isOverRideToManualCollection,
  isAutomaticSlotSelection: state.isAutomaticSlotSelection,
  isNoSlotsAvailableForAllDays: state.scan === 'noSlots',
  noOfCollections: state.collections.length,
  isMultipleCollectionEnabled: config.isMultipleCollectionEnabled,
})
