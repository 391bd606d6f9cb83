import { outsideServices } from '@/platform/outside/outsideServices.web'
import { givenSettings } from '@/platform/start/givenSettings'
import { prefixedStorage } from '@/platform/storage/prefixedStorage.web'
import { createUpdates } from './createUpdates'
import type { UpdatePackage } from './updates.types'
import { isSignedForKey } from './updateSignature.web'

type Offer = UpdatePackage & { id: string; signature: string }

const storage = prefixedStorage('outside/')
const RUNNING_KEY = 'running-update'

const isGenuine = ({ id, appVersion, signature }: Offer) =>
  isSignedForKey(String(givenSettings.UPDATES_PUBLIC_KEY ?? ''), `${id}|${appVersion}`, signature)

/** A browser always runs the script of its page: an installed package is only remembered as running. */
export const updates = createUpdates<Offer>({
  async findOffer() {
    const version = encodeURIComponent(String(givenSettings.APP_VERSION))
    const offer = (await outsideServices.get(`/updates/?version=${version}`)) as Offer | null
    return offer && (await isGenuine(offer)) ? offer : undefined
  },
  async download({ id, description }) {
    await outsideServices.post('/updates/installed/', { id })
    storage.setText(RUNNING_KEY, JSON.stringify({ id, description }))
  },
  async running() {
    const text = storage.getText(RUNNING_KEY)
    return text ? JSON.parse(text) : undefined
  },
  restart: async () => window.location.reload(),
  askCustomer: async ({ description }) => window.confirm(description || 'A new version of the app is ready.'),
})
