import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EventName } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { unLockSlotsAction, unLockUnsentSlots } from '@/core/orders/unLockSlotsAction'
import { useAppDispatch } from '@/core/store/state'
import { redirectToWhatsapp } from '@/core/supportChat'
import { AppButton } from '@/ui/buttons/AppButton'
import { getDeeperRoute, replaceRoute } from '@/ui/sheets/error/deeperRoute'
import { MessageSheet, messageWidth, type SheetMessage } from '@/ui/sheets/error/MessageSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import type { SheetHandle } from '@/ui/sheets/useSheetHandle'

export type ErrorSheetMessage = SheetMessage & {
  ctaText: string
  /** The label of a second button, which opens a chat with support. */
  supportCtaText?: string
  /** Sent when the main button is pressed. */
  event?: EventName
  /** Called by the main button. Without it, the button opens the screen afresh, or Home. */
  goOn?: () => void
  /** The main button opens this screen over Home, if it leads to Home. */
  leadsTo?: typeof RouteNames.ACTIVE_ORDERS
}

type ErrorBottomSheetProps = ErrorSheetMessage &
  Pick<SheetHandle, 'setShow' | 'closeBottomSheet'> & { ref?: Ref<SheetMethods> }

/** On these screens the main button leads to Home. It can't open them afresh: one holds slots, the other is a tab. */
const LEFT_FOR_HOME: string[] = [RouteNames.HOME, RouteNames.NEW_PAYMENT_SUMMARY]

export const askSupportForOrder = () => redirectToWhatsapp('Hi, Can you please help me placing an order.')

/** Says that a step failed, and offers a next step. Only its buttons close it. */
export function ErrorBottomSheet({ ref, setShow, closeBottomSheet, ...rest }: ErrorBottomSheetProps) {
  const { ctaText, supportCtaText, event, goOn, leadsTo, ...message } = rest
  const dispatch = useAppDispatch()

  function press() {
    if (event) sendToAllButFirebase(event)
    closeBottomSheet()
    if (goOn) goOn()
    else leaveScreen()
  }

  function leaveScreen() {
    const route = getDeeperRoute()
    if (!route) return
    if (!LEFT_FOR_HOME.includes(route.name)) return replaceRoute(route, route.name)
    // A message that leads to the orders says that one may have been placed. Its slots are not for the next order.
    if (leadsTo) void dispatch(unLockSlotsAction())
    else dispatch(unLockUnsentSlots())
    replaceRoute(route, RouteNames.HOME_CONTAINER)
    if (leadsTo) navigationRef.navigate(leadsTo)
  }

  return (
    <MessageSheet {...message} ref={ref} setShow={setShow}>
      {supportCtaText ? (
        <View style={styles.twoButtons}>
          <AppButton type="tertiary" {...half} label={supportCtaText} onPress={askSupportForOrder} />
          <AppButton type="primary" {...half} label={ctaText} onPress={press} />
        </View>
      ) : (
        <AppButton type="primary" size="large" label={ctaText} onPress={press} />
      )}
    </MessageSheet>
  )
}

const halfWidth = (messageWidth - 12) / 2

const styles = StyleSheet.create({
  // On a narrow phone two buttons of full width would touch. With large text a narrower button would break its label.
  half: { minWidth: Math.min(146, halfWidth), maxWidth: halfWidth },
  twoButtons: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
})

const half = { size: 'small', buttonStyle: styles.half, shadowStyle: styles.half } as const
