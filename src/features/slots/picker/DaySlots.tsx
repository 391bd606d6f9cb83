/*
 * Chooses what stands for a day's times: a failure with another try, a notice that there are no
 * slots, or one window for each part of the day. The placeholder walks the same DAY_PARTS, so its
 * windows match in number and order.
 */
import { SlotsNotAvailableView } from '@/features/slots/picker/SlotsNotAvailableView'
import { SlotWindow, SlotWindowPlaceholder } from '@/features/slots/picker/SlotWindow'
import { DAY_PARTS } from '@/features/slots/slotGroups'
import { SlotsFailed } from '@/features/slots/SlotsFailed'
import type { Collection, SlotOperations } from '@/features/slots/state/slotState'

export type DaySlotsProps = Pick<SlotOperations, 'selectSlot' | 'tryAgain'> & {
  collection: Collection
  collectionNumber: number
  handleSupport: () => void
}

/** The times of the chosen day, or the reason why there are none. */
export function DaySlots({
  collection,
  collectionNumber,
  selectSlot,
  tryAgain,
  handleSupport,
}: DaySlotsProps) {
  const { status, slots, selectedSlot } = collection
  // The status is tested before the slots, so a failed day offers another try even if its
  // collection still holds slots.
  if (status === 'failed') return <SlotsFailed onTryAgain={tryAgain} />
  if (!slots) return <SlotsNotAvailableView handleSupport={handleSupport} />
  return DAY_PARTS.map(part => (
    <SlotWindow
      key={part}
      slotTimeKey={part}
      slotTimeValue={slots[part]}
      slotDateTime={selectedSlot}
      selectSlot={selectSlot}
      collectionNumber={collectionNumber}
    />
  ))
}

export const DaySlotsPlaceholder = () => DAY_PARTS.map(part => <SlotWindowPlaceholder key={part} />)
