import AsyncStorage from '@react-native-async-storage/async-storage'
import type { SlowStore } from './slowStore.types'

/**
 * Texts that aren't stored yet, or never will be. A full phone refuses to write, but the next screen still needs them.
 */
const unwritten = new Map<string, string>()

export const slowStore: SlowStore = {
  async setText(key, text) {
    unwritten.set(key, text)
    await AsyncStorage.setItem(key, text)
    if (unwritten.get(key) === text) unwritten.delete(key)
  },
  getText: async key => unwritten.get(key) ?? (await AsyncStorage.getItem(key)) ?? undefined,
  async remove(key) {
    unwritten.delete(key)
    await AsyncStorage.removeItem(key)
  },
  async clear() {
    unwritten.clear()
    await AsyncStorage.clear()
  },
}
