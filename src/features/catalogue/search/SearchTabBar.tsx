import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { Animated, StyleSheet, View } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import { useAreResultsLoading } from '@/features/catalogue/results/resultsTab'
import { TabBarLabel } from '@/features/catalogue/search/TabBarLabel'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'

/** The library's own bar draws every label twice, and each would report the switch. */
export function SearchTabBar(props: MaterialTopTabBarProps & { showBadges: boolean }) {
  const { state, navigation, position, layout, showBadges } = props
  const { searchTestsResults, searchCheckupsResults } = useAppSelector(({ search }) => search)
  // While a query waits for the city, the lists still show the last one's results.
  const isLoading = useAreResultsLoading()
  const tabs = [
    { name: 'test', label: 'TESTS', results: searchTestsResults },
    { name: 'checkup', label: 'CHECKUPS', results: searchCheckupsResults },
  ]
  const translateX = position.interpolate({
    inputRange: [0, 1],
    outputRange: [0, layout.width / 2],
    extrapolate: 'clamp',
  })
  return (
    <View style={styles.bar}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map(({ name, label, results }, index) => (
          <BasePressable
            key={name}
            accessibilityRole="tab"
            aria-selected={state.index === index}
            onPress={() => navigation.navigate(name)}
            customStyle={styles.tab}
          >
            <TabBarLabel
              focused={state.index === index}
              label={label}
              badgeCount={results?.length ?? 0}
              showBadge={!isLoading}
              showBadgeContainer={showBadges}
            />
          </BasePressable>
        ))}
      </View>
      <Animated.View style={[styles.underline, { transform: [{ translateX }] }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { marginTop: 4, borderBottomWidth: 1, borderBottomColor: Colors.grey10 },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, minHeight: 46, alignItems: 'center', justifyContent: 'center' },
  underline: { width: '50%', height: 2, marginBottom: -1, backgroundColor: Colors.green100 },
})
