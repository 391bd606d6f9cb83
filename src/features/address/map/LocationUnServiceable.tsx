/*
 * Tells the customer that the pin's place isn't served, with one button for support and one for
 * another location. What the buttons do comes from the parent. This panel adds the event for the
 * change of location and locks itself while a place is loading.
 */
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import { BottomPanel } from '@/features/address/BottomPanel'
import type { MapAddress } from '@/features/address/map/mapAddress'
import { CrossedPin } from '@/features/address/pictures/addressIcons'
import { Shimmer } from '@/ui/basics/Shimmer'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type LocationUnServiceableProps = {
  /**
   * Disables both buttons and covers the panel with a shimmer, so that nobody acts on a place that
   * is about to change.
   */
  loading: boolean
  address: MapAddress
  primaryAction: () => void
  secondaryAction: () => void
}

export function LocationUnServiceable(props: LocationUnServiceableProps) {
  const { loading, address, primaryAction, secondaryAction } = props
  // The action runs first and may replace the screen. The event still names the unserved place,
  // since `address` belongs to the render in which the button was pressed.
  function changeLocation() {
    primaryAction()
    sendToAllButFirebase(EventNames.appAddressLuChangeLocationClicked, { unserviceableAddress: address })
  }
  // Shared by both buttons. `as const` keeps 'medium' as a literal type, where a plain object
  // would widen it to string.
  const button = {
    size: 'medium',
    shadowStyle: styles.half,
    buttonStyle: styles.button,
    isLoading: loading,
    disabled: loading,
    buttonContentWrapperStyle: styles.label,
  } as const
  return (
    <BottomPanel>
      <View role="alert" style={styles.card}>
        <View style={styles.sign}>
          <CrossedPin size={H(24)} color={Colors.red100} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.title}>Location Unserviceable</Text>
          <Text style={styles.line}>We are not serving this location at the moment</Text>
        </View>
      </View>
      <View style={styles.buttons}>
        <AppButton {...button} type="tertiary" label="Contact Support" onPress={secondaryAction} />
        <AppButton {...button} type="primary" label="Change Location" onPress={changeLocation} />
      </View>
      {loading && <Shimmer style={StyleSheet.absoluteFill} />}
    </BottomPanel>
  )
}

/**
 * `half` gives each button an equal share of the row, and `button` fills that share.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: H(12), minHeight: V(72) },
  sign: {
    width: H(48),
    height: H(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: H(14),
    backgroundColor: Colors.red10,
  },
  texts: { flex: 1, gap: 2 },
  title: {
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(14),
    color: Colors.red100,
    textTransform: 'uppercase',
  },
  line: { fontSize: H(12), lineHeight: H(17), color: Colors.slate },
  buttons: { flexDirection: 'row', gap: H(10) },
  label: { marginHorizontal: 0 },
  half: { flex: 1, width: 'auto' },
  button: { flexGrow: 1, width: '100%' },
})
