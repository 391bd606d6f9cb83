import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useRef } from 'react'
import { backButton } from '@/platform/device/input/backButton'

type Options = {
  withEscape?: boolean
  /** Also listens while other screens lie above. Screens that listen themselves are asked first. */
  underOthers?: boolean
}

/**
 * While this listens, presses of the back button come only here. A screen below another one doesn't listen, unless it
 * sets `underOthers`. A caller outside all screens always listens.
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
          // A busy phone may deliver the second of two quick presses before it has drawn the screen that the first one
          // opened.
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
