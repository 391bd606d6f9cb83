import type * as Module from './fastStore'
import type { FastStore } from './fastStore.types'

const mockKeychain = { entries: new Map<string, string>(), refuses: false }
const mockFiles = new Map<string, Map<string, string>>()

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
  createMMKV({ id, encryptionKey }: { id: string; encryptionKey: string }) {
    if (encryptionKey.length !== 32) throw new Error('An AES-256 key has 32 bytes.')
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
