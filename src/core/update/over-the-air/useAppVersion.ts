import { useEffect, useState } from 'react'
import { settings } from '@/core/settings'
import { whileWanted } from '@/core/whileWanted'
import { updates } from '@/platform/outside/updates/updates'

/**
 * The description of the running over-the-air update. Empty if there is none, or else the reason why it isn't known.
 */
export const getAppVersion = (): Promise<string> =>
  updates.running().then(update => update?.description ?? '', String)

/** The version that the app shows. Customers tell it to the support team. */
export function useAppVersion() {
  const [appVersion, setAppVersion] = useState<string>()
  useEffect(
    () =>
      whileWanted(getAppVersion(), version => setAppVersion(version || `Version-${settings.APP_VERSION}`)),
    [],
  )
  return { appVersion: appVersion ?? '', isVersionLoading: appVersion === undefined }
}
