/*
 * Gives the header's buttons their press handlers, which report the press under the current page's
 * name and then open what belongs to it, or the other way round for the profile.
 */
import { useRoute } from '@react-navigation/native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { NavigationTarget } from '@/core/config/documents/pages/sectionConfig'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { openTarget } from '@/features/home/sections/openTarget'

export type HeaderActions = ReturnType<typeof useHeaderActions>

/** The actions of the three buttons at the top of a page, for both headers. */
export function useHeaderActions(search: NavigationTarget | undefined, openCityPicker: () => void) {
  // useRoute throws outside a navigator's screen, so both headers have to be rendered within one.
  const pageName = useRoute().name
  const send = (event: EventName) => sendToAllServices(event, { pageName })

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
      // The two fixed flags follow the spread and so win over configured params of the same name.
      // Without a search target the route is undefined and only the flags are passed.
      openTarget({
        route: search?.route,
        params: { ...search?.params, bottomTabHidden: true, autoFocus: true },
      })
    },
  }
}
