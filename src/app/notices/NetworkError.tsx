import { useEffect, useRef, useSyncExternalStore } from 'react'
import { connectionReturns } from '@/core/http/connectionReturns'
import { hideSnackbar, showSnackbar, type Snackbar } from '@/core/messages/snackbar'
import { followScreens } from '@/core/navigation/useRootRouteName'
import { retryFailedLoads } from '@/ui/failures/failedLoads'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { getDeeperRoute } from '@/ui/sheets/error/deeperRoute'
import { ErrorBottomSheet } from '@/ui/sheets/error/ErrorBottomSheet'
import { useNetworkError } from '@/ui/sheets/error/useNetworkError'
import { loadSheets, useAreSheetsLoaded } from '@/ui/sheets/sheetLibrary'
import { useConnectivity } from '@/ui/useConnectivity'

const snackbar = { textColor: Colors.white, fontFamily: Fonts.montserratMedium } satisfies Partial<Snackbar>
const dismiss = { text: 'Dismiss', textColor: Colors.white }

const OFFLINE: Snackbar = {
  ...snackbar,
  text: 'You are not connected to internet.',
  duration: 'indefinite',
  backgroundColor: Colors.scarlet,
  action: dismiss,
}
const BACK_ONLINE: Snackbar = {
  ...snackbar,
  text: 'You are back online.',
  duration: 'long',
  backgroundColor: Colors.green100,
  action: dismiss,
}

/**
 * Tells the customer that the connection is gone: by a snackbar on the first screen, by a sheet on all others. If the
 * sheet's code can't be fetched any more, the snackbar comes instead, at the same time as the sheet would.
 */
export function NetworkError() {
  const isConnected = useConnectivity()
  const wasTold = useRef(false)
  const deeperRoute = useSyncExternalStore(followScreens, getDeeperRoute)
  // `useNetworkError` notices late that the connection is back. The sheet must not open meanwhile.
  const { offlineErrorBottomSheetProps, isConnected: wasConnectedLately } = useNetworkError({
    route: isConnected ? undefined : deeperRoute,
  })
  const areSheetsLoaded = useAreSheetsLoaded()
  const isDeeper = deeperRoute !== undefined
  const isToldByBar = !isDeeper || (!areSheetsLoaded && wasConnectedLately === false)

  useEffect(() => {
    // On phones the code is in the app, so this works offline, too.
    if (isConnected === false && isDeeper) loadSheets().catch(() => undefined)
  }, [isConnected, isDeeper])

  useEffect(() => {
    const isLost = isConnected === false
    if (isLost && isToldByBar) showSnackbar(OFFLINE)
    // The sheet opens now, and says the same.
    else if (isLost && wasTold.current) hideSnackbar()
    else if (wasTold.current) showSnackbar(BACK_ONLINE)
    wasTold.current = isLost && isToldByBar
  }, [isConnected, isToldByBar])

  // The customer may have pressed "Try again" on the sheet too early, and not every screen has a button for that.
  useEffect(() => connectionReturns.subscribe(retryFailedLoads), [])

  return <ErrorBottomSheet {...offlineErrorBottomSheetProps} />
}
