import type { ExpoConfig } from 'expo/config'
import { existsSync, readdirSync } from 'node:fs'
import known from './settings.json'

const local: Record<string, string> = { ...known.needed, ...known.optional }
// A build for the stores takes every value from its environment; elsewhere the local company serves.
const isRelease = process.env.PATIENT_RELEASE === '1'
const missing = Object.keys(known.needed).filter(key => isRelease && !process.env[key])
if (missing.length > 0) throw new Error(`Set ${missing.join(', ')} in the environment of this build.`)
const settings = Object.fromEntries(
  Object.keys(local).map(key => [key, process.env[key] ?? (isRelease ? '' : local[key])]),
)

const SCHEME = 'ruvezidovazur'
/** Of the apps that customers in India pay with. Payment pages offer those whose links can be opened. */
const PAYMENT_SCHEMES = 'upi tez phonepe paytmmp paytm bhim credpay amazonpay myairtel'.split(' ')
const BACKGROUND = '#f5f5f5'

/** Google's store takes a release only under a higher number than the last: 4.12.3 becomes 4012003. */
function versionCodeOf(version: string) {
  const [major = 0, minor = 0, patch = 0] = version.split('.').map(part => Number.parseInt(part, 10))
  return (major * 1_000 + minor) * 1_000 + patch
}

const picture = (name: string) => (existsSync(`assets/${name}`) ? `./assets/${name}` : undefined)

type Plugins = NonNullable<ExpoConfig['plugins']>

// Files that come from the outside services' own consoles. Both phones' must be there: each crashes without its own.
const firebaseFiles = { android: './keys/google-services.json', ios: './keys/GoogleService-Info.plist' }
const hasFirebase = Object.values(firebaseFiles).every(file => existsSync(file))
// Only their Swift parts want an iPhone's libraries as frameworks; most libraries are tried without.
const needsFrameworks = hasFirebase || Boolean(process.env.CLEVERTAP_ACCOUNT_ID)
// These stay plain libraries: a framework's headers can't include React Native's (react/react-native#57774). Expo sees
// to most others itself.
const firebasePods = ['RNFBAnalytics', 'RNFBApp', 'RNFBDatabase', 'RNFBMessaging', 'RNFBRemoteConfig']
const plainPods = [...firebasePods, 'react-native-appsflyer']

// Without the certificate any package would be installed, so then none is.
const updatesCertificate = './keys/updates-certificate.pem'
const takesUpdates = Boolean(settings.UPDATES_URL) && existsSync(updatesCertificate)

// The attribution service's https links open the app. The service publishes the files by which phones verify that.
const { ATTRIBUTION_LINK_DOMAIN: linkDomain, ATTRIBUTION_LINK_TEMPLATE_ID: linkTemplate } = settings
const linkFilter = {
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: { scheme: 'https', host: linkDomain, pathPrefix: `/${linkTemplate}` },
}

/** Set-up of the outside services that this build was given keys for; see also react-native.config.js. */
function outsideServices(): Plugins {
  const plugins: Plugins = []
  if (hasFirebase) plugins.push('@react-native-firebase/app', '@react-native-firebase/messaging')
  if (process.env.APPS_FLYER_DEV_KEY) plugins.push(['react-native-appsflyer', {}])
  if (process.env.BUGSNAG_KEY) {
    plugins.push(['./plugins/withBugsnag.ts', { apiKey: settings.BUGSNAG_KEY }])
  }
  if (process.env.CLEVERTAP_ACCOUNT_ID) {
    const { CLEVERTAP_ACCOUNT_ID: accountId, CLEVERTAP_TOKEN: token, CLEVERTAP_REGION: region } = settings
    plugins.push(['./plugins/withCleverTap.ts', { accountId, token, region }])
  }
  if (process.env.PAYMENT_CLIENT_ID) {
    if (!process.env.PAYMENT_REPOSITORY)
      throw new Error('Set PAYMENT_REPOSITORY too: the payment company names its Maven address.')
    plugins.push(['./plugins/withPaymentSdk.ts', { clientId: settings.PAYMENT_CLIENT_ID }])
  }
  return plugins
}

const fonts = existsSync('assets/fonts')
  ? readdirSync('assets/fonts').map(file => `./assets/fonts/${file}`)
  : []

