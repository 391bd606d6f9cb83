import { withRemoteConfig } from './firebase'
import { FETCH_TIMEOUT_MS, type RemoteConfigService } from './remoteConfig.types'
import { documentTexts } from './remoteConfigTexts'

const service = () => {
  const found = withRemoteConfig(library => ({ ...library, config: library.getRemoteConfig() }))
  if (!found) throw new Error('This build has no remote configuration.')
  return found
}

export const remoteConfig: RemoteConfigService = {
  async setDefaults(documents) {
    const { config, setDefaults } = service()
    await setDefaults(config, documentTexts(documents))
  },
  async setMinimumFetchInterval(ms) {
    const { config, setConfigSettings } = service()
    await setConfigSettings(config, {
      minimumFetchIntervalMillis: ms,
      fetchTimeMillis: FETCH_TIMEOUT_MS,
    })
  },
  async fetchAndActivate() {
    const { config, fetchAndActivate } = service()
    await fetchAndActivate(config)
  },
  async getAll() {
    const { config, getAll } = service()
    return Object.fromEntries(Object.entries(getAll(config)).map(([key, value]) => [key, value.asString()]))
  },
}
