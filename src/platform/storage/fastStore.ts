import { getRandomBytes, randomUUID } from 'expo-crypto'
import { Paths } from 'expo-file-system'
import { AFTER_FIRST_UNLOCK, getItem, setItem } from 'expo-secure-store'
import { createMMKV } from 'react-native-mmkv'
import { system } from '@/platform/device/system'
import type { FastStore } from './fastStore.types'
import { keepingRefused } from './keepingRefused'

const KEY_NAME = 'fast-store'
// 24 random bytes are 32 characters, the length of an AES-256 key.
const KEY_BYTES = 24

/** The name of the store's file and its key. They are kept together, so that a new key never meets an old file. */
type StoreKey = { id: string; encryptionKey: string }

function makeKey(): StoreKey {
  const made = { id: randomUUID(), encryptionKey: btoa(String.fromCharCode(...getRandomBytes(KEY_BYTES))) }
  // A push message may start the app while the phone is locked. The key can be read then, if the phone was unlocked
  // once since it was switched on.
  setItem(KEY_NAME, JSON.stringify(made), { keychainAccessible: AFTER_FIRST_UNLOCK })
  return made
}

/**
 * An iPhone's Files app shows the library's own place to the customer, who could delete the store there and be signed
 * out. The path changes with each update of the app, so it is never stored.
 */
function hiddenFolder(): string | undefined {
  if (system.os !== 'ios') return undefined
  return decodeURI(Paths.join(Paths.document, '..', 'Library', 'mmkv')).replace('file://', '')
}

function openEncrypted(): FastStore {
  const known = getItem(KEY_NAME)
  const key = known ? (JSON.parse(known) as StoreKey) : makeKey()
  const store = createMMKV({ ...key, path: hiddenFolder(), encryptionType: 'AES-256' })
  return keepingRefused({
    setText: (name, text) => store.set(name, text),
    getText: name => store.getString(name),
    remove: name => void store.remove(name),
  })
}

function openInMemory(): FastStore {
  const texts = new Map<string, string>()
  return {
    setText: (name, text) => void texts.set(name, text),
    getText: name => texts.get(name),
    remove: name => void texts.delete(name),
  }
}

let opened: FastStore | undefined

function store(): FastStore {
  try {
    opened ??= openEncrypted()
  } catch {
    // The phone refuses the key for now. The stored texts stay as they are, and the next start reads them. Until then
    // the app keeps new texts in memory, and never writes them over the old ones.
    opened = openInMemory()
  }
  return opened
}

export const fastStore: FastStore = {
  setText: (name, text) => store().setText(name, text),
  getText: name => store().getText(name),
  remove: name => store().remove(name),
}
