import { LinearGradient } from 'expo-linear-gradient'
import { memo, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { VIEW_OFFSET, type Row } from '@/features/product-page/content-page/listRows'
import { getScrollAmount, type TabPlace } from '@/features/product-page/content-page/tabs/getScrollAmount'
import { RenderTab } from '@/features/product-page/content-page/tabs/RenderTab'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

type TabBarProps = {
  sections: Row[]
  currentIndex: number
  isResting: boolean
  onPress: (index: number) => void
}

/** A strip of tabs that keeps the active one in view. */
export function TabBar({ sections, currentIndex, isResting, onPress }: TabBarProps) {
  const scrollView = useRef<ScrollView>(null)
  const places = useRef(new Map<number, TabPlace>())
  const rowWidth = useRef<number>(undefined)

  function showTab(index: number, animated: boolean) {
    const x = getScrollAmount({
      tab: places.current.get(index),
      isLast: index === sections.length - 1,
      rowWidth: rowWidth.current,
      windowWidth: system.windowSize().width,
    })
    scrollView.current?.scrollTo({ x, animated })
  }
  // Also runs after a rest, since the customer may have moved the strip before it.
  useUpdateEffect(() => showTab(currentIndex, true), [currentIndex, isResting])

  function onTabLayout(index: number, place: TabPlace, isActive: boolean) {
    const isNew = !places.current.has(index)
    places.current.set(index, place)
    // The stuck copy is a new strip, and may start with any tab active.
    if (isNew && isActive) showTab(index, false)
  }

  return (
    <View style={styles.bar}>
      <LinearGradient colors={VEIL} locations={[0.5, 1]} style={styles.veil} />
      <ScrollView
        ref={scrollView}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {sections.length > 0 && (
          <View
            role="tablist"
            onLayout={({ nativeEvent }) => (rowWidth.current = nativeEvent.layout.width)}
            style={styles.row}
          >
            {sections.map(({ id, title }, index) => (
              <Tab
                key={id}
                title={title}
                index={index}
                isActive={index === currentIndex}
                onPress={onPress}
                onTabLayout={onTabLayout}
              />
            ))}
          </View>
        )}
      </ScrollView>
    </View>
  )
}

type TabProps = Pick<TabBarProps, 'onPress'> & {
  title: string
  index: number
  isActive: boolean
  onTabLayout: (index: number, place: TabPlace, isActive: boolean) => void
}

/** Memoised by hand, so that another active tab redraws only two. */
const Tab = memo(function Tab({ title, index, isActive, onPress, onTabLayout }: TabProps) {
  return (
    <BasePressable
      accessibilityRole="tab"
      aria-selected={isActive}
      hitSlop={{ top: H(4), bottom: H(4) }}
      onLayout={({ nativeEvent }) => onTabLayout(index, nativeEvent.layout, isActive)}
      onPress={() => onPress(index)}
    >
      <RenderTab title={title} isActive={isActive} />
    </BasePressable>
  )
})

/** Rows fade out under a veil, which starts this far above the tabs. */
export const VEIL_ABOVE = 20
const VEIL = [Colors.white, withOpacity(Colors.white, 0.2)] as const

const styles = StyleSheet.create({
  // White, since a button that scrolls past would show beside the tabs.
  bar: { minHeight: VIEW_OFFSET, backgroundColor: Colors.white },
  veil: { position: 'absolute', top: -VEIL_ABOVE, left: 0, right: 0, height: 100, pointerEvents: 'none' },
  strip: { alignItems: 'center', paddingVertical: 6, paddingHorizontal: H(20) },
  row: {
    flexDirection: 'row',
    gap: H(4),
    padding: H(4),
    borderRadius: H(14),
    backgroundColor: Colors.grey05,
  },
})
