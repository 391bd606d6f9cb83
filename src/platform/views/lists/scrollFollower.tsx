import { Animated } from 'react-native'
import type { ScrollFollowerProps } from './scrollFollower.types'

export function ScrollFollower({
  scrollY,
  distance,
  shift = 0,
  fades,
  style,
  children,
}: ScrollFollowerProps) {
  const between = (from: number, to: number) =>
    scrollY.interpolate({ inputRange: [0, distance], outputRange: [from, to], extrapolate: 'clamp' })
  const motion = { transform: [{ translateY: between(0, shift) }], opacity: fades ? between(1, 0) : 1 }
  return <Animated.View style={[style, motion]}>{children}</Animated.View>
}
