import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { RouteName } from '@/core/navigation/routeNames'

declare module '@/core/navigation/routes' {
  interface Routes {
    /** Without `userId` a new member is added. */
    HealthProfileEditMemberScreen:
      { userId?: RecordId; customer?: CustomerRelation; from?: RouteName } | undefined
  }
}
