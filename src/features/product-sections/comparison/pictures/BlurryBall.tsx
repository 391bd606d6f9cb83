import { useId } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Circle, Defs, FeGaussianBlur, Filter, RadialGradient, Stop, Svg } from 'react-native-svg'

/** A soft amber disc. Its `style` says where it lies and how faint it is. */
export function BlurryBall({ size, style }: { size: number; style?: StyleProp<ViewStyle> }) {
  // A browser looks for an id in the whole page, even in hidden screens.
  const id = useId()
  const radius = size / 2
  return (
    <View aria-hidden style={[styles.ball, style]}>
      <Svg width={size} height={size}>
        <Defs>
          <RadialGradient id={`${id}glow`} cx="50%" cy="50%" r="50%">
            <Stop offset={0.4} stopColor="#ff970a" />
            <Stop offset={1} stopColor="#fff" />
          </RadialGradient>
          <Filter id={`${id}blur`} x="-100%" y="-100%" width="400%" height="400%">
            <FeGaussianBlur stdDeviation={44} />
          </Filter>
        </Defs>
        <Circle cx={radius} cy={radius} r={radius} fill={`url(#${id}glow)`} filter={`url(#${id}blur)`} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  ball: { position: 'absolute', zIndex: 1, borderRadius: 200, overflow: 'hidden', pointerEvents: 'none' },
})
