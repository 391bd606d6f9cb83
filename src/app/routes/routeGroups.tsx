import type { RouteGroup } from '@/app/chooseRouteGroup'
import { loadAhead, type Loadable } from '@/app/lazyComponent'
import { HomeContainer, mainFlowScreens } from '@/app/routes/LoggedInRoutes'
import { Login } from '@/app/routes/LoginRoutes'
import { LoginNew } from '@/app/routes/LoginRoutesNew'
import { OnBoarding } from '@/app/routes/OnBoardingRoutes'
import { UpdateApp } from '@/app/routes/UpdateAppRoutes'

const FIRST_SCREENS: Record<RouteGroup, Loadable | undefined> = {
  update: UpdateApp,
  login: Login,
  loginNew: LoginNew,
  onboarding: OnBoarding,
  loading: undefined,
  loggedIn: HomeContainer,
}

export const loadFirstScreen = async (group: RouteGroup) => FIRST_SCREENS[group]?.load()

/** The screens that the customer will probably open next. */
export const loadMainFlows = () => loadAhead(mainFlowScreens)
