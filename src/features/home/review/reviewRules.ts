import type { ActiveOrder } from '@/core/api/customerRecords'
import { timeDifference } from '@/core/dates/dateTimeUtils'
import type { RootState } from '@/core/store/state'

type Rating = Pick<RootState['appRating'], 'appRated' | 'remindMeDate'>

/**
 * The question never comes back after a rating. After feedback it may come back from a day before the reminder's date.
 */
export function isReviewDue({ appRated, remindMeDate }: Rating, now: Date): boolean {
  return !appRated && (timeDifference(remindMeDate, now)?.daysDifference ?? 0) < 1
}

/** Only customers who have ordered in the app, or were asked before, are asked for a review. */
export function selectIsReviewWanted({ appRating, user }: RootState): boolean {
  const hasOrdered = (user.order_count_data?.app_order_count ?? 0) > 0
  return (hasOrdered || appRating.remindMeDate !== null) && isReviewDue(appRating, new Date())
}

/** The first completed order, once it lies more than `showAfterDays` whole days back. */
export function findOrderToReview(
  orders: ActiveOrder[],
  now: Date,
  showAfterDays = -1,
): ActiveOrder | undefined {
  const order = orders.find(({ status }) => status === 'completed')
  const days = timeDifference(now, order?.completed_on)?.daysDifference
  return days !== undefined && days > showAfterDays ? order : undefined
}
