import { useEffect, useRef } from 'react'
import { StyleSheet, View, type GestureResponderEvent } from 'react-native'
import { currentScreenKey, useCurrentScreenKey } from '@/core/navigation/useRootRouteName'
import { DOUBLE_TAP_MS } from '@/ui/dialogs/DoubleTapShield'
import { REACH, type ScreenShieldProps } from './ScreenShield.types'

export function ScreenShield({ children }: ScreenShieldProps) {
  const screen = useCurrentScreenKey()
  const opened = useRef({ screen, at: 0 })
  useEffect(() => {
    opened.current = { screen, at: Date.now() }
  }, [screen])

  const lastTouch = useRef({ pageX: Infinity, pageY: Infinity })
  function stopSecondTap(touch: GestureResponderEvent) {
    // A busy phone hands over both taps in one go: the first has opened a screen that is yet to be drawn. Wherever the
    // second fell, it hit the screen before.
    const inFront = currentScreenKey()
    if (inFront !== opened.current.screen) opened.current = { screen: inFront, at: Date.now() }
    const isMeantForOpener = inFront !== screen
    const { pageX, pageY } = touch.nativeEvent
    const distance = Math.hypot(pageX - lastTouch.current.pageX, pageY - lastTouch.current.pageY)
    lastTouch.current = { pageX, pageY }
    // No view within gets the touch as a tap. Returning true would do that as well, but also hold still every list
    // within this view.
    if ((isMeantForOpener || distance < REACH) && Date.now() - opened.current.at < DOUBLE_TAP_MS)
      touch.stopPropagation()
    return false
  }

  return (
    <View onStartShouldSetResponderCapture={stopSecondTap} style={styles.app}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ app: { flex: 1 } })
