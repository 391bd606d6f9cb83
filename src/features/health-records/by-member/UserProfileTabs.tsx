/*
 * Puts the record lists and the health form into swipeable tabs with a custom bar. The bar's
 * titles and the screens come from the same routes in the same order, which is why the index from
 * onSwitch finds the right tab. The remaining props go on to each page unchanged.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs'
import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { ProfileTabBar } from '@/features/health-records/by-member/ProfileTabBar'
import {
  UserProfileTabScreen,
  type ProfileTab,
  type UserProfileTabScreenProps,
} from '@/features/health-records/by-member/UserProfileTabScreen'
import { Unreachable } from '@/platform/views/unreachable'
import { Colors } from '@/ui/kit/colors'

/**
 * Made once, outside the component: a new navigator on each render would be a new component type
 * and would lose the tabs' state.
 */
const Tabs = createMaterialTopTabNavigator<Record<ProfileTab['key'], undefined>>()

type UserProfileTabsProps = Omit<UserProfileTabScreenProps, 'route'> & {
  routes: readonly ProfileTab[]
  /** The key of the tab that opens first. If no tab has this key, the first tab opens. */
  firstTab?: string
  onTabChange: (tab: ProfileTab) => void
}

export function UserProfileTabs({ routes, firstTab, onTabChange, ...content }: UserProfileTabsProps) {
  // The window gives a first guess at the size of the pages, used until they are measured.
  const { width, height } = useWindowDimensions()
  return (
    <Tabs.Navigator
      initialRouteName={(routes.find(({ key }) => key === firstTab) ?? routes[0])?.key}
      initialLayout={{ width, height: height * 0.82 }}
      backBehavior="none"
      screenOptions={{ sceneStyle: styles.page }}
      screenLayout={({ children }) => <TabPage>{children}</TabPage>}
      tabBar={bar => (
        <ProfileTabBar
          {...bar}
          titles={routes.map(({ title }) => title)}
          onSwitch={index => routes[index] && onTabChange(routes[index])}
        />
      )}
    >
      {routes.map(route => (
        <Tabs.Screen key={route.key} name={route.key}>
          {() => <UserProfileTabScreen {...content} route={route} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  )
}

/**
 * A component of its own, because useIsFocused has to be called inside a screen. A page that is
 * not in front is wrapped as unreachable.
 */
const TabPage = ({ children }: { children: ReactNode }) => (
  <Unreachable when={!useIsFocused()} style={styles.page}>
    {children}
  </Unreachable>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.snow } })
