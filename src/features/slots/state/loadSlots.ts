import type { SlotList } from '@/core/api/slotRecords'
import { getHubDetails } from '@/core/location/locationSlice'
import type { SelectableDay } from '@/features/cart/funnelChoices'
import { getOrderDetailsForSlots } from '@/features/cart/patients/collectionSelectors'
import { daysFrom } from '@/features/slots/selectableDays'
import { slotsIn } from '@/features/slots/slotGroups'
import { fetchDaySlots } from '@/features/slots/state/fetchDaySlots'
import { processMetaData, storeCollectionDetails } from '@/features/slots/state/processMetaData'
import { awaitDay, beginLoad, restoreCachedSlots, showDay } from '@/features/slots/state/slotRules'
import { eventsOf, hasEnded, reportAutoSelected, type SlotVisit } from '@/features/slots/state/slotVisit'

/**
 * Opens the screen on the first day that has slots. The slot that the app chooses there doesn't go to the cart, so a
 * look at the screen never gives up slots that are held.
 */
export async function loadInitialSlots(visit: SlotVisit) {
  const { state, store, openedAt } = visit
  state.set(beginLoad(state.current()))
  let hasFailed = false
  for (const { cachedSlots, ...opening } of openingsOf(visit)) {
    const day = await fetchDay(visit, opening.selectableDays[opening.selectedDateIndex], true)
    if (hasEnded(visit)) return
    hasFailed ||= day.hasFailed
    const [firstSlot] = slotsIn(day.slots)
    if (!day.slots || !firstSlot) continue
    state.set(restoreCachedSlots(state.current(), { ...opening, slots: day.slots }, cachedSlots))
    reportAutoSelected(visit)
    const hub = getHubDetails(store.getState())
    return eventsOf(visit).loaded({ firstSlot, rawSlots: day.rawSlots, openedAt, hub })
  }
  state.set({ ...state.current(), scan: hasFailed ? 'failed' : 'noSlots' })
}

type Opening = { selectableDays: SelectableDay[]; selectedDateIndex: number; cachedSlots?: SlotList }

/** The strips of days to try, in turn: the one last confirmed for this address, then one from each day on. */
function openingsOf({ store, config, addressId }: SlotVisit): Opening[] {
  const { noOfDaysSlotsShown = 0 } = config()
  const scan = daysFrom(Date.now(), noOfDaysSlotsShown).map(({ value }) => ({
    selectableDays: daysFrom(value, noOfDaysSlotsShown),
    selectedDateIndex: 0,
  }))
  const cache = store.getState().newCart.cachedSlotDetails
  const { selectableDays: [selectableDays = []] = [], dateIndex: selectedDateIndex = 0 } = cache
  if (cache.addressId !== addressId || !selectableDays[selectedDateIndex]) return scan
  return [{ selectableDays, selectedDateIndex, cachedSlots: cache.selectedSlots }, ...scan]
}

/** Loads the slots of the day that is chosen for the first collection. */
export async function loadChosenDay(visit: SlotVisit) {
  const { state } = visit
  state.set(awaitDay(state.current()))
  const [first] = state.current().collections
  const { hasFailed, slots } = await fetchDay(visit, first?.selectableDays[first.selectedDateIndex], false)
  if (!hasEnded(visit)) state.set(showDay(state.current(), hasFailed, slots))
}

async function fetchDay(visit: SlotVisit, day: SelectableDay | undefined, isInitial: boolean) {
  const { state, store, isMultipleMode, latitude, longitude, signal } = visit
  const orderDetails = isMultipleMode ? getOrderDetailsForSlots(store.getState()) : undefined
  const fetched = await fetchDaySlots({
    latitude,
    longitude,
    date: day?.value ?? '',
    signal,
    orderDetails,
  })
  if (fetched.plan && !hasEnded(visit)) {
    store.dispatch(storeCollectionDetails(fetched.plan, isInitial))
    state.set(processMetaData(state.current(), fetched.plan, isInitial))
  }
  return fetched
}
