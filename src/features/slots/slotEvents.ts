/*
 * Turns steps on the slot screen into analytics events. `slotEvents` takes the order's collection
 * details once and returns the senders, which add the same flags to what they send. Loading and
 * choosing go to all services but Firebase, while the lock and the manual booking go to all of
 * them. The flags are fixed at that call, so a caller whose details have changed must call
 * `slotEvents` again.
 */
import dayjs from 'dayjs'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase, sendToAllServices } from '@/analytics/sendEvent'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { formatTimeToIST, getDifferenceBetweenTimestampsInMin } from '@/core/dates/dateTimeUtils'
import type { HubDetails } from '@/core/location/cities'
import type { CollectionMeta, SelectableDay } from '@/features/cart/funnelChoices'
import { formatSlotTime } from '@/features/slots/slotGroups'

const CLOCK = 'hh:mm A'

type LoadedDay = {
  firstSlot: SchedulerSlot
  /** The day's slots as the scheduler sent them. */
  rawSlots: SchedulerSlot[]
  /** When the screen last came to the front. */
  openedAt: number
  /**
   * May be missing. The hub's fields are then undefined in the first event of `loaded` and absent
   * from the second.
   */
  hub?: HubDetails
}

/** The slot screen's events. Each carries flags about the order's collections. */
export function slotEvents(meta: CollectionMeta) {
  const { isAutomaticSlotSelection, isNoSlotsAvailableForAllDays, isMultipleCollectionEnabled } = meta
  // Without a count the order is taken to have one collection, so `isMultipleCollections` is
  // false.
  const { noOfCollections = 1 } = meta
  const flags = {
    isAutomaticSlotSelection,
    isNoSlotsAvailableForAllDays,
    noOfCollections,
    isMultipleCollectionEnabled,
    isMultipleCollections: noOfCollections > 1,
  }

  return {
    // Sends two events about the same day, with the slots and the hub nested in the first and the
    // hub's own fields at the top level of the second.
    loaded({ firstSlot, rawSlots, openedAt, hub }: LoadedDay) {
      const startsAt = firstSlot.slot_datetime
      // From the opening of the screen to the first slot: opened at 01:30 AM with a first slot at
      // 09:00 AM gives 450.
      const minutes = getDifferenceBetweenTimestampsInMin(openedAt, startsAt)
      sendToAllButFirebase(EventNames.nofSlotsLoaded, {
        slot_details: {
          City: hub?.city,
          'City Code': hub?.city_code,
          'First available slot': formatTimeToIST(startsAt, CLOCK),
          'First slot available in (minutes)': minutes,
          'Hub Name': hub?.name,
          'Hub ID': hub?.id,
          'User on slot screen at': dayjs(openedAt).format(`ddd, MMM D, YYYY ${CLOCK}`),
          date: formatTimeToIST(startsAt, 'MMMM D, YYYY'),
          slots: rawSlots,
        },
        ...flags,
      })
      // The flags are spread after the hub, so they would win if the two shared a name.
      sendToAllButFirebase(EventNames.appFirstSlotAvailable, {
        'First slot available': minutes,
        Slot: formatTimeToIST(startsAt, CLOCK),
        'User on slot screen': formatTimeToIST(openedAt, CLOCK),
        timeStamp: Date.now(),
        ...hub,
        ...flags,
      })
    },

    slotSelected: (slot: SchedulerSlot, isAutoSelected: boolean) =>
      sendToAllButFirebase(EventNames.appSlotScreenTimeSlotSelected, {
        slotDetails: formatSlotTime(slot),
        'Auto Selected': isAutoSelected,
        ...flags,
      }),

    // Days are counted from 1 here: index 1 is sent as 2.
    dateSelected: (day: SelectableDay, dayIndex: number) =>
      sendToAllButFirebase(EventNames.appSlotScreenDateSelected, {
        dayWidgetNumber: dayIndex + 1,
        date: day.label.date,
        'Collection Number': 1,
        ...flags,
      }),

    // The day is counted from 0 here: index 1 is sent as D1. A slot without `local_datetime`, or
    // no slot, is sent as an empty string.
    locked: (firstSlot: SchedulerSlot | null | undefined, dayIndex: number) =>
      sendToAllServices(EventNames.confirmSlot, {
        slotSelected: firstSlot?.local_datetime ?? '',
        day_number_selected: `D${dayIndex}`,
        ...flags,
      }),

    manualBooking: () => sendToAllServices(EventNames.manualBookingCTAClicked, flags),
  }
}
