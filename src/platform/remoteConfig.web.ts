import { outsideServices } from './outsideServices.web'
import type { RemoteConfigService } from './remoteConfig.types'
import { documentTexts } from './remoteConfigTexts'

let defaults: Record<string, string> = {}
let delivered: Record<string, string> = {}

export const remoteConfig: RemoteConfigService = {
  setDefaults: async documents => void (defaults = documentTexts(documents)),
  // Every start fetches anew: documents are changed here to see at once what they do.
  setMinimumFetchInterval: async () => undefined,
  async fetchAndActivate() {
    delivered = documentTexts((await outsideServices.get('/remote-config/')) as Record<string, unknown>)
  },
  getAll: async () => ({ ...defaults, ...delivered }),
}
