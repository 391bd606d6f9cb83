import { Provider } from 'react-redux'
import { AppRoot } from '@/app/AppRoot'
import { LocationProvider } from '@/app/start/LocationProvider'
import { mainStore } from '@/app/store'
import { RemoteConfigContextProvider } from '@/core/config/RemoteConfigContext'

/** The store begins with what was stored, so that no screen ever sees an earlier state. */
export const App = () => (
  <Provider store={mainStore}>
    <LocationProvider>
      <RemoteConfigContextProvider isEnabled>
        <AppRoot />
      </RemoteConfigContextProvider>
    </LocationProvider>
  </Provider>
)
