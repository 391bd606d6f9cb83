import { CommonActions } from '@react-navigation/native'
import { useEffect, useSyncExternalStore, type ReactNode } from 'react'
import { DeeplinkContext } from '@/analytics/deeplinks/DeeplinkContext'
import { resetDeeplink } from '@/analytics/deeplinks/deeplinkingSlice'
import { NAVIGATION_TYPES, type DeeplinkRoute } from '@/analytics/deeplinks/screenOfLink'
import { isOnlyATab } from '@/app/tabs/openTabFromAbove'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { followScreens } from '@/core/navigation/useRootRouteName'
import { useAppDispatch, useAppSelector, type AppThunk, type RootState } from '@/core/store/state'
import { getIsCartEmpty } from '@/features/cart/cartSelectors'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'
import { links } from '@/platform/device/other-apps/links'

/** A booking begins on these screens. If a link went back to one, it would end the booking. So they open above it. */
const OPENED_ABOVE: string[] = [RouteNames.PRODUCT_DETAIL, RouteNames.SEARCH]

/** Opens the screen that a link from outside means, once, and as soon as the customer may see it. */
export function DeeplinkProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch()
  const allowed = useAppSelector(state => {
    const held = selectHeld(state)
    return held && mayFollow(held, state) ? held : null
  })
  const isDue = useSyncExternalStore(followScreens, () => allowed !== null && hasItsScreen(allowed))

  useEffect(() => {
    if (isDue) void dispatch(openDeeplink())
  }, [dispatch, allowed, isDue])

  const navigateToDeepLink = (given?: DeeplinkRoute) => void dispatch(openDeeplink(given))
  return <DeeplinkContext value={{ navigateToDeepLink }}>{children}</DeeplinkContext>
}

const openDeeplink =
  (given?: DeeplinkRoute): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const held = selectHeld(getState())
    const link = given ?? held
    if (!link || !(await links.canOpen(link.link).catch(() => false))) return
    // The system's answer may come late. Meanwhile the link may have been opened or replaced, or the customer has
    // signed out.
    if (link === held && link !== selectHeld(getState())) return
    if (!mayFollow(link, getState()) || !hasItsScreen(link)) return
    if (link.action === NAVIGATION_TYPES.URL) links.open(link.link).catch(() => undefined)
    else {
      const pop = !OPENED_ABOVE.includes(link.screen)
      const lacksTime = link.screen === RouteNames.NEW_PAYMENT_SUMMARY && selectLacksTime(getState())
      const screen = lacksTime ? RouteNames.MEMBER_DETAILS : link.screen
      navigationRef.dispatch(CommonActions.navigate(screen, link.params, { pop }))
    }
    dispatch(resetDeeplink())
  }

const selectHeld = (state: RootState) => state.deeplinking.activeDeeplink

/**
 * Whether the order would be placed without a visit, though it needs one. The members have a button that leads to what
 * is missing.
 */
const selectLacksTime = (state: RootState) =>
  !getIsCartEmpty(state) &&
  Boolean(state.newCart.selectedAddress?.id) &&
  !selectAreSlotsHeld(state) &&
  !state.newCart.collectionMeta?.isOverRideToManualCollection

const mayFollow = ({ loginRequired }: DeeplinkRoute, { auth }: RootState) =>
  !loginRequired || (auth.isLoggedIn && auth.has_onboarded)

/** While an update is forced, the stack has only the update's screen, even for a signed-in customer. */
function hasItsScreen({ action, screen }: DeeplinkRoute): boolean {
  if (!navigationRef.isReady()) return false
  const name = isOnlyATab(screen) ? RouteNames.HOME_CONTAINER : screen
  return action === NAVIGATION_TYPES.URL || Boolean(navigationRef.getRootState()?.routeNames.includes(name))
}
