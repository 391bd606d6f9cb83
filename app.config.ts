import type { ExpoConfig } from 'expo/config'
import known from './settings.json'

const local: Record<string, string> = { ...known.needed, ...known.optional }
// A build for the stores takes every value from its environment; elsewhere the local company serves.
const isRelease = process.env.PATIENT_RELEASE === '1'
const missing = Object.keys(known.needed).filter(key => isRelease && !process.env[key])
if (missing.length > 0) throw new Error(`Set ${missing.join(', ')} in the environment of this build.`)
const settings = Object.fromEntries(
  Object.keys(local).map(key => [key, process.env[key] ?? (isRelease ? '' : local[key])]),
)

const config: ExpoConfig = {
  name: 'Patient',
  slug: 'patient',
  version: settings.APP_VERSION,
  scheme: 'ruvezidovazur',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  ios: { bundleIdentifier: 'com.velzin.patient', supportsTablet: false },
  android: { package: 'com.velzin.patient', softwareKeyboardLayoutMode: 'pan' },
  web: { bundler: 'metro', output: 'single', name: 'Patient' },
  extra: { settings },
}

export default config
