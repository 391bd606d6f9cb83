import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { system } from '@/platform/device/system'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'

const SWEEP_MS = 1_000
const windowWidth = system.windowSize().width

/** Moves a strip of light over a button and back, once each time `isPlaying` turns true. */
export function useSlideStrip(isPlaying: boolean) {
  const [offset] = useState(() => new Animated.Value(-windowWidth))

  useEffect(() => {
    const moveTo = (toValue: number) =>
      Animated.timing(offset, { toValue, duration: SWEEP_MS, ...nativeDriver })
    if (isPlaying) Animated.sequence([moveTo(windowWidth / 1.2), moveTo(-windowWidth)]).start()
    // Setting a value also stops the movement.
    return () => offset.setValue(-windowWidth)
  }, [isPlaying, offset])

  return {
    place: { transform: [{ translateX: offset }, { rotate: '-60deg' }] },
    labelOpacity: offset.interpolate({
      inputRange: [-windowWidth, 0, windowWidth],
      outputRange: [1, 0.3, 1],
      extrapolate: 'clamp',
    }),
  }
}
