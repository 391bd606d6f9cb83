import { mainStore, startStore } from '@/app/store'
import { productApi } from '@/core/api/productApi'
import { testsCheckupsSearchApi } from '@/core/api/testsCheckupsSearchApi'
import { testsCheckupsTaggingApi } from '@/core/api/testsCheckupsTaggingApi'
import { logoutUser, setNetworkError, userSaveTokensAndLoginFirebase } from '@/core/auth/authSlice'
import { initApiClient } from '@/core/http/apiClient'
import { provideStore } from '@/core/store/storeAccess'
import { LEFT_SLOTS_KEY } from '@/features/cart/slots/leftSlots'
import { fastStore } from '@/platform/storage/fastStore'

const started: (typeof mainStore)[] = []

// A cache keeps an unused answer for a minute, and its timer would keep Jest waiting as long.
afterAll(() => {
  for (const api of [productApi, testsCheckupsSearchApi, testsCheckupsTaggingApi])
    started.forEach(store => store.dispatch(api.util.resetApiState()))
})

/** The app's own store, as at the first start after an installation. */
export function freshStore() {
  const kept = [...Object.keys(mainStore.getState()), LEFT_SLOTS_KEY]
  kept.forEach(key => fastStore.remove(key))
  return restartedStore()
}

/** The store as at a later start, with what the last one has kept. */
export function restartedStore() {
  const { store } = startStore()
  started.push(store)
  provideStore(store)
  initApiClient(store, userSaveTokensAndLoginFirebase, logoutUser, setNetworkError)
  return store
}
