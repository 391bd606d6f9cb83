import { keepingRefused } from './keepingRefused'

/** A part of the browser's own storage. All its keys begin with the prefix. */
export const prefixedStorage = (prefix: string) =>
  keepingRefused({
    setText: (key, text) => localStorage.setItem(prefix + key, text),
    getText: key => localStorage.getItem(prefix + key) ?? undefined,
    remove: key => localStorage.removeItem(prefix + key),
    clear() {
      const keys = Object.keys(localStorage).filter(key => key.startsWith(prefix))
      keys.forEach(key => localStorage.removeItem(key))
    },
  })
