/*
 * Draws a bar at the foot of its parent, with one tab for each section in a strip that scrolls
 * sideways. With more than three sections a button for the full list lies over the strip's right
 * end. The parent owns the active index, and a press merely reports the index of its tab.
 * Scrolling follows from layout: the active tab reports its place once it is laid out, and the bar
 * then moves that tab to the middle.
 */
import { useRef } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View, type LayoutRectangle } from 'react-native'
import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated'
import type { SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { IconTag } from '@/features/health-profile/icons/IconTag'
import { ProfileIcon } from '@/features/health-profile/icons/ProfileIcon'
import { FOOT_BAR_HEIGHT } from '@/features/health-profile/member-page/footBar'
import { createKeys } from '@/features/health-profile/member-page/snapshot/snapshotRows'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useEdgeInset } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'

type SectionTabBarProps = {
  sections: SnapshotSection[]
  /**
   * Counts within `sections`. If it matches no tab, none is drawn as active and the strip stays
   * where it is.
   */
  activeTabIndex: number
  onPressTab: (sectionIndex: number) => void
  onPressProfiles: () => void
}

/** The sections side by side, below their list. The bar keeps the section that is in view in its middle. */
export function SectionTabBar(props: SectionTabBarProps) {
  const { sections, activeTabIndex, onPressTab, onPressProfiles } = props
  const { width } = useWindowDimensions()
  // Lifts the tabs above the system's area at the bottom edge, while the bar's background still
  // reaches down to that edge.
  const paddingBottom = useEdgeInset('bottom')
  const strip = useRef<ScrollView>(null)
  const keyOf = createKeys()

  // Puts the tab's middle at the window's middle. In a window 400 wide, a tab at 500 with a width
  // of 120 gives 500 + 60 - 200 = 360. A tab at 24 with a width of 100 gives -126, which becomes
  // 0, the start of the strip. The tab's `x` counts from the row that begins where the scrolled
  // content begins, so it can serve as an offset.
  const centre = (tab: LayoutRectangle) =>
    strip.current?.scrollTo({ x: Math.max(0, tab.x + tab.width / 2 - width / 2), animated: true })

  return (
    <View style={[styles.bar, { paddingBottom }]}>
      <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false}>
        <View role="tablist" style={styles.tabs}>
          {sections.map(({ title }, index) => (
            <SectionTab
              key={keyOf(title)}
              title={title}
              index={index}
              isActive={index === activeTabIndex}
              onPress={onPressTab}
              onActiveLayout={centre}
            />
          ))}
        </View>
      </ScrollView>
      {sections.length > 3 && (
        <BasePressable hitSlop={20} onPress={onPressProfiles} customStyle={styles.profiles}>
          <Text maxFontSizeMultiplier={1.2} style={styles.profilesLabel}>
            PROFILES
          </Text>
        </BasePressable>
      )}
    </View>
  )
}

type SectionTabProps = {
  title: string
  index: number
  isActive: boolean
  onPress: (sectionIndex: number) => void
  /** Called when the active tab has its place. A tab grows when it becomes active, so this is also called then. */
  onActiveLayout: (layout: LayoutRectangle) => void
}

/**
 * The tag is mounted just while the tab is active, which is what makes it zoom in and out as the
 * active section changes. The tab's height is fixed, so the title is held to two lines and its
 * enlargement by the system's font size is limited.
 */
const SectionTab = ({ title, index, isActive, onPress, onActiveLayout }: SectionTabProps) => (
  <BasePressable
    accessibilityRole="tab"
    aria-selected={isActive}
    onPress={() => onPress(index)}
    onLayout={({ nativeEvent }) => isActive && onActiveLayout(nativeEvent.layout)}
    customStyle={[styles.tab, isActive && styles.activeTab]}
  >
    <View style={styles.icon}>
      {isActive && (
        <Animated.View entering={ZoomIn.duration(300)} exiting={ZoomOut.duration(300)} style={styles.tag}>
          <IconTag />
        </Animated.View>
      )}
      <ProfileIcon name={title} type={isActive ? 'active' : 'inactive'} />
    </View>
    <Text
      numberOfLines={2}
      maxFontSizeMultiplier={1.2}
      style={[styles.title, isActive && styles.activeTitle]}
    >
      {title.toUpperCase()}
    </Text>
  </BasePressable>
)

/**
 * The gaps of `tab` and `activeTab` must differ. A tab that becomes active grows by 20 - 8 = 12,
 * and this change of size triggers `onLayout`, on which the centring depends. The padding of 100
 * on the right lets the last tab scroll out from under the button.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: Colors.grey140 },
  tabs: { flexDirection: 'row', gap: 20, paddingLeft: 24, paddingRight: 100 },
  tab: { height: FOOT_BAR_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 8 },
  // Makes room for the tag.
  activeTab: { gap: 20 },
  icon: { width: 34, height: 34 },
  tag: { position: 'absolute', top: -4, left: -8, width: 56, height: 42 },
  title: { maxWidth: 100, fontFamily: Fonts.manropeBold, fontSize: 10, lineHeight: 14, color: Colors.grey80 },
  activeTitle: { color: Colors.white },
  profiles: {
    position: 'absolute',
    top: 16,
    right: 0,
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
    backgroundColor: Colors.grey05,
  },
  profilesLabel: { fontFamily: Fonts.manropeBold, fontSize: 12, color: Colors.grey100 },
})
