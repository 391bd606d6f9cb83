import type { RecordId } from '@/core/api/customerRecords'
import { chosenSlots, type Degrees } from '@/core/api/slotRecords'
import type { SlotPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import type { Observable } from '@/core/observable'
import type { AppDispatch, RootState } from '@/core/store/state'
import { updateCachedSlotDetails } from '@/features/cart/newCartSlice'
import { addSlotDetailsAndUpdateLead } from '@/features/cart/slots/addSlotDetailsAndUpdateLead'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'
import { slotEvents } from '@/features/slots/slotEvents'
import { collectionMetaOf, selectedSlotsOf, type SlotState } from '@/features/slots/state/slotState'

export type SlotPlace = { latitude: Degrees; longitude: Degrees; addressId?: RecordId }

/** One stay on the slot screen, from its coming to the front until the customer leaves, and the data for its work. */
export type SlotVisit = SlotPlace & {
  state: Observable<SlotState>
  store: { dispatch: AppDispatch; getState: () => RootState }
  config: () => SlotPageConfig
  /** Each day is asked for with the order, and comes with a plan of collections. */
  isMultipleMode: boolean
  openedAt: number
  /** Aborted when the stay ends. Answers that come later aren't shown. */
  signal: AbortSignal
  onLocked: () => void
  handleErrors: (failure: unknown) => void
}

export const metaOf = ({ state, config }: SlotVisit) => collectionMetaOf(state.current(), config())

export const eventsOf = (visit: SlotVisit) => slotEvents(metaOf(visit))

/** The last confirmed choice, while the scheduler still holds it for this address. */
export function heldChoice({ store, addressId }: Pick<SlotVisit, 'store' | 'addressId'>) {
  const state = store.getState()
  const { cachedSlotDetails: choice } = state.newCart
  const isHeld = selectAreSlotsHeld(state) && choice.addressId === addressId
  return isHeld && Date.now() < (choice.heldUntil ?? 0) ? choice : undefined
}

/** The screen opens again with this choice. `heldUntil` is missing unless the scheduler holds it. */
export function rememberChoice(
  { store, addressId }: Pick<SlotVisit, 'store' | 'addressId'>,
  chosen: SlotState,
  heldUntil?: number,
) {
  store.dispatch(
    updateCachedSlotDetails({
      dateIndex: chosen.collections[0]?.selectedDateIndex ?? 0,
      selectedSlots: selectedSlotsOf(chosen),
      selectableDays: chosen.collections.map(({ selectableDays }) => selectableDays),
      addressId,
      isInstantSlot: chosen.instantSlot.isSelected,
      heldUntil,
    }),
  )
}

/** Whether she wanted the instant visit, but no longer holds it, and has chosen nothing since. */
export function isInstantWanted({ store, addressId }: Pick<SlotVisit, 'store' | 'addressId'>) {
  const { cachedSlotDetails: last, slotDetails } = store.getState().newCart
  return last.isInstantSlot && last.addressId === addressId && chosenSlots(slotDetails).length === 0
}

export const hasEnded = (visit: SlotVisit) => visit.signal.aborted

/** Sends an event for every slot that the app has just chosen by itself. */
export function reportAutoSelected(visit: SlotVisit) {
  for (const { selectedSlot } of visit.state.current().collections)
    if (selectedSlot) eventsOf(visit).slotSelected(selectedSlot, true)
}

/** Hands the chosen slots to the cart, after each change that the customer made. */
export function keepCartInStep({ state, store }: SlotVisit) {
  const { scan, isOverRideToManualCollection } = state.current()
  if (scan === 'found' && !isOverRideToManualCollection)
    store.dispatch(addSlotDetailsAndUpdateLead(selectedSlotsOf(state.current())))
}
