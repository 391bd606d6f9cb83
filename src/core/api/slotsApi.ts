/*
 * Asks the scheduler for free slots, holds the chosen ones and releases them again. The lookups
 * differ in path and reader, but all start from a latitude and longitude. `bookSlot` and
 * `unLockSlot` share one path, and the release needs the `slot_id` and `token` that the lock's
 * answer brings.
 */
import type { Degrees, LockedSlot, SlotLockRequest } from '@/core/api/slotRecords'
import {
  asDaySlotsResponse,
  asInstantSlotResponse,
  asLockAnswer,
  asMultipleSlotsResponse,
} from '@/core/api/slotRecords'
import { createApiClient } from '@/core/http/apiClient'
import { settings } from '@/core/settings'

const scheduler = createApiClient(settings.SCHEDULER)

/**
 * Only the signal is used, so a whole `AbortController` or a bare object with a signal will do.
 */
type Controller = Pick<AbortController, 'signal'>

export const getAvailableSlots = (
  latitude: Degrees,
  longitude: Degrees,
  request_date: string,
  controller?: Controller,
) =>
  scheduler.get('/task/public/available/slot/', {
    query: { latitude, longitude, request_date },
    signal: controller?.signal,
    read: asDaySlotsResponse,
  })

export const getMultipleAvailableSlots = (
  latitude: Degrees,
  longitude: Degrees,
  request_date: string,
  controller: Controller | undefined,
  order_details: unknown[],
) =>
  scheduler.post(
    '/task/slots/multiple',
    { latitude, longitude, request_date, order_details },
    { signal: controller?.signal, read: asMultipleSlotsResponse },
  )

export const getAvailableInstantSlot = (latitude: Degrees, longitude: Degrees, order_details: unknown[]) =>
  scheduler.post(
    '/task/public/book-now',
    {
      latitude,
      longitude,
      order_details,
      timedelta_for_testing: 8,
      window_in_seconds_to_consider: 5400,
      cut_off_eta_in_seconds: 3600,
      need_accurate_eta: true,
    },
    { read: asInstantSlotResponse },
  )

const SLOT_LOCKS = '/task/lock/slot/multiple'

/** Asks the scheduler to hold slots for an order. The order may never be placed. */
export function bookSlot({
  lat,
  long,
  timeslots,
  mobileNumber,
  collectionInfo,
  isInstantSlot,
}: SlotLockRequest) {
  // A collection without a slot keeps its entry, with no time, so the later ones keep their
  // positions.
  const requested_collection_slots = timeslots.map((slot, index) => {
    // Info is matched to slots by position, and each missing field gets its own default. A second
    // slot without any info becomes sequence 2, duration 10 and skills ['BLOOD'].
    const { sequence = index + 1, slot_duration = 10, skills = ['BLOOD'] } = collectionInfo?.[index] ?? {}
    return { slot_datetime: slot?.slot_datetime, collection_sequence: sequence, slot_duration, skills }
  })
  const lock = {
    latitude: lat,
    longitude: long,
    requested_collection_slots,
    mobile_number: mobileNumber,
    on_demand_slot: isInstantSlot,
  }
  return scheduler.post(SLOT_LOCKS, lock, { read: asLockAnswer })
}

/**
 * Of each slot just the two identifying values are sent back.
 */
export const unLockSlot = (slots: Partial<LockedSlot>[]) =>
  scheduler.patch<unknown>(
    SLOT_LOCKS,
    slots.map(({ token, slot_id }) => ({ token, slot_id, is_available: true })),
  )
