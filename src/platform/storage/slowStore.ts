import AsyncStorage from '@react-native-async-storage/async-storage'
import type { SlowStore } from './slowStore.types'

export const slowStore: SlowStore = {
  setText: (key, text) => AsyncStorage.setItem(key, text),
  getText: async key => (await AsyncStorage.getItem(key)) ?? undefined,
  remove: key => AsyncStorage.removeItem(key),
  clear: () => AsyncStorage.clear(),
}
