import { URL_SCHEME } from '@/core/appLinks'
import { isWebPage } from '@/core/http/uri'
import type { RouteName } from '@/core/navigation/routeNames'
import { RouteNames } from '@/core/navigation/routeNames'

export const NAVIGATION_TYPES = {
  NAVIGATE: 'navigate',
  POPUP: 'popup',
  UPDATE: 'update',
  URL: 'url',
} as const
type NavigationType = (typeof NAVIGATION_TYPES)[keyof typeof NAVIGATION_TYPES]

/** The content of a link from outside. As a rule the values are texts. The link's author chose their names. */
export type DeeplinkPayload = Readonly<Record<string, unknown>>

/** A link whose screen is known. */
export type DeeplinkRoute = {
  route: string
  /** The app's own address of the same place. */
  link: string
  screen: RouteName
  params: DeeplinkPayload
  loginRequired: boolean
  action: NavigationType
}

/** `route` is the value of a link's `ROUTE`. Paths of the company's website mean nothing here. */
const ROUTES: { route: string; screen: RouteName; needs: string[] }[] = [
  { route: 'product-page', screen: RouteNames.PRODUCT_DETAIL, needs: ['type', 'productId'] },
  { route: 'order-details', screen: RouteNames.TRACKING_PAGE_WEBVIEW, needs: ['id', 'token'] },
  { route: 'search', screen: RouteNames.SEARCH, needs: ['activeTab'] },
  { route: 'member-details', screen: RouteNames.MEMBER_DETAILS, needs: [] },
  { route: 'checkup-category-page', screen: RouteNames.CHECKUPS, needs: ['bottomTabHidden'] },
  { route: 'test-category-page', screen: RouteNames.TESTS, needs: ['bottomTabHidden'] },
  { route: 'profile-page', screen: RouteNames.PROFILE, needs: [] },
  { route: 'records-page', screen: RouteNames.HEALTH_RECORDS, needs: [] },
  { route: 'order-summary-page', screen: RouteNames.NEW_PAYMENT_SUMMARY, needs: [] },
  { route: 'webview-page', screen: RouteNames.OPEN_LINK, needs: ['link', 'openOutSideApp', 'showTopBar'] },
  { route: 'kez-report', screen: RouteNames.KEZ_REPORT_WEBVIEW, needs: ['order', 'city'] },
  { route: 'tracking-page', screen: RouteNames.TRACKING_PAGE_WEBVIEW, needs: ['token', 'id'] },
  {
    route: 'external-report',
    screen: RouteNames.HEALTH_PROFILE_LOADING_SCREEN,
    needs: ['report_id', 'customer_id'],
  },
]

const routeTo = (
  route: string,
  screen: RouteName,
  values: unknown[],
  params: DeeplinkPayload,
): DeeplinkRoute => ({
  route,
  link: URL_SCHEME + [route, ...values].join('/'),
  screen,
  params,
  loginRequired: true,
  action: NAVIGATION_TYPES.NAVIGATE,
})

export const defaultRoute = routeTo('home', RouteNames.HOME, [], {})

/** Finds the screen that a link means. If the link has no row above, or lacks a value, it leads home. */
export function resolveDeeplink(payload: DeeplinkPayload): DeeplinkRoute {
  const row = ROUTES.find(({ route }) => route === payload.ROUTE)
  const isComplete = row?.needs.every(name => (payload[name] ?? '') !== '')
  if (!row || !isComplete || payload.ACTION !== NAVIGATION_TYPES.NAVIGATE) return defaultRoute
  if (row.screen === RouteNames.OPEN_LINK && !isWebPage(payload.link)) return defaultRoute
  const values = row.needs.map(name => payload[name])
  return routeTo(row.route, row.screen, values, payload)
}
