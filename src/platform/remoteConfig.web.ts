import { outsideServices } from './outsideServices.web'
import { FETCH_TIMEOUT_MS, type RemoteConfigService } from './remoteConfig.types'
import { documentTexts } from './remoteConfigTexts'

let defaults: Record<string, string> = {}
let delivered: Record<string, string> = {}

export const remoteConfig: RemoteConfigService = {
  setDefaults: async documents => void (defaults = documentTexts(documents)),
  // Every start fetches anew: documents are changed here to see at once what they do.
  setMinimumFetchInterval: async () => undefined,
  async fetchAndActivate() {
    const signal = AbortSignal.timeout(FETCH_TIMEOUT_MS)
    const documents = await outsideServices.get('/remote-config/', { signal })
    delivered = documentTexts(documents as Record<string, unknown>)
  },
  getAll: async () => ({ ...defaults, ...delivered }),
}
