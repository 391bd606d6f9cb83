import { useEffect, useRef, useSyncExternalStore } from 'react'
import { hideSnackbar, showSnackbar, type Snackbar } from '@/core/messages/snackbar'
import { followScreens } from '@/core/navigation/useRootRouteName'
import { getDeeperRoute } from '@/ui/sheets/deeperRoute'
import { ErrorBottomSheet } from '@/ui/sheets/ErrorBottomSheet'
import { areSheetsLoaded } from '@/ui/sheets/sheetLibrary'
import { useConnectivity } from '@/ui/sheets/useConnectivity'
import { useNetworkError } from '@/ui/sheets/useNetworkError'

const snackbar = { textColor: '#fff', fontFamily: 'Montserrat-Medium' } satisfies Partial<Snackbar>
const dismiss = { text: 'Dismiss', textColor: '#fff' }

const OFFLINE: Snackbar = {
  ...snackbar,
  text: 'You are not connected to internet.',
  duration: 'indefinite',
  backgroundColor: '#E60709',
  action: dismiss,
}
const BACK_ONLINE: Snackbar = {
  ...snackbar,
  text: 'You are back online.',
  duration: 'long',
  backgroundColor: '#01B37A',
  action: dismiss,
}

/**
 * Tells the customer that the connection is gone: by a snackbar on the first screen, by a sheet on deeper ones. A sheet
 * whose code is not there yet can't be fetched any more.
 */
export function NetworkError() {
  const isConnected = useConnectivity()
  const wasTold = useRef(false)
  const deeperRoute = useSyncExternalStore(followScreens, getDeeperRoute)
  // The sheet's own, slower view of the connection must not open it after the connection has come back.
  const { offlineErrorBottomSheetProps } = useNetworkError({ route: isConnected ? undefined : deeperRoute })
  const isToldByBar = deeperRoute === undefined || !areSheetsLoaded()

  useEffect(() => {
    const isLost = isConnected === false
    if (isLost && isToldByBar) showSnackbar(OFFLINE)
    // The sheet that opens now says the same.
    else if (isLost && wasTold.current) hideSnackbar()
    else if (wasTold.current) showSnackbar(BACK_ONLINE)
    wasTold.current = isLost && isToldByBar
  }, [isConnected, isToldByBar])

  return <ErrorBottomSheet {...offlineErrorBottomSheetProps} />
}
