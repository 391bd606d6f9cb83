import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent } from 'react'
import { keepTrying } from '@/core/http/keepTrying'
import { onReturnToApp } from '@/core/returnToApp'

const MOST_TRIES = 5

/**
 * Calls back whenever the customer comes back to the screen, from another screen or from another app; not when it opens.
 * Just after a phone wakes up, its connection is often not back yet. So if `onReturn` resolves to false, since nothing
 * has come, it is called a few times more while the screen is in front.
 */
export function useReturnToScreen(onReturn: (from: 'screen' | 'app') => unknown): void {
  const screen = use(NavigationContext)
  const tell = useEffectEvent(onReturn)
  useEffect(() => {
    const isInFront = () => screen?.isFocused() ?? true
    let stopTrying = () => {}
    function report(from: 'screen' | 'app') {
      stopTrying()
      let tries = 0
      stopTrying = keepTrying(async () => {
        // Counts before it waits, since `keepTrying` doesn't wait for a slow answer.
        if (!isInFront() || ++tries > MOST_TRIES) return true
        return (await tell(from)) !== false
      })
    }
    // The screen's opening is a "focus" event, too, even for listeners that are added a little later.
    let hasLeft = false
    const ends = [
      screen?.addListener('blur', () => (hasLeft = true)),
      screen?.addListener('focus', () => {
        if (hasLeft) report('screen')
        hasLeft = false
      }),
      // A screen further below hears of the return when it comes to the front.
      onReturnToApp(() => {
        if (isInFront()) report('app')
      }),
      () => stopTrying(),
    ]
    return () => ends.forEach(end => end?.())
  }, [screen])
}
