import type { CollectionInfoEntry, SchedulerSlot, SlotList } from '@/core/api/slotRecords'
import type { SlotPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import type { CollectionMeta, SelectableDay } from '@/features/cart/funnelChoices'
import type { SlotGroups } from '@/features/slots/slotGroups'

/** One visit of the order. Collections are numbered from 1. */
export type Collection = {
  selectableDays: SelectableDay[]
  selectedDateIndex: number
  /** How the chosen day's slots stand. A day that is 'loaded' without `slots` is booked out. */
  status: 'loading' | 'loaded' | 'failed'
  slots?: SlotGroups
  selectedSlot?: SchedulerSlot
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
  /** How the search for the first day with slots stands. It has 'failed' when it found none and a day went unanswered. */
  scan: 'loading' | 'found' | 'noSlots' | 'failed'
  collections: Collection[]
  /** The number of the open collection; one past the last once all have their slot. */
  currentCollection: number
  /** What the lock is told of each collection, in their order. */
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

/** What the pickers and the bar can do. The functions stay the same for as long as the screen lives. */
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

/** What would be locked: an entry for each collection, or the instant slot alone. */
export const selectedSlotsOf = ({ instantSlot, collections }: SlotState): SlotList =>
  instantSlot.isSelected ? [instantSlot.slot] : collections.map(({ selectedSlot }) => selectedSlot)

/** What the order summary and the events are told of this step. */
export const collectionMetaOf = (state: SlotState, config: SlotPageConfig): CollectionMeta => ({
  isOverRideToManualCollection: state.isOverRideToManualCollection,
  isAutomaticSlotSelection: state.isAutomaticSlotSelection,
  isNoSlotsAvailableForAllDays: state.scan === 'noSlots',
  noOfCollections: state.collections.length,
  isMultipleCollectionEnabled: config.isMultipleCollectionEnabled,
})
