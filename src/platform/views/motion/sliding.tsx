import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import type { SlidingProps } from './sliding.types'

export function Sliding({ to, style, children }: SlidingProps) {
  const [offset] = useState(() => new Animated.Value(to))
  useEffect(() => {
    Animated.spring(offset, { toValue: to, useNativeDriver: true }).start()
  }, [offset, to])
  return <Animated.View style={[style, { transform: [{ translateX: offset }] }]}>{children}</Animated.View>
}
