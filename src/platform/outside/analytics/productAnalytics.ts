/*
 * Sends product events to Mixpanel through one client, which `start` creates and the other methods
 * share. Until then, and in a build without the library, there is no client and the calls do
 * nothing. An empty token creates none.
 */
import type * as MixpanelLibrary from 'mixpanel-react-native'
import { optionalLibrary } from '@/platform/outside/optionalLibrary'
import type { ProductAnalytics } from './productAnalytics.types'

const withMixpanel = optionalLibrary(
  'MixpanelReactNative',
  () => require('mixpanel-react-native') as typeof MixpanelLibrary,
)
let client: MixpanelLibrary.Mixpanel | undefined

export const productAnalytics: ProductAnalytics = {
  start(token, { automaticEvents }) {
    if (!token) return
    client = withMixpanel(library => new library.Mixpanel(token, automaticEvents))
    // A failed initialization must not surface as an unhandled rejection; the client stays in use
    // all the same.
    client?.init().catch(() => undefined)
  },
  track: (name, properties) => client?.track(name, properties),
  identify: id => void client?.identify(id).catch(() => undefined),
  reset: () => client?.reset(),
}
