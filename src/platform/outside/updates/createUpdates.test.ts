import type { AppStateName } from '@/platform/device/appState.types'
import { fastStore } from '@/platform/storage/fastStore'
import { createUpdates } from './createUpdates'
import type { InstallMode } from './updates.types'

const HOUR_MS = 60 * 60 * 1_000
const retry = { delayHours: 12, maxAttempts: 10 }
const mockApp = { state: 'active' as AppStateName, listeners: new Set<(state: AppStateName) => void>() }

jest.mock('@/platform/device/appState', () => ({
  appState: {
    current: () => mockApp.state,
    onChange(listener: (state: AppStateName) => void) {
      mockApp.listeners.add(listener)
      return () => mockApp.listeners.delete(listener)
    },
  },
}))

type Stay = [state: AppStateName, minutes: number]

function goThrough(stays: Stay[]) {
  for (const [state, minutes] of stays) {
    mockApp.state = state
    mockApp.listeners.forEach(listener => listener(state))
    jest.advanceTimersByTime(minutes * 60_000)
  }
}

/** Starts the app while the service offers the package "new". `runs` is the package that really started. */
function startApp({ runs }: { runs?: string } = {}) {
  const restart = jest.fn(async () => undefined)
  const updates = createUpdates({
    findOffer: async () => ({
      id: 'new',
      appVersion: '4.2.0',
      isMandatory: false,
      isPending: false,
      failedInstall: false,
    }),
    download: async () => undefined,
    running: async () => (runs ? { id: runs } : undefined),
    restart,
    askCustomer: async () => true,
  })
  const install = (mode: InstallMode = 'nextResume') =>
    updates.install({ mode, rollbackRetry: retry, onStatus: () => undefined })
  return { updates, install, restart }
}

beforeEach(() => {
  jest.useFakeTimers({ now: 0, doNotFake: ['nextTick', 'queueMicrotask'] })
  mockApp.listeners.clear()
  mockApp.state = 'active'
  fastStore.remove('update-trial')
})

const errand: Stay[] = [
  ['background', 9],
  ['active', 1],
]

test.each<[InstallMode, Stay[], number]>([
  ['immediate', [], 1],
  ['nextSuspend', [['inactive', 20]], 0],
  ['nextSuspend', [...errand, ...errand, ['background', 9]], 0],
  ['nextSuspend', [...errand, ['background', 10]], 1],
  ['nextResume', [...errand, ...errand, ['background', 20]], 0],
  ['nextResume', [...errand, ['background', 20], ['active', 0], ['background', 20], ['active', 0]], 1],
])('installed with mode %s, going through %j restarts %i times', async (mode, stays, restarts) => {
  const { install, restart } = startApp()
  await install(mode)
  goThrough(stays)
  expect(restart).toHaveBeenCalledTimes(restarts)
})

test('an installed package is pending until the app starts anew', async () => {
  const { install, updates } = startApp()
  expect((await updates.check())?.isPending).toBe(false)
  await install()
  expect((await updates.check())?.isPending).toBe(true)
})

test('a package that was rolled back is tried again after 12 hours, at most 10 times', async () => {
  await startApp().install()
  for (let attempt = 1; attempt <= 10; attempt += 1) {
    const rolledBack = startApp()
    expect((await rolledBack.updates.check())?.failedInstall).toBe(true)
    jest.setSystemTime(Date.now() + 12 * HOUR_MS)
    expect((await rolledBack.updates.check())?.failedInstall).toBe(false)
    await rolledBack.install()
  }
  const last = startApp()
  await last.updates.check()
  jest.setSystemTime(Date.now() + 1_000 * HOUR_MS)
  expect((await last.updates.check())?.failedInstall).toBe(true)
})

test('a package that runs has passed its trial', async () => {
  await startApp().install()
  await startApp({ runs: 'new' }).updates.check()
  expect((await startApp().updates.check())?.failedInstall).toBe(false)
})
