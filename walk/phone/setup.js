// Plays the parts of a phone that Jest's presets lack. Only the last of them replaces a file of the app.

// This comes first: Expo's fetch would otherwise keep the presets' empty stand-in.
globalThis.expo.modules.ExpoFetchModule = require('./nativeFetch').ExpoFetchModule

// The phones' classes replace Node's, which can do more.
const { Headers, Request, Response } = require('whatwg-fetch')
const { AbortController, AbortSignal } = require('abort-controller/dist/abort-controller')
const FormData = require('react-native/Libraries/Network/FormData').default
require('expo/src/winter/AbortSignal').installAbortSignalPatch(AbortSignal)
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData)
Object.assign(globalThis, { Headers, Request, Response, AbortController, AbortSignal, FormData })
// The presets' clock remembers every call, and React reads it for every view. So this uses the plain one.
globalThis.performance.now = () => Date.now()
delete globalThis.crypto
delete Array.prototype.toSorted

require('../../src/testing/nativeLibraries')
require('./watchWorklets')

const { AppState, Linking, NativeModules } = require('react-native')
AppState.currentState = 'active'
Linking.canOpenURL.mockResolvedValue(true)
Linking.openURL.mockResolvedValue(true)
NativeModules.RNCWebViewModule = {}
globalThis.expo.modules.ExpoNotificationChannelManager = {}
globalThis.expo.modules.ExpoNotificationChannelGroupManager = {}

jest.mock('expo/src/environment/ExpoGo', () => ({
  isRunningInExpoGo: () => false,
  getExpoGoProjectConfig: () => null,
}))
// The address from which a development build loads the editor's page.
jest.mock('react-native/Libraries/Core/Devtools/getDevServer', () => ({
  __esModule: true,
  default: () => ({ url: 'http://localhost:8081/' }),
}))
jest.mock('@expo/dom-webview', () => ({
  WebView: function MockPage({ ref }) {
    require('react').useImperativeHandle(ref, () => ({ injectJavaScript() {}, reload() {} }))
    return null
  },
}))
jest.mock('expo-constants', () => ({
  ...jest.requireActual('expo-constants'),
  __esModule: true,
  default: {
    expoConfig: {
      extra: { settings: { ...globalThis.company.settings, MAP_KEY_ANDROID: 'a key', MAP_KEY_IOS: 'a key' } },
    },
  },
}))
jest.mock('expo-crypto', () => {
  const { randomBytes, randomUUID } = require('node:crypto')
  return { randomUUID, getRandomBytes: count => new Uint8Array(randomBytes(count)) }
})
jest.mock('expo-location', () => {
  const granted = async () => ({ granted: true })
  const position = async () => ({ coords: require('../../services/data/knownCustomers').POSITIONS.bengaluru })
  return {
    ...jest.requireActual('expo-location'),
    getForegroundPermissionsAsync: granted,
    requestForegroundPermissionsAsync: granted,
    getLastKnownPositionAsync: position,
    getCurrentPositionAsync: position,
  }
})
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  getCameraPermissionsAsync: async () => ({ granted: true }),
}))
jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn(async () => ({ canceled: true })) }))
jest.mock('expo-image-manipulator', () => {
  let copies = 0
  const saveAsync = async () => ({ uri: `file:///cache/copy-${++copies}.jpg` })
  const photo = { width: 3000, height: 4000, saveAsync, release() {} }
  const edit = { rotate: () => edit, renderAsync: async () => photo, release() {} }
  return { ImageManipulator: { manipulate: () => edit }, SaveFormat: { JPEG: 'jpeg' } }
})
jest.mock('react-native-blob-util', () => {
  const fetch = () => {
    const file = Promise.resolve({ path: () => '/cache/file' })
    return Object.assign(file, { progress: () => file })
  }
  const fs = {
    dirs: {},
    exists: async () => false,
    stat: () => Promise.reject(new Error('no such file')),
    async unlink() {},
    async cp() {},
  }
  return {
    __esModule: true,
    default: { fs, config: () => ({ fetch }), android: { actionViewIntent: jest.fn() } },
  }
})
// Android's dialogs. The customer always chooses the day that the dialog shows.
const mockDialog = () => ({
  open: async ({ value }) => ({ action: 'dateSetAction', timestamp: value, utcOffset: 0 }),
  dismiss: async () => true,
})
for (const name of ['DatePicker', 'TimePicker', 'MaterialDatePicker', 'MaterialTimePicker'])
  jest.doMock(`@react-native-community/datetimepicker/src/specs/NativeModule${name}`, mockDialog)
jest.mock('expo-store-review', () => ({ isAvailableAsync: async () => true, async requestReview() {} }))
// Sheets draw their content but never move, since nothing is measured here.
jest.mock('@gorhom/bottom-sheet/src/utilities/findNodeHandle', () => ({ findNodeHandle: () => 1 }))

// There are no outside services, as in a build without keys. Only the configuration documents come, from the company.
jest.mock('@/platform/outside/remoteConfig', () => ({
  remoteConfig: {
    async setDefaults() {},
    async setMinimumFetchInterval() {},
    async fetchAndActivate() {},
    getAll: async () => globalThis.company.remoteConfig.all(),
  },
}))
