/*
 * Shows the sheet for an expired hold and, from its button, gives up the slots and leads back to
 * choosing new ones.
 */
import { useNavigation } from '@react-navigation/native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { useAppDispatch } from '@/core/store/state'
import { updateCollectionInfo } from '@/features/cart/newCartSlice'
import { HoldOver } from '@/features/payment/pictures/HoldOver'
import { AppButton } from '@/ui/buttons/AppButton'
import { MessageSheet } from '@/ui/sheets/error/MessageSheet'
import type { SheetHandle } from '@/ui/sheets/useSheetHandle'

/**
 * Tells on the order summary that the slots are no longer held. Nothing but its button closes it: without slots there
 * is nothing to order here.
 */
export function SlotHoldExpiryModal({ ref, setShow, closeBottomSheet }: SheetHandle) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<ScreenProps<'NewPaymentSummary'>['navigation']>()

  function onSelectSlotClick() {
    sendToAllButFirebase(EventNames.selectSlotOnModalClicked)
    closeBottomSheet()
    // Closing is asked for first and the rest waits for the next frame, so the store and the
    // screen don't change in the same step as the sheet.
    requestAnimationFrame(() => {
      // The result is not awaited, so the way back to the slots doesn't depend on how the
      // unlocking ends.
      void dispatch(unLockSlotsAction())
      dispatch(updateCollectionInfo({}))
      // Goes back to the slot screen in the stack instead of pushing another, and takes this
      // summary off, so a step back from there doesn't return to the expired order.
      navigation.popTo(RouteNames.SELECT_SLOTS)
    })
  }

  return (
    <MessageSheet
      ref={ref}
      setShow={setShow}
      icon={<HoldOver width={110} />}
      title="Slot hold timer exceeded"
      description={'Sorry, we can only hold your slot for a limited time.\nPlease select the slot again'}
    >
      <AppButton type="primary" size="large" label="Select Slot" onPress={onSelectSlotClick} />
    </MessageSheet>
  )
}
