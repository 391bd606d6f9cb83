import { AppState, type AppStateStatus } from 'react-native'
import type { AppStateName, AppStateWatch } from './appState.types'

// A phone also knows states of no use here, such as "unknown" while the app starts without a screen.
const named = (state: AppStateStatus): AppStateName =>
  state === 'active' || state === 'inactive' ? state : 'background'

export const appState: AppStateWatch = {
  current: () => named(AppState.currentState),
  onChange(listener) {
    const subscription = AppState.addEventListener('change', state => listener(named(state)))
    return () => subscription.remove()
  },
}
