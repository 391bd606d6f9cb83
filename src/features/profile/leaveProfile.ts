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
 * For a sheet of Profile: opens a screen in Profile's place, which comes back as a new Profile. Replacing the tab would
 * take all tabs away, so there the sheet closes, and the screen opens above the tabs.
 */
export function useLeaveProfile(sheet: SheetRef) {
  const isTab = useIsTab()
  return <Name extends RouteName>(name: Name, params: RouteParams[Name]) => {
    if (isTab) sheet.current?.close()
    // Unlike push, a double tap opens it once.
    navigationRef.dispatch((isTab ? CommonActions.navigate : StackActions.replace)(name, params))
  }
}
