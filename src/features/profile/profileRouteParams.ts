import type { RouteName } from '@/core/navigation/routeNames'

declare module '@/core/navigation/routes' {
  interface Routes {
    /** `fromScreen` is given after an address was added. */
    Profile: { fromScreen?: RouteName } | undefined
    HealthProfileSettingsScreen: undefined
    GeneralProfileView: undefined
    /** Saving leads back to "Profile" if that is `from`, otherwise to the view. */
    GeneralProfileEdit: { from?: RouteName } | undefined
    /** `relative` is the member as JSON; without one a new member is added. */
    FamilyMemberEdit: { relative?: string } | undefined
    DeleteAccount: undefined
    InvoiceScreen: undefined
    Addresses: { fromScreen?: RouteName } | undefined
  }
}
