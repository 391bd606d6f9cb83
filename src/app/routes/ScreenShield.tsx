import { useEffect, useRef } from 'react'
import { StyleSheet, View, type GestureResponderEvent } from 'react-native'
import { useCurrentScreenKey } from '@/core/navigation/useRootRouteName'
import { DOUBLE_TAP_MS } from '@/ui/dialogs/DoubleTapShield'
import { REACH, type ScreenShieldProps } from './ScreenShield.types'

export function ScreenShield({ children }: ScreenShieldProps) {
  const screen = useCurrentScreenKey()
  const openedAt = useRef(0)
  useEffect(() => {
    openedAt.current = Date.now()
  }, [screen])

  const lastTouch = useRef({ pageX: Infinity, pageY: Infinity })
  function stopSecondTap(touch: GestureResponderEvent) {
    const { pageX, pageY } = touch.nativeEvent
    const distance = Math.hypot(pageX - lastTouch.current.pageX, pageY - lastTouch.current.pageY)
    lastTouch.current = { pageX, pageY }
    // No view within gets the touch as a tap. Returning true would do that as well, but also hold still every list
    // within this view.
    if (distance < REACH && Date.now() - openedAt.current < DOUBLE_TAP_MS) touch.stopPropagation()
    return false
  }

  return (
    <View onStartShouldSetResponderCapture={stopSecondTap} style={styles.app}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ app: { flex: 1 } })
