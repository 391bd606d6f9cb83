import { useEffect, useEffectEvent, useState } from 'react'
import { initializeRemoteConfig, useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { isAppUpdated, updateAppVersion } from '@/core/update/appVersion'

/** Fetches the configuration documents once. Returns true when the fetch has ended, even if it failed. */
export function useRemoteConfigStart(): boolean {
  const { isEnabled, getAllRemoteConfig } = useRemoteConfig()
  const [isSettled, setSettled] = useState(false)

  const migrations = useEffectEvent(async () => {
    await initializeRemoteConfig(isEnabled, await isAppUpdated())
    await getAllRemoteConfig()
    void updateAppVersion()
  })

  useEffect(() => {
    // If the version can't be stored, the next start fetches again without waiting for the interval.
    migrations()
      .catch(() => undefined)
      .finally(() => setSettled(true))
  }, [])

  return isSettled
}
