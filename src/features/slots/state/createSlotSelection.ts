import type { Store } from '@reduxjs/toolkit'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { getAvailableInstantSlot } from '@/core/api/slotsApi'
import { keepTrying } from '@/core/http/keepTrying'
import { createNewestRun } from '@/core/newestRun'
import { createObservable } from '@/core/observable'
import { onReturnToApp } from '@/core/returnToApp'
import { FULFILLED } from '@/core/store/requestStatus'
import { currentSession } from '@/core/store/session'
import type { RootState } from '@/core/store/state'
import { updateSelectedSlotDateIndex } from '@/features/cart/newCartSlice'
import { getOrderDetailsForSlots } from '@/features/cart/patients/collectionSelectors'
import { haveSameTimes } from '@/features/cart/slots/heldSlots'
import { confirmSlot, stopAskingForSlot } from '@/features/slots/state/confirmSlot'
import { loadChosenDay, loadInitialSlots, renewSlots } from '@/features/slots/state/loadSlots'
import * as rules from '@/features/slots/state/slotRules'
import {
  initialSlotState,
  selectedSlotsOf,
  type SlotOperations,
  type SlotState,
} from '@/features/slots/state/slotState'
import type { SlotPlace, SlotVisit } from '@/features/slots/state/slotVisit'
import {
  eventsOf,
  hasEnded,
  heldChoice,
  isInstantWanted,
  keepCartInStep,
  rememberChoice,
} from '@/features/slots/state/slotVisit'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'

/** After a shorter absence the slots are as good as before. */
const LONG_ABSENCE_MS = 5 * 60_000
/** The phone may need a moment to find its network again. */
const MOST_RENEWALS = 4

type ScreenLinks = Pick<SlotVisit, 'config' | 'isMultipleMode' | 'onLocked' | 'handleErrors'>

