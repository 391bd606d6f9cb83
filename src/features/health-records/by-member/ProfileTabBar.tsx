/*
 * Draws the row of tab titles and the line below the chosen one. The navigator gives the state and
 * an animated position; the bar measures each tab and turns that position into the place and width
 * of the line, so the line follows a swipe. A press only navigates, and the call to onSwitch comes
 * from the changed index.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { useState } from 'react'
import { Animated, StyleSheet, View, type LayoutRectangle } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type ProfileTabBarProps = Pick<MaterialTopTabBarProps, 'state' | 'navigation' | 'position' | 'layout'> & {
  titles: readonly string[]
  /** Called after a press or a swipe. */
  onSwitch: (index: number) => void
}

export function ProfileTabBar({ state, navigation, position, layout, titles, onSwitch }: ProfileTabBarProps) {
  // Watches the index and not the press, so a swipe counts too, and a press on the chosen tab does
  // not.
  useUpdateEffect(() => onSwitch(state.index), [state.index])
  // Filled by index as the tabs report their layouts. Each update builds on the last value, so
  // tabs measured together do not overwrite one another. Until a tab is measured its scale is 0,
  // which hides the line there.
  const [places, setPlaces] = useState<Record<number, LayoutRectangle>>({})
  const inputRange = titles.map((_, index) => index)
  /** A value for the indicator, which moves with the pages from tab to tab. */
  const between = (valueOf: (place: LayoutRectangle) => number) =>
    position.interpolate({
      inputRange,
      outputRange: inputRange.map(index => (places[index] ? valueOf(places[index]) : 0)),
    })
  // The width left for titles, without the padding on both sides of each tab. Three tabs on a
  // width of 400 leave 400 - 48 = 352, so text may grow to 352 / 248, about 1.4 times. The limit
  // never falls below 1.
  const room = layout.width - titles.length * 2 * TAB_PADDING
  return (
    <View style={styles.bar}>
      <View role="tablist" style={styles.tabs}>
        {state.routes.map(({ key, name }, index) => {
          const isChosen = state.index === index
          return (
            <BasePressable
              key={key}
              accessibilityRole="tab"
              aria-selected={isChosen}
              onPress={() => navigation.navigate(name)}
              onLayout={({ nativeEvent }) => setPlaces(last => ({ ...last, [index]: nativeEvent.layout }))}
              customStyle={styles.tab}
            >
              <Text
                numberOfLines={1}
                maxFontSizeMultiplier={Math.max(1, room / TITLES_WIDTH)}
                style={[styles.title, isChosen && styles.chosen]}
              >
                {titles[index]?.toUpperCase()}
              </Text>
            </BasePressable>
          )
        })}
      </View>
      <Animated.View
        style={[
          styles.indicator,
          {
            transform: [
              { translateX: between(({ x, width }) => x + (width - INDICATOR_WIDTH) / 2) },
              { scaleX: between(({ width }) => width / INDICATOR_WIDTH) },
            ],
          },
        ]}
      />
    </View>
  )
}

const TAB_PADDING = 8
/** The width of all titles in the normal text size. In larger text, they grow only as far as there is room. */
const TITLES_WIDTH = 248
/**
 * The line keeps this width and is moved and scaled about its centre. For a tab at 100 with a
 * width of 140, it moves to 120 and scales by 1.4, and so covers 100 to 240.
 */
const INDICATOR_WIDTH = 100

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: Colors.grey10, backgroundColor: Colors.white },
  tabs: { flexDirection: 'row' },
  // A tab is at least as wide as its title.
  tab: {
    flexGrow: 1,
    minHeight: 46,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: TAB_PADDING,
  },
  title: { color: Colors.slate, fontFamily: Fonts.manropeBold, fontSize: 12 },
  chosen: { color: Colors.green140 },
  indicator: {
    width: INDICATOR_WIDTH,
    height: 3,
    marginBottom: -1,
    borderRadius: 2,
    backgroundColor: Colors.green100,
  },
})
