/*
 * Chooses between two panels by the result of the last check. For an unserved place it shows the
 * notice with its way to support or to another location. Otherwise it shows the place, the hints
 * that apply and the button that confirms it. The state comes in through props, and the locate
 * button asks for the permission itself before it calls back.
 */
import { StyleSheet } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { redirectToWhatsapp } from '@/core/supportChat'
import { BottomPanel } from '@/features/address/BottomPanel'
import { openLocationSettings, requestLocationPermission } from '@/features/address/locationAccess'
import { LocationUnServiceable } from '@/features/address/map/LocationUnServiceable'
import type { FoundPlace } from '@/features/address/map/placeFinder'
import { Crosshair } from '@/features/address/pictures/addressIcons'
import { Hint, PlaceCard } from '@/features/address/PlaceCard'
import type { Serviceability } from '@/features/address/useCheckConfirmLocation'
import { BasePressable } from '@/ui/basics/BasePressable'
import { AnimatedSubmitButton } from '@/ui/buttons/AnimatedSubmitButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/**
 * The screen spreads the finder's place into these props, but keeps the region and the dragged
 * location for itself.
 */
type SelectedAddressBottomSectionProps = Omit<FoundPlace, 'region' | 'mapDraggedLocation'> & {
  serviceable: Serviceability
  submitButtonLoading: boolean
  handleConfirmLocation: () => void
  onLocateMePress: () => void
  onChangeLocation: () => void
}

/** The panel under the map. It shows the pin's place and leads on, or says that no samples are collected there. */
export function SelectedAddressBottomSection(props: SelectedAddressBottomSectionProps) {
  const { address, loading, addressIsVague, isPinUnnamed, serviceable, submitButtonLoading } = props

  // A place without a description leaves the quotes in the message empty.
  function contactSupport() {
    redirectToWhatsapp(
      `Hi, help me placing an order in the following address: "${address.description ?? ''}".`,
    )
    sendToAllButFirebase(EventNames.appAddressLuContactSupportClicked, { unserviceableAddress: address })
  }

  // Comes before the loading state, so the notice stays up, shimmering, while another place is
  // being named.
  if (!serviceable.serviceable)
    return (
      <LocationUnServiceable
        loading={loading}
        address={address}
        primaryAction={props.onChangeLocation}
        secondaryAction={contactSupport}
      />
    )
  // A pin without a name rules out the other two hints, because the address shown is then still
  // that of the last place. The vague and the permission hint don't exclude each other. The button
  // is locked while loading, without a name and on the default location, but a vague address can
  // be confirmed.
  return (
    <BottomPanel>
      <PlaceCard
        title={address.title}
        description={address.description}
        isLoading={loading}
        action={<LocateMeButton onGranted={props.onLocateMePress} />}
      />
      {!loading && isPinUnnamed && (
        <Hint>We found no address at the pin. Move the pin or search for your building/apartment.</Hint>
      )}
      {!loading && addressIsVague && !isPinUnnamed && (
        <Hint>This is not an exact location. Move the pin or search for your building/apartment.</Hint>
      )}
      {!loading && address.defaultLocation && !isPinUnnamed && (
        <Hint>
          Please grant location access from device settings. You can also add location in the search bar or
          move the pin on map.
        </Hint>
      )}
      <AnimatedSubmitButton
        label="Enter Complete Address"
        isLoading={submitButtonLoading}
        // undefined, not false: with false, the customer could press the button while it loads.
        disabled={loading || isPinUnnamed || address.defaultLocation || undefined}
        onPress={props.handleConfirmLocation}
      />
    </BottomPanel>
  )
}

function LocateMeButton({ onGranted }: { onGranted: () => void }) {
  // Asks at each press, so a permission given in the meantime is noticed. A failed request comes
  // back as 'unavailable' and leads to the settings, like a refusal.
  async function locate() {
    if ((await requestLocationPermission()) === 'granted') onGranted()
    else await openLocationSettings()
  }
  // With 8 of hitSlop on each side, the least height of 32 can be touched over 48.
  return (
    <BasePressable hitSlop={8} onPress={() => void locate()} customStyle={styles.locate}>
      <Crosshair size={18} color={Colors.deepGreen100} />
      <Text style={styles.locateText}>Locate me</Text>
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  locate: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minWidth: 109,
    minHeight: 32,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.deepGreen40,
    borderRadius: 16,
  },
  locateText: { fontFamily: Fonts.manropeBold, fontSize: H(13), color: Colors.deepGreen100 },
})
