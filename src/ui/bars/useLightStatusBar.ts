import { useFocusEffect } from '@react-navigation/native'
import { statusBar } from '@/platform/views/statusBar'

// Counted, as the next screen may ask before the last one has let go.
let askers = 0

function askForLight() {
  if (++askers === 1) statusBar.setStyle('light')
  return () => {
    if (--askers === 0) statusBar.setStyle('dark')
  }
}

/** For a screen, or a part of one, that is dark at its top: the clock is light while that screen is in front. */
export function useLightStatusBar(): void {
  useFocusEffect(askForLight)
}
