/*
 * Ties the opacity of its children to a shared scroll position. The value is read inside
 * useAnimatedStyle, so a swipe needs no new React render.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { crossFade } from '@/features/home/sections/lab/labSlides'

type CrossFadeProps = {
  scrollX: SharedValue<number>
  position: number
  count: number
  style: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Fades its content in and out with the slide at `position`. */
export function CrossFade({ scrollX, position, count, style, children }: CrossFadeProps) {
  const fade = useAnimatedStyle(() => ({ opacity: crossFade(scrollX.get(), position, count) }))
  // `fade` comes last, so it wins over an opacity in `style`.
  return <Animated.View style={[style, fade]}>{children}</Animated.View>
}
