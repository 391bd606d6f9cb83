/*
 * Draws the box behind the marked column and moves it when another column is marked. Two layers
 * share the box: a light one that fades in and stays, and a dark one that fades in with it and out
 * again. The fades run on mounting, while the slide follows `columnsFromRight`.
 */
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { COLUMN_WIDTH, RIGHT_SPACE } from '@/features/health-profile/parameter-card/trend/chartScale'
import { Colors, withOpacity } from '@/ui/kit/colors'

const SLIDE = { duration: 300 }
const FADE = { duration: 1_000 }
const FADES_IN_AFTER_MS = 700
const DARK_FOR_MS = 300

/** Stands behind the chosen column. At first it is darker for a moment, so that the customer notices it. */
export function Highlight({ columnsFromRight }: { columnsFromRight: number }) {
  const light = useSharedValue(0)
  const dark = useSharedValue(0)
  useEffect(() => {
    light.set(withDelay(FADES_IN_AFTER_MS, withTiming(1, FADE)))
    // The dark layer waits 700 ms, fades in for 1000, stays for 300 and fades out for 1000, so it
    // is gone after 3 seconds.
    dark.set(
      withDelay(
        FADES_IN_AFTER_MS,
        withSequence(withTiming(1, FADE), withDelay(DARK_FOR_MS, withTiming(0, FADE))),
      ),
    )
  }, [light, dark])
  // The box rests on the last column. Three columns further left means a shift of -150.
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(-COLUMN_WIDTH * columnsFromRight, SLIDE) }],
  }))
  const lightFading = useAnimatedStyle(() => ({ opacity: light.get() }))
  const darkFading = useAnimatedStyle(() => ({ opacity: dark.get() }))
  return (
    <Animated.View style={[styles.place, sliding]}>
      <Animated.View style={[styles.box, styles.light, lightFading]} />
      <Animated.View style={[styles.box, styles.dark, darkFading]} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, right: RIGHT_SPACE, width: COLUMN_WIDTH, height: 164 },
  box: { position: 'absolute', inset: 0, borderRadius: 6 },
  light: { backgroundColor: Colors.grey05 },
  dark: { backgroundColor: withOpacity(Colors.black, 0.1) },
})
