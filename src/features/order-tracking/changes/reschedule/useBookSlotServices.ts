/*
 * Connects a slot search to a React screen. The search holds the state, this hook subscribes to
 * it, and focus starts a search that ends when the screen loses focus. The returned actions either
 * change that state or pass the chosen slot on to the caller.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { createSlotSearch, type BookedVisit } from '@/features/order-tracking/changes/reschedule/slotSearch'
import { slotsIn, type DayPart } from '@/features/slots/slotGroups'

type BookSlotServices = Omit<BookedVisit, 'dayCount'> & {
  onConfirm?: (slot: SchedulerSlot, dayIndex: number) => void
  onClose?: () => void
}

const USUAL_DAY_COUNT = 7

/**
 * The days and free slots to which a booked visit can be moved, asked for again when the screen comes to the front.
 * `useOrderChanges` sends the change itself.
 */
export function useBookSlotServices(services: BookSlotServices) {
  const { latitude, longitude, initialSlot } = services
  // A configured count of 0 also falls back to 7, because of `||`.
  const dayCount =
    useRemoteConfig().remoteConfig.SELECT_SLOTS_PAGE_CONFIG?.noOfDaysSlotsShown || USUAL_DAY_COUNT
  // One search lives as long as the component. Later values of `dayCount` reach it through
  // `begin`.
  const [search] = useState(() => createSlotSearch(dayCount))
  const state = useSyncExternalStore(search.state.subscribe, search.state.current)
  const { selectedSlot, selectedDayIndex, slots } = state

  useFocusEffect(
    useCallback(
      () => search.begin({ latitude, longitude, initialSlot, dayCount }),
      [search, latitude, longitude, initialSlot, dayCount],
    ),
  )

  // Holds the newest callbacks, so that `onSlotConfirm` calls the current `onConfirm` even if the
  // component rendered again while `firstStep` was pending.
  const latest = useRef(services)
  useEffect(() => {
    latest.current = services
  })

  function closeModal() {
    search.change({ formError: '', slotError: '', isLoading: false })
    latest.current.onClose?.()
  }

  // Without a slot it only sets the form error. Otherwise `firstStep` must finish first: if it
  // rejects, `onConfirm` isn't called.
  async function onSlotConfirm(firstStep?: () => Promise<unknown>) {
    if (!selectedSlot) return search.change({ formError: 'Please select a slot' })
    search.change({ formError: '' })
    await firstStep?.()
    latest.current.onConfirm?.(selectedSlot, selectedDayIndex)
  }

  const handleSlotAccordionAction = (isOpen: boolean, part: DayPart) =>
    search.change({ formError: '', openedSlotAccordion: isOpen ? part : '' })

  return {
    ...state,
    areSlotsAvailable: slotsIn(slots).length > 0,
    closeModal,
    tryAgain: search.tryAgain,
    changeSelectedDay: search.changeSelectedDay,
    handleSlotAccordionAction,
    handleSlotSelection: search.handleSlotSelection,
    onSlotConfirm,
  }
}
