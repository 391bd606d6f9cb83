import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useRef } from 'react'

/** For answers that come late: tells whether the customer is still at the step at which they asked. */
export function useIsStillHere(): () => boolean {
  const screen = use(NavigationContext)
  const isStillOpen = useIsStillOpen()
  return () => isStillOpen() && (screen?.isFocused() ?? true)
}

/** For an answer that closes its own step: tells whether the step is still open, even behind another screen. */
export function useIsStillOpen(): () => boolean {
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])
  return () => isOpen.current
}
