/*
 * Draws a horizontally scrolling bar of filters and reports the pressed one to its owner, which
 * holds the choice. When the choice comes back as `activeSection`, the chosen filter grows and the
 * one before it shrinks. The growth changes the filter's layout, and that layout event makes the
 * bar scroll until the filter is in the middle. So no press handler has to scroll the bar.
 */
import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View, type LayoutRectangle } from 'react-native'
import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { IconTag } from '@/features/health-profile/icons/IconTag'
import { ProfileIcon } from '@/features/health-profile/icons/ProfileIcon'
import { FOOT_BAR_HEIGHT } from '@/features/health-profile/member-page/footBar'
import {
  RECORD_FILTERS,
  type RecordFilterId,
} from '@/features/health-profile/member-page/records/recordFilters'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useEdgeInset } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'

type RecordViewBottomTabProps = {
  activeSection: RecordFilterId
  setActiveTab: (id: RecordFilterId) => void
}

/** Here the customer chooses which of a member's records are listed. The bar keeps the chosen filter in its middle. */
export function RecordViewBottomTab({ activeSection, setActiveTab }: RecordViewBottomTabProps) {
  const { width } = useWindowDimensions()
  const strip = useRef<ScrollView>(null)
  // Takes the filter's middle and subtracts half of the window. With a window of 390, a filter at
  // 300 that is 120 wide gives 300 + 60 - 195 = 165. One at 16 with a width of 100 would give
  // -129, so the bar stays at 0.
  const centre = (item: LayoutRectangle) =>
    strip.current?.scrollTo({ x: Math.max(0, item.x + item.width / 2 - width / 2), animated: true })
  return (
    <View style={[styles.bar, { paddingBottom: useEdgeInset('bottom') }]}>
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.items}
      >
        {RECORD_FILTERS.map(({ id, title }) => (
          <Filter
            key={id}
            title={title}
            isActive={id === activeSection}
            onPress={() => setActiveTab(id)}
            onActiveLayout={centre}
          />
        ))}
      </ScrollView>
    </View>
  )
}

const GROWING_MS = 500
/**
 * The height of tag and icon as a share of their width, so both keep their proportions while they
 * grow.
 */
const HEIGHT_OF_WIDTH = 0.77

type FilterProps = {
  title: string
  isActive: boolean
  onPress: () => void
  /** A filter grows when it is chosen, so this is called then, too. */
  onActiveLayout: (layout: LayoutRectangle) => void
}

function Filter({ title, isActive, onPress, onActiveLayout }: FilterProps) {
  // Starts at the final value, so a filter that is already chosen when the bar appears doesn't
  // grow first.
  const share = useSharedValue(isActive ? 1 : 0)
  useEffect(() => share.set(withTiming(isActive ? 1 : 0, { duration: GROWING_MS })), [share, isActive])
  // The tag grows from 42 to 52 points in width, and so from about 32 to 40 in height. Halfway, at
  // a share of 0.5, it is 47 wide.
  const tagSize = useAnimatedStyle(() => {
    const width = interpolate(share.get(), [0, 1], [42, 52])
    return { width, height: width * HEIGHT_OF_WIDTH }
  })
  // The icon is laid out in its full size and drawn at 28/34, about 0.82 of it, while it isn't
  // chosen. Scaling doesn't affect the layout, so only the tag's size moves the neighbours.
  const iconScale = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(share.get(), [0, 1], [28 / 34, 1]) }],
  }))
  // The layout event can come several times during the growth, and each time the chosen filter is
  // centred again. The tag's background stays mounted and is only made transparent for the others.
  return (
    <BasePressable
      accessibilityRole="tab"
      aria-selected={isActive}
      hitSlop={10}
      onPress={onPress}
      onLayout={({ nativeEvent }) => isActive && onActiveLayout(nativeEvent.layout)}
      customStyle={styles.item}
    >
      <Animated.View style={[styles.stack, tagSize]}>
        <View style={[StyleSheet.absoluteFill, !isActive && styles.unseen]}>
          <IconTag />
        </View>
        <Animated.View style={iconScale}>
          <ProfileIcon name={title} type={isActive ? 'active' : 'inactive'} size={34 * HEIGHT_OF_WIDTH} />
        </Animated.View>
      </Animated.View>
      <Text numberOfLines={2} maxFontSizeMultiplier={1.2} style={[styles.title, isActive && styles.active]}>
        {title.toUpperCase()}
      </Text>
    </BasePressable>
  )
}

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.grey140 },
  items: { alignItems: 'center', gap: 18, height: FOOT_BAR_HEIGHT, paddingHorizontal: 16 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  stack: { alignItems: 'center', justifyContent: 'center' },
  unseen: { opacity: 0 },
  title: {
    maxWidth: 104,
    fontFamily: Fonts.manropeBold,
    fontSize: 10,
    lineHeight: 14,
    letterSpacing: 0.4,
    color: Colors.grey80,
  },
  active: { color: Colors.white },
})
