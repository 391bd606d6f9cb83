import { CommonActions } from '@react-navigation/native'
import { useCallback, useEffect, useMemo, useRef, type ReactNode } from 'react'
import { DeeplinkContext } from '@/analytics/deeplinks/DeeplinkContext'
import { resetDeeplink } from '@/analytics/deeplinks/deeplinkingSlice'
import { NAVIGATION_TYPES, type DeeplinkRoute } from '@/analytics/deeplinks/routeTable'
import { navigationRef } from '@/core/navigation/navigationRef'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { links } from '@/platform/device/links'

/** Takes the customer to the place that a link from outside means, once, and as soon as they may go there. */
export function DeeplinkProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch()
  const held = useAppSelector(state => state.deeplinking.activeDeeplink)
  const isSignedIn = useAppSelector(({ auth }) => auth.isLoggedIn && auth.has_onboarded)

  // The system's answer comes late: by then the customer may have signed out, or a newer link may be held.
  const latest = useRef({ held, isSignedIn })
  useEffect(() => {
    latest.current = { held, isSignedIn }
  })
  const asked = useRef<DeeplinkRoute>(undefined)

  const navigateToDeepLink = useCallback(
    (given?: DeeplinkRoute) => {
      const link = given ?? held
      // The provider and the home page both ask for a held link: the second must not open it again.
      if (!link || link === asked.current || !navigationRef.isReady()) return
      asked.current = link
      void canOpen(link).then(isKnown => {
        if (asked.current === link) asked.current = undefined
        const mayFollow = !link.loginRequired || latest.current.isSignedIn
        if (!isKnown || !mayFollow || (!given && latest.current.held !== link)) return
        follow(link)
        dispatch(resetDeeplink())
      })
    },
    // isSignedIn is no input, but a change of it is a reason for every caller to try again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [dispatch, held, isSignedIn],
  )

  useEffect(() => {
    navigateToDeepLink()
    return navigationRef.addListener('ready', () => navigateToDeepLink())
  }, [navigateToDeepLink])

  const value = useMemo(() => ({ navigateToDeepLink }), [navigateToDeepLink])
  return <DeeplinkContext value={value}>{children}</DeeplinkContext>
}

const canOpen = ({ link }: DeeplinkRoute) => links.canOpen(link).catch(() => false)

function follow({ action, link, screen, params }: DeeplinkRoute) {
  if (action === NAVIGATION_TYPES.URL) links.open(link).catch(() => undefined)
  else navigationRef.dispatch(CommonActions.navigate(screen, params))
}
