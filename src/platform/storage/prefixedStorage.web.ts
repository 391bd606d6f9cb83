/** A part of the browser's own storage, kept apart by the first characters of its keys. */
export const prefixedStorage = (prefix: string) => ({
  setText: (key: string, text: string) => localStorage.setItem(prefix + key, text),
  getText: (key: string) => localStorage.getItem(prefix + key) ?? undefined,
  remove: (key: string) => localStorage.removeItem(prefix + key),
  clear() {
    const keys = Object.keys(localStorage).filter(key => key.startsWith(prefix))
    keys.forEach(key => localStorage.removeItem(key))
  },
})
