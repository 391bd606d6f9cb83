import type { RouteName } from '@/core/navigation/routeNames'

declare module '@/core/navigation/routes' {
  interface Routes {
    /** A new address leads back here. */
    Profile: { fromScreen?: RouteName } | undefined
    HealthProfileSettingsScreen: undefined
    GeneralProfileView: undefined
    /** Opened from "Profile" it leads back there, otherwise to the view. */
    GeneralProfileEdit: { from?: RouteName } | undefined
    /** `relative` is the member as JSON; without one a new member is added. */
    FamilyMemberEdit: { relative?: string } | undefined
    DeleteAccount: undefined
    Addresses: { fromScreen?: RouteName } | undefined
  }
}
