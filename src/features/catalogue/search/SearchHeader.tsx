/*
 * Draws the search's top bar and gives its arrow and the device's back button one handler, which
 * leaves the screen and then reports it.
 */
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { useBackButton } from '@/ui/useBackButton'

/** Both ways back lead through here: the swipe is switched off for this screen. */
export function SearchHeader({ route, navigation }: ScreenProps<'Search'>) {
  function goBack() {
    const below = navigation.getState().routes.at(-2)
    // Replacing hands the search's parameters on to member details, which simply going back
    // wouldn't do.
    if ([below?.name, route.params?.from].includes(RouteNames.MEMBER_DETAILS))
      navigation.replace(RouteNames.MEMBER_DETAILS, route.params)
    else navigation.goBack()
    MixpanelInstanceEvent('Checkup search - go back')
  }

  useBackButton(goBack)
  return <TopNavigationBar showProgress={false} showShadow={false} customHandleBackNavigation={goBack} />
}
