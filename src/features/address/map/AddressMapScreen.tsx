/*
 * Ties the place finder to the map, the search and the panel. The finder lives outside React's
 * state: moves, fixes and picks are reported to it, and what it finds comes back through a
 * subscription, which moves the map and fills the panel. Confirming asks the finder once more
 * whether the place is served, and only then opens the form. A change of location replaces the
 * whole screen, so that finder and check start afresh.
 */
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { usePageVisit } from '@/analytics/usePageVisit'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppDispatch } from '@/core/store/state'
import { MapPin } from '@/features/address/map/MapPin'
import { createPlaceFinder, OPENING_REGION } from '@/features/address/map/placeFinder'
import { SelectedAddressBottomSection } from '@/features/address/map/SelectedAddressBottomSection'
import { MapSearchHeader, type MapSearchHandle } from '@/features/address/search/MapSearchHeader'
import { useCheckConfirmLocation } from '@/features/address/useCheckConfirmLocation'
import { MapView } from '@/platform/views/map/map'
import type { MapHandle } from '@/platform/views/map/map.types'
import { useFailedLoad } from '@/ui/failures/failedLoads'
import { Colors } from '@/ui/kit/colors'
import { useBackButton } from '@/ui/useBackButton'
import { useOneAtATime } from '@/ui/useOneAtATime'

const { ADDRESS_MAP, SAVE_ADDRESS_PAGE, SELECT_SLOTS } = RouteNames

/** Customers place the map's pin on their door: by the phone's position, by hand or by a search. */
export function AddressMapScreen({ navigation, route: { params } }: ScreenProps<'AddressMap'>) {
  const { fromScreen, entered } = params ?? {}
  const dispatch = useAppDispatch()
  const check = useCheckConfirmLocation()
  // Made once per mounted screen, so it holds the members of `check` from the first render. What
  // changes later, such as `serviceable` and `loading`, is read from the current `check` in the
  // markup below.
  const [finder] = useState(() => createPlaceFinder({ ...check, dispatch }))
  const { region, mapDraggedLocation, ...place } = useSyncExternalStore(
    finder.found.subscribe,
    finder.found.current,
  )
  // Offers the retry only while the pin's place has no name and nothing is under way. Otherwise
  // false is passed.
  useFailedLoad(place.isPinUnnamed && !place.loading && finder.nameAgain)
  const [calloutVisible, setCalloutVisible] = useState(true)
  const [, runOnce] = useOneAtATime()
  const map = useRef<MapHandle>(null)
  const search = useRef<MapSearchHandle>(null)

  usePageVisit('Address Map Screen')
  // Reads the params without making them a dependency. Params that change while the screen is
  // open, such as `entered` coming back from the form, don't start the search for a position
  // again.
  const start = useEffectEvent(() => finder.getInitialLocation(params))
  useEffect(() => {
    start()
    return finder.close
  }, [finder])
  // Runs whenever the finder gives out another region object, even one with equal numbers.
  useEffect(() => map.current?.animateToRegion(region), [region])

  useBackButton(function handleBackNavigation() {
    sendToAllButFirebase(EventNames.appAddressScreenBackClicked)
    navigation.goBack()
  })

  async function handleConfirmLocation() {
    sendToAllButFirebase(EventNames.ctaConfirmLocation)
    const served = await finder.confirm()
    // The check takes time, and the customer may have left the map meanwhile. Without the focus
    // test, the form would open over another screen.
    if (!served || !navigation.isFocused()) return
    const { address, hubDetails } = served
    // The spread comes last, so an `address` or `autofill_location` that the place already has
    // wins over its title and description.
    const selectedAddress = { address: address.title, autofill_location: address.description, ...address }
    navigation.navigate(SAVE_ADDRESS_PAGE, { fromScreen, hubDetails, selectedAddress, entered })
    sendToAllButFirebase(EventNames.appLocationServiceable, { userAddress: address })
  }

  // Replaces the map instead of adding one, so the back button still leads to the screen below.
  function startAnew() {
    sendToAllButFirebase(EventNames.appMapScreenChangeGreenCtaClicked)
    // From the slots, the new map starts on the last dragged place, or else on the given one, and
    // fromScreen is left out.
    if (fromScreen === SELECT_SLOTS)
      navigation.replace(ADDRESS_MAP, { address: mapDraggedLocation ?? params?.address, entered })
    // Saving must still lead back to the list of addresses, not into a booking.
    else navigation.replace(ADDRESS_MAP, fromScreen || entered ? { fromScreen, entered } : undefined)
  }

  return (
    <View style={styles.screen}>
      <MapSearchHeader
        ref={search}
        locationFromSearch={(_prediction, details) => finder.locationFromSearch(details)}
      />
      <View style={styles.mapArea}>
        <MapView
          ref={map}
          style={StyleSheet.absoluteFill}
          initialRegion={OPENING_REGION}
          onGestureStart={() => {
            search.current?.dropPick()
            finder.handleGestureStart()
          }}
          onRegionChangeComplete={finder.handleRegionChangeComplete}
          onTouchStart={() => setCalloutVisible(false)}
          onTouchEnd={() => setCalloutVisible(true)}
        />
        <MapPin calloutVisible={calloutVisible && check.serviceable.serviceable} />
      </View>
      <SelectedAddressBottomSection
        {...place}
        serviceable={check.serviceable}
        submitButtonLoading={check.loading}
        handleConfirmLocation={() => runOnce(handleConfirmLocation)}
        onLocateMePress={() => {
          search.current?.dropPick()
          finder.onLocateMePress()
        }}
        onChangeLocation={startAnew}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: Colors.white },
  // The map lies under header and panel, so that the pin stays when they grow.
  mapArea: { position: 'absolute', top: 48, right: 0, bottom: 140, left: 0 },
})
