import AsyncStorage from '@react-native-async-storage/async-storage'
import type { SlowStore } from './slowStore.types'

/** What isn't stored yet, or never will be: a full phone refuses to write, and the next screen still has to find it. */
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
