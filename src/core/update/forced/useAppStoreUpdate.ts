import { useCallback, useEffect, useState } from 'react'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { settings } from '@/core/settings'
import { compareVersions } from '@/core/update/compareVersions'
import { isUpdateSkipped } from '@/core/update/forced/skippedUpdate'

/** Whether this version is too old to be used, and whether the customer has skipped the update. */
export function useAppStoreUpdate() {
  const { remoteConfig, configKeys } = useRemoteConfig()
  const { enableForceUpdate, enableForVersionsLessThan, onBoarderingVersion } =
    remoteConfig[configKeys.APP_UPDATE_CONFIG] ?? {}
  const [skipUpdate, setSkipUpdate] = useState(false)

  useEffect(() => {
    // If the store can't be read, the update isn't skipped.
    isUpdateSkipped()
      .then(isSkipped => isSkipped && setSkipUpdate(true))
      .catch(() => undefined)
  }, [])

  return {
    enableForceUpdate:
      enableForceUpdate === true && compareVersions(settings.APP_VERSION, '<', enableForVersionsLessThan),
    skipUpdate,
    onSkipUpdate: useCallback(() => setSkipUpdate(true), []),
    onBoarderingVersion,
  }
}
