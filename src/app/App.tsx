/*
 * Puts the store, the location and the remote config around `AppRoot`, in that order, and one
 * error boundary around them all. A throw in a provider is therefore caught too, but the page
 * shown then stands outside the providers and can't use the store or the remote config.
 */
import { useEffect } from 'react'
import { Provider } from 'react-redux'
import { AppRoot } from '@/app/AppRoot'
import { LocationProvider } from '@/app/start/LocationProvider'
import { mainStore } from '@/app/store'
import { RemoteConfigContextProvider } from '@/core/config/RemoteConfigContext'
import { splash } from '@/platform/start/splash'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'
import { PageFailed } from '@/ui/failures/PageFailed'

export const App = () => (
  <ErrorBoundary place="App" fallback={retry => <AppFailed onRetry={retry} />}>
    <Provider store={mainStore}>
      <LocationProvider>
        <RemoteConfigContextProvider isEnabled>
          <AppRoot />
        </RemoteConfigContextProvider>
      </LocationProvider>
    </Provider>
  </ErrorBoundary>
)

function AppFailed({ onRetry }: { onRetry: () => void }) {
  // Usually `AppRoot` hides the splash screen, but the app may fail before that.
  useEffect(() => splash.hide(), [])
  return <PageFailed hasCrashed onRetry={onRetry} />
}
