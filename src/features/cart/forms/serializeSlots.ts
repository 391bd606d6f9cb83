/*
 * Describes the chosen slots as texts for their days, times and periods. Both arrays are built
 * from the same slots in the same order, so one index finds a slot's date and its time.
 */
import type { SchedulerSlot, SlotList } from '@/core/api/slotRecords'
import { chosenSlots } from '@/core/api/slotRecords'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'

/** The slots as the lead tells them: one record with their days and times in India. */
export function serializeSlots(list?: SlotList) {
  const slots = chosenSlots(list)
  const selectedDate = slots.map(slot => ({
    day: startOf(slot, 'DD'),
    month: startOf(slot, 'MMM').toUpperCase(),
    dayOfWeek: startOf(slot, 'ddd').toUpperCase(),
    dateString: startOf(slot, 'YYYY-MM-DD'),
  }))
  const selectedTime = slots.map(slot => ({ time: startOf(slot, 'hh:mm A'), period: periodOf(slot) }))
  return [{ selectedDate, selectedTime }]
}

/**
 * The fallback to empty text gives toUpperCase a string to work on.
 */
const startOf = (slot: SchedulerSlot, pattern: string) => formatTimeToIST(slot.slot_datetime, pattern) ?? ''

function periodOf({ is_evening_slot, is_afternoon_slot }: SchedulerSlot) {
  // The evening flag is asked first, so it wins if both flags are set.
  if (is_evening_slot) return 'evening'
  return is_afternoon_slot ? 'afternoon' : 'morning'
}
