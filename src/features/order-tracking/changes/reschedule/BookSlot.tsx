/*
 * Shows either the sheet for choosing another slot or the progress of the order, depending on
 * `formStatus`. In the sheet, `useBookSlotServices` holds the slots, the selection and the errors;
 * SlotSheet passes them to SlotPicker and to the reports, and builds the buttons from the owner's
 * `renderButtonPanel`. A press on the owner's button comes back through `handleBooking`, which
 * confirms the slot and reports it. An error takes the picker's place until the owner or the
 * customer changes something.
 */
import type { ReactNode } from 'react'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import type { RecordId } from '@/core/api/customerRecords'
import type { OrderAddress } from '@/core/api/orderRecords'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import { NoSlotPanel } from '@/features/order-tracking/changes/reschedule/NoSlotPanel'
import {
  OrderProgress,
  type OrderProgressProps,
} from '@/features/order-tracking/changes/reschedule/OrderProgress'
import { SlotPicker } from '@/features/order-tracking/changes/reschedule/SlotPicker'
import { isSameTime } from '@/features/order-tracking/changes/reschedule/slotSearch'
import { useBookSlotServices } from '@/features/order-tracking/changes/reschedule/useBookSlotServices'
import { useSlotReports } from '@/features/order-tracking/changes/reschedule/useSlotReports'
import { TrackerSheet } from '@/features/order-tracking/TrackerSheet'

type SlotSheetProps = {
  title?: string
  /** In points; a longer title is cut. */
  headerTextWidth?: number
  /** The address of the collection. */
  selectedAddress?: OrderAddress
  /** The present time of the collection, in UTC. */
  initialSlot?: string
  /**
   * Adds the 'Order Rescheduled' event on confirming; it doesn't change which slots can be chosen.
   */
  isReschedule?: boolean
  orderId?: RecordId
  onConfirm?: (slot: SchedulerSlot, dayIndex: number) => void
  onClose?: () => void
  /** Another customer has taken the last slot. The customer must learn this before they choose another one. */
  bookingError?: string
  clearBookingError?: () => void
  openLocationSelector?: () => void
  /**
   * Without this the sheet has no way to confirm. The owner draws the buttons and decides when to
   * call the three values it is given.
   */
  renderButtonPanel?: (confirm: () => void, isDisabled: boolean, trackCancel: () => void) => ReactNode
  /** The buttons are there while slots load, and on a day without any. */
  showButtonPanelWithoutConditions?: boolean
  isFastingRequired?: boolean
}

type BookSlotProps = SlotSheetProps &
  Omit<OrderProgressProps, 'formStatus'> & { formStatus?: 'initial' | OrderProgressProps['formStatus'] }

/** Moves a booked order to another slot. It opens when it is mounted, and leaves when its owner removes it. */
export function BookSlot({
  formStatus = 'initial',
  onAnimationFinish,
  requestStatus,
  ...sheet
}: BookSlotProps) {
  // Leaving 'initial' unmounts the sheet together with its local state, so a return to 'initial'
  // starts a new one.
  if (formStatus === 'initial') return <SlotSheet {...sheet} />
  return (
    <OrderProgress
      formStatus={formStatus}
      requestStatus={requestStatus}
      onAnimationFinish={onAnimationFinish}
    />
  )
}

function SlotSheet(props: SlotSheetProps) {
  const { selectedAddress, initialSlot, isReschedule, orderId, onConfirm, onClose } = props
  const { title = '', bookingError, renderButtonPanel, showButtonPanelWithoutConditions } = props
  // A missing address gives undefined coordinates, with which no slots are asked for and the
  // unserviceable panel shows.
  const { latitude, longitude } = selectedAddress ?? {}
  const services = useBookSlotServices({ onConfirm, onClose, latitude, longitude, initialSlot })
  const { selectedSlot, slotError, isLoading, areSlotsAvailable, closeModal, onSlotConfirm } = services
  useSlotReports({ ...services, selectedAddress })

  function handleBooking() {
    if (isReschedule)
      MixpanelInstanceEvent('Order Rescheduled', {
        slot_selected: selectedSlot?.slot_datetime,
        oms_request_id: orderId,
      })
    // Nothing waits for the result: the two reports below go out as soon as the confirmation has
    // been started.
    void onSlotConfirm()
    GlobalScreenTrackingServiceInstance('Order Booked')
    MixpanelInstanceEvent('Confirm order CTA')
  }
  const handleCancelSlotTrack = () => MixpanelInstanceEvent('Clicked on Cancel - Book another slot')

  // Compares moments, not text: '2030-01-05T03:30:00' and the same with a Z are equal, so the
  // present slot can't be confirmed again in either spelling.
  const isDisabled = !selectedSlot || isSameTime(selectedSlot.slot_datetime, initialSlot)
  // By default the buttons appear once the day has loaded and has slots. The prop skips both
  // conditions, but `isDisabled` still applies.
  const hasButtons = showButtonPanelWithoutConditions || (!isLoading && areSlotsAvailable)
  // `||` and not a default value, so that an empty title also falls back.
  const heading = title || 'Book Collection Slot'
  return (
    <TrackerSheet accessibilityLabel={heading} onClose={closeModal}>
      {slotError !== '' && <NoSlotPanel why="unserviceable" onPress={props.openLocationSelector} />}
      {bookingError && <NoSlotPanel why="taken" onPress={props.clearBookingError} />}
      {!slotError && !bookingError && (
        <SlotPicker
          services={services}
          heading={heading}
          headerTextWidth={props.headerTextWidth}
          isFastingRequired={props.isFastingRequired}
        >
          {hasButtons && renderButtonPanel?.(handleBooking, isDisabled, handleCancelSlotTrack)}
        </SlotPicker>
      )}
    </TrackerSheet>
  )
}
