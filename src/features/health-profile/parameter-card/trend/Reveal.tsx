import { useEffect, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

const DRAWING = { duration: 900, easing: Easing.inOut(Easing.quad) }

/** Draws its content from left to right, over the last `width` points. This is the part that is visible at first. */
export function Reveal({ width, children }: { width: number; children: ReactNode }) {
  const hidden = useSharedValue(width)
  useEffect(() => hidden.set(withTiming(0, DRAWING)), [hidden])
  // A window slides over the content, and the content stays in place.
  const window = useAnimatedStyle(() => ({ transform: [{ translateX: -hidden.get() }] }))
  const content = useAnimatedStyle(() => ({ transform: [{ translateX: hidden.get() }] }))
  return (
    <Animated.View style={[styles.window, window]}>
      <Animated.View style={content}>{children}</Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({ window: { position: 'absolute', inset: 0, overflow: 'hidden' } })
