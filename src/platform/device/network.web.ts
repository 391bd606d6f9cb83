/*
 * Answers from `navigator.onLine`, so never with null. A listener hears of changes only, not of
 * the state at the start.
 */
import type { Network } from './network.types'

export const network: Network = {
  isConnected: () => navigator.onLine,
  onChange(listener) {
    const tell = () => listener(navigator.onLine)
    window.addEventListener('online', tell)
    window.addEventListener('offline', tell)
    return () => {
      window.removeEventListener('online', tell)
      window.removeEventListener('offline', tell)
    }
  },
}
