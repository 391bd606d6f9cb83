import { requireOptionalNativeModule } from 'expo'
import { TurboModuleRegistry, type TurboModule } from 'react-native'
import { system } from '@/platform/device/system'
import type { WebData } from './webData.types'

type Networking = TurboModule & { clearCookies(done: () => void): void }

/** Android's web views share their cookies with the app's own requests. */
async function clearCookies() {
  const networking = TurboModuleRegistry.get<Networking>('Networking')
  if (networking) await new Promise<void>(resolve => networking.clearCookies(() => resolve()))
}

/** Their library can't empty what the pages themselves have stored: see modules/web-data. */
const clearStore = async () => requireOptionalNativeModule<WebData>('WebData')?.clear()

export const webData: WebData = {
  async clear() {
    // Each is tried, whatever becomes of the other.
    await Promise.allSettled([clearStore(), system.os === 'android' && clearCookies()])
  },
}
