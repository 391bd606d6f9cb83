import { useCallback, useEffect, useState } from 'react'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { settings } from '@/core/settings'
import { compareVersions } from '@/core/update/compareVersions'
import { isUpdateSkipped } from '@/core/update/forced/skippedUpdate'

/** Whether this version is too old to be used, and whether the customer put the update off. */
export function useAppStoreUpdate() {
  const { remoteConfig, configKeys } = useRemoteConfig()
  const { enableForceUpdate, enableForVersionsLessThan, onBoarderingVersion } =
    remoteConfig[configKeys.APP_UPDATE_CONFIG] ?? {}
  const [skipUpdate, setSkipUpdate] = useState(false)

  useEffect(() => {
    // A store that can't be read holds no skip.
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
