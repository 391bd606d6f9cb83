import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent } from 'react'

/** Calls back whenever the customer comes back to the screen; not when it opens. */
export function useReturnToScreen(onReturn: () => void): void {
  const screen = use(NavigationContext)
  const report = useEffectEvent(onReturn)
  useEffect(() => {
    // The screen's opening is a "focus" event, too, even for listeners that are added a little later.
    let hasLeft = false
    const ends = [
      screen?.addListener('blur', () => (hasLeft = true)),
      screen?.addListener('focus', () => {
        if (hasLeft) report()
        hasLeft = false
      }),
    ]
    return () => ends.forEach(end => end?.())
  }, [screen])
}
