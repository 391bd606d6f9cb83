import type { FastStore } from './fastStore.types'

/**
 * A full phone refuses to write, but the customer must be able to go on. So a refused text is kept for as long as the
 * app runs.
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
