/*
 * Draws everything that belongs to the chosen route group: its screens in one root navigator, the
 * notices above them, and the hosts for sheets, snackbars and toasts. The group comes in from
 * outside and picks one entry of a table, whose result becomes the navigator's children. Extras
 * that may fail have error boundaries of their own, so that the screens outlive them. The back
 * button is handled here as well, through the shared navigation ref.
 */
import { NavigationContainer } from '@react-navigation/native'
import { memo, useEffect, type ReactNode } from 'react'
import { NetworkError } from '@/app/notices/NetworkError'
import { Notices } from '@/app/notices/Notices'
import type { RouteGroup } from '@/app/routes/chooseRouteGroup'
import { LoadingRoutes } from '@/app/routes/LoadingRoutes'
import { LoggedInRoutes } from '@/app/routes/LoggedInRoutes'
import { LoginRoutes } from '@/app/routes/LoginRoutes'
import { LoginRoutesNew } from '@/app/routes/LoginRoutesNew'
import { OnBoardingRoutes } from '@/app/routes/OnBoardingRoutes'
import { returnToOpenScreens } from '@/app/routes/returnToOpenScreens'
import { RootStack } from '@/app/routes/rootStack'
import { ScreenLayout } from '@/app/routes/ScreenLayout'
import { ScreenShield } from '@/app/routes/ScreenShield'
import { UpdateAppRoutes } from '@/app/routes/UpdateAppRoutes'
import { openTabFromAbove } from '@/app/tabs/openTabFromAbove'
import { ANDROID_PLAY_STORE_LINK, IOS_APP_STORE_LINK } from '@/core/appLinks'
import { navigationRef } from '@/core/navigation/navigationRef'
import { useAppSelector } from '@/core/store/state'
import { backButton } from '@/platform/device/input/backButton'
import { GestureRoot } from '@/platform/device/input/gestureRoot'
import { KeyboardProvider } from '@/platform/device/input/keyboard/keyboardProvider'
import { system } from '@/platform/device/system'
import { SafeAreaRoot } from '@/platform/views/safeArea'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { SnackbarHost } from '@/ui/messages/SnackbarHost'
import { ToastHost } from '@/ui/messages/ToastHost'
import { SheetHost } from '@/ui/sheets/SheetHost'
import { lightTheme } from '@/ui/theme'

/**
 * Any system other than iOS gets the Play Store link.
 */
const STORE_LINK = system.os === 'ios' ? IOS_APP_STORE_LINK : ANDROID_PLAY_STORE_LINK

const AppUpdatePicture = lazyComponent(
  async () => (await import('@/app/screens/pictures/AppUpdatePicture')).AppUpdatePicture,
)
const BackgroundLogoutHandler = lazyComponent(
  async () => (await import('@/app/notices/BackgroundLogoutHandler')).BackgroundLogoutHandler,
)

type AppScreensProps = { group: RouteGroup; onSkipUpdate: () => void }

/**
 * `memo` skips a new drawing only while both props stay the same, so `onSkipUpdate` should keep
 * its identity between renders of the parent.
 */
export const AppScreens = memo(function AppScreens({ group, onSkipUpdate }: AppScreensProps) {
  // An unknown login state (undefined) counts as logged out, too.
  const isLoggedOut = useAppSelector(state => state.auth.isLoggedIn !== true)
  // One registration is enough: `goBack` reads the navigation ref at each press and uses nothing
  // from a render.
  useEffect(() => backButton.onPress(goBack), [])

  // These are called as functions, not drawn as components. "use no memo" keeps the React Compiler from adding a hook
  // to them.
  const routes: Record<RouteGroup, () => ReactNode> = {
    // The navigator accepts only screens, groups and fragments as children. An element such as
    // `<LoginRoutes />` would make it throw, so each entry must return the screens themselves.
    update: () => UpdateAppRoutes(RootStack, onSkipUpdate, STORE_LINK, <AppUpdatePicture />),
    login: () => LoginRoutes(RootStack),
    loginNew: () => LoginRoutesNew(RootStack),
    onboarding: () => OnBoardingRoutes(RootStack),
    loading: () => LoadingRoutes(RootStack),
    loggedIn: () => LoggedInRoutes(RootStack),
  }

  // The order of nesting matters. `SheetHost` lies inside the navigation container, so sheets can
  // use navigation. The snackbar and toast hosts come last and outside it: they are drawn after
  // the screens, but navigation hooks that need the container don't work in them.
  return (
    <>
      <GestureRoot>
        <SafeAreaRoot>
          <KeyboardProvider>
            <NavigationContainer ref={navigationRef} theme={lightTheme} onUnhandledAction={openTabFromAbove}>
              <ScreenShield>
                <SheetHost>
                  <RootStack.Navigator
                    screenOptions={{ headerShown: false }}
                    screenLayout={ScreenLayout}
                    UNSTABLE_router={returnToOpenScreens}
                  >
                    {/* With another key all screens of the old group go, even those that the new group has, too. */}
                    <RootStack.Group navigationKey={group}>{routes[group]()}</RootStack.Group>
                  </RootStack.Navigator>
                  <ErrorBoundary place="NetworkError">
                    <NetworkError />
                  </ErrorBoundary>
                  {group === 'loggedIn' && (
                    <ErrorBoundary place="Notices">
                      <Notices />
                    </ErrorBoundary>
                  )}
                </SheetHost>
              </ScreenShield>
            </NavigationContainer>
          </KeyboardProvider>
        </SafeAreaRoot>
      </GestureRoot>
      {isLoggedOut && (
        <ErrorBoundary place="BackgroundLogoutHandler">
          <BackgroundLogoutHandler isLoggedOut />
        </ErrorBoundary>
      )}
      <SnackbarHost />
      <ToastHost />
    </>
  )
})

/** Handles the back button if no screen does. On the first screen it leaves the app. */
function goBack(): boolean {
  // Before the container is mounted there is no navigation state to ask, so `isReady` comes first.
  // With a product page above the home page, the first press closes the product page and returns
  // true; the next returns false and leaves the press to the system.
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false
  navigationRef.goBack()
  return true
}
