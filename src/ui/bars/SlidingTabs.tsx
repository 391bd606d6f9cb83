import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type SlidingTabsProps<Tab extends string> = {
  tabs: readonly Tab[]
  active: Tab
  onChange: (tab: Tab) => void
  /** Makes the bar grey, for a white page. */
  isOnWhite?: boolean
}

/** Equal tabs in a row; a dark highlight slides under the chosen one. */
export function SlidingTabs<Tab extends string>(props: SlidingTabsProps<Tab>) {
  const { tabs, active, onChange, isOnWhite = false } = props
  const share = 100 / tabs.length
  const left = `${share * Math.max(0, tabs.indexOf(active))}%` as const
  const sliding = useAnimatedStyle(() => ({ left: withTiming(left) }))
  return (
    <View role="tablist" style={[styles.bar, isOnWhite && styles.onWhite]}>
      <Animated.View style={[styles.highlight, { width: `${share}%` }, sliding]}>
        <LinearGradient colors={[Colors.grey80, Colors.grey100]} style={StyleSheet.absoluteFill} />
      </Animated.View>
      {tabs.map(tab => (
        <BasePressable
          key={tab}
          accessibilityRole="tab"
          aria-selected={tab === active}
          onPress={() => onChange(tab)}
          customStyle={styles.tab}
        >
          <Text
            numberOfLines={2}
            maxFontSizeMultiplier={1.2}
            style={[styles.label, tab === active && styles.chosen]}
          >
            {tab}
          </Text>
        </BasePressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  // The border keeps the highlight away from the bar's edges.
  bar: {
    flexDirection: 'row',
    minHeight: 44,
    borderWidth: 4,
    borderColor: Colors.white,
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
  onWhite: { borderColor: Colors.grey05, backgroundColor: Colors.grey05 },
  highlight: { position: 'absolute', top: 0, bottom: 0, borderRadius: 6, overflow: 'hidden' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 },
  // On a narrow phone a long label takes two lines.
  label: { fontFamily: Fonts.manropeMedium, fontSize: 14, lineHeight: 17, textAlign: 'center' },
  chosen: { fontFamily: Fonts.manropeBold, color: Colors.white },
})
