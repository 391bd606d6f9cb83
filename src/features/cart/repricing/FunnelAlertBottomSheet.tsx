import type { Ref } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { AppButton } from '@/ui/buttons/AppButton'
import { MessageSheet, type SheetMessage } from '@/ui/sheets/error/MessageSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type FunnelAlertBottomSheetProps = SheetMessage & {
  ref?: Ref<SheetMethods>
  ctaText: string
  closeBottomSheet: () => void
  /** The screen on which the customer is told. */
  routeName: string
}

/** Says that a new city has taken items out of the cart. Only its button closes it. */
export function FunnelAlertBottomSheet(props: FunnelAlertBottomSheetProps) {
  const { ctaText, closeBottomSheet, routeName, ...message } = props
  function goOn() {
    closeBottomSheet()
    sendToAllServices(EventNames.nofCartErrorCtaClicked, { message: message.description, from: routeName })
  }
  return (
    <MessageSheet {...message}>
      <AppButton type="primary" size="large" label={ctaText} onPress={goOn} />
    </MessageSheet>
  )
}
