import { useFocusEffect } from '@react-navigation/native'
import { askForClock } from '@/ui/bars/systemSigns'

const askForLight = () => askForClock('light', 'screen')

/**
 * For a screen, or a part of one, that is dark at its top only: the clock is light while that screen is in front. One
 * that is dark down to its lower edge calls `useDarkScreen`.
 */
export function useLightStatusBar(): void {
  useFocusEffect(askForLight)
}
