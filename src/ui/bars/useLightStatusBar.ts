import { useFocusEffect } from '@react-navigation/native'
import { askForClock } from '@/ui/bars/systemSigns'

const askForLight = () => askForClock('light', 'screen')

/**
 * For a screen, or a part of one, that is dark only at its top. The clock is light while the screen is in front. If a
 * screen is dark down to its lower edge, call `useDarkScreen`.
 */
export function useLightStatusBar(): void {
  useFocusEffect(askForLight)
}
