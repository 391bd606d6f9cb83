import { prefixedStorage } from './prefixedStorage.web'
import type { SlowStore } from './slowStore.types'

const storage = prefixedStorage('slow/')

export const slowStore: SlowStore = {
  setText: async (key, text) => storage.setText(key, text),
  getText: async key => storage.getText(key),
  remove: async key => storage.remove(key),
  clear: async () => storage.clear(),
}
