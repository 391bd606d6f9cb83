import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { UploadColors } from '@/features/health-uploads/colors'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { AppText } from '@/ui/text/AppText'

const DOT = { width: 8, height: 8, opacity: 0.2, borderRadius: 4, marginHorizontal: 4 }
const PILL = { width: 36, height: 21, opacity: 1, borderRadius: 20, marginHorizontal: 8 }

const roomFor = (marker: typeof DOT) => marker.width + 2 * marker.marginHorizontal

/** 1 while the page is in the middle. The value falls to 0 until a neighbour is there. */
function nearness(position: number, page: number) {
  'worklet'
  return Math.max(0, 1 - Math.abs(position - page))
}

type ImagePaginationProps = {
  data?: readonly unknown[]
  /** The carousel's position. It is a whole number while a page is in the middle. */
  scrollX: SharedValue<number>
}

/** A dot for each page. The page in the middle has a pill instead, with a text like "2/5". */
export function ImagePagination({ data, scrollX }: ImagePaginationProps) {
  const count = data?.length ?? 0
  const [room, setRoom] = useState(Infinity)
  const excess = Math.max(0, roomFor(PILL) + (count - 1) * roomFor(DOT) - room)
  // A row that is too long slides, so that the pill stays in sight.
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: excess * (0.5 - scrollX.get() / Math.max(1, count - 1)) }],
  }))

  if (!data?.length) return null
  return (
    // The pages tell screen readers their own numbers.
    <View aria-hidden onLayout={event => setRoom(event.nativeEvent.layout.width)} style={styles.room}>
      <Animated.View style={[styles.row, sliding]}>
        {data.map((_, page) => (
          <Marker key={page} page={page} count={count} scrollX={scrollX} />
        ))}
      </Animated.View>
    </View>
  )
}

function Marker({ page, count, scrollX }: { page: number; count: number; scrollX: SharedValue<number> }) {
  const shape = useAnimatedStyle(() => {
    const between = (dot: number, pill: number) => dot + (pill - dot) * nearness(scrollX.get(), page)
    return {
      width: between(DOT.width, PILL.width),
      height: between(DOT.height, PILL.height),
      opacity: between(DOT.opacity, PILL.opacity),
      borderRadius: between(DOT.borderRadius, PILL.borderRadius),
      marginHorizontal: between(DOT.marginHorizontal, PILL.marginHorizontal),
    }
  })
  const fading = useAnimatedStyle(() => ({ opacity: nearness(scrollX.get(), page) }))
  return (
    <Animated.View testID={`marker-${page}`} style={[styles.marker, shape]}>
      <LinearGradient
        colors={[Colors.grey100, UploadColors.markerEnd]}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View style={[styles.labelBox, fading]}>
        <AppText allowFontScaling={false} style={styles.label}>{`${page + 1}/${count}`}</AppText>
      </Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  room: { alignSelf: 'stretch', alignItems: 'center', overflow: 'hidden' },
  row: {
    height: V(21),
    minHeight: PILL.height,
    flexDirection: 'row',
    alignItems: 'center',
  },
  marker: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: UploadColors.markerBase,
    overflow: 'hidden',
  },
  labelBox: { position: 'absolute', width: PILL.width, height: PILL.height, justifyContent: 'center' },
  label: {
    fontFamily: Fonts.montserratBold,
    fontSize: H(10),
    color: Colors.white,
    textAlign: 'center',
  },
})
