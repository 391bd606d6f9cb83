/*
 * Builds the sheet that is shown after a failure and decides where its main button leads. The
 * message comes in as props and is drawn in a `BottomSheetModalShell`, which the owner presents
 * through `ref` and which reports through `setShow` that it has gone. The main button asks for the
 * sheet to be closed. Then it leaves the page alone, replaces it with one of the same name, or
 * unlocks the slots and goes home, depending on the route found at the press.
 */
import type { ReactNode, Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import type { EventName } from '@/analytics/eventNames'
import { redirectToWhatsapp } from '@/core/contactLinks'
import { RouteNames } from '@/core/navigation/routeNames'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import { useAppDispatch } from '@/core/store/state'
import { system } from '@/platform/system'
import { AppButton } from '@/ui/buttons/AppButton'
import { moderateHorizontalScale, moderateVerticalScale } from '@/ui/scale'
import { BottomSheetModalShell } from '@/ui/sheets/BottomSheetModalShell'
import { getDeeperRoute, replaceRoute } from '@/ui/sheets/deeperRoute'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import type { SheetHandle } from '@/ui/sheets/useNewOrderFunnelBottomSheets'
import { Text } from '@/ui/text/Text'

export type ErrorSheetMessage = {
  /**
   * Without an icon its wrapper isn't drawn either, so no empty margin stays above the title.
   */
  icon?: ReactNode
  title: string
  description: string
  ctaText: string
  /** Names a second button, which opens a chat with support. */
  supportCtaText?: string
  /** Sent when the main button is pressed. */
  event?: EventName
}

type ErrorBottomSheetProps = ErrorSheetMessage &
  Pick<SheetHandle, 'setShow' | 'closeBottomSheet'> & { ref?: Ref<SheetMethods> }

/** Starting these afresh would lose what was typed. */
const KEPT_AS_THEY_ARE: string[] = [RouteNames.SIGNUP, RouteNames.OTP]
/** These hold slots or a place in the tabs, and lead back to the start of the app. */
const LEFT_FOR_HOME: string[] = [RouteNames.HOME, RouteNames.NEW_PAYMENT_SUMMARY]

/** Says that a step failed and offers a way on. Only its buttons close it. */
export function ErrorBottomSheet({ ref, setShow, closeBottomSheet, ...message }: ErrorBottomSheetProps) {
  const { icon, title, description, ctaText, supportCtaText, event } = message
  const dispatch = useAppDispatch()

  function goOn() {
    if (event) EventBroadcaster({ eventNameObject: event, whiteList: ['mixpanel'] })
    // Read before the sheet is told to close, so the choice below rests on the route at the moment
    // of the press.
    const route = getDeeperRoute()
    closeBottomSheet()
    // With no route, or on a page that must keep its input, closing the sheet is all that happens.
    if (!route || KEPT_AS_THEY_ARE.includes(route.name)) return
    if (!LEFT_FOR_HOME.includes(route.name)) return replaceRoute(route, route.name)
    // Not awaited: the way home doesn't wait for the slots to be unlocked.
    void dispatch(unLockSlotsAction())
    replaceRoute(route, RouteNames.HOME_CONTAINER)
  }

  // The support button doesn't close the sheet, so the main button is still there after the chat.
  return (
    <BottomSheetModalShell
      ref={ref}
      setShow={setShow}
      pressBehavior="none"
      enableDynamicSizing
      backgroundStyle={styles.background}
    >
      <View style={styles.content}>
        {icon && <View style={styles.icon}>{icon}</View>}
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.description}>{description}</Text>
        {supportCtaText ? (
          <View style={[styles.buttons, styles.twoButtons]}>
            <AppButton
              type="tertiary"
              {...half}
              label={supportCtaText}
              onPress={() => redirectToWhatsapp('Hi, Can you please help me placing an order.')}
            />
            <AppButton type="primary" {...half} label={ctaText} onPress={goOn} />
          </View>
        ) : (
          <View style={styles.buttons}>
            <AppButton type="primary" size="large" label={ctaText} onPress={goOn} />
          </View>
        )}
      </View>
    </BottomSheetModalShell>
  )
}

/**
 * The content has a margin of 24 on both sides, hence 48. In the design's window, 360 wide at
 * normal text size, 312 remain. This is worked out once, when the module loads.
 */
const buttonsWidth = system.windowSize().width - moderateHorizontalScale(48)

const styles = StyleSheet.create({
  background: { backgroundColor: '#ffffff' },
  content: { alignItems: 'center', margin: moderateHorizontalScale(24) },
  icon: { marginBottom: moderateVerticalScale(16) },
  title: {
    fontFamily: 'Montserrat-SemiBold',
    fontSize: moderateHorizontalScale(16),
    textAlign: 'center',
  },
  description: {
    marginTop: moderateVerticalScale(8),
    fontFamily: 'Montserrat-Medium',
    fontSize: moderateHorizontalScale(12),
    lineHeight: moderateVerticalScale(18),
    color: '#616161',
    textAlign: 'center',
  },
  buttons: {
    width: buttonsWidth,
    minHeight: moderateVerticalScale(48),
    marginTop: moderateVerticalScale(24),
    alignItems: 'center',
  },
  // On a narrow phone two buttons of full width would touch.
  narrow: { maxWidth: (buttonsWidth - 12) / 2 },
  twoButtons: { flexDirection: 'row', justifyContent: 'space-between' },
})

/**
 * In a width of 312 each button gets (312 - 12) / 2 = 150 at most, which leaves 12 between them.
 * This must stand below `styles`, which it reads as the module loads.
 */
const half = { size: 'small', buttonStyle: styles.narrow, shadowStyle: styles.narrow } as const
