import { AppState, type AppStateStatus } from 'react-native'
import type { AppStateName, AppStateWatch } from './appState.types'

let openDialogs = 0

/** Android says "background" also while its own dialog lies over the app. An iPhone then says "inactive". */
export async function underDialog<Answer>(open: () => Promise<Answer>): Promise<Answer> {
  openDialogs++
  try {
    return await open()
  } finally {
    openDialogs--
  }
}

// A phone also knows states of no use here, such as "unknown" while the app starts without a screen.
function named(state: AppStateStatus): AppStateName {
  if (state === 'active' || state === 'inactive') return state
  return openDialogs > 0 ? 'inactive' : 'background'
}

export const appState: AppStateWatch = {
  current: () => named(AppState.currentState),
  onChange(listener) {
    const subscription = AppState.addEventListener('change', state => listener(named(state)))
    return () => subscription.remove()
  },
}
