import { useEffect } from 'react'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'

/** Reports a page when it opens, not when the customer comes back to it. */
export function usePageVisit(pageName: string): void {
  useEffect(() => GlobalScreenTrackingServiceInstance(pageName), [pageName])
}
