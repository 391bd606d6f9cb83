import { reloadAppAsync } from 'expo'
import type * as Updates from 'expo-updates'
import { Alert } from 'react-native'
import { optionalLibrary } from '@/platform/outside/optionalLibrary'
import { createUpdates } from './createUpdates'
import type { UpdatePackage } from './updates.types'

// The library itself refuses every package that isn't signed for the certificate in app.config.ts.
const withUpdates = optionalLibrary('ExpoUpdates', () => require('expo-updates') as typeof Updates)

/** The description that comes with a package. Its publisher writes the metadata. */
type Manifest = Partial<{
  id: string
  launchAsset: { hash?: string }
  metadata: { isMandatory?: string; description?: string }
  extra: { expoClient?: { version?: string } }
}>

// If a package that failed is offered again, it has a new id, but its script's hash is the same.
const idOf = ({ id = '', launchAsset }: Manifest) => launchAsset?.hash ?? id

const readOffer = (manifest: Manifest): UpdatePackage & { id: string } => ({
  id: idOf(manifest),
  isPending: false,
  failedInstall: false,
  isMandatory: manifest.metadata?.isMandatory === 'true',
  appVersion: manifest.extra?.expoClient?.version ?? '',
  description: manifest.metadata?.description,
})

export const updates = createUpdates({
  async findOffer() {
    const answer = await withUpdates(service =>
      service.isEnabled ? service.checkForUpdateAsync() : undefined,
    )
    return answer?.isAvailable ? readOffer(answer.manifest as Manifest) : undefined
  },
  async download() {
    const answer = await withUpdates(service => service.fetchUpdateAsync())
    if (!answer?.isNew) throw new Error('The update service had no package to download.')
  },
  async running() {
    const manifest = withUpdates(service =>
      service.isEnabled && !service.isEmbeddedLaunch ? (service.manifest as Manifest) : undefined,
    )
    return manifest && { id: idOf(manifest), description: manifest.metadata?.description }
  },
  async restart() {
    const reload = withUpdates(service => (service.isEnabled ? service.reloadAsync() : undefined))
    await (reload ?? reloadAppAsync())
  },
  askCustomer: ({ description }) =>
    new Promise(resolve =>
      Alert.alert('Update available', description || 'A new version of the app is ready.', [
        { text: 'Later', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Install', onPress: () => resolve(true) },
      ]),
    ),
})
