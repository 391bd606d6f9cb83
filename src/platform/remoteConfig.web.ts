import { outsideServices } from './outsideServices.web'
import type { RemoteConfigService } from './remoteConfig.types'

const asTexts = (documents: object) =>
  Object.fromEntries(
    Object.entries(documents).map(([key, value]) => [
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  )

let defaults: Record<string, string> = {}
let active: Record<string, string> = {}

export const remoteConfig: RemoteConfigService = {
  setDefaults: async documents => void (defaults = asTexts(documents)),
  // Every page load fetches anew: a browser build is looked at while documents are being changed.
  setMinimumFetchInterval: async () => undefined,
  fetchAndActivate: async () =>
    void (active = asTexts((await outsideServices.get('/remote-config/')) as object)),
  getAll: async () => ({ ...defaults, ...active }),
}
