import { givenSettings } from './givenSettings'
import { outsideServices } from './outsideServices.web'
import { UPDATE_STATUS, type OverTheAirUpdates, type UpdatePackage } from './updates.types'

type Offer = UpdatePackage & { id: string; signature: string }

export const updates: OverTheAirUpdates = {
  async check() {
    const version = encodeURIComponent(String(givenSettings.APP_VERSION))
    return ((await outsideServices.get(`/updates/?version=${version}`)) as Offer | null) ?? undefined
  },
  async install({ onStatus }) {
    onStatus(UPDATE_STATUS.downloading)
  },
  restart: async () => window.location.reload(),
  running: async () => undefined,
}