const config: ExpoConfig = {
  name: 'Patient',
  slug: 'patient',
  version: settings.APP_VERSION,
  scheme: SCHEME,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: picture('icon.png'),
  ios: {
    bundleIdentifier: 'com.velzin.patient',
    supportsTablet: false,
    googleServicesFile: hasFirebase ? firebaseFiles.ios : undefined,
    associatedDomains: linkDomain ? [`applinks:${linkDomain}`] : undefined,
    infoPlist: {
      NSUserTrackingUsageDescription: 'To learn which of our messages are of use to you.',
      // A long press on a web page's picture offers to save it, which would end the app without a text.
      NSPhotoLibraryAddUsageDescription: 'To save the pictures that you choose to keep.',
      // Both together let customers find their downloads in the Files app.
      UIFileSharingEnabled: true,
      LSSupportsOpeningDocumentsInPlace: true,
    },
  },
  android: {
    package: 'com.velzin.patient',
    versionCode: versionCodeOf(settings.APP_VERSION ?? ''),
    softwareKeyboardLayoutMode: 'pan',
    adaptiveIcon: { foregroundImage: picture('adaptive-icon.png'), backgroundColor: '#ffffff' },
    googleServicesFile: hasFirebase ? firebaseFiles.android : undefined,
    intentFilters: linkDomain ? [linkFilter] : undefined,
    // Health data stays on the phone. The key to the encrypted store could not be restored anyway.
    allowBackup: false,
    // The camera's library doesn't declare it itself.
    permissions: ['android.permission.CAMERA'],
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.RECORD_AUDIO',
      'android.permission.WRITE_CONTACTS',
    ],
  },
  web: { bundler: 'metro', output: 'single', name: 'Patient', favicon: picture('favicon.png') },
  experiments: { reactCompiler: true },
  runtimeVersion: { policy: 'appVersion' },
  updates: takesUpdates
    ? {
        url: settings.UPDATES_URL,
        // The app itself chooses when to look for updates.
        checkAutomatically: 'ON_ERROR_RECOVERY',
        codeSigningCertificate: updatesCertificate,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
      }
    : { enabled: false },
  plugins: [
    ['./plugins/withRootComponent.ts', { name: 'Patient' }],
    [
      './plugins/withAskedSchemes.ts',
      { schemes: ['http', 'https', 'tel', 'mailto', 'whatsapp', SCHEME, ...PAYMENT_SCHEMES] },
    ],
    './plugins/withNewIntents.ts',
    './plugins/withCarefulRequests.ts',
    './plugins/withChangedLibraries.ts',
    './plugins/withOwnBackupChoice.ts',
    './plugins/withGradleMemory.ts',
    // Plugins change files from the last to the first, and the splash screen's writes its theme anew.
    './plugins/withDarkBarSigns.ts',
    ['expo-splash-screen', { image: picture('splash.png'), imageWidth: 200, backgroundColor: BACKGROUND }],
    ['expo-font', { fonts }],
    // Nothing is backed up, so it needs no rules for backups.
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    [
      'expo-notifications',
      {
        // Without a picture of one colour Android shows a blank shape.
        icon: picture('notification-icon.png'),
        color: '#244c44',
        // A developer's iPhone takes only a build that asks Apple's test service for its messages.
        mode: isRelease ? 'production' : 'development',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'To show what we offer where you are, and to find your door.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // Never asked for, but this library holds code that could, and the App Store refuses that without a text.
        motionUsagePermission: 'The app doesn’t read how you move.',
      },
    ],
    ['expo-contacts', { contactsPermission: 'To fill in your doctor’s name and number from your contacts.' }],
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: settings.MAP_KEY_ANDROID, iosGoogleMapsApiKey: settings.MAP_KEY_IOS },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: 'To photograph prescriptions and reports.',
        photosPermission: 'To attach prescriptions and reports.',
        // The same goes for the camera's library.
        microphonePermission: 'The camera takes photos only, and records no sound.',
      },
    ],
    [
      'expo-build-properties',
      {
        ios: {
          useFrameworks: needsFrameworks ? 'static' : undefined,
          forceStaticLinking: needsFrameworks ? plainPods : [],
          // What Xcode 27 builds ends at its start without it.
          enableSceneSupport: true,
        },
      },
    ],
    ...outsideServices(),
    ...(isRelease ? ['./plugins/withReleaseEnvironment.ts', './plugins/withReleaseKey.ts'] : []),
  ],
  extra: { settings },
}

export default config
