/*
 * Derives the app's state from whether the browser's tab is visible, on request and at each
 * change. It never says "inactive".
 */
import type { AppStateName, AppStateWatch } from './appState.types'

const current = (): AppStateName => (document.visibilityState === 'visible' ? 'active' : 'background')

export const appState: AppStateWatch = {
  current,
  onChange(listener) {
    const tell = () => listener(current())
    document.addEventListener('visibilitychange', tell)
    return () => document.removeEventListener('visibilitychange', tell)
  },
}
