import { NavigationContext } from '@react-navigation/native'
import { use, useSyncExternalStore } from 'react'

/** Whether no other screen is in front of this place's own. What belongs to no screen always is. */
export function useIsInFront(): boolean {
  const screen = use(NavigationContext)
  function follow(onChange: () => void) {
    const ends = [screen?.addListener('focus', onChange), screen?.addListener('blur', onChange)]
    return () => ends.forEach(end => end?.())
  }
  return useSyncExternalStore(follow, () => screen?.isFocused() ?? true)
}
