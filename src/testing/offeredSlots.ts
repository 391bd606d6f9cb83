import type { SchedulerSlot, SlotsByDay } from '@/core/api/slotRecords'

/** A morning slot in January 2030, named by its day and hour in UTC ("05T03"), with those that may follow it. */
export const aSlot = (
  name: string,
  next?: SchedulerSlot[],
  fields: Partial<SchedulerSlot> = {},
): SchedulerSlot => ({
  slot_datetime: `2030-01-${name}:30:00`,
  is_morning_slot: true,
  ...(next && { next_available_slots: byDay(next) }),
  ...fields,
})

export const nameOf = (slot?: SchedulerSlot | null) => slot?.slot_datetime.slice(8, 13)

export function byDay(slots: SchedulerSlot[]) {
  const days: SlotsByDay = {}
  for (const slot of slots) (days[slot.slot_datetime.slice(0, 10)] ??= {})[slot.slot_datetime] = slot
  return days
}
