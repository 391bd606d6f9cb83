import { useFocusEffect } from '@react-navigation/native'
import { askForButtons, askForClock } from '@/ui/bars/systemSigns'

function askForLight() {
  const ends = [askForClock('light', 'screen'), askForButtons('light', 'screen')]
  return () => ends.forEach(end => end())
}

/** For a screen that is dark from edge to edge: the clock and the phone's buttons are light while it is in front. */
export function useDarkScreen(): void {
  useFocusEffect(askForLight)
}
