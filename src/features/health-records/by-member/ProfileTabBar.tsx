import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { Animated, StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { useUpdateEffect } from '@/ui/basics/useUpdateEffect'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { moderateHorizontalScale as H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type ProfileTabBarProps = Pick<MaterialTopTabBarProps, 'state' | 'navigation' | 'position' | 'layout'> & {
  titles: readonly string[]
  /** By a press or a swipe. */
  onSwitch: (index: number) => void
}

export function ProfileTabBar({ state, navigation, position, layout, titles, onSwitch }: ProfileTabBarProps) {
  useUpdateEffect(() => onSwitch(state.index), [state.index])
  const width = layout.width / titles.length
  const translateX = Animated.multiply(position, width)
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
              customStyle={styles.tab}
            >
              <Text
                numberOfLines={1}
                maxFontSizeMultiplier={1}
                style={[styles.title, isChosen && styles.chosen]}
              >
                {titles[index]?.toUpperCase()}
              </Text>
            </BasePressable>
          )
        })}
      </View>
      <Animated.View style={[styles.indicator, { width, transform: [{ translateX }] }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: Colors.grey10, backgroundColor: Colors.white },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, minHeight: 46, alignItems: 'center', justifyContent: 'center' },
  title: { color: Colors.slate, fontFamily: Fonts.manropeBold, fontSize: H(12) },
  chosen: { color: Colors.green140 },
  indicator: { height: 3, marginBottom: -1, borderRadius: 2, backgroundColor: Colors.green100 },
})
