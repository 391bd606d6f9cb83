import { useRoute } from '@react-navigation/native'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { ALL_SERVICES } from '@/analytics/serviceNames'
import type { NavigationTarget } from '@/core/config/documents/pages/sectionConfig'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { openTarget } from '@/features/home/sections/openTarget'

export type HeaderActions = ReturnType<typeof useHeaderActions>

/** What the three buttons at the top of a page do, in whichever header they stand. */
export function useHeaderActions(search: NavigationTarget | undefined, openCityPicker: () => void) {
  const pageName = useRoute().name
  const send = (eventNameObject: EventName) =>
    EventBroadcaster({ eventNameObject, eventParameters: { pageName }, whiteList: ALL_SERVICES })

  return {
    onLocationMenuPress() {
      send(EventNames.citySelectorClicked)
      openCityPicker()
    },
    onProfileIconPress() {
      navigationRef.navigate(RouteNames.HEALTH_PRFOILE_SETTINGS_SCREEN)
      send(EventNames.supportClicked)
    },
    onSearchBarPress() {
      send(EventNames.searchBarClicked)
      openTarget({
        route: search?.route,
        params: { ...search?.params, bottomTabHidden: true, autoFocus: true },
      })
    },
  }
}
