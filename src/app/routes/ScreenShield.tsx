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
    // A busy phone delivers both taps at once. The first has opened a screen that isn't drawn yet. So the second tap
    // was meant for the old screen, wherever it fell.
    const inFront = currentScreenKey()
    if (inFront !== opened.current.screen) opened.current = { screen: inFront, at: Date.now() }
    const isMeantForOpener = inFront !== screen
    const { pageX, pageY } = touch.nativeEvent
    const distance = Math.hypot(pageX - lastTouch.current.pageX, pageY - lastTouch.current.pageY)
    lastTouch.current = { pageX, pageY }
    // This keeps the tap from all views inside. Returning true would do that, too, but no list inside could scroll
    // then.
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
