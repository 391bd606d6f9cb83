import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent } from 'react'
import { onReturnToApp } from '@/core/returnToApp'

/**
 * Calls back whenever the customer comes back to the screen, from another screen or from another app; not when it opens.
 */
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
      // A screen further below hears of the return when it comes to the front.
      onReturnToApp(() => {
        if (screen?.isFocused() ?? true) report()
      }),
    ]
    return () => ends.forEach(end => end?.())
  }, [screen])
}
