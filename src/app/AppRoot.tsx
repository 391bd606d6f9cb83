import { useEffect } from 'react'
import { Services } from '@/analytics/services/Services'
import { DeeplinkProvider } from '@/app/links/DeeplinkProvider'
import { Router } from '@/app/Router'
import { installWaitingUpdate } from '@/app/start/installWaitingUpdate'
import { mainStore } from '@/app/store'
import { logoutUser, setNetworkError, userSaveTokensAndLoginFirebase } from '@/core/auth/authSlice'
import { initApiClient } from '@/core/http/apiClient'
import { ReasonsProvider } from '@/features/order-tracking/ReasonsProvider'
import { appState } from '@/platform/device/appState'
import { splash } from '@/platform/start/splash'
import { showSystemSigns } from '@/ui/bars/systemSigns'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'

// This must run before the first request. The clients use the store to renew tokens and to report lost connections.
initApiClient(mainStore, userSaveTokensAndLoginFirebase, logoutUser, setNetworkError)

export function AppRoot() {
  useEffect(() => splash.hide(), [])
  useEffect(showSystemSigns, [])
  useEffect(watchReturns, [])
  return (
    <DeeplinkProvider>
      <ReasonsProvider>
        <Router />
      </ReasonsProvider>
      <ErrorBoundary place="Services">
        <Services />
      </ErrorBoundary>
    </DeeplinkProvider>
  )
}

/** Looks for an update of the app each time the customer comes back to it. */
function watchReturns() {
  let lastState = appState.current()
  return appState.onChange(state => {
    if (lastState !== 'active' && state === 'active') void installWaitingUpdate('nextResume')
    lastState = state
  })
}
