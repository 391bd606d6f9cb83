/*
 * Moves the picture of the rider along the street, from the place where the previous step ended to
 * that of the current one. `STAGES` gives both places, an effect runs the animation, and the place
 * is turned into a horizontal shift.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native'
import { column } from '@/features/auth/column'
import { RiderPicture } from '@/features/auth/pictures/StreetPicture'
import { accessibility } from '@/platform/device/input/accessibility'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'

const RIDE_MS = 1_200

/** The rider's places before and after each step, in widths of the street from its middle. */
const STAGES = {
  number: [-0.7, -0.28],
  code: [-0.28, -0.05],
  name: [-0.05, 0.18],
} as const

export type RideStage = keyof typeof STAGES

/** The phlebotomist comes nearer with every step of signing in. */
export function Ride({ stage }: { stage: RideStage }) {
  const [from, to] = STAGES[stage]
  const streetWidth = Math.min(useWindowDimensions().width, column.maxWidth)
  // Created once and kept across renders. If `stage` changes on a mounted component, the rider
  // goes on from where it is instead of jumping to the new `from`.
  const [place] = useState(() => new Animated.Value(from))

  useEffect(() => {
    const easing = Easing.out(Easing.cubic)
    const ride = Animated.timing(place, { toValue: to, duration: RIDE_MS, easing, ...nativeDriver })
    // With reduced motion the rider is put at its goal at once. The answer comes asynchronously,
    // so until then it waits at its starting place.
    void accessibility
      .prefersReducedMotion()
      .then(isReduced => (isReduced ? place.setValue(to) : ride.start()))
    return () => ride.stop()
  }, [place, to])

  // Places below 0 work too, since `interpolate` extends the range by default. On a street 360
  // wide, -0.7 becomes a shift of -252 and 0.18 one of 64.8.
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, streetWidth] })
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
      <RiderPicture />
    </Animated.View>
  )
}
