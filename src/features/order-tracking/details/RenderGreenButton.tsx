/*
 * Draws a green button that reports a press to two analytics services and then opens the invoice
 * in the app's record screen. The invoice travels as a record in the route's params, along with a
 * flag from the remote config.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { TrackingServiceInstance } from '@/analytics/services/trackingService'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { ArrowButton } from '@/features/order-tracking/status/cards/ArrowButton'
import { Colors } from '@/ui/kit/colors'

type RenderGreenButtonProps = {
  /** The address of the invoice's file. */
  url: string
  fileName?: string
  patientName?: string
  /** The patient's place in the order. */
  index: number
}

/** Leads to an invoice. */
export function RenderGreenButton({ url, fileName, patientName, index }: RenderGreenButtonProps) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  // Without RECORDS_CONFIG, or without the flag in it, the new flow counts as off.
  const { enableNewFlow = false } = useRemoteConfig().remoteConfig.RECORDS_CONFIG ?? {}

  // The index counts from 0 and the event from 1, so index 0 reports "View Invoice For 1". An
  // empty file name becomes "Invoice" too, because of `||`.
  function openInvoice() {
    MixpanelInstanceEvent(`Order Details - View Invoice For ${index + 1}`)
    TrackingServiceInstance.track('View/Download Invoice')
    const record = { type: 'invoices', url, name: fileName || 'Invoice' }
    navigation.navigate(
      RouteNames.RECORD_VIEW,
      { record, enableNewFlow, onEditSuccessScreen: RouteNames.HEALTH_RECORDS },
      { merge: true },
    )
  }

  return (
    <ArrowButton
      label="View / Download Invoice"
      subject={patientName}
      onPress={openInvoice}
      buttonStyle={styles.green}
    />
  )
}

const styles = StyleSheet.create({ green: { backgroundColor: Colors.green140 } })
