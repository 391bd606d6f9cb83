import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { CommonActions } from '@react-navigation/native'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { ALL_SERVICES } from '@/analytics/serviceNames'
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
      // A navigator keeps its first tab; another list is another navigator.
      key={tabs.map(({ name }) => name).join()}
      backBehavior="firstRoute"
      screenOptions={{ headerShown: false, freezeOnBlur: true }}
      screenLayout={ScreenLayout}
      tabBar={props => <TabBar {...props} tabs={tabs} />}
    >
      {tabs.map(({ name, Screen, ...tab }) => (
        <Tabs.Screen key={name} name={name} listeners={listenersOf(tab)}>
          {({ route }) => <Screen params={route.params} phcUrl={document?.phcUrl} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  )
}

const listenersOf = ({ event, opens }: Pick<TabDefinition, 'event' | 'opens'>) => ({
  focus: () => MixpanelInstanceEvent(event, {}),
  tabPress(press: { preventDefault(): void }) {
    if (!opens) return MixpanelInstanceEvent(event, {})
    press.preventDefault()
    if (opens.event) EventBroadcaster({ eventNameObject: opens.event, whiteList: ALL_SERVICES })
    navigationRef.dispatch(CommonActions.navigate(opens.screen))
  },
})
