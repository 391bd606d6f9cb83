import { CommonActions, StackActions } from '@react-navigation/native'
import { showErrorToast, Toast, type ToastMessage } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames, type RouteName } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { closeScreen, exchangeScreens, type NewScreen, type OpenScreen } from '@/core/navigation/stackChanges'
import type { PrescriptionFormData } from '@/features/health-uploads/photoRouteParams'

/** The screens that lead to an upload, in any number and order. */
const STEPS: readonly RouteName[] = [
  RouteNames.HEALTH_PROFILE_CAMERA_SCREEN,
  RouteNames.HEALTH_PROFILE_CAMERA_PREVIEW_SCREEN,
  RouteNames.HEALTH_PROFILE_REPORT_UPLOAD_SCREEN,
  RouteNames.HEALTH_PROFILE_PRESCRIPTION_UPLOAD_SCREEN,
]
const isStep = ({ name }: OpenScreen) => STEPS.some(step => step === name)

/** The screens up to the nearest member's page. If none is open, up to the one where the upload began. */
function withoutSteps(screens: OpenScreen[]): OpenScreen[] {
  const page = screens.findLastIndex(({ name }) => name === RouteNames.HEALTH_PROFILE_PAGE)
  return screens.slice(0, 1 + (page < 0 ? screens.findLastIndex(screen => !isStep(screen)) : page))
}

/** The screens that show lost photos again. The steps below them lead to another upload. */
const reopened = new Set<string>()

/** Gives these photos and entries to the steps that led to a screen, so that the customer finds them there again. */
export function handBack(screenKey: string, held: { images: string[]; formData?: PrescriptionFormData }) {
  if (reopened.has(screenKey)) return
  const screens = navigationRef.getRootState()?.routes ?? []
  const at = screens.findIndex(({ key }) => key === screenKey)
  const firstStep = 1 + screens.findLastIndex((screen, place) => place < at && !isStep(screen))
  const steps = at < 0 ? [] : screens.slice(firstStep, at)
  // A retake would put the next photo in the place of one that may have gone.
  const params = { ...held, index: undefined, mode: undefined }
  for (const { key } of steps) navigationRef.dispatch({ ...CommonActions.setParams(params), source: key })
}

/** Closes the previews directly below this one, which show only a part of its photos. */
export function closeOlderPreviews(screenKey: string): void {
  const screens = navigationRef.getRootState()?.routes ?? []
  let at = screens.findIndex(({ key }) => key === screenKey) - 1
  for (; screens[at]?.name === RouteNames.HEALTH_PROFILE_CAMERA_PREVIEW_SCREEN; at--)
    closeScreen(screens[at]!.key)
}

/** Closes all steps of an upload, and opens the waiting screen above the member's page. */
export const waitForReport = (screenKey: string, params: RouteParams['HealthProfileLoadingScreen']) =>
  exchangeScreens(screenKey, below => [
    ...withoutSteps(below),
    { name: RouteNames.HEALTH_PROFILE_LOADING_SCREEN, params },
  ])

/** Closes all steps of an upload, and opens the camera for its first photo. */
export const photographAnew = (screenKey: string, params: RouteParams['HealthProfileCameraScreen']) =>
  exchangeScreens(screenKey, below => {
    const name = RouteNames.HEALTH_PROFILE_CAMERA_SCREEN
    const kept = withoutSteps(below)
    // Phones have only one camera, so one that is open stays.
    const camera = below.find(screen => screen.name === name && !kept.includes(screen))
    return [...kept, camera ? { ...camera, params } : { name, params }]
  })

/** Closes all steps of an upload, and opens a new page in place of the member's page. */
export const returnToPage = (screenKey: string, params: RouteParams['HealthProfilePage']) =>
  exchangeScreens(screenKey, below => {
    const kept = withoutSteps(below)
    if (kept.at(-1)?.name === RouteNames.HEALTH_PROFILE_PAGE) kept.pop()
    return [...kept, { name: RouteNames.HEALTH_PROFILE_PAGE, params }]
  })

/** The screens of an upload pass on the same list. So two screens with this list belong to the same upload. */
const imagesOf = (screen?: { params?: object }) =>
  (screen?.params as { images?: string[] } | undefined)?.images

/**
 * Tells the customer that an upload has failed. If the customer has left the photos or the note, the message offers a
 * way back until they are on screen again. If they are still open, they are as the customer left them. `onEnd` is
 * called when nothing is offered any more. Returns a function that withdraws the offer.
 */
export function tellFailure(screenKey: string, text1: string, lost?: NewScreen, onEnd?: () => void) {
  const isOpenIn = (screen?: OpenScreen) => screen?.key === screenKey || imagesOf(screen) === imagesOf(lost)
  const isSeen = () => isOpenIn(navigationRef.getCurrentRoute() as OpenScreen | undefined)
  if (!lost || isSeen()) {
    onEnd?.()
    showErrorToast(text1)
    return
  }

  function show({ name, params }: NewScreen) {
    const screens = navigationRef.getRootState()?.routes ?? []
    const at = screens.findLastIndex(isOpenIn)
    if (at >= 0) return navigationRef.dispatch(StackActions.pop(screens.length - 1 - at))
    navigationRef.dispatch(StackActions.push(name, params))
    reopened.add(navigationRef.getRootState()?.routes.at(-1)?.key ?? '')
  }
  const withdraw = () => Toast.withdraw(offer)
  const stop = navigationRef.addListener('state', () => {
    if (isSeen()) withdraw()
  })
  const isNote = lost.name === RouteNames.HEALTH_PROFILE_SELF_NOTE_SCREEN
  const offer: ToastMessage = {
    type: 'tomatoToast',
    errorToast: true,
    position: 'bottom',
    text1,
    onPress: Toast.hide,
    onHide() {
      stop()
      onEnd?.()
    },
    action: { text: isNote ? 'Show note' : 'Show photos', onPress: () => show(lost) },
  }
  Toast.show(offer)
  return withdraw
}
