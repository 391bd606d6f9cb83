import type * as FileSystem from 'expo-file-system'
import type * as Module from './fastStore'
import type { FastStore } from './fastStore.types'

const mockKeychain = { entries: new Map<string, string>(), refuses: false }
const mockFiles = new Map<string, Map<string, string>>()
const mockPaths: (string | undefined)[] = []
const mockSystem = { os: 'ios' }
const mockContainer = { uri: '' }

jest.mock('@/platform/device/system', () => ({ system: mockSystem }))
jest.mock('expo-file-system', () => {
  const { Directory, Paths } = jest.requireActual<typeof FileSystem>('expo-file-system')
  class ThisStartsPaths extends Paths {
    static override get document() {
      return new Directory(`${mockContainer.uri}Documents/`)
    }
  }
  return { Paths: ThisStartsPaths }
})

jest.mock('expo-secure-store', () => ({
  getItem(name: string) {
    if (mockKeychain.refuses) throw new Error('The phone is locked.')
    return mockKeychain.entries.get(name) ?? null
  },
  setItem: (name: string, value: string) => void mockKeychain.entries.set(name, value),
}))
jest.mock('expo-crypto', () => ({
  randomUUID: () => crypto.randomUUID(),
  getRandomBytes: (count: number) => crypto.getRandomValues(new Uint8Array(count)),
}))
jest.mock('react-native-mmkv', () => ({
  createMMKV({ id, encryptionKey, path }: { id: string; encryptionKey: string; path?: string }) {
    if (encryptionKey.length !== 32) throw new Error('An AES-256 key has 32 bytes.')
    mockPaths.push(path)
    // Another key can't read the file.
    const name = `${id} ${encryptionKey}`
    const texts = mockFiles.get(name) ?? new Map<string, string>()
    mockFiles.set(name, texts)
    return {
      set: (key: string, text: string) => void texts.set(key, text),
      getString: (key: string) => texts.get(key),
      remove: (key: string) => texts.delete(key),
    }
  },
}))

function startApp(): FastStore {
  let store: FastStore | undefined
  jest.isolateModules(() => {
    store = (require('./fastStore') as typeof Module).fastStore
  })
  return store!
}

beforeEach(() => {
  mockPaths.length = 0
  mockSystem.os = 'ios'
  mockContainer.uri = 'file:///var/mobile/Containers/Data/Application/1/'
})

// The system moves the app's folder with every update of the app.
test('an iPhone keeps the store where its Files app doesn’t show it, also after the app’s folder has moved', () => {
  startApp().setText('token', 'first')
  mockContainer.uri = 'file:///Users/Asha%20Varma/Application/2/'
  startApp().setText('token', 'second')
  expect(mockPaths).toEqual([
    '/var/mobile/Containers/Data/Application/1/Library/mmkv',
    '/Users/Asha Varma/Application/2/Library/mmkv',
  ])
})

test('Android keeps the store in the library’s own place', () => {
  mockSystem.os = 'android'
  startApp().setText('token', 'first')
  expect(mockPaths).toEqual([undefined])
})

test('if the phone refuses the key, the key and its store are kept', () => {
  startApp().setText('token', 'first')

  mockKeychain.refuses = true
  const lockedOut = startApp()
  expect(lockedOut.getText('token')).toBeUndefined()
  lockedOut.setText('token', 'second')
  expect(lockedOut.getText('token')).toBe('second')

  mockKeychain.refuses = false
  expect(lockedOut.getText('token')).toBe('second')
  expect(startApp().getText('token')).toBe('first')
})

test('a store whose key is gone for good makes room for a new one', () => {
  startApp().setText('token', 'first')
  mockKeychain.entries.clear()
  startApp().setText('token', 'second')
  expect(startApp().getText('token')).toBe('second')
})
