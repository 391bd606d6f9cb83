import type { InstantOffer, SchedulerSlot, SlotList } from '@/core/api/slotRecords'
import type { SelectableDay } from '@/features/cart/funnelChoices'
import { isStaffed, slotsIn, type SlotGroups } from '@/features/slots/slotGroups'
import { collectionAfter, fillLater } from '@/features/slots/state/laterCollections'
import type { Collection, SlotState } from '@/features/slots/state/slotState'
import { initialSlotState, selectedSlotsOf, UNLOADED } from '@/features/slots/state/slotState'

// The rules for choosing among the offered slots. The scheduler decides which slots are offered, and until when.
// Each rule returns the next state, or the same one if it refuses. Collections are named by their number.

export const withCollection = (
  state: SlotState,
  number: number,
  changes: Partial<Collection>,
): SlotState => ({
  ...state,
  collections: state.collections.map((old, index) => (index === number - 1 ? { ...old, ...changes } : old)),
})

/** Takes back this collection's slot and all later ones, which depend on it. */
const unchosenFrom = (state: SlotState, number: number): SlotState => ({
  ...state,
  collections: state.collections.map((old, index) =>
    index >= number - 1 && old.selectedSlot ? { ...old, selectedSlot: undefined } : old,
  ),
})

/** Takes back the instant slot. Nothing is chosen then, so the choosing begins at the first collection again. */
const withoutInstantSlot = (state: SlotState): SlotState =>
  state.instantSlot.isSelected
    ? { ...state, currentCollection: 1, instantSlot: { ...state.instantSlot, isSelected: false } }
    : state

/** How many collections have their slot; they are always the first ones. */
const chosenCount = (collections: Collection[]) =>
  collections.filter(({ selectedSlot }) => selectedSlot).length

// The load

/** Until the scheduler's plan has come, the order needs as many collections as it did before. */
export function beginLoad(state: SlotState, noOfCollections = 1): SlotState {
  const { collectionReason, isCTALoading, instantSlot, isInstantSlotEnabled } = withoutInstantSlot(state)
  const collections = Array.from({ length: noOfCollections }, () => UNLOADED)
  return {
    ...initialSlotState,
    collections,
    collectionReason,
    isCTALoading,
    instantSlot,
    isInstantSlotEnabled,
  }
}

export type FirstDay = { selectableDays: SelectableDay[]; selectedDateIndex: number; slots: SlotGroups }

/**
 * Shows the day, with all of the last confirmed slots that are still offered. A single collection always gets a slot.
 */
export function restoreCachedSlots(state: SlotState, day: FirstDay, cached: SlotList = []): SlotState {
  const noOfCollections = state.collections.length
  const isCached = (slot: SchedulerSlot, index: number) =>
    cached.length === noOfCollections && slot.slot_datetime === cached[index]?.slot_datetime
  const offered = slotsIn(day.slots)
  const restored = offered.find(slot => isCached(slot, 0))
  const selectedSlot = restored ?? (noOfCollections === 1 ? offered[0] : undefined)
  const chosen = { selectedSlot, isProposed: !restored }
  const shown = withCollection(withoutInstantSlot(state), 1, { ...day, status: 'loaded', ...chosen })
  const collections = fillLater(shown.collections, isCached)
  const isWhole = restored && chosenCount(collections) === noOfCollections
  return { ...shown, scan: 'found', collections, currentCollection: isWhole ? noOfCollections + 1 : 1 }
}

// The customer's choices

export function selectSlot(state: SlotState, number: number, selectedSlot: SchedulerSlot): SlotState {
  if (!state.collections[number - 1]) return state
  if (state.instantSlot.isSelected && number > 1) return withoutInstantSlot(state)
  return withCollection(unchosenFrom(withoutInstantSlot(state), number), number, {
    selectedSlot,
    isProposed: false,
  })
}

/** A new day of the first collection has to be loaded: it waits for `showDay`. */
export function changeDate(state: SlotState, number: number, selectedDateIndex: number): SlotState {
  const collection = state.collections[number - 1]
  if (!collection?.selectableDays[selectedDateIndex]) return state
  if (collection.status === 'loading' || collection.selectedDateIndex === selectedDateIndex) return state
  if (number === 1)
    return awaitDay(withCollection(unchosenFrom(withoutInstantSlot(state), 1), 1, { selectedDateIndex }))
  if (state.instantSlot.isSelected) return withoutInstantSlot(state)
  const previous = state.collections[number - 2]?.selectedSlot
  return withCollection(unchosenFrom(state, number), number, collectionAfter(previous, selectedDateIndex))
}

