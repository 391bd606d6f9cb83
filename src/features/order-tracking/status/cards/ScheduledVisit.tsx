/*
 * Turns an order into the props of the collection card: it formats the confirmed time and works
 * out whether the visit can still be changed. Both come from the same time, so the card can't show
 * one visit and judge another.
 */
import { useSyncExternalStore } from 'react'
import type { RecordId } from '@/core/api/customerRecords'
import type { OrderRecord } from '@/core/api/orderRecords'
import { shouldAllowEditingOrder } from '@/core/dates/dateTimeUtils'
import { CollectionScheduled } from '@/features/order-tracking/status/cards/CollectionScheduled'
import { stepTime } from '@/features/order-tracking/status/orderTimes'

type ScheduledVisitProps = {
  order: OrderRecord
  id: RecordId
  onCancelOrder: () => void
  onRescheduleOrder: () => void
}

export function ScheduledVisit({ order, id, onCancelOrder, onRescheduleOrder }: ScheduledVisitProps) {
  // Only the first collection counts. Without a confirmed time the text is empty and the order
  // isn't editable.
  const time = order.collection_time?.[0]?.confirmed_collection_time
  return (
    <CollectionScheduled
      time={stepTime(time)}
      shouldAllowEditing={useIsEditable(time)}
      hasMultipleCollections={order.has_multiple_collections}
      id={id}
      onCancel={onCancelOrder}
      onReschedule={onRescheduleOrder}
    />
  )
}

/** Asks the clock each time the order is drawn. The React Compiler would remember the result of a plain call. */
const useIsEditable = (time?: string) =>
  useSyncExternalStore(
    () => () => undefined,
    () => Boolean(time && shouldAllowEditingOrder(time)),
  )
