import { NavigationContext } from '@react-navigation/native'
import { use, useSyncExternalStore } from 'react'

/** Whether the caller's screen is in front. Outside all screens this is always true. */
export function useIsInFront(): boolean {
  const screen = use(NavigationContext)
  function follow(onChange: () => void) {
    const ends = [screen?.addListener('focus', onChange), screen?.addListener('blur', onChange)]
    return () => ends.forEach(end => end?.())
  }
  return useSyncExternalStore(follow, () => screen?.isFocused() ?? true)
}
