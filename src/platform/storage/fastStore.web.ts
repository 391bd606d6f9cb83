import type { FastStore } from './fastStore.types'
import { prefixedStorage } from './prefixedStorage.web'

/** Not encrypted: a browser has no place of its own for a key. */
export const fastStore: FastStore = prefixedStorage('fast/')
