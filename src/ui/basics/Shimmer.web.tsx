import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Colors, withOpacity } from '@/ui/kit/colors'

/** A grey place-holder with a light that keeps passing over it. The browser moves the light by itself. */
export function Shimmer({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.box, style]}>
      <View style={styles.light} />
    </View>
  )
}

const CLEAR = withOpacity(Colors.grey10, 0)

const sweep: object = {
  backgroundImage: `linear-gradient(90deg, ${CLEAR}, ${Colors.snow}, ${CLEAR})`,
  animationKeyframes: { from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } },
  animationDuration: '1.2s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
}

const styles = StyleSheet.create({
  box: { backgroundColor: Colors.grey10, overflow: 'hidden' },
  light: { ...StyleSheet.absoluteFill, ...sweep },
})
