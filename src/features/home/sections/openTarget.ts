import { CommonActions } from '@react-navigation/native'
import type { NavigationTarget } from '@/core/config/documents/pages/sectionConfig'
import { navigationRef } from '@/core/navigation/navigationRef'
import { RouteNames } from '@/core/navigation/routeNames'
import { redirectToWhatsapp } from '@/core/supportChat'

/** This isn't a screen: banners open the support chat with this name. */
const SUPPORT_CHAT = 'WhatsApp'

/** Opens the target that a document names. If the app doesn't have the route, nothing happens. */
export function openTarget({ route, params }: NavigationTarget = {}): void {
  const name = Object.values(RouteNames).find(known => known === route)
  if (name) navigationRef.dispatch(CommonActions.navigate(name, params))
}

/** A tap on a banner. */
export function handlePlaceHolderOnPress(target: NavigationTarget | undefined, userName: string): void {
  if (target?.route === SUPPORT_CHAT) redirectToWhatsapp(`Hi, this is ${userName}`)
  else openTarget(target)
}

/** A banner's words are part of its picture, so a screen reader is told where it leads. */
export function describeTarget({ route, params }: NavigationTarget = {}): string {
  if (route === SUPPORT_CHAT) return 'Banner: chat with us'
  if (route === RouteNames.SEARCH) return 'Banner: find tests and checkups'
  if (route === RouteNames.OPEN_LINK) return 'Banner: read more on our web site'
  if (route === RouteNames.ORDER_TRACKER) return `Banner: follow order ${String(params?.id)}`
  if (params?.type === 'test' || params?.type === 'checkup') return `Banner: see the ${params.type}`
  return 'Banner'
}