/** The slot screen's state for one address, and everything that changes it. */
export function createSlotSelection(store: Store<RootState>, place: SlotPlace) {
  const state = createObservable(initialSlotState)
  let latestVisit: SlotVisit | undefined
  const visits = createNewestRun()
  const offers = createNewestRun()
  const session = currentSession()

  /** A press counts only while the screen is in front and no lock is under way. */
  const press =
    <Given extends unknown[]>(act: (visit: SlotVisit, ...given: Given) => void) =>
    (...given: Given) => {
      if (latestVisit && !hasEnded(latestVisit) && !state.current().isCTALoading) act(latestVisit, ...given)
    }

  const operations: SlotOperations = {
    selectSlot: press(selectSlot),
    selectInstantSlot: press(selectInstantSlot),
    handleChangeDate: press(changeDate),
    handleOpenCollection: press(openCollection),
    confirmSlot: press(confirmSlot),
    tryAgain: press(visit => {
      tryAgain(visit)
      if (state.current().instantSlot.isLoading) void lookForInstantSlot(true)
    }),
  }

  /** Called when the screen comes to the front. Returns the function to call when the customer leaves it. */
  function beginVisit(links: ScreenLinks) {
    const begin = () =>
      (latestVisit = { ...place, ...links, state, store, signal: visits.begin(), openedAt: Date.now() })
    function load() {
      void loadInitialSlots(begin())
      renewInstantSlot()
    }
    async function renew() {
      const isRenewed = await renewSlots(begin())
      if (isRenewed) renewInstantSlot()
      return isRenewed
    }

    load()
    let stopRenewing = () => {}
    const stops = [
      onLateHold(load),
      onRemovedTests(load),
      onReturnToApp(awayMs => {
        if (awayMs < LONG_ABSENCE_MS) return
        stopRenewing()
        let tries = 0
        stopRenewing = keepTrying(async () => {
          // Until a lock is answered, its visit must go on.
          if (state.current().isCTALoading) return false
          // Counts before it waits, since `keepTrying` doesn't wait for a slow answer.
          if (++tries <= MOST_RENEWALS) return renew()
          withdrawOffers()
          return true
        })
      }),
      () => stopRenewing(),
      keepChoice,
      visits.end,
    ]
    return () => stops.forEach(stop => stop())
  }

  /** She may leave before she confirms the time that she has chosen. */
  function keepChoice() {
    const { scan, collections, instantSlot, isCTALoading } = state.current()
    const isHers = collections[0]?.selectedSlot && !collections[0].isProposed && !instantSlot.isSelected
    if (session !== currentSession() || scan !== 'found' || isCTALoading) return
    if (isHers && !heldChoice({ ...place, store })) rememberChoice({ ...place, store }, state.current())
  }

  /** What couldn't be renewed must not be confirmed. */
  function withdrawOffers() {
    const isInstantHeld = heldChoice({ ...place, store })?.isInstantSlot
    const withdrawn = rules.withdrawDay(state.current())
    const keepsInstant = isInstantHeld || !withdrawn.instantSlot.isAvailable
    state.set(keepsInstant ? withdrawn : rules.withdrawInstantSlot(withdrawn))
  }

  /** An instant visit is offered for some minutes only. */
  function renewInstantSlot() {
    if (state.current().instantSlot.isAvailable) void lookForInstantSlot(true)
  }

  /** After an absence, new prices may take tests out of the cart. The order may then need fewer visits, or a slot. */
  function onRemovedTests(loadAnew: () => void) {
    let known = store.getState().newCart.removedItems
    return store.subscribe(() => {
      const { removedItems, loadingStatus } = store.getState().newCart
      // The patients' tests change a little later than the list, but before the prices count as known.
      if (removedItems === known || loadingStatus !== FULFILLED || state.current().isCTALoading) return
      known = removedItems
      if (removedItems.tests.length + removedItems.checkups.length > 0) loadAnew()
    })
  }

  /**
   * The customer may leave and come back before a lock is answered. The screen then shows other slots, and loads again.
   */
  function onLateHold(showHeld: () => void) {
    function lastLocked() {
      const { heldUntil, selectedSlots } = store.getState().newCart.cachedSlotDetails
      return heldUntil ? selectedSlots : undefined
    }
    let known = lastLocked()
    return store.subscribe(() => {
      const locked = lastLocked()
      if (locked === known) return
      known = locked
      const isHeld = heldChoice({ ...place, store }) !== undefined
      if (locked && isHeld && !haveSameTimes(locked, selectedSlotsOf(state.current()))) showHeld()
    })
  }

  /** Asks whether an instant visit is possible. Without an answer its card just stays away. */
  async function lookForInstantSlot(isOffered: boolean) {
    if (!isOffered) return state.set({ ...state.current(), isInstantSlotEnabled: false })
    // A new offer would take the place of the one that is held.
    if (heldChoice({ ...place, store })?.isInstantSlot) return
    // The last offer stays until the next one has come.
    if (!state.current().instantSlot.isAvailable) state.set(rules.awaitInstantSlot(state.current()))
    const signal = offers.begin()
    const answer = await getAvailableInstantSlot(
      place.latitude,
      place.longitude,
      getOrderDetailsForSlots(store.getState()),
    ).catch(() => undefined)
    if (!answer || signal.aborted) return
    const isWanted = state.current().instantSlot.isSelected || isInstantWanted({ ...place, store })
    const offered = rules.offerInstantSlot(state.current(), answer.book_now_data)
    state.set(isWanted ? rules.selectInstantSlot(offered) : offered)
  }

  return { state, operations, beginVisit, lookForInstantSlot }
}

function choose(visit: SlotVisit, next: SlotState) {
  if (next === visit.state.current()) return
  visit.state.set(next)
  keepCartInStep(visit)
}

function selectSlot(visit: SlotVisit, collection: number, slot: SchedulerSlot) {
  const next = rules.selectSlot(visit.state.current(), collection, slot)
  choose(visit, next)
  stopAskingForSlot()
  if (next.collections[collection - 1]?.selectedSlot === slot) eventsOf(visit).slotSelected(slot, false)
}

function selectInstantSlot(visit: SlotVisit) {
  choose(visit, rules.selectInstantSlot(visit.state.current()))
  stopAskingForSlot()
}

function changeDate(visit: SlotVisit, collection: number, dayIndex: number) {
  const next = rules.changeDate(visit.state.current(), collection, dayIndex)
  const day = next.collections[collection - 1]?.selectableDays[dayIndex]
  if (!day || next === visit.state.current()) return
  choose(visit, next)
  if (collection > 1) return
  void loadChosenDay(visit)
  eventsOf(visit).dateSelected(day, dayIndex)
  visit.store.dispatch(updateSelectedSlotDateIndex(dayIndex))
}

function openCollection({ state }: SlotVisit, collection: number) {
  const next = rules.reopenCollection(state.current(), collection)
  if (next === state.current()) return
  easeInEaseOut()
  state.set(next)
}

function tryAgain(visit: SlotVisit) {
  const { scan, collections } = visit.state.current()
  if (scan === 'failed') void loadInitialSlots(visit)
  else if (collections[0]?.status === 'failed') void loadChosenDay(visit)
}
