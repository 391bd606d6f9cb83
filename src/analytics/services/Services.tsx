import { AppsFlyerManager } from '@/analytics/services/AppsFlyerManager'
import { CleverTapManager } from '@/analytics/services/CleverTapManager'
import type { ServicesConfig } from '@/core/config/documents/servicesConfig'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { system } from '@/platform/device/system'

/** Connects the outside services with the app for as long as it runs. It draws nothing. */
export function Services() {
  const { remoteConfig, configKeys } = useRemoteConfig()
  const config = remoteConfig[configKeys.SERVICES_CONFIG]
  const isEnabled = (service: keyof ServicesConfig) => config?.[service]?.enable?.[system.os] ?? false

  return (
    <>
      <CleverTapManager isEnabled={isEnabled('cleverTap')} />
      <AppsFlyerManager isEnabled={isEnabled('appsFlyer')} />
    </>
  )
}
