import type { SlotList } from '@/core/api/slotRecords'
import { formatTimeToIST } from '@/core/dates/dateTimeUtils'
import type { RootState } from '@/core/store/state'

/** Used until the first pricing of the order says how long its slots are held. */
export const USUAL_HOLD_S = 900

/**
 * Whether the scheduler holds the cart's slots, which `lockSlotsAction` asks for. The cart also stores chosen slots
 * that were never locked.
 */
export const selectAreSlotsHeld = ({ newCart: { slotDetails = [] } }: RootState) =>
  slotDetails.length > 0 && slotDetails.every(slot => slot?.token && slot.slot_id !== undefined)

/** Whether chosen slots are no longer held. An order that is scheduled by phone never had any. */
export const selectAreSlotsLost = (state: RootState) =>
  state.newCart.collectionMeta?.isOverRideToManualCollection === false && !selectAreSlotsHeld(state)

/** Compares the times themselves, not their texts. */
export const haveSameTimes = (some: SlotList, others: SlotList) =>
  some.length === others.length &&
  some.every(
    (slot, index) => formatTimeToIST(slot?.slot_datetime) === formatTimeToIST(others[index]?.slot_datetime),
  )
