/*
 * Draws a grey box and slides a band of light over it from left to right until the box is removed.
 * One animated value runs from 0 to 1 in a loop, and the box's measured width turns it into a
 * distance.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Colors, withOpacity } from '@/ui/kit/colors'

const SWEEP_MS = 1_200

/** A grey place-holder with a light that keeps passing over it. */
export function Shimmer({ style }: { style?: StyleProp<ViewStyle> }) {
  const [progress] = useState(() => new Animated.Value(0))
  const [width, setWidth] = useState(0)

  useEffect(() => {
    const sweep = Animated.timing(progress, {
      toValue: 1,
      duration: SWEEP_MS,
      easing: Easing.linear,
      useNativeDriver: true,
    })
    const sweeps = Animated.loop(sweep)
    sweeps.start()
    return () => sweeps.stop()
  }, [progress])

  // The band is as wide as the box, so it starts and ends just outside. At a width of 200 it moves
  // from -200 to 200 and covers the box exactly at 0.5.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, width] })
  return (
    <View style={[styles.box, style]} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
        <LinearGradient
          colors={[withOpacity(Colors.grey10, 0), Colors.snow, withOpacity(Colors.grey10, 0)]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({ box: { backgroundColor: Colors.grey10, overflow: 'hidden' } })
