import { createNavigationContainerRef } from '@react-navigation/native'
import type { RouteParams } from '@/core/navigation/routes'

/** Navigation for code that is not a screen. Ready once the router shows its first screen. */
export const navigationRef = createNavigationContainerRef<RouteParams>()
