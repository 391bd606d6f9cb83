import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  type SharedValue,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitText } from '@/ui/kit/KitText'
import { H, V } from '@/ui/scale'

/** At this size "10/10" still fits into the pill, which is as wide on a tablet as on a phone. */
const LARGEST_LABEL = 12
const LABEL = Math.min(H(10), LARGEST_LABEL)

type CarouselPaginationProps = { data?: readonly unknown[]; scrollX: SharedValue<number> }

/**
 * A dot for each slide. The dot of the slide in front is a pill with a text such as "2/5". Screen readers hear the
 * position from the pager.
 *
 * During a swipe only the dots of two slides change, so all others are plain views.
 */
export function CarouselPagination({ data, scrollX }: CarouselPaginationProps) {
  const count = data?.length ?? 0
  const [left, setLeft] = useState(() => Math.floor(scrollX.get()))
  useAnimatedReaction(
    () => Math.floor(scrollX.get()),
    (slide, before) => {
      if (slide !== before) scheduleOnRN(setLeft, slide)
    },
  )
  const dots = Array.from({ length: count }, (_, index) => (
    <View key={index} testID="page-dot" style={styles.dot} />
  ))
  if (count === 0) return null
  const next = (left + 1) % count
  return (
    <View aria-hidden style={styles.row}>
      {dots.map((dot, index) =>
        index === left || index === next ? (
          <GrowingDot
            key={index}
            index={index}
            other={index === left ? next : left}
            count={count}
            scrollX={scrollX}
          />
        ) : (
          dot
        ),
      )}
    </View>
  )
}

type GrowingDotProps = { index: number; other: number; count: number; scrollX: SharedValue<number> }

function GrowingDot({ index, other, count, scrollX }: GrowingDotProps) {
  const nearness = useDerivedValue(() => {
    const at = scrollX.get()
    // In a loop the first slide also comes after the last.
    const near = (slide: number) => Math.max(0, 1 - Math.abs(at - slide), 1 - Math.abs(at - count - slide))
    const own = near(index)
    // The two changing dots always have the same width together, even before React has drawn the new slide.
    const share = other === index ? 1 : own / (own + near(other) || 1)
    // Rounded to hundredths. At the end of a swipe the dots would otherwise be laid out again in every frame, for a
    // change that nobody sees.
    return Math.round(100 * share) / 100
  })
  const shape = useAnimatedStyle(() => {
    const between = (far: number, near: number) => interpolate(nearness.get(), [0, 1], [far, near])
    // Two margins, as browsers ignore a change of `marginHorizontal`.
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
    <Animated.View testID="page-dot" style={[styles.growing, shape]}>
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
    height: V(21),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 8, height: 8, margin: 4, borderRadius: 4, opacity: 0.2, backgroundColor: Colors.grey100 },
  growing: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  // A fixed size, so that a growing dot doesn't lay out its content again.
  fill: { position: 'absolute', width: 36, height: 21 },
  labelBox: { position: 'absolute', width: 36, height: 21, alignItems: 'center', justifyContent: 'center' },
  label: { color: Colors.white, fontFamily: Fonts.manropeBold, fontSize: LABEL },
})
