import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  type SharedValue,
} from 'react-native-reanimated'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { ms, mvs } from '@/ui/scale'

/** At this size "10/10" still fits into the pill, which is as wide on a tablet as on a phone. */
const LARGEST_LABEL = 12
const LABEL = Math.min(ms(10), LARGEST_LABEL)

type CarouselPaginationProps = { data?: readonly unknown[]; scrollX: SharedValue<number> }

/** A dot for each slide; that of the slide in front is a pill that reads "2/5". The pager tells screen readers. */
export function CarouselPagination({ data, scrollX }: CarouselPaginationProps) {
  if (!data?.length) return null
  return (
    <View aria-hidden style={styles.row}>
      {data.map((_, index) => (
        <Dot key={index} index={index} count={data.length} scrollX={scrollX} />
      ))}
    </View>
  )
}

function Dot({ index, count, scrollX }: { index: number; count: number; scrollX: SharedValue<number> }) {
  // Dots far from the front keep their 0, and cost nothing during a swipe. Whole hundredths spare all of them its long
  // end, where they would be laid out anew in every frame for a change that nobody sees.
  const nearness = useDerivedValue(() => {
    const at = scrollX.get()
    // In a loop the first slide also comes after the last.
    const share = Math.max(0, 1 - Math.abs(at - index), 1 - Math.abs(at - count - index))
    return Math.round(100 * share) / 100
  })
  const shape = useAnimatedStyle(() => {
    const between = (far: number, near: number) => interpolate(nearness.get(), [0, 1], [far, near])
    // In a browser a changed `marginHorizontal` leaves the first one's sides as they were.
    const margin = between(4, 8)
    return {
      width: between(8, 36),
      height: between(8, 21),
      borderRadius: between(4, 20),
      opacity: between(0.2, 1),
      marginLeft: margin,
      marginRight: margin,
    }
  })
  const fade = useAnimatedStyle(() => ({ opacity: nearness.get() }))
  return (
    <Animated.View testID="page-dot" style={[styles.dot, shape]}>
      <LinearGradient colors={[Colors.grey80, Colors.grey120]} style={styles.fill} />
      <Animated.View style={[styles.labelBox, fade]}>
        <KitText maxFontSizeMultiplier={LARGEST_LABEL / LABEL} style={styles.label}>
          {`${index + 1}/${count}`}
        </KitText>
      </Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: mvs(21),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  // Of a fixed size, so that nothing in a dot is laid out anew while it grows.
  fill: { position: 'absolute', width: 36, height: 21 },
  labelBox: { position: 'absolute', width: 36, height: 21, alignItems: 'center', justifyContent: 'center' },
  label: { color: Colors.white, fontFamily: Fonts.manropeBold, fontSize: LABEL },
})
