import { mainStore, startStore } from '@/app/store'
import { logoutUser, setNetworkError, userSaveTokensAndLoginFirebase } from '@/core/auth/authSlice'
import { initApiClient } from '@/core/http/apiClient'
import { provideStore } from '@/core/store/storeAccess'
import { fastStore } from '@/platform/storage/fastStore'

/** The app's own store, as at the first start after an installation. */
export function freshStore() {
  Object.keys(mainStore.getState()).forEach(sliceName => fastStore.remove(sliceName))
  return restartedStore()
}

/** The same at any later start, with what was kept. */
export function restartedStore() {
  const { store } = startStore()
  provideStore(store)
  initApiClient(store, userSaveTokensAndLoginFirebase, logoutUser, setNetworkError)
  return store
}
