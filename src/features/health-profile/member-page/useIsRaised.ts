import { useState } from 'react'
import { useAnimatedReaction, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

/**
 * Whether the page's sheet is raised, which puts its upper edge at `top`. The sheet's parts call this, so that
 * the page isn't drawn again.
 */
export function useIsRaised(position: SharedValue<number>, top = 0): boolean {
  const [isRaised, setRaised] = useState(false)
  useAnimatedReaction(
    () => position.get() < top + 1,
    (now, before) => {
      if (now !== before) scheduleOnRN(setRaised, now)
    },
  )
  return isRaised
}
