import { CommonActions, StackActions, useNavigation } from '@react-navigation/native'
import type { RefObject } from 'react'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteName } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

export type SheetRef = RefObject<SheetMethods | null>

/** Whether Profile is shown as one of the tabs, and not as a screen of its own. */
export function useIsTab(): boolean {
  return useNavigation().getState()?.type === 'tab'
}

/**
 * Opens a screen from a sheet of Profile. The screen replaces Profile, and a new Profile opens later. If Profile is one
 * of the tabs, that would remove all tabs. So the sheet closes there, and the screen opens above the tabs.
 */
export function useLeaveProfile(sheet: SheetRef) {
  const isTab = useIsTab()
  return <Name extends RouteName>(name: Name, params: RouteParams[Name]) => {
    if (isTab) sheet.current?.close()
    // Unlike `push`, this opens the screen only once after a double tap.
    navigationRef.dispatch((isTab ? CommonActions.navigate : StackActions.replace)(name, params))
  }
}
