/*
 * Tells the customer why the position is hidden and offers a button to change that.
 * selectLocationHindrance derives the reason from the location state, and the sheet passes it to
 * the banner, where it picks the texts. The button runs turnOnLocation, which asks for the
 * permission, tries for a position and writes the results to the store. The selector then gives a
 * new reason, or none, and the banner changes or goes away.
 */
import { StyleSheet, View } from 'react-native'
import {
  updateDevicePermissionIosStatus,
  updateDevicePermissionStatus,
  updateLocationPermissionStatus,
} from '@/core/location/locationSlice'
import { useAppDispatch, type AppThunk, type RootState } from '@/core/store/state'
import { openLocationSettings, requestLocationPermission } from '@/features/address/locationAccess'
import { CrossedPin } from '@/features/address/pictures/addressIcons'
import { geolocation } from '@/platform/device/geolocation'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'

/**
 * Exported so that the sheet can paint its handle in the same colour, and the handle and banner
 * look like one surface.
 */
export const BANNER_COLOR = Colors.deepGreen140

const TEXTS = {
  device: {
    title: 'Device Permission is Off',
    subtitle: 'Turning on device location will ensure accurate address for sample collection',
  },
  app: {
    title: 'Location Permission is Off',
    subtitle: 'Granting location permission will ensure accurate address for sample collection',
  },
}

/**
 * Taken from the keys of TEXTS, so a new reason can't be added without its texts.
 */
type Hindrance = keyof typeof TEXTS

/** The reason why the app can't see the position, if there is one: the phone's switch or the app's permission. */
export function selectLocationHindrance({ location }: RootState): Hindrance | undefined {
  // With the app's permission on, only the phone's switch can be in the way. With it off, the iOS
  // status decides: "unavailable" points to the phone, and any other value, such as "denied", to
  // the app.
  if (location.appPermissionIsOn) return location.devicePermissionIsOn ? undefined : 'device'
  return location.locationStatusForIos === 'unavailable' ? 'device' : 'app'
}

/**
 * Waits up to 6 seconds for a position and accepts one that is up to 10 seconds old.
 */
const ONE_FIX = { highAccuracy: true, timeoutMs: 6_000, maximumAgeMs: 10_000 }

/**
 * A refusal ends in the settings without trying for a position, and leaves the device flag unset
 * by this call. After a grant, the position itself is the proof that the phone's switch is on: a
 * failure or timeout becomes undefined, the flag turns false and the settings open.
 */
const turnOnLocation: AppThunk<Promise<void>> = async dispatch => {
  const isGranted = (await requestLocationPermission()) === 'granted'
  dispatch(updateDevicePermissionIosStatus(isGranted))
  dispatch(updateLocationPermissionStatus(isGranted))
  if (!isGranted) return openLocationSettings()
  const position = await geolocation.getPosition(ONE_FIX).catch(() => undefined)
  dispatch(updateDevicePermissionStatus(Boolean(position)))
  if (!position) await openLocationSettings()
}

export function PermissionBanner({ hindrance }: { hindrance: Hindrance }) {
  const dispatch = useAppDispatch()
  // The button is dimmed but not disabled while a request is under way, so a second press has to
  // be held back by `run`.
  const [isAsking, run] = useOneAtATime()
  const { title, subtitle } = TEXTS[hindrance]
  return (
    <View style={styles.banner}>
      <CrossedPin size={H(28)} color={Colors.white} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
      <BasePressable
        aria-busy={isAsking}
        hitSlop={8}
        onPress={() => run(() => dispatch(turnOnLocation))}
        customStyle={[styles.button, isAsking && styles.asking]}
      >
        <Text style={styles.buttonText}>Turn on</Text>
      </BasePressable>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(12),
    paddingHorizontal: H(16),
    paddingBottom: 16,
    backgroundColor: BANNER_COLOR,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(14), color: Colors.white },
  subtitle: {
    fontFamily: Fonts.montserratMedium,
    fontSize: H(11),
    lineHeight: H(15),
    color: Colors.deepGreen20,
  },
  button: { paddingVertical: 8, paddingHorizontal: H(12), borderRadius: 8, backgroundColor: Colors.white },
  asking: { opacity: 0.7 },
  buttonText: { fontFamily: Fonts.manropeExtraBold, fontSize: H(13), color: BANNER_COLOR },
})
