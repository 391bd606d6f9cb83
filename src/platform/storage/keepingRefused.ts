import type { FastStore } from './fastStore.types'

/**
 * A full phone refuses to write. Nobody's way on may hang on that, so what was refused lasts for as long as the app
 * runs.
 */
export function keepingRefused(store: FastStore & { clear?(): void }) {
  const refused = new Map<string, string>()
  return {
    setText(key: string, text: string) {
      refused.delete(key)
      try {
        store.setText(key, text)
      } catch {
        refused.set(key, text)
      }
    },
    getText: (key: string) => refused.get(key) ?? store.getText(key),
    remove(key: string) {
      refused.delete(key)
      store.remove(key)
    },
    clear() {
      refused.clear()
      store.clear?.()
    },
  }
}
