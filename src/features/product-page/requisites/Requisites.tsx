/*
 * Shows the requisites as chips that scroll sideways, with a small indicator in place of the
 * system's scroll bar. The measured width of the content decides whether the indicator appears and
 * how wide it is, while scroll events move it. `onTrack` converts both lengths by the same scale,
 * so width and position stay in proportion.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { Animated, ScrollView, StyleSheet, View, type NativeScrollEvent } from 'react-native'
import { panelStyles } from '@/features/product-page/requisites/panelStyles'
import { PAGE_WIDTH } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Notice } from '@/ui/pictures/signs'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type Requisite = { icon?: string; label?: string }

const VISIBLE_WIDTH = PAGE_WIDTH - 40

/** Converts a length in the row of chips to the indicator's scale. */
const onTrack = (length: number, contentWidth: number) => Math.round((length / contentWidth) * 56)

/** The customer's preparations for the test, as a row of chips with an indicator of its own. */
export function Requisites({ requisites = [] }: { requisites?: Requisite[] }) {
  // Starts at 0, so there is no thumb until the chips have been measured.
  const [contentWidth, setContentWidth] = useState(0)
  // The initialiser function creates the animated value once, and state keeps the same object
  // across renders. Scrolling then moves the thumb through `setValue`, without rendering the chips
  // again.
  const [thumbOffset] = useState(() => new Animated.Value(0))
  // `|| 0` catches the NaN of 0 / 0, which comes up if an event arrives while the content has no
  // width.
  const follow = ({ contentOffset, contentSize }: NativeScrollEvent) =>
    thumbOffset.setValue(onTrack(contentOffset.x, contentSize.width) || 0)
  // The thumb appears just when the chips are wider than the visible part; otherwise the track
  // stays empty. If the content is twice `VISIBLE_WIDTH`, the thumb is 0.5 * 56 = 28 wide, and
  // scrolling by a quarter of the content shifts it by 14.
  return (
    <View style={panelStyles.panel}>
      <Text accessibilityRole="header" style={panelStyles.heading}>
        Requisites
      </Text>
      <ScrollView
        testID="requisite-chips"
        horizontal
        showsHorizontalScrollIndicator={false}
        tabIndex={0}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
        onContentSizeChange={setContentWidth}
        contentContainerStyle={styles.chips}
      >
        {requisites.map((requisite, index) => (
          <Chip key={`${requisite.label}${index}`} requisite={requisite} />
        ))}
      </ScrollView>
      <View style={styles.track}>
        {contentWidth > VISIBLE_WIDTH && (
          <Animated.View
            testID="requisites-thumb"
            style={[
              styles.thumb,
              { width: onTrack(VISIBLE_WIDTH, contentWidth), transform: [{ translateX: thumbOffset }] },
            ]}
          >
            <LinearGradient colors={[Colors.orange60, Colors.orange100]} style={styles.thumbFill} />
          </Animated.View>
        )}
      </View>
    </View>
  )
}

/**
 * Both fields are optional in the data. `Notice` is handed to the image as its fallback, and the
 * gradient runs from left to right at half height.
 */
const Chip = ({ requisite: { icon, label } }: { requisite: Requisite }) => (
  <LinearGradient
    colors={[Colors.grey05, Colors.white]}
    start={{ x: 0, y: 0.5 }}
    end={{ x: 1, y: 0.5 }}
    style={styles.chip}
  >
    <BaseImage
      source={{ uri: icon }}
      resizeMode="contain"
      fallback={<Notice size={H(20)} color={Colors.deepGreen100} />}
      customStyle={styles.icon}
    />
    <Text style={styles.label}>{label}</Text>
  </LinearGradient>
)

/**
 * Shared by the track, the thumb and its gradient, so that the three keep the same height and
 * rounding.
 */
const bar = { height: V(3), borderRadius: V(3) }

const styles = StyleSheet.create({
  chips: { paddingHorizontal: 20 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(8),
    marginRight: H(8),
    padding: H(6),
    borderRadius: H(12),
  },
  icon: { width: H(32), height: H(32), borderRadius: H(8), backgroundColor: Colors.white },
  label: { fontFamily: Fonts.manropeMedium, fontSize: H(14) },
  track: { ...bar, width: H(50), alignSelf: 'center', marginTop: V(12), backgroundColor: Colors.grey10 },
  thumb: { ...bar, boxShadow: `0px 1px 5px ${withOpacity(Colors.orange100, 0.6)}` },
  thumbFill: bar,
})
