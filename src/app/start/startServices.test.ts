/*
 * Runs the app's real entry file with different settings and kinds of build, and records what gets
 * started. Good combinations must start crash reporting and then the app. An update with local,
 * missing or incomplete addresses must throw before either. The mocks read shared objects that
 * each test changes before it calls start.
 */
import known from '../../../settings.json'

/**
 * Jest lifts mock factories above the other code and lets them use outer variables only if their
 * names begin with "mock".
 */
const mockRun = { settings: {} as object | undefined, updates: {} }
const mockStarts: string[] = []

jest.unmock('@/platform/start/givenSettings')
jest.mock('expo-constants', () => ({ default: { expoConfig: { extra: mockRun } }, __esModule: true }))
jest.mock('expo', () => ({
  ...jest.requireActual('expo'),
  // All other optional native modules count as absent.
  requireOptionalNativeModule: (name: string) => (name === 'ExpoUpdates' ? mockRun.updates : null),
}))
// As on phones, where a module runs when it is first used.
jest.mock('@/core/settings', () => ({
  // The getter puts off loading the real module until something reads the settings, so a refusal
  // is thrown at that moment.
  get settings() {
    return jest.requireActual('@/core/settings').settings
  },
}))
jest.mock('@/analytics/push/showMessages', () => ({}))
jest.mock('@/platform/outside/push', () => ({ push: { setBackgroundHandler() {} } }))
jest.mock('@/analytics/services/sessionRecording', () => ({ initializeClarity() {} }))
jest.mock('@/platform/outside/analytics/crashReporting', () => ({
  crashReporting: { start: () => mockStarts.push('crash reporting') },
}))
jest.mock('@/app/Headless', () => ({}))
jest.mock('@/platform/start/appRegistry', () => ({
  appRegistry: { register: () => mockStarts.push('the app') },
}))

const local = known.needed
const released = Object.fromEntries(
  Object.entries(local).map(([name, text]) => [
    name,
    text.replace(/^http:..127.0.0.1:\d+/, 'https://a.example'),
  ]),
)
const installed = { isEnabled: true, isEmbeddedLaunch: true }
const withoutUpdates = { isEnabled: false, isEmbeddedLaunch: false }
/**
 * Updates are on and the running script isn't the embedded one, so it was downloaded.
 */
const update = { isEnabled: true, isEmbeddedLaunch: false }

/**
 * The isolated registry makes the entry file and its modules run anew for each case. From the
 * normal cache a second start would do nothing.
 */
const start = () => jest.isolateModules(() => void jest.requireActual('../../../index'))

beforeEach(() => {
  // Emptied in place, since the mocks push into this same array.
  mockStarts.length = 0
  Object.assign(globalThis, { __DEV__: false })
})

// Local addresses are accepted in three cases: the script is the embedded one, updates are off, or
// it is a debug build. A downloaded update in a release build needs the other settings.
test.each([
  ['an update for the company’s servers', released, update],
  ['an installed build for the local company', local, installed],
  ['a build for the local company that takes no updates', local, withoutUpdates],
  ['a debug build for the local company', local, update, true],
])('%s starts', (_what, settings, updates, isDebug = false) => {
  Object.assign(globalThis, { __DEV__: isDebug })
  Object.assign(mockRun, { settings, updates })
  start()
  // The order counts: crash reporting has to run before the app is registered, so that it can
  // catch errors from there on.
  expect(mockStarts).toEqual(['crash reporting', 'the app'])
})

// The phone goes back to the version before only if nothing catches the error and nothing was drawn.
test.each([
  ['for the local company', local],
  ['with one address of the local company', { ...released, AUTH_HOST: local.AUTH_HOST }],
  ['without an address', { ...released, API_HOST: '' }],
  ['without settings', undefined],
])('an update %s ends before anything starts', (_what, settings) => {
  // The build is a release here, as beforeEach has set __DEV__ to false.
  Object.assign(mockRun, { settings, updates: update })
  expect(start).toThrow(/API_HOST|AUTH_HOST/)
  expect(mockStarts).toEqual([])
})
