import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { getAvailableSlots } from '@/core/api/slotsApi'
import { formatTimeToIST, timeValue } from '@/core/dates/dateTimeUtils'
import { readApiError } from '@/core/http/apiError'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { createNewestRun } from '@/core/newestRun'
import { createObservable } from '@/core/observable'
import { onReturnToApp } from '@/core/returnToApp'
import type { SelectableDay } from '@/features/cart/funnelChoices'
import { LOCK_SLOT_ERRORS } from '@/features/slots/lockErrors'
import { daysFrom, today } from '@/features/slots/selectableDays'
import {
  convertRawSlotsToSlots,
  DAY_PARTS,
  slotsIn,
  type DayPart,
  type SlotGroups,
} from '@/features/slots/slotGroups'

/** The place and time of an order's collection, and the number of days to which it may be moved. */
export type BookedVisit = {
  latitude?: number
  longitude?: number
  initialSlot?: string
  dayCount: number
}

export type SlotSearchState = {
  selectableDays: SelectableDay[]
  selectedDayIndex: number
  isLoading: boolean
  /** Nobody knows whether the selected day has slots. */
  hasFailed: boolean
  /** The slots of the selected day. */
  slots: SlotGroups
  selectedSlot?: SchedulerSlot
  openedSlotAccordion: DayPart | ''
  slotError: string
  formError: string
}

const NO_SLOTS: SlotGroups = { Morning: [], Afternoon: [], Evening: [] }

const UNLOADED = {
  isLoading: true,
  hasFailed: false,
  slots: NO_SLOTS,
  selectedSlot: undefined,
  openedSlotAccordion: '',
  slotError: '',
  formError: '',
} as const

const NEAR_DAYS = ['Today', 'Tomorrow']

/** This many days by India's calendar, with or without today. */
function daysToBook(count: number, isTodayOffered: boolean): SelectableDay[] {
  const days = daysFrom(Date.now(), count + 1).map(({ label, value }, offset) => ({
    label: { ...label, day: NEAR_DAYS[offset] ?? label.day },
    value,
  }))
  return isTodayOffered ? days.slice(0, count) : days.slice(1)
}

/** Compares to the second. It doesn't matter whether the texts name their zone. */
export const isSameTime = (one?: string, other?: string) =>
  one !== undefined && formatTimeToIST(one) === formatTimeToIST(other)

/** Looks for another slot for a booked visit, one day at a time. Only the newest query's answer is shown. */
export function createSlotSearch(dayCount: number) {
  const state = createObservable<SlotSearchState>(freshState(dayCount))
  let visit: BookedVisit = { dayCount }
  const query = createNewestRun()
  let hasMetEmptyDay = false
  /** Since the last change of the day. */
  let hasTappedSlot = false

  const change = (changes: Partial<SlotSearchState>) => state.set({ ...state.current(), ...changes })

  /** Gives the function that ends the search. */
  function begin(next: BookedVisit) {
    // If somebody else has moved the visit meanwhile, the search starts again.
    if (next.initialSlot !== visit.initialSlot || next.dayCount !== visit.dayCount)
      state.set(freshState(next.dayCount))
    visit = next
    void fetchAvailableSlots()
    const stopWatching = onReturnToApp(() => void fetchAvailableSlots(true))
    return () => {
      stopWatching()
      query.end()
    }
  }

  const chosenDate = () => state.current().selectableDays[state.current().selectedDayIndex]?.value ?? ''

  /** After midnight "Tomorrow" has become today. The chosen day keeps its date, unless it is over. */
  function renewDays() {
    const [first] = state.current().selectableDays
    const selectableDays = daysToBook(visit.dayCount, !first || first.value <= today())
    const index = selectableDays.findIndex(({ value }) => value === chosenDate())
    change({ selectableDays, selectedDayIndex: Math.max(index, 0) })
  }

  /** Quietly: the day's slots, and the customer's choice, stay until the answer has come. */
  async function fetchAvailableSlots(isQuiet = false): Promise<void> {
    const signal = query.begin()
    const { latitude, longitude } = visit
    const lastDate = chosenDate()
    renewDays()
    const date = chosenDate()
    const isKept = isQuiet && date === lastDate && slotsIn(state.current().slots).length > 0
    if (!isKept) change(UNLOADED)
    if (!latitude || !longitude) return refuse()

    try {
      const { result = {} } = await getAvailableSlots(latitude, longitude, date, { signal })
      const chosenTime = isKept ? state.current().selectedSlot?.slot_datetime : visit.initialSlot
      if (!signal.aborted) show(date, Object.values(result), chosenTime)
    } catch (error) {
      if (!signal.aborted && !isKept) fail(readApiError(error).status)
    }
  }

  function show(date: string, rawSlots: SchedulerSlot[], chosenTime?: string) {
    const inOrder = [...rawSlots].sort((a, b) => timeValue(a.slot_datetime) - timeValue(b.slot_datetime))
    const slots = convertRawSlotsToSlots(inOrder)
    if (!slots) return showEmptyDay(date)
    const isCurrent = (slot: SchedulerSlot) => isSameTime(slot.slot_datetime, chosenTime)
    const openedSlotAccordion =
      DAY_PARTS.find(part => slots[part].some(isCurrent)) ?? DAY_PARTS.find(part => slots[part].length > 0)
    const opened = openedSlotAccordion ? slots[openedSlotAccordion] : []
    change({ isLoading: false, slots, openedSlotAccordion, selectedSlot: opened.find(isCurrent) })
    if (!visit.initialSlot && !hasTappedSlot && opened[0]) select(opened[0])
  }

  /**
   * The first empty day is asked for twice. Late in the evening today has no slots left, and tomorrow takes its place.
   */
  function showEmptyDay(date: string) {
    const isFirst = !hasMetEmptyDay
    hasMetEmptyDay = true
    const isToday = date === today()
    if (isToday) change({ selectableDays: daysToBook(visit.dayCount, false), selectedDayIndex: 0 })
    if (isFirst || isToday) void fetchAvailableSlots()
    else change({ ...UNLOADED, isLoading: false })
  }

  function fail(status = 500) {
    if (status === 429) toastAlertMessage(LOCK_SLOT_ERRORS.THROTTLED.description)
    else if (status < 500) return refuse()
    change({ isLoading: false, hasFailed: true })
  }

  const refuse = () => change({ isLoading: false, slotError: 'Unserviceable Region' })

  function changeSelectedDay(selectedDayIndex: number) {
    hasTappedSlot = false
    const isNew = selectedDayIndex !== state.current().selectedDayIndex
    change({ formError: '', selectedDayIndex })
    if (isNew) void fetchAvailableSlots()
  }

  function select(selectedSlot: SchedulerSlot) {
    change({ formError: '', selectedSlot })
    const selected_slot = formatTimeToIST(selectedSlot.local_datetime, 'hh:mm A')
    MixpanelInstanceEvent('selected slot', { selected_slot })
  }

  function handleSlotSelection(slot: SchedulerSlot) {
    hasTappedSlot = true
    select(slot)
  }

  const tryAgain = () => void fetchAvailableSlots()

  return { state, change, begin, tryAgain, changeSelectedDay, handleSlotSelection }
}

const freshState = (dayCount: number): SlotSearchState => ({
  ...UNLOADED,
  selectableDays: daysToBook(dayCount, true),
  selectedDayIndex: 0,
})
