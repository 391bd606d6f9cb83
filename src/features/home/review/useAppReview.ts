import { useEffect, useEffectEvent, useState } from 'react'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { ActiveOrder } from '@/core/api/customerRecords'
import type { AppRatingData } from '@/core/config/documents/pages/pageConfig'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { whileWanted } from '@/core/whileWanted'
import {
  resetFeedbackError,
  resetFeedbackSuccess,
  setAppRated,
  submitFeedback,
} from '@/features/home/review/appRatingSlice'
import { findOrderToReview } from '@/features/home/review/reviewRules'
import { inAppReview } from '@/platform/outside/inAppReview'

/** The document names the events. One that it leaves out is not sent. */
export function sendReviewEvent(name: string | undefined): void {
  if (name) MixpanelInstanceEvent(name)
}

/** Checks the customer's orders each time they change. Calls `onDue` when the app should ask about one of them. */
export function useAppReview(data: AppRatingData | undefined, onDue: () => void) {
  const dispatch = useAppDispatch()
  const activeOrders = useAppSelector(state => state.user.activeOrders)
  const [completedOrderDetails, setCompletedOrder] = useState<ActiveOrder>()
  const { showAfterDays, remindMeAfterDays, events } = data ?? {}
  const shownEvent = events?.review_modal_shown

  const show = useEffectEvent(onDue)
  useEffect(() => {
    const order = findOrderToReview(activeOrders, new Date(), showAfterDays)
    if (!order) return
    return whileWanted(inAppReview.isAvailable(), isAvailable => {
      if (!isAvailable) return
      setCompletedOrder(order)
      sendReviewEvent(shownEvent)
      show()
    })
  }, [activeOrders, showAfterDays, shownEvent])

  return {
    async rateApp() {
      if (await inAppReview.request()) dispatch(setAppRated(true))
    },

    /** Never rejects. The customer doesn't hear of a failure, and is asked again another time. */
    async sendFeedback(feedback_reason: string) {
      const apiPayload = { request_id: String(completedOrderDetails?.id ?? 'N/A App'), feedback_reason }
      const outcome = await dispatch(submitFeedback({ apiPayload, additionalPayload: { remindMeAfterDays } }))
      if (submitFeedback.fulfilled.match(outcome) && outcome.payload?.result === 'accepted') {
        sendReviewEvent(events?.review_modal_user_submitted_feedback)
        dispatch(resetFeedbackSuccess())
      } else dispatch(resetFeedbackError())
    },
  }
}
