import { RouteNames, type RouteName } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { exchange, type OpenScreen } from '@/core/navigation/stackChanges'

/** They only lead to an upload, in any number and order. */
const STEPS: readonly RouteName[] = [
  RouteNames.HEALTH_PROFILE_CAMERA_SCREEN,
  RouteNames.HEALTH_PROFILE_CAMERA_PREVIEW_SCREEN,
  RouteNames.HEALTH_PROFILE_REPORT_UPLOAD_SCREEN,
  RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN,
]
const isStep = ({ name }: OpenScreen) => STEPS.some(step => step === name)

/** The screens up to the nearest member's page. Where none is open, up to the one from which the upload began. */
function withoutSteps(screens: OpenScreen[]): OpenScreen[] {
  const page = screens.findLastIndex(({ name }) => name === RouteNames.HEALTH_PROFILE_PAGE)
  return screens.slice(0, 1 + (page < 0 ? screens.findLastIndex(screen => !isStep(screen)) : page))
}

/** Closes all steps of an upload, and puts the wait for a report above the member's page. */
export const waitForReport = (screenKey: string, params: RouteParams['HealthProfileLoadingScreen']) =>
  exchange(screenKey, below => [
    ...withoutSteps(below),
    { name: RouteNames.HEALTH_PROFILE_LOADING_SCREEN, params },
  ])

/** Closes all steps of an upload, and puts a new page in the place of the member's. */
export const returnToPage = (screenKey: string, params: RouteParams['HealthProfilePage']) =>
  exchange(screenKey, below => {
    const kept = withoutSteps(below)
    if (kept.at(-1)?.name === RouteNames.HEALTH_PROFILE_PAGE) kept.pop()
    return [...kept, { name: RouteNames.HEALTH_PROFILE_PAGE, params }]
  })
