/*
 * Shows at most one sheet or dialog for an order change, picked by the name of the current step.
 * The step and the actions that move or cancel the order come in through changes; this component
 * wires them to the pickers and dialogs and switches steps with goTo. The buttons of both success
 * dialogs return to the initial step, start a reload and open another screen.
 */
import { useNavigation } from '@react-navigation/native'
import type { OrderKey, OrderRecord } from '@/core/api/orderRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { OrderCancelledModal } from '@/features/order-tracking/changes/cancellation/OrderCancelledModal'
import { ReasonForCancellationModal } from '@/features/order-tracking/changes/cancellation/ReasonForCancellationModal'
import { BookSlot } from '@/features/order-tracking/changes/reschedule/BookSlot'
import { SlotUpdatedModal } from '@/features/order-tracking/changes/reschedule/SlotUpdatedModal'
import { RescheduleButton, RetentionButtons } from '@/features/order-tracking/changes/SlotPickerButtons'
import type { OrderChanges } from '@/features/order-tracking/changes/useOrderChanges'
import { isPaid } from '@/features/order-tracking/status/currentStep'

type ChangeStepsProps = OrderKey & {
  order: OrderRecord
  changes: OrderChanges
  reload: () => Promise<unknown>
}

/** The sheet or dialog in front of the page while an order is moved or cancelled. */
export function ChangeSteps({ id, token, order, changes, reload }: ChangeStepsProps) {
  const navigation = useNavigation<ScreenProps<'OrderTracker'>['navigation']>()
  const { step, goTo, bookingError, clearBookingError } = changes
  const close = () => goTo('initial')

  // Goes back to the initial step first, because the tracker can stay mounted under the next
  // screen and would still show the dialog when the customer returns. The reload is not awaited,
  // so the next screen opens without waiting for it.
  function endOn(openNext: () => void) {
    close()
    void reload()
    openNext()
  }
  const openTrackingPage = () => navigation.navigate(RouteNames.TRACKING_PAGE_WEBVIEW, { id, token })
  const openHome = () => navigation.navigate(RouteNames.HOME_CONTAINER, { screen: RouteNames.HOME })

  // Shared by the reschedule and the retention picker, so both confirm through rescheduleTo. Only
  // the first address and the first collection time are used, and either value is undefined if its
  // list is absent or empty.
  const picker = {
    isReschedule: true,
    headerTextWidth: 250,
    orderId: id,
    selectedAddress: order.address?.[0],
    initialSlot: order.collection_time?.[0]?.confirmed_collection_time,
    bookingError,
    clearBookingError,
    onConfirm: changes.rescheduleTo,
    onClose: close,
    openLocationSelector: close,
  }
  // Here it only changes the words on the picker's button. The button still calls the confirm
  // function that BookSlot hands over.
  const isMovedBySupport = order.has_multiple_collections

  switch (step.name) {
    case 'initial':
      return null
    case 'reschedule':
      return (
        <BookSlot
          {...picker}
          title="Reschedule collection slot"
          renderButtonPanel={(confirm, disabled) => (
            <RescheduleButton onSubmit={confirm} disabled={disabled} isMovedBySupport={isMovedBySupport} />
          )}
        />
      )
    case 'retention':
      return (
        <BookSlot
          {...picker}
          title="Book a different slot?"
          showButtonPanelWithoutConditions
          renderButtonPanel={(confirm, disabled, trackCancel) => (
            <RetentionButtons
              onSubmit={confirm}
              disabled={disabled}
              isMovedBySupport={isMovedBySupport}
              onCancel={() => {
                // Called while the picker is still mounted. The next call changes the step, which
                // replaces the picker with the list of reasons.
                trackCancel()
                goTo('reason_for_cancellation')
              }}
            />
          )}
        />
      )
    // The retention picker's cancel button leads here. Closing this step goes to the initial step,
    // not back to that picker.
    case 'reason_for_cancellation':
      return (
        <ReasonForCancellationModal visible orderId={id} onProceed={changes.cancelWith} onClose={close} />
      )
    case 'reschedule-success':
      return (
        <SlotUpdatedModal visible id={id} time={step.slotTime} onTrackOrder={() => endOn(openTrackingPage)} />
      )
    case 'cancellation-success':
      return (
        <OrderCancelledModal
          visible
          isRefundProcessing={isPaid(order)}
          onProceed={() => endOn(openTrackingPage)}
          onBookAnotherOrder={() => endOn(openHome)}
        />
      )
  }
}
