import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useRef } from 'react'
import { backButton } from '@/platform/device/input/backButton'

type Options = {
  withEscape?: boolean
  /** Goes on listening under other screens. Those that listen themselves are asked first. */
  underOthers?: boolean
}

/**
 * While it listens, presses of the back button come here and nowhere else. A screen with another one above it
 * doesn't listen, unless it asks to; what lies over all screens always does.
 */
export function useBackButton(onPress: () => void, isListening = true, options: Options = {}): void {
  const { withEscape = false, underOthers = false } = options
  const ownScreen = use(NavigationContext)
  const screen = underOthers ? undefined : ownScreen
  const latest = useRef(onPress)
  useEffect(() => {
    latest.current = onPress
  })
  useEffect(() => {
    if (!isListening) return
    let stop: (() => void) | undefined
    const pause = () => {
      stop?.()
      stop = undefined
    }
    const listen = () => {
      if (stop) return
      stop = backButton.onPress(
        () => {
          // A busy phone hands over the second of two quick presses before it draws what the first has opened.
          if (screen?.isFocused() ?? true) latest.current()
          return true
        },
        { withEscape },
      )
    }
    if (screen?.isFocused() ?? true) listen()
    const ends = [pause, screen?.addListener('focus', listen), screen?.addListener('blur', pause)]
    return () => ends.forEach(end => end?.())
  }, [screen, isListening, withEscape])
}
