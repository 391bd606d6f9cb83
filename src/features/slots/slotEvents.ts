import dayjs from 'dayjs'
import type { BroadcastEvent, EventParameters } from '@/analytics/EventBroadcaster'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { formatTimeToIST, getDifferenceBetweenTimestampsInMin } from '@/core/dateTimeUtils'
import type { HubDetails } from '@/core/location/cities'
import type { CollectionMeta, SelectableDay } from '@/features/cart/funnelChoices'
import { formatSlotTime } from '@/features/slots/slotGroups'

const CLOCK = 'hh:mm A'

type LoadedDay = {
  firstSlot: SchedulerSlot
  /** As the scheduler sent them. */
  rawSlots: SchedulerSlot[]
  /** When the screen last came to the front. */
  openedAt: number
  hub?: HubDetails
}

/** The slot screen's events, for an order that stands like this. */
export function slotEvents(meta: CollectionMeta) {
  const { isAutomaticSlotSelection, isNoSlotsAvailableForAllDays, isMultipleCollectionEnabled } = meta
  const { noOfCollections = 1 } = meta
  const flags = {
    isAutomaticSlotSelection,
    isNoSlotsAvailableForAllDays,
    noOfCollections,
    isMultipleCollectionEnabled,
    isMultipleCollections: noOfCollections > 1,
  }
  const send = (
    eventNameObject: BroadcastEvent['eventNameObject'],
    own: EventParameters,
    whiteList: BroadcastEvent['whiteList'] = ['mixpanel'],
  ) => EventBroadcaster({ eventNameObject, eventParameters: { ...own, ...flags }, whiteList })

  return {
    loaded({ firstSlot, rawSlots, openedAt, hub }: LoadedDay) {
      const startsAt = firstSlot.slot_datetime
      const minutes = getDifferenceBetweenTimestampsInMin(openedAt, startsAt)
      send(EventNames.nofSlotsLoaded, {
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
      })
      send(EventNames.appFirstSlotAvailable, {
        'First slot available': minutes,
        Slot: formatTimeToIST(startsAt, CLOCK),
        'User on slot screen': formatTimeToIST(openedAt, CLOCK),
        timeStamp: Date.now(),
        ...hub,
      })
    },

    slotSelected: (slot: SchedulerSlot, isAutoSelected: boolean) =>
      send(EventNames.appSlotScreenTimeSlotSelected, {
        slotDetails: formatSlotTime(slot),
        'Auto Selected': isAutoSelected,
      }),

    dateSelected: (day: SelectableDay, dayIndex: number) =>
      send(EventNames.appSlotScreenDateSelected, {
        dayWidgetNumber: dayIndex + 1,
        date: day.label.date,
        'Collection Number': 1,
      }),

    locked: (firstSlot: SchedulerSlot | null | undefined, dayIndex: number) =>
      send(
        EventNames.confirmSlot,
        { slotSelected: firstSlot?.local_datetime ?? '', day_number_selected: `D${dayIndex}` },
        ALL_SERVICES,
      ),

    manualBooking: () => send(EventNames.manualBookingCTAClicked, {}, ALL_SERVICES),
  }
}
