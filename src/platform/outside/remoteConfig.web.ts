import { outsideServices } from './outsideServices.web'
import { FETCH_TIMEOUT_MS, type RemoteConfigService } from './remoteConfig.types'

let delivered: Record<string, string> = {}

export const remoteConfig: RemoteConfigService = {
  setDefaults: async () => undefined,
  // Every start fetches, so that a document changed in the local company shows at once.
  setMinimumFetchInterval: async () => undefined,
  async fetchAndActivate() {
    const signal = AbortSignal.timeout(FETCH_TIMEOUT_MS)
    delivered = (await outsideServices.get('/remote-config/', { signal })) as Record<string, string>
  },
  getAll: async () => delivered,
}
