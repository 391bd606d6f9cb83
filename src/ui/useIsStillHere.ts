import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useRef } from 'react'

/** For answers that come late: tells whether the customer is still at the step where they asked. */
export function useIsStillHere(): () => boolean {
  const screen = use(NavigationContext)
  const isStillOpen = useIsStillOpen()
  return () => isStillOpen() && (screen?.isFocused() ?? true)
}

/** For an answer that ends its own step: tells whether that is still open, be it behind another screen. */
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
