import type { SchedulerSlot } from '@/core/api/slotRecords'
import { selectableDay } from '@/features/slots/selectableDays'
import { convertRawSlotsToSlots, withLocalTimes } from '@/features/slots/slotGroups'
import type { Collection } from '@/features/slots/state/slotState'

// Later collections cost no request: each slot carries the days and slots that may follow it.

/** The collection after this slot, open on one of its days. */
export function collectionAfter(previous: SchedulerSlot | undefined, selectedDateIndex = 0): Collection {
  const days = previous?.next_available_slots ?? {}
  return {
    selectableDays: Object.keys(days).map(selectableDay),
    selectedDateIndex,
    status: 'loaded',
    slots: convertRawSlotsToSlots(Object.values(Object.values(days)[selectedDateIndex] ?? {})),
  }
}

type Wish = (slot: SchedulerSlot, index: number) => boolean

/** Gives each later collection its first wanted slot. Stops at the first collection that has none. */
export function fillLater(collections: Collection[], isWanted: Wish): Collection[] {
  const filled = [...collections]
  for (let index = 1; index < filled.length; index++) {
    const next = filledAfter(filled[index - 1]?.selectedSlot, slot => isWanted(slot, index))
    if (!next) break
    filled[index] = next
  }
  return filled
}

function filledAfter(previous: SchedulerSlot | undefined, isWanted: (slot: SchedulerSlot) => boolean) {
  for (const [dayIndex, day] of Object.values(previous?.next_available_slots ?? {}).entries()) {
    const [selectedSlot] = withLocalTimes(Object.values(day).filter(isWanted))
    if (selectedSlot) return { ...collectionAfter(previous, dayIndex), selectedSlot }
  }
  return undefined
}
