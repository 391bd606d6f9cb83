import { withRemoteConfig } from './firebase'
import { FETCH_TIMEOUT_MS, type RemoteConfigService } from './remoteConfig.types'

const service = () => {
  const found = withRemoteConfig(library => ({ ...library, config: library.getRemoteConfig() }))
  if (!found) throw new Error('This build has no remote configuration.')
  return found
}

export const remoteConfig: RemoteConfigService = {
  async setDefaults(documents) {
    const { config, setDefaults } = service()
    const texts = Object.entries(documents).map(([key, document]) => [key, JSON.stringify(document)])
    await setDefaults(config, Object.fromEntries(texts))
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
    const delivered = Object.entries(getAll(config)).filter(([, value]) => value.getSource() === 'remote')
    return Object.fromEntries(delivered.map(([key, value]) => [key, value.asString()]))
  },
}
