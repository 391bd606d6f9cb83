import { useEffect, useState } from 'react'
import { getShowReportTat } from '@/features/order-tracking/tracker/realtimeNodes'

const LONGEST_WAIT_MS = 3_000

/** Whether the customer is told when each report is due. Nothing until that is known; who can't find out isn't told. */
export function useShowReportTat(): boolean | undefined {
  const [isShown, setShown] = useState<boolean>()
  useEffect(() => {
    const limit = setTimeout(() => setShown(false), LONGEST_WAIT_MS)
    getShowReportTat()
      .read()
      .then(
        ({ value }) => setShown(value === true),
        () => setShown(false),
      )
      .finally(() => clearTimeout(limit))
    return () => clearTimeout(limit)
  }, [])
  return isShown
}