export const awaitDay = (state: SlotState) =>
  withCollection(state, 1, { status: 'loading', slots: undefined })

export const showDay = (state: SlotState, hasFailed: boolean, slots?: SlotGroups) =>
  withCollection(state, 1, { status: hasFailed ? 'failed' : 'loaded', slots })

const sameIn = (slots?: SlotGroups, slot?: SchedulerSlot) =>
  slot && slotsIn(slots).find(({ slot_datetime }) => slot_datetime === slot.slot_datetime)

/**
 * Shows what is offered on the chosen days by now. Chosen slots stay chosen if they are still offered. Another time
 * takes the place of a lost one only if the app had chosen that, too.
 */
export function renewDay(state: SlotState, slots?: SlotGroups): SlotState {
  const [first = UNLOADED, ...later] = state.collections
  const isProposed = later.length === 0 && first.selectedSlot && first.isProposed
  const next = isProposed ? slotsIn(slots)[0] : undefined
  const collections: Collection[] = [
    { ...first, status: 'loaded', slots, selectedSlot: sameIn(slots, first.selectedSlot) ?? next },
  ]
  for (const { selectableDays, selectedDateIndex, selectedSlot } of later) {
    const previous = collections.at(-1)?.selectedSlot
    const days = Object.keys(previous?.next_available_slots ?? {})
    const dayIndex = days.indexOf(selectableDays[selectedDateIndex]?.value ?? '')
    const renewed = collectionAfter(previous, Math.max(dayIndex, 0))
    collections.push({ ...renewed, selectedSlot: sameIn(renewed.slots, selectedSlot) })
  }
  const count = chosenCount(collections)
  const hasLost = count < chosenCount(state.collections)
  return { ...state, collections, currentCollection: hasLost ? count + 1 : state.currentCollection }
}

/** Called if the day couldn't be renewed: its times may be over. */
export const withdrawDay = (state: SlotState): SlotState =>
  state.scan === 'found' ? { ...showDay(state, true), currentCollection: 1 } : { ...state, scan: 'failed' }

export function reopenCollection(state: SlotState, number: number): SlotState {
  const isClosedAndChosen = number !== state.currentCollection && selectedSlotsOf(state)[number - 1]
  return isClosedAndChosen ? { ...state, currentCollection: number } : state
}

/** Opens the next collection. If it has a slot already, it stays on that slot's day. */
export function openNextCollection(state: SlotState, number: number): SlotState {
  const [settled, next] = state.collections.slice(number - 1)
  const changes = next?.selectedSlot ? {} : collectionAfter(settled?.selectedSlot)
  return { ...withCollection(state, number + 1, changes), currentCollection: number + 1 }
}

/**
 * Gives all later collections a slot that can follow the first one's. The first collection without such a slot opens.
 */
export function autoSelectNextCollections(state: SlotState): SlotState {
  const collections = fillLater(unchosenFrom(state, 2).collections, isStaffed)
  return openNextCollection({ ...state, collections }, chosenCount(collections))
}

/** The next step after a press on the bar's button while this collection is open. */
export function confirmStep(state: SlotState, number: number) {
  const selectedSlots = selectedSlotsOf(state)
  if (selectedSlots.every(Boolean)) return 'lock'
  const hasSlot = Boolean(selectedSlots[number - 1])
  if (number >= selectedSlots.length) return 'askForSlot'
  if (number === 1 && state.isAutomaticSlotSelection) return hasSlot ? 'fill' : 'askForSlot'
  return hasSlot ? 'next' : 'askForCurrentSlot'
}

// The instant slot

export const awaitInstantSlot = (state: SlotState): SlotState => ({
  ...state,
  instantSlot: { ...state.instantSlot, isLoading: true },
})

/** The offer may be over. If the customer has chosen it, the next one is chosen, too. */
export const withdrawInstantSlot = (state: SlotState): SlotState => ({
  ...state,
  instantSlot: { ...state.instantSlot, isAvailable: false, isLoading: true, slot: undefined },
})

export const offerInstantSlot = (state: SlotState, offer?: InstantOffer): SlotState => ({
  ...withoutInstantSlot(state),
  instantSlot: {
    ...initialSlotState.instantSlot,
    ...(offer && {
      isAvailable: true,
      slot: offer.book_now_slot,
      durationInMins: Math.round(offer.eta_in_minutes),
    }),
  },
})

export function selectInstantSlot(state: SlotState): SlotState {
  if (!state.instantSlot.slot || state.instantSlot.isSelected) return state
  return { ...unchosenFrom(state, 1), instantSlot: { ...state.instantSlot, isSelected: true } }
}
