import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs'
import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { Keyboard, StyleSheet, useWindowDimensions } from 'react-native'
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import { CheckupSearchList } from '@/features/catalogue/results/CheckupSearchList'
import type { ResultsTabProps, ResultsTabs } from '@/features/catalogue/results/resultsTab'
import { TestsSearchList } from '@/features/catalogue/results/TestsSearchList'
import { SearchTabBar } from '@/features/catalogue/search/SearchTabBar'
import { isTypedQuery } from '@/features/catalogue/searchSlice'
import { Unreachable } from '@/platform/views/unreachable'
import { Colors } from '@/ui/kit/colors'

const Tabs = createMaterialTopTabNavigator<ResultsTabs>()

export function SearchTabs({ activeTab, ...list }: ResultsTabProps & { activeTab: ProductType }) {
  const { width } = useWindowDimensions()
  return (
    <Tabs.Navigator
      initialRouteName={activeTab}
      initialLayout={{ width }}
      backBehavior="none"
      // The other modes hide the keyboard when the tabs switch by themselves during typing.
      keyboardDismissMode="none"
      screenListeners={{ swipeStart: () => Keyboard.dismiss() }}
      screenOptions={{ sceneStyle: styles.page }}
      screenLayout={({ children }) => <TabPage>{children}</TabPage>}
      tabBar={bar => <SearchTabBar {...bar} showBadges={isTypedQuery(list.debouncedSearchTerm)} />}
    >
      <Tabs.Screen name="test">{() => <TestsSearchList {...list} />}</Tabs.Screen>
      <Tabs.Screen name="checkup">{() => <CheckupSearchList {...list} />}</Tabs.Screen>
    </Tabs.Navigator>
  )
}

function TabPage({ children }: { children: ReactNode }) {
  return (
    <Unreachable when={!useIsFocused()} keepsKeyboard style={styles.page}>
      {children}
    </Unreachable>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } })
