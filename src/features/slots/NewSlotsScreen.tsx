/*
 * Shows the slots for the selected address and decides where "back" and the fallbacks lead. The
 * screen only passes the address on; the bar and the part below it read the rest from the store
 * and from the slot selection. That part starts anew with each address, while the bar stays and
 * watches whether the held slots were lost. If they were, the bar takes the summary out of the
 * stack below this screen.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { exchangeScreens } from '@/core/navigation/stackChanges'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { redirectToWhatsapp } from '@/core/supportChat'
import type { CartAddress } from '@/features/cart/funnelChoices'
import { updateCollectionMeta } from '@/features/cart/newCartSlice'
import { selectAreSlotsLost } from '@/features/cart/slots/heldSlots'
import { SlotChoice } from '@/features/slots/SlotChoice'
import { slotEvents } from '@/features/slots/slotEvents'
import { SlotsFallback } from '@/features/slots/SlotsFallback'
import { useSlotSelection } from '@/features/slots/state/useSlotSelection'
import { useLockErrorSheet } from '@/features/slots/useLockErrorSheet'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { Colors } from '@/ui/kit/colors'
import { ErrorBottomSheet } from '@/ui/sheets/error/ErrorBottomSheet'

declare module '@/core/navigation/routes' {
  interface Routes {
    SelectSlots: undefined
  }
}

type Navigation = ScreenProps<'SelectSlots'>['navigation']

const { MEMBER_DETAILS, NEW_PAYMENT_SUMMARY, SELECT_SLOTS } = RouteNames

/** The customer chooses the time of the visit. This is the step between the address and the order summary. */
export function NewSlotsScreen() {
  const address = useAppSelector(state => state.newCart.selectedAddress)

  // Runs again for another address, so the event is sent once more with the new one.
  useEffect(() => {
    GlobalScreenTrackingServiceInstance('Slots Screen')
    sendToAllButFirebase(EventNames.appCompleteAddress, { userAddress: address })
  }, [address])

  return (
    <View style={styles.screen}>
      <SlotsTopBar />
      {/* For another address the key starts this part again, since the offered slots aren't valid there. */}
      <SlotsAtAddress key={address?.id} address={address} />
    </View>
  )
}

/** A summary can't stand without its slots. "Back" then leads to the step before them, by the phone's button, too. */
function closeSummaryBelow({ navigation, route }: Pick<ScreenProps<'SelectSlots'>, 'navigation' | 'route'>) {
  const { routes } = navigation.getState()
  // Only the screens under this one matter, as the same screen can be in the stack twice.
  const below = routes.slice(
    0,
    routes.findIndex(({ key }) => key === route.key),
  )
  if (!below.some(({ name }) => name === NEW_PAYMENT_SUMMARY)) return
  // Cuts at the earliest slots or summary screen. With member details, slots, summary and this
  // screen in the stack, `first` is 1, and member details and this screen remain.
  const first = below.findIndex(({ name }) => name === SELECT_SLOTS || name === NEW_PAYMENT_SUMMARY)
  exchangeScreens(route.key, () => [...below.slice(0, first), route])
}

function SlotsTopBar() {
  const navigation = useNavigation<Navigation>()
  const route = useRoute<ScreenProps<'SelectSlots'>['route']>()
  const hasSlots = useAppSelector(state => Boolean(state.newCart.slotDetails?.length))
  const areSlotsLost = useAppSelector(selectAreSlotsLost)

  // An effect and not part of goBack, because the phone's own button doesn't call goBack.
  useEffect(() => {
    if (areSlotsLost) closeSummaryBelow({ navigation, route })
  }, [areSlotsLost, navigation, route])

  function goBack() {
    // The entry before the last is the screen directly below. Without slots, and with no summary
    // there, "back" goes to the member details, whatever else lies below.
    const isAboveSummary = navigation.getState().routes.at(-2)?.name === NEW_PAYMENT_SUMMARY
    if (hasSlots || isAboveSummary) navigation.goBack()
    else navigation.navigate(MEMBER_DETAILS)
  }

  return (
    <View style={styles.topBar}>
      <TopNavigationBar showProgress={false} customHandleBackNavigation={goBack} />
    </View>
  )
}

function SlotsAtAddress({ address }: { address?: CartAddress }) {
  const navigation = useNavigation<Navigation>()
  const dispatch = useAppDispatch()
  const { errorSheet, handleErrors, forgetError } = useLockErrorSheet()
  const { id: addressId, latitude = '', longitude = '', autofill_location: location } = address ?? {}
  const selection = useSlotSelection({ latitude, longitude, addressId, handleErrors })
  const { isScreenLoading, isOverRideToManualCollection, scan, collectionMeta, tryAgain } = selection

  // A press may come just before the last failure's sheet opens. Then only the new lock's outcome counts.
  useEffect(() => {
    if (selection.isCTALoading) forgetError()
  }, [selection.isCTALoading, forgetError])

  function handleSupportCTAClick() {
    MixpanelInstanceEvent('no_slot_whatsapp_support_cta_clicked', { location })
    redirectToWhatsapp(`Hi, help me finding a slot in this location: ${location ?? ''}`)
  }

  // Serves two fallbacks. With the manual override the order goes on to the summary, otherwise the
  // support chat opens. The collection's data is stored first, so that the summary can find it.
  function handleManualOrderBooking() {
    slotEvents(collectionMeta).manualBooking()
    dispatch(updateCollectionMeta(collectionMeta))
    if (isOverRideToManualCollection) navigation.navigate(NEW_PAYMENT_SUMMARY)
    else handleSupportCTAClick()
  }

  // The order of the checks matters. Loading comes first, so an earlier outcome of the scan isn't
  // shown meanwhile. The manual override then wins over any outcome: a scan that is "found" with
  // the override set still gives the manual fallback. Only a failed scan offers another try, and
  // what is left counts as no slots.
  function content() {
    if (isScreenLoading || (scan === 'found' && !isOverRideToManualCollection))
      return <SlotChoice selection={selection} handleSupport={handleSupportCTAClick} />
    if (isOverRideToManualCollection)
      return <SlotsFallback kind="manual" onPress={handleManualOrderBooking} />
    if (scan === 'failed') return <SlotsFallback kind="failed" onPress={tryAgain} />
    return <SlotsFallback kind="noSlots" onPress={handleManualOrderBooking} />
  }

  return (
    <>
      {content()}
      <ErrorBottomSheet {...errorSheet} />
    </>
  )
}

/**
 * The screen fills the space it gets, so the content has the rest of the height below the bar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  // The bar's shadow falls on the content that scrolls below it.
  topBar: { zIndex: 1 },
})
