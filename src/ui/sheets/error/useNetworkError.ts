import { useEffect, useMemo } from 'react'
import { retryFailedLoads } from '@/ui/failures/failedLoads'
import type { ErrorSheetMessage } from '@/ui/sheets/error/ErrorBottomSheet'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/useNewOrderFunnelBottomSheets'
import { useConnectivity } from '@/ui/useConnectivity'
import { useSettledValue } from '@/ui/useSettledValue'

const OFFLINE = {
  title: 'No internet connection',
  description: 'Please check your network and try again!',
  ctaText: 'Try again',
  goOn: retryFailedLoads,
} satisfies ErrorSheetMessage

/** If the connection is lost for less than this, customers aren't disturbed. */
const SETTLE_MS = 1_000

/**
 * Whether the phone has been online or offline for a while, and the sheet that says so. If there is a route, the sheet
 * opens when the connection is gone. The caller has to draw the sheet.
 */
export function useNetworkError<Route extends object>({ route }: { route?: Route }) {
  const { errorBottomSheetProps: sheet } = useNewOrderFunnelBottomSheets()
  const isConnected = useSettledValue(useConnectivity(), SETTLE_MS)
  const { openBottomSheet } = sheet
  useEffect(() => {
    if (isConnected === false && route) openBottomSheet()
  }, [isConnected, route, openBottomSheet])

  const offlineErrorBottomSheetProps = useMemo(
    () => ({ ...sheet, ...OFFLINE, ...(route && { route }) }),
    [sheet, route],
  )
  return { offlineErrorBottomSheetProps, isConnected }
}
