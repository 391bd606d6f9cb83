import { useEffect } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, {
  Easing,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated'
import { Path, Svg } from 'react-native-svg'
import { useDarkScreen } from '@/ui/bars/useDarkScreen'
import { Colors } from '@/ui/kit/colors'

const RISE = 200
const RISE_MS = 2_000
const WAVE_MS = 1_000

/** Only an animation: two waves rise in a circle and go on rolling. Only the configuration could open this screen. */
export function HealthProfileMenuScreen() {
  const size = useWindowDimensions().width - 64
  const depth = useSharedValue(RISE)
  const progress = useSharedValue(0)
  useDarkScreen()

  useEffect(() => {
    depth.set(withTiming(0, { duration: RISE_MS }))
    const roll = withTiming(1, { duration: WAVE_MS, easing: Easing.inOut(Easing.ease) })
    progress.set(withRepeat(roll, -1, true))
  }, [depth, progress])

  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: depth.get() }] }))
  const round = { width: size, height: size, borderRadius: size / 2 }
  return (
    <View style={styles.screen}>
      <View style={[styles.circle, round]}>
        <Animated.View style={[styles.circle, round, rising]}>
          <Svg width={size} height={size} viewBox="0 0 1 1" role="presentation">
            <Wave progress={progress} isBack color={Colors.orange40} />
            <Wave progress={progress} color={Colors.orange100} />
          </Svg>
        </Animated.View>
      </View>
    </View>
  )
}

type WaveProps = { progress: SharedValue<number>; isBack?: boolean; color: string }

function Wave({ progress, isBack = false, color }: WaveProps) {
  const outline = useAnimatedProps(() => ({
    d: waveOutline(isBack ? 1 - progress.get() : progress.get()),
  }))
  return <AnimatedPath animatedProps={outline} fill={color} />
}

const AnimatedPath = Animated.createAnimatedComponent(Path)

/** The wave's outline in a square of size 1. It reaches beyond both sides, and includes everything below the wave. */
function waveOutline(progress: number): string {
  'worklet'
  const mix = (start: number, end: number) => start + (end - start) * progress
  const from = `${mix(-0.1, -1)} ${mix(0.2, 0.5)}`
  const c1 = `${mix(0, 0.5)} ${mix(0.7, 1)}`
  const c2 = `${mix(1, 0.5)} ${mix(0.3, 0)}`
  const to = `${mix(1.1, 2)} ${mix(0.8, 0.5)}`
  return `M${from}C${c1} ${c2} ${to}L1 1L0 1Z`
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.black },
  circle: { backgroundColor: Colors.grey140, overflow: 'hidden' },
})
