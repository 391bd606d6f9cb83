import { useEffect, useState } from 'react'
import { getShowReportTat } from '@/features/order-tracking/tracker/realtimeNodes'

const LONGEST_WAIT_MS = 3_000

/**
 * Whether the tracker shows when each report is due. undefined until that is known. If the app can't find out, the
 * tracker doesn't show it.
 */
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
