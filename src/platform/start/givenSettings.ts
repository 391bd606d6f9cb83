import { requireOptionalNativeModule } from 'expo'
import Constants from 'expo-constants'
import type { GivenSettings } from './givenSettings.types'

const LOCAL_ADDRESS = '//127.0.0.1'

/** An update over the air brings its own settings. */
function isFromUpdate() {
  const updates = requireOptionalNativeModule<{ isEnabled: boolean; isEmbeddedLaunch: boolean }>(
    'ExpoUpdates',
  )
  return !__DEV__ && Boolean(updates?.isEnabled && !updates.isEmbeddedLaunch)
}

function readSettings(): GivenSettings {
  const given: GivenSettings = Constants.expoConfig?.extra?.settings ?? {}
  const local = Object.keys(given).filter(name => String(given[name]).includes(LOCAL_ADDRESS))
  // The phone goes back to the version before, but only because nothing was drawn yet and nobody catches this.
  if (local.length > 0 && isFromUpdate())
    throw new Error(`This update was made without the environment of a release: see ${local.join(', ')}.`)
  return given
}

export const givenSettings = readSettings()
