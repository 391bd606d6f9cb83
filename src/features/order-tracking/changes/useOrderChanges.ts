/*
 * Keeps track of which step of moving or cancelling an order is in front, and sends the change to
 * the server. Both changes run through the same one-at-a-time guard, and a failed one is checked
 * against the order itself before it counts as failed. Success leads to a success step. Failure
 * leads back to the initial step with a toast, except for a taken slot.
 */
import { useState } from 'react'
import type { OrderKey, OrderRecord } from '@/core/api/orderRecords'
import { getOrderDetails, cancelOrder, rescheduleOrder } from '@/core/api/ordersApi'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { redirectToWhatsapp } from '@/core/supportChat'
import { isSameTime } from '@/features/order-tracking/changes/reschedule/slotSearch'
import { failureText, isSlotTaken } from '@/features/order-tracking/trackerFailureText'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** The step in front of the page. There is never more than one. */
type Step =
  | { name: 'initial' | 'reschedule' | 'retention' | 'reason_for_cancellation' | 'cancellation-success' }
  | { name: 'reschedule-success'; slotTime: string }

const INITIAL: Step = { name: 'initial' }

export type OrderChanges = ReturnType<typeof useOrderChanges>

/** Moves or cancels an order. */
export function useOrderChanges({ id, token }: OrderKey, order: OrderRecord | undefined) {
  const [step, setStep] = useState<Step>(INITIAL)
  // Set only when the wanted slot is taken. It stays until `clearBookingError` is called.
  const [bookingError, setBookingError] = useState('')
  const [isBusy, runOnce] = useOneAtATime()

  const key = { request_id: String(id), token }

  /**
   * If a change fails, only its answer may have been lost, now or at an earlier try. So this looks at the order itself.
   */
  const unlessMade = (change: Promise<unknown>, isMade: (order: OrderRecord) => boolean) =>
    change.catch(async (failure: unknown) => {
      // If this request fails as well, nothing proves the change, and the first failure is thrown.
      // For example, a cancellation times out, but the order now reads 'cancelled': the failure is
      // swallowed and the customer sees success.
      const now = await getOrderDetails(id, token).catch(() => undefined)
      if (!now || !isMade(now.data)) throw failure
    })

  // An order with several collections isn't moved here. The customer is sent to a chat with the
  // order's id, and no request goes out.
  function rescheduleTo({ slot_datetime: requested_slot_time }: SchedulerSlot) {
    if (order?.has_multiple_collections) {
      setStep(INITIAL)
      return redirectToWhatsapp(`Hi, I want to reschedule my order with Order ID: ${id}`)
    }
    runOnce(async () => {
      const reschedule_reason = 'Customer Rescheduled the slot'
      try {
        await unlessMade(
          rescheduleOrder({ ...key, requested_slot_time, reschedule_reason }),
          ({ collection_time: times }) =>
            isSameTime(times?.[0]?.confirmed_collection_time, requested_slot_time),
        )
        setStep({ name: 'reschedule-success', slotTime: requested_slot_time })
      } catch (failure) {
        // The picker shows this error, and offers another choice.
        if (isSlotTaken(failure)) return setBookingError('Slot booked already')
        // A taken slot has returned above with the step unchanged. Any other failure closes the
        // step.
        setStep(INITIAL)
        toastAlertMessage(failureText(failure))
      }
    })
  }

  // Takes the customer's own words as the explanation, while the reason sent beside them is fixed.
  function cancelWith(cancellation_explanation: string) {
    runOnce(async () => {
      const cancellation_reason = 'Customer cancelled the order'
      try {
        await unlessMade(
          cancelOrder({ ...key, cancellation_explanation, cancellation_reason }),
          ({ status }) => status === 'cancelled',
        )
        setStep({ name: 'cancellation-success' })
      } catch (failure) {
        setStep(INITIAL)
        toastAlertMessage(failureText(failure))
      }
    })
  }

  return {
    step,
    // 'reschedule-success' is left out because it needs a slot time, which only `rescheduleTo` can
    // supply.
    goTo: (name: Exclude<Step['name'], 'reschedule-success'>) => setStep({ name }),
    isBusy,
    rescheduleTo,
    cancelWith,
    bookingError,
    clearBookingError: () => setBookingError(''),
  }
}
