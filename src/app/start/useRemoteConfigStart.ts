import { useEffect, useState } from 'react'
import { initializeRemoteConfig, useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { isAppUpdated, updateAppVersion } from '@/core/update/appVersion'

/** Fetches the configuration documents, once. True when that has come to an end, whatever end. */
export function useRemoteConfigStart(): boolean {
  const { isEnabled, getAllRemoteConfig } = useRemoteConfig()
  const [isSettled, setSettled] = useState(false)

  useEffect(() => {
    const migrations = async () => {
      await initializeRemoteConfig(isEnabled, await isAppUpdated())
      await getAllRemoteConfig()
      void updateAppVersion()
    }
    // Without the version stored, the next start fetches again without waiting for the interval.
    migrations()
      .catch(() => undefined)
      .finally(() => setSettled(true))
    // Once a start: the documents that arrive change the context, which must not fetch them again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [])

  return isSettled
}
