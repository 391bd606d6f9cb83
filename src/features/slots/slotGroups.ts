import type { SchedulerSlot } from '@/core/api/slotRecords'
import { formatTimeToIST, timeValue } from '@/core/dates/dateTimeUtils'

export const DAY_PARTS = ['Morning', 'Afternoon', 'Evening'] as const
export type DayPart = (typeof DAY_PARTS)[number]

/** One day's slots, each part in the scheduler's order. At least one part has some. */
export type SlotGroups = Record<DayPart, SchedulerSlot[]>

/** Whether somebody is free for the slot, or the scheduler doesn't say. */
export const isStaffed = (slot: SchedulerSlot) => slot.available_tervos?.length !== 0

/** Copies of the slots with their `local_datetime`, without those whose time can't be read. */
export const withLocalTimes = (slots: SchedulerSlot[]): SchedulerSlot[] =>
  slots.flatMap(slot => {
    const startsAt = timeValue(slot.slot_datetime)
    return Number.isNaN(startsAt) ? [] : { ...slot, local_datetime: new Date(startsAt).toISOString() }
  })

/** One day's slots by part of the day; undefined when none can be booked. */
export function convertRawSlotsToSlots(rawSlots: SchedulerSlot[]): SlotGroups | undefined {
  const slots = withLocalTimes(rawSlots.filter(isStaffed))
  if (slots.length === 0) return undefined
  const groups: SlotGroups = { Morning: [], Afternoon: [], Evening: [] }
  for (const slot of slots) groups[dayPartOf(slot)].push(slot)
  return groups
}

function dayPartOf({ is_morning_slot, is_afternoon_slot }: SchedulerSlot): DayPart {
  if (is_morning_slot) return 'Morning'
  return is_afternoon_slot ? 'Afternoon' : 'Evening'
}

/** All slots of a day, from the morning to the evening. */
export const slotsIn = (groups?: SlotGroups) => DAY_PARTS.flatMap(part => groups?.[part] ?? [])

/** "5th Jan | 09:00 AM" */
export const formatSlotTime = (slot: SchedulerSlot) => formatTimeToIST(slot.slot_datetime, 'Do MMM | hh:mm A')
