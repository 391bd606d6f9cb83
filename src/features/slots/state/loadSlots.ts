import type { InstantOffer, SlotList } from '@/core/api/slotRecords'
import { formatTimeToIST, timeValue } from '@/core/dates/dateTimeUtils'
import { getHubDetails } from '@/core/location/locationSlice'
import type { SelectableDay } from '@/features/cart/funnelChoices'
import { getOrderDetailsForSlots } from '@/features/cart/patients/collectionSelectors'
import { daysFrom, stripFromToday, today } from '@/features/slots/selectableDays'
import { slotsIn } from '@/features/slots/slotGroups'
import { fetchDaySlots } from '@/features/slots/state/fetchDaySlots'
import { processMetaData, storeCollectionDetails } from '@/features/slots/state/processMetaData'
import * as rules from '@/features/slots/state/slotRules'
import { UNLOADED } from '@/features/slots/state/slotState'
import {
  eventsOf,
  hasEnded,
  heldChoice,
  reportAutoSelected,
  type SlotVisit,
} from '@/features/slots/state/slotVisit'

/**
 * Opens the screen on the first day that has slots. The app chooses a slot there, but doesn't put it into the cart. So
 * customers who only look at the screen keep the slots that they hold.
 */
export async function loadInitialSlots(visit: SlotVisit) {
  const { state, store, openedAt } = visit
  state.set(rules.beginLoad(state.current(), heldChoice(visit)?.selectableDays?.length))
  let hasFailed = false
  for (const { cachedSlots, ...opening } of openingsOf(visit)) {
    const day = await fetchDay(visit, opening.selectableDays[opening.selectedDateIndex], true)
    if (hasEnded(visit)) return
    hasFailed ||= day.hasFailed
    // Her day may still have her time. Another day would replace it.
    if (day.hasFailed && cachedSlots) break
    const [firstSlot] = slotsIn(day.slots)
    if (!day.slots || !firstSlot) continue
    restore(visit, { ...opening, slots: day.slots }, cachedSlots)
    const hub = getHubDetails(store.getState())
    return eventsOf(visit).loaded({ firstSlot, rawSlots: day.rawSlots, openedAt, hub })
  }
  state.set({ ...state.current(), scan: hasFailed ? 'failed' : 'noSlots' })
}

/** Shows the day with the last confirmed slots, or with the instant visit that is held. */
function restore(visit: SlotVisit, day: rules.FirstDay, slots?: SlotList) {
  const { state } = visit
  // An instant visit that she wanted may have been offered again before this day came.
  const { isSelected } = state.current().instantSlot
  const restored = rules.restoreCachedSlots(state.current(), day, slots)
  const instant = heldInstant(visit)
  const offered = instant ? rules.offerInstantSlot(restored, instant) : restored
  state.set(instant || isSelected ? rules.selectInstantSlot(offered) : offered)
  reportAutoSelected(visit)
}

type Opening = { selectableDays: SelectableDay[]; selectedDateIndex: number; cachedSlots?: SlotList }

/**
 * The strips of days to try, one after the other: first the one of the last choice for this address, then one from each
 * day on.
 */
function openingsOf(visit: SlotVisit): Opening[] {
  const { store, config, addressId } = visit
  const { noOfDaysSlotsShown = 0 } = config()
  const scan = daysFrom(Date.now(), noOfDaysSlotsShown).map(({ value }) => ({
    selectableDays: daysFrom(value, noOfDaysSlotsShown),
    selectedDateIndex: 0,
  }))
  const cache = store.getState().newCart.cachedSlotDetails
  const { selectableDays: [selectableDays = []] = [], dateIndex: selectedDateIndex = 0 } = cache
  const strip = stripFromToday({ selectableDays, selectedDateIndex })
  if (cache.addressId !== addressId || !strip) return scan
  return [{ ...strip, cachedSlots: cache.selectedSlots }, ...scan]
}

/** Loads the slots of the day that is chosen for the first collection. */
export async function loadChosenDay(visit: SlotVisit) {
  const { state } = visit
  state.set(rules.awaitDay(state.current()))
  const { selectableDays, selectedDateIndex } = state.current().collections[0] ?? UNLOADED
  const day = selectableDays[selectedDateIndex]
  const { hasFailed, slots } = await fetchDay(visit, day, false)
  if (hasEnded(visit)) return
  const held = heldOn(visit, day)
  // What she had chosen before the day failed comes first.
  const hasChoice = state.current().collections[0]?.selectedSlot !== undefined
  if (hasChoice && !hasFailed) state.set(rules.renewDay(state.current(), slots))
  else if (slots && held) restore(visit, { selectableDays, selectedDateIndex, slots }, held)
  else state.set(rules.showDay(state.current(), hasFailed, slots))
}

/**
 * Asks again for what the customer sees. Her day's times stay until the answer has come; whatever else it is, such as a
 * day that is over, loads anew. Says whether this has worked.
 */
export async function renewSlots(visit: SlotVisit): Promise<boolean> {
  const { state } = visit
  const { scan, collections, isOverRideToManualCollection } = state.current()
  if (isOverRideToManualCollection) return true
  const strip = stripFromToday(collections[0] ?? UNLOADED)
  if (scan !== 'found' || !strip) return loadAnew(visit)
  state.set(rules.withCollection(state.current(), 1, strip))
  if (collections[0]?.status !== 'loaded') {
    await loadChosenDay(visit)
    return state.current().collections[0]?.status !== 'failed'
  }

  const day = strip.selectableDays[strip.selectedDateIndex]
  const { hasFailed, slots } = await fetchDay(visit, day, false)
  const before = state.current()
  const isOtherDay = before.collections[0]?.selectedDateIndex !== strip.selectedDateIndex
  if (hasEnded(visit) || isOtherDay) return true
  if (hasFailed || before.isCTALoading) return false
  if (!slots && day?.value === today()) return loadAnew(visit)
  state.set(rules.renewDay(before, slots))
  return true
}

async function loadAnew(visit: SlotVisit) {
  await loadInitialSlots(visit)
  return visit.state.current().scan !== 'failed'
}

/** The held instant visit as an offer. Its waiting time is shorter by now. */
function heldInstant(visit: SlotVisit): InstantOffer | undefined {
  const { isInstantSlot, selectedSlots } = heldChoice(visit) ?? {}
  const slot = isInstantSlot && selectedSlots?.[0]
  if (!slot) return undefined
  const minutes = (timeValue(slot.slot_datetime) - Date.now()) / 60_000
  return { book_now_slot: slot, eta_in_minutes: Math.max(minutes, 1) }
}

/** The slots that are held, if the first one is on this day. An instant visit belongs to no day of the strip. */
function heldOn(visit: SlotVisit, day?: SelectableDay): SlotList | undefined {
  const { selectedSlots, isInstantSlot } = heldChoice(visit) ?? {}
  const isThen = formatTimeToIST(selectedSlots?.[0]?.slot_datetime, 'YYYY-MM-DD') === day?.value
  return isThen && !isInstantSlot ? selectedSlots : undefined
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
    held: heldOn(visit, day)?.[0] ?? undefined,
  })
  if (fetched.plan && !hasEnded(visit)) {
    store.dispatch(storeCollectionDetails(fetched.plan, isInitial))
    state.set(processMetaData(state.current(), fetched.plan, isInitial))
  }
  return fetched
}
