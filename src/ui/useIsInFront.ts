import { NavigationContext } from '@react-navigation/native'
import { use, useSyncExternalStore } from 'react'

/** Whether the screen around the caller is the one in front. What belongs to no screen always is. */
export function useIsInFront(): boolean {
  const screen = use(NavigationContext)
  function follow(onChange: () => void) {
    const ends = [screen?.addListener('focus', onChange), screen?.addListener('blur', onChange)]
    return () => ends.forEach(end => end?.())
  }
  return useSyncExternalStore(follow, () => screen?.isFocused() ?? true)
}
