/*
 * Sends analytics events for the slot screen and draws nothing. Errors are reported when their
 * text changes, while the report on the first slot waits for a check of the address. That check
 * can be aborted, so an answer for an earlier slot or address is dropped.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { usePageVisit } from '@/analytics/usePageVisit'
import type { OrderAddress } from '@/core/api/orderRecords'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { formatTimeToIST, getDifferenceBetweenTimestampsInMin } from '@/core/dates/dateTimeUtils'
import { useCheckConfirmLocation, type CheckResult } from '@/features/address/useCheckConfirmLocation'
import type { SlotSearchState } from '@/features/order-tracking/changes/reschedule/slotSearch'

type Reported = Pick<SlotSearchState, 'selectedSlot' | 'slotError' | 'formError'> & {
  selectedAddress?: OrderAddress
}

/** Reports to analytics which slots the customer is offered, and which errors come up. */
export function useSlotReports({ selectedSlot, slotError, formError, selectedAddress }: Reported) {
  const location = selectedAddress?.autofill_location
  usePageVisit('Book Slot')
  useFirstSlotReport(selectedSlot, selectedAddress)

  // The location is a dependency, so another address is reported even if the error text stays the
  // same.
  useEffect(() => {
    if (!slotError) return
    MixpanelInstanceEvent('Location unserviceable', {
      'Unserviceable customer Address': location,
      'Location Errors': [slotError],
    })
  }, [slotError, location])

  // The same error text isn't sent again until it has been cleared or changed in between.
  useEffect(() => {
    if (formError) MixpanelInstanceEvent('Collection Slot Error', { 'Confirm Order Error': [formError] })
  }, [formError])
}

/** Reports how long the customer had to wait for the first selected slot. */
function useFirstSlotReport(selectedSlot?: SchedulerSlot, address?: OrderAddress) {
  const { getIsLocationServiceable } = useCheckConfirmLocation()
  // Once set, this slot wins over the selected one, so later reports still measure against the
  // first slot and not the newest choice.
  const [firstSlot, setFirstSlot] = useState<SchedulerSlot>()
  const { latitude, longitude } = address ?? {}

  const askForHub = useEffectEvent((signal: AbortSignal) =>
    getIsLocationServiceable({ latitude, longitude }, 'slotScreen', signal),
  )
  // Nothing is sent if the check came back with a message, or if no slot with a local time is
  // selected.
  const sendFirstSlot = useEffectEvent(({ hubDetails, message }: CheckResult) => {
    const slot = firstSlot ?? selectedSlot
    if (message || !selectedSlot || !slot?.local_datetime) return
    setFirstSlot(slot)
    const now = new Date()
    sendToAllButFirebase('First slot available', {
      'First slot available': getDifferenceBetweenTimestampsInMin(now, slot.local_datetime),
      Slot: formatTimeToIST(slot.local_datetime, 'hh:mm A'),
      'User on slot screen': formatTimeToIST(now, 'hh:mm A'),
      timeStamp: now.toISOString(),
      ...hubDetails,
    })
  })
  // The cleanup aborts the running check before the next one starts, and again on unmount. The
  // test of `signal.aborted` stops an answer that arrives all the same.
  useEffect(() => {
    const controller = new AbortController()
    const { signal } = controller
    void askForHub(signal).then(result => signal.aborted || sendFirstSlot(result))
    return () => controller.abort()
  }, [selectedSlot, firstSlot, latitude, longitude])
}
