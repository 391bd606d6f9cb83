/*
 * Fills the two side slots of `Topbar` for a booking screen. The left slot is given in every case,
 * so the title goes to `BackControl` and not to `Topbar`'s own title row. The right slot holds the
 * progress, else the city button, else nothing, and then `Topbar` draws its help button. The name
 * of the current route decides which event a press on the arrow sends, and it goes along with the
 * city event as the page name. The only state kept here is whether the city list is open; the city
 * itself comes from the location context.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { sendToAllButFirebase, sendToAllServices } from '@/analytics/sendEvent'
import { useLocationInfo } from '@/core/location/LocationContext'
import { RouteNames } from '@/core/navigation/routeNames'
import { useOrderFunnel } from '@/core/orders/useOrderFunnel'
import { BackControl } from '@/ui/bars/BackControl'
import { ProgressBar } from '@/ui/bars/ProgressBar'
import { Topbar } from '@/ui/bars/Topbar'
import { ShadowContainer } from '@/ui/basics/ShadowContainer'
import { LocationButton } from '@/ui/city/LocationButton'
import { SelectCityModal } from '@/ui/city/SelectCityModal'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type TopNavigationBarProps = {
  /** Called when the customer presses "back", instead of going back one screen. */
  customHandleBackNavigation?: () => void
  /** In place of "Back", for an arrow that does something else. */
  backText?: string
  /** The page's, shown beside the arrow. */
  title?: string
  /** Shows the step of the booking on the right, in place of the city or help. */
  showProgress?: boolean
  /**
   * Has an effect only together with `showProgress={false}`, because the progress comes first and
   * is on by default.
   */
  showCitySelector?: boolean
  showShadow?: boolean
}

/**
 * Keyed by route name. On a screen that isn't listed the arrow works as usual, but no event is
 * sent.
 */
const BACK_EVENTS = new Map<string, EventName>([
  [RouteNames.MEMBER_DETAILS, EventNames.appMemberScreenBackClicked],
  [RouteNames.ADDRESS_MAP, EventNames.appAddressScreenBackClicked],
  [RouteNames.SELECT_SLOTS, EventNames.appSlotsScreenBackClicked],
  [RouteNames.SAVE_ADDRESS_PAGE, EventNames.appAddressDetailsScreenBackCtaClickedNof],
  [RouteNames.NEW_PAYMENT_SUMMARY, EventNames.appOrderSummaryScreenBackCtaClickedNof],
])

/** The header of the booking screens: back on the left; the step, the city or help on the right. */
export function TopNavigationBar(props: TopNavigationBarProps) {
  const { customHandleBackNavigation, backText, title, showProgress = true } = props
  const { showCitySelector = false, showShadow = true } = props
  const navigation = useNavigation()
  const route = useRoute()
  const { currentLocation, setLocation } = useLocationInfo()
  const [isCityModalVisible, setCityModalVisible] = useState(false)

  function goBack() {
    if (customHandleBackNavigation) customHandleBackNavigation()
    else navigation.goBack()
    // `route` belongs to the render in which the arrow was pressed, so it still names the screen
    // being left, although the navigation has been started above. The event is sent for a custom
    // handler too.
    const event = BACK_EVENTS.get(route.name)
    if (event) sendToAllButFirebase(event)
  }

  function openCityModal() {
    sendToAllServices(EventNames.citySelectorClicked, { pageName: route.name })
    setCityModalVisible(true)
  }

  // This is `false` without `showCitySelector`. `Topbar` falls back with `??`, which would keep a
  // `false` and leave the right side empty, so `|| undefined` below is what lets the help button
  // appear.
  const cityButton = showCitySelector && (
    <LocationButton
      currentLocation={currentLocation?.name}
      onLocationMenuPress={openCityModal}
      style={styles.inRow}
    />
  )
  const bar = (
    <Topbar
      showShadow={showShadow}
      leftComponent={
        <BackControl text={backText} title={title || undefined} onPress={goBack} style={styles.back} />
      }
      rightComponent={showProgress ? <FunnelProgress route={route} /> : cityButton || undefined}
      supportMessage="Hi, I need help with my order"
    />
  )
  // The modal stands beside the bar, not inside its shadow container. Choosing a city only sets
  // the location here; the list is hidden through `onClose`.
  return (
    <>
      <SelectCityModal
        visible={isCityModalVisible}
        selectedCity={currentLocation}
        onClose={() => setCityModalVisible(false)}
        onCityClick={city => setLocation({ ...city })}
      />
      {showShadow ? <ShadowContainer side="bottom">{bar}</ShadowContainer> : bar}
    </>
  )
}

/**
 * A component of its own, so that `useOrderFunnel` runs only on screens that show the progress. A
 * hook could not be called conditionally in the bar itself.
 */
function FunnelProgress({ route }: { route: { name: string } }) {
  const { stepNumber, totalSteps } = useOrderFunnel({ route }).currentStep
  // Compared with `null`, so that a step 0 would still be written. With 2 and 5 the text is "Step
  // 2 of 5". If either number is missing there is no text, and `ProgressBar` gets the `null` as it
  // is.
  const step = stepNumber !== null && totalSteps !== null && (
    <Text style={styles.steps}>
      <Text style={styles.step}>Step {stepNumber}</Text>
      {` of ${totalSteps}   `}
    </Text>
  )
  return <ProgressBar currentValue={stepNumber} totalValue={totalSteps} titleComponent={step} />
}

const styles = StyleSheet.create({
  inRow: { position: 'relative', left: 0, top: 0 },
  // The room around the arrow can be pressed too.
  back: {
    marginVertical: -V(16),
    marginLeft: -H(16),
    paddingVertical: V(16),
    paddingHorizontal: H(16),
  },
  steps: { fontFamily: Fonts.montserratMedium, fontSize: H(12), color: Colors.slate },
  step: { fontFamily: Fonts.montserratBold, fontSize: H(12) },
})
