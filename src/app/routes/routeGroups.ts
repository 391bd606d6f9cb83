import type { RouteGroup } from '@/app/routes/chooseRouteGroup'
import { AccountDelay } from '@/app/routes/LoadingRoutes'
import { HomeContainer, mainFlowScreens } from '@/app/routes/LoggedInRoutes'
import { Login } from '@/app/routes/LoginRoutes'
import { LoginNew, OTPScreen, SignupScreen } from '@/app/routes/LoginRoutesNew'
import { OnBoardingScreen } from '@/app/routes/OnBoardingRoutes'
import { UpdateApp } from '@/app/routes/UpdateAppRoutes'
import { loadAhead, type Loadable } from '@/ui/loading/lazyComponent'

/** The first screen of each group, then those that the customer will probably open next. */
const SCREENS: Record<RouteGroup, readonly Loadable[]> = {
  update: [UpdateApp],
  login: [Login, HomeContainer],
  loginNew: [LoginNew, SignupScreen, OTPScreen, OnBoardingScreen, AccountDelay, HomeContainer],
  onboarding: [OnBoardingScreen, HomeContainer],
  loading: [],
  loggedIn: mainFlowScreens,
}

export const loadFirstScreen = async (group: RouteGroup) => SCREENS[group][0]?.load()
export const loadNextScreens = (group: RouteGroup) => loadAhead(SCREENS[group])
