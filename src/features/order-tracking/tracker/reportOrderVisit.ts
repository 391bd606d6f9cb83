import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { RecordId } from '@/core/api/customerRecords'
import type { OrderRecord } from '@/core/api/orderRecords'
import { navigationRef } from '@/core/navigation/navigationRef'

/** Sent whenever the order is shown again. */
export function reportOrderVisit(requestId: RecordId, order: OrderRecord) {
  const routes = navigationRef.getRootState()?.routes ?? []
  MixpanelInstanceEvent('Order Tracking Page Visited', {
    requestId,
    status: order.status,
    source: order.source,
    userType: order.other_source_meta?.user_type,
    previousPage: (routes.at(-2) ?? routes.at(-1))?.name ?? '',
  })
}
