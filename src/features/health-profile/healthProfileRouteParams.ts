import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { InvestigationEntry, OwnReport } from '@/core/api/health/healthProfileRecords'
import type { RouteName } from '@/core/navigation/routeNames'

declare module '@/core/navigation/routes' {
  interface Routes {
    HealthProfileIntroScreen: undefined
    HealthProfileMenuScreen: undefined
    /** With `recordView`, the page opens on the member's records. */
    HealthProfilePage: { customer?: CustomerRelation; recordView?: boolean } | undefined
    /** Without `userId`, the screen adds a new member. */
    HealthProfileEditMemberScreen:
      { userId?: RecordId; customer?: CustomerRelation; from?: RouteName } | undefined
    /** All measured values of one parameter. */
    HealthProfileInvestigationDetailScreen: {
      item: InvestigationEntry
      reportDetails?: OwnReport[] | null
      customerRelationId?: RecordId
      isVisualizing?: boolean
    }
  }
}
