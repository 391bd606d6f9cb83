import { useSyncExternalStore } from 'react'
import { navigationRef } from '@/core/navigation/navigationRef'

/** For useSyncExternalStore: calls back when another screen may have come to the front. */
export const followScreens = (onChange: () => void) => navigationRef.addListener('state', onChange)

function currentName(): string {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined
  return state?.routes[state.index]?.name ?? ''
}

/** The screen on top of the root stack. For all screens within the tabs, that is the tabs' container. */
export const useRootRouteName = () => useSyncExternalStore(followScreens, currentName)

/** Of the screen or tab in front, even before it is drawn. */
export const currentScreenKey = () =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined

/** Changes whenever another screen or tab has come to the front. */
export const useCurrentScreenKey = () => useSyncExternalStore(followScreens, currentScreenKey)
