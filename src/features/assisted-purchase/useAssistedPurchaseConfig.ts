import type { AssistedPurchaseConfig } from '@/core/config/documents/assistedPurchaseConfig'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'

/** Pages offer help with ordering only while its `isAssistedPurchaseEnabled` is true. */
export function useAssistedPurchaseConfig(): AssistedPurchaseConfig {
  const { remoteConfig, configKeys } = useRemoteConfig()
  return remoteConfig[configKeys.ASSISTED_PURCHASE_CONFIG] ?? {}
}
