import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { CommonActions } from '@react-navigation/native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { sendToAllServices } from '@/analytics/sendEvent'
import { ScreenLayout } from '@/app/routes/ScreenLayout'
import { readTabs } from '@/app/tabs/readTabs'
import { TabBar } from '@/app/tabs/TabBar'
import { TAB_DEFINITIONS, type TabDefinition, type TabParams } from '@/app/tabs/tabDefinitions'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { navigationRef } from '@/core/navigation/navigationRef'

const Tabs = createBottomTabNavigator<TabParams>()

/** The first screen of a signed-in customer: the pages to browse, as tabs that the configuration chooses. */
export function HomeContainer() {
  const { remoteConfig, configKeys } = useRemoteConfig()
  const document = remoteConfig[configKeys.NAVIGATION_CONFIG]
  const tabs = readTabs(document).map(id => TAB_DEFINITIONS[id])

  return (
    <Tabs.Navigator
      // A navigator keeps its first tab, so another list of tabs needs a new one.
      key={tabs.map(({ name }) => name).join()}
      initialRouteName={tabs[0]?.name}
      backBehavior="firstRoute"
      screenOptions={{ headerShown: false, freezeOnBlur: true }}
      screenLayout={ScreenLayout}
      tabBar={props => <TabBar {...props} tabs={tabs} />}
    >
      {backTargetFirst(tabs).map(({ name, Screen, ...tab }) => (
        <Tabs.Screen key={name} name={name} listeners={listenersOf(tab)}>
          {({ route }) => <Screen params={route.params} phcUrl={document?.phcUrl} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  )
}

/** Back leads to the navigator's first screen. That can't be the tab which only opens the browser. */
function backTargetFirst(tabs: TabDefinition[]): TabDefinition[] {
  const { HOME, PHC } = TAB_DEFINITIONS
  if (tabs[0] !== PHC) return tabs
  return [...new Set([tabs.includes(HOME) ? HOME : (tabs[1] ?? PHC), ...tabs])]
}

const listenersOf = ({ event, opens }: Pick<TabDefinition, 'event' | 'opens'>) => ({
  focus: () => MixpanelInstanceEvent(event, {}),
  tabPress(press: { preventDefault(): void }) {
    if (!opens) return MixpanelInstanceEvent(event, {})
    press.preventDefault()
    if (opens.event) sendToAllServices(opens.event)
    navigationRef.dispatch(CommonActions.navigate(opens.screen))
  },
})
