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

/** Shows as far as the slide at its position is in front. */
export function CrossFade({ scrollX, position, count, style, children }: CrossFadeProps) {
  const fade = useAnimatedStyle(() => ({ opacity: crossFade(scrollX.get(), position, count) }))
  return <Animated.View style={[style, fade]}>{children}</Animated.View>
}
