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

/** An iPhone's have a store of their own, which their library can't empty: see modules/web-data. */
const clearStore = async () => requireOptionalNativeModule<WebData>('WebData')?.clear()

export const webData: WebData = {
  clear: () => (system.os === 'ios' ? clearStore() : clearCookies()),
}
