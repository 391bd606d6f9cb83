/*
 * Gives the component tree its remote configuration, starting from the built-in documents. The
 * work has two stages: `initializeRemoteConfig` makes the service fetch and activate, without
 * touching React, and `getAllRemoteConfig` then reads what the service holds and puts it into the
 * context and the store. Screens see fetched documents only after the second stage, so the first
 * has to finish before it.
 */
import type { ReactNode } from 'react'
import { createContext, useCallback, useContext, useMemo, useState } from 'react'
import { readDelivered, readSlotPageExperiment, type RemoteConfig } from '@/core/config/readDelivered'
import { RemoteConfigDefaults } from '@/core/config/remoteConfigDefaults'
import { RemoteConfigKeys } from '@/core/config/remoteConfigKeys'
import { isTestBuild } from '@/core/settings'
import { updateFunnel } from '@/core/store/generalSlice'
import { useAppDispatch } from '@/core/store/state'
import { remoteConfig as service } from '@/platform/outside/remoteConfig'

const MINIMUM_FETCH_INTERVAL_MS = isTestBuild() ? 12_000_000 : 3_600_000

type RemoteConfigValue = {
  isEnabled: boolean
  remoteConfig: RemoteConfig
  configKeys: typeof RemoteConfigKeys
  /** Uses the documents that the service holds from now on. Never rejects. */
  getAllRemoteConfig(): Promise<void>
}

const RemoteConfigContext = createContext<RemoteConfigValue>({
  isEnabled: false,
  remoteConfig: RemoteConfigDefaults,
  configKeys: RemoteConfigKeys,
  getAllRemoteConfig: async () => {},
})

export const useRemoteConfig = () => useContext(RemoteConfigContext)

/** The one fetch at the app's start. If it fails, the present documents stay. */
export async function initializeRemoteConfig(isEnabled: boolean, forceFetch = false): Promise<void> {
  if (!isEnabled) return
  try {
    // The three steps share one `try`: when one fails, those after it are skipped, and the
    // caller's promise still resolves.
    await service.setDefaults(RemoteConfigDefaults)
    await service.setMinimumFetchInterval(forceFetch ? 0 : MINIMUM_FETCH_INTERVAL_MS)
    await service.fetchAndActivate()
  } catch {
    // No network or a refusal: the app starts with what it has.
  }
}

export function RemoteConfigContextProvider({
  isEnabled,
  children,
}: {
  isEnabled: boolean
  children: ReactNode
}) {
  const dispatch = useAppDispatch()
  const [remoteConfig, setRemoteConfig] = useState<RemoteConfig>(RemoteConfigDefaults)

  const getAllRemoteConfig = useCallback(async () => {
    if (!isEnabled) return
    // A failed read counts as an empty delivery, which is how this function keeps its promise not
    // to reject.
    const texts = await service.getAll().catch(() => ({}))
    const delivered = readDelivered(texts)
    const isSlotPageExperimentEnabled = readSlotPageExperiment(delivered)
    // `undefined` means that the delivery doesn't decide the experiment, so the store keeps its
    // flag. A `false` is written.
    if (isSlotPageExperimentEnabled !== undefined) dispatch(updateFunnel({ isSlotPageExperimentEnabled }))
    // Documents are replaced by key, not merged field by field: a delivered `{ isNewOrderFunnel:
    // true }` becomes the whole order funnel document. Keys that weren't delivered keep their
    // present document.
    if (Object.keys(delivered).length > 0) setRemoteConfig(current => ({ ...current, ...delivered }))
  }, [dispatch, isEnabled])

  // Each reader of the context renders again when this object changes, so it is rebuilt only when
  // one of its parts does.
  const value = useMemo(
    () => ({ isEnabled, remoteConfig, configKeys: RemoteConfigKeys, getAllRemoteConfig }),
    [isEnabled, remoteConfig, getAllRemoteConfig],
  )
  return <RemoteConfigContext value={value}>{children}</RemoteConfigContext>
}
