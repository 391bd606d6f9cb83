/*
 * Gives a function that opens the viewer with a copy of the invoice, marked as type 'invoices' and
 * renamed. The invoice in the list stays unchanged.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import type { HealthRecord } from '@/core/api/health/healthRecords'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'

/** Shows an invoice in the viewer of records, under the given name. */
export function useOpenInvoice() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  // Undefined if the remote configuration has no `RECORDS_CONFIG`, and passed on like that.
  const enableNewFlow = useRemoteConfig().remoteConfig.RECORDS_CONFIG?.enableNewFlow
  return (invoice: HealthRecord, name: string) =>
    navigation.navigate(
      RouteNames.RECORD_VIEW,
      {
        record: { ...invoice, type: 'invoices', name },
        enableNewFlow,
        onEditSuccessScreen: RouteNames.HEALTH_RECORDS,
      },
      { merge: true },
    )
}
