/*
 * Chooses the route group from the update check, the login and user state and the group shown
 * last, and times the change from the animation to the screens. Once the remote config and the
 * first screen's code are ready, the screens are mounted but not yet shown; the animation gets
 * `setAppLoaded` to end its turn.
 */
import { useEffect, useState } from 'react'
import { AppScreens } from '@/app/AppScreens'
import { chooseRouteGroup, type RouteGroup } from '@/app/routes/chooseRouteGroup'
import { loadFirstScreen, loadNextScreens } from '@/app/routes/routeGroups'
import { useCustomerRecords } from '@/app/start/useCustomerRecords'
import { useRemoteConfigStart } from '@/app/start/useRemoteConfigStart'
import { useUserDataLoaded } from '@/app/start/useUserDataLoaded'
import { PENDING } from '@/core/store/requestStatus'
import { useAppSelector } from '@/core/store/state'
import { useAppStoreUpdate } from '@/core/update/forced/useAppStoreUpdate'
import { whileWanted } from '@/core/whileWanted'
import { Prepared } from '@/platform/start/prepared'
import { LoadingFallback } from '@/ui/loading/LoadingFallback'

/** Shows the loading animation while the app gets ready, then the screens that the customer may see. */
export function Router() {
  const [appLoaded, setAppLoaded] = useState(false)
  const { group, onSkipUpdate } = useRouteGroup()
  const isCodeLoaded = useFirstScreenCode(group)
  const isConfigured = useRemoteConfigStart()
  const isReady = isConfigured && isCodeLoaded
  useCustomerRecords()
  useUserDataLoaded()

  // The code of further screens waits for the end of the animation, so it doesn't compete with the
  // first screen. A change of group loads that group's screens.
  useEffect(() => {
    if (appLoaded) void loadNextScreens(group)
  }, [appLoaded, group])

  // When the group changes later, `isReady` turns false until the new code is there. `appLoaded`
  // keeps the screens mounted meanwhile; without it the navigator and its state would be lost.
  return (
    <>
      {!appLoaded && <LoadingFallback setAppLoaded={setAppLoaded} remoteConfigLoaded={isReady} />}
      {(isReady || appLoaded) && (
        <Prepared isShown={appLoaded}>
          <AppScreens group={group} onSkipUpdate={onSkipUpdate} />
        </Prepared>
      )}
    </>
  )
}

function useRouteGroup() {
  const { enableForceUpdate, skipUpdate, onSkipUpdate, onBoarderingVersion } = useAppStoreUpdate()
  const [shown, setShown] = useState<RouteGroup>()
  const isUpdateForced = enableForceUpdate && !skipUpdate
  const group = useAppSelector(({ auth, user }) => {
    const { isLoggedIn, has_onboarded: hasOnboarded, nameStep } = auth
    const isNameDue = nameStep === 'due'
    const isWaiting = auth.loading === PENDING || user.loading === PENDING
    return chooseRouteGroup(
      { isUpdateForced, onBoarderingVersion, isLoggedIn, hasOnboarded, isNameDue, isWaiting },
      shown,
    )
  })
  // Setting state while rendering makes React repeat this render at once, so the next choice
  // already knows the shown group. Without the comparison it would repeat endlessly.
  if (group !== shown) setShown(group)
  return { group, onSkipUpdate }
}

/** Fetches the first screen's code during the animation, so that the screen follows at once. */
function useFirstScreenCode(group: RouteGroup): boolean {
  // Holds the group whose loading has ended, not a plain flag, so the answer is false in the very
  // render in which the group changes.
  const [settledGroup, setSettledGroup] = useState<RouteGroup>()
  useEffect(() => {
    // Used for both outcomes, so that a failed load can't hold the animation forever.
    const settle = () => setSettledGroup(group)
    return whileWanted(loadFirstScreen(group), settle, settle)
  }, [group])
  return settledGroup === group
}
