/*
 * Builds the Redux store as the module loads, from one map of reducers that is also passed to the
 * code that restores and persists slices. Actions pass the session follower and the listeners
 * before the default middleware, and the API middlewares come last. The listeners for the cart and
 * for logout are registered once the store exists, and persistence starts after them. The finished
 * store is then handed to the store access module.
 */
import type { Reducer } from '@reduxjs/toolkit'
import { combineReducers, configureStore, createListenerMiddleware } from '@reduxjs/toolkit'
import { deeplinkingReducer } from '@/analytics/deeplinks/deeplinkingSlice'
import { TrackingServiceInstance } from '@/analytics/services/trackingService'
import { productApi } from '@/core/api/productApi'
import { testsCheckupsSearchApi } from '@/core/api/testsCheckupsSearchApi'
import { testsCheckupsTaggingApi } from '@/core/api/testsCheckupsTaggingApi'
import { authReducer, logoutUser } from '@/core/auth/authSlice'
import { locationReducer } from '@/core/location/locationSlice'
import { Toast } from '@/core/messages/toast'
import { generalReducer } from '@/core/store/generalSlice'
import { persistChanges, restoreSlices } from '@/core/store/persistSlice'
import { followSessions } from '@/core/store/session'
import type { AppDispatch, RootState } from '@/core/store/state'
import { provideStore } from '@/core/store/storeAccess'
import { updateSlice } from '@/core/update/over-the-air/updateSlice'
import { userReducer } from '@/core/user/userSlice'
import { cartCheckupsReducer, cartTestsReducer } from '@/features/cart/cartItemsSlices'
import { followNeighbours } from '@/features/cart/followNeighbours'
import { appLeadsReducer } from '@/features/cart/lead/appLeadsSlice'
import { leadApi } from '@/features/cart/lead/leadApi'
import { newCartReducer } from '@/features/cart/newCartSlice'
import { sentOrderReducer } from '@/features/cart/order/sentOrderSlice'
import { patientsReducer } from '@/features/cart/patients/patientsSlice'
import { releaseLeftSlots } from '@/features/cart/slots/leftSlots'
import { searchReducer } from '@/features/catalogue/searchSlice'
import { appRatingReducer } from '@/features/home/review/appRatingSlice'
import { slowStore } from '@/platform/storage/slowStore'

/**
 * The key of each API has to equal its `reducerPath`, because RTK Query looks for its cache in the
 * state under that name. The `satisfies` check rejects a missing or unknown slice.
 */
const reducers = {
  auth: authReducer,
  user: userReducer,
  location: locationReducer,
  search: searchReducer,
  update: updateSlice.reducer,
  deeplinking: deeplinkingReducer,
  appRating: appRatingReducer,
  general: generalReducer,
  appLeads: appLeadsReducer,
  newCart: newCartReducer,
  sentOrder: sentOrderReducer,
  cartTests: cartTestsReducer,
  cartCheckups: cartCheckupsReducer,
  patients: patientsReducer,
  testsCheckupsTaggingApi: testsCheckupsTaggingApi.reducer,
  testsCheckupsSearchApi: testsCheckupsSearchApi.reducer,
  productApi: productApi.reducer,
  leadApi: leadApi.reducer,
} satisfies { [Name in keyof RootState]: Reducer<RootState[Name]> }

/** Their answers depend on the customer. */
const customerCaches = [testsCheckupsSearchApi, leadApi]

/** Makes the store for a start of the app. The stored data is in it from the beginning. */
export function startStore() {
  const listeners = createListenerMiddleware<RootState, AppDispatch>()
  const store = configureStore({
    reducer: combineReducers(reducers),
    preloadedState: restoreSlices(reducers),
    devTools: false,
    // An API needs its middleware here as well as its reducer above: without it, unused answers
    // would not expire and invalidated ones would not be fetched again.
    middleware: getDefault =>
      getDefault({ immutableCheck: false, serializableCheck: false, actionCreatorCheck: false })
        .prepend(followSessions, listeners.middleware)
        .concat(
          testsCheckupsTaggingApi.middleware,
          testsCheckupsSearchApi.middleware,
          productApi.middleware,
          leadApi.middleware,
        ),
    // Actions marked for batching still reach the reducers at once. Only the notice to subscribers
    // waits for the end of the current tick, so several such actions in a row cause one notice.
    enhancers: getDefault => getDefault({ autoBatch: { type: 'tick' } }),
  })
  followNeighbours(listeners.startListening)
  releaseLeftSlots(listeners.startListening)
  listeners.startListening({
    actionCreator: logoutUser,
    // The effect runs after the reducers have handled the logout, so `getOriginalState` is needed
    // to see the state before it. It throws when called after an `await`, so keep that check
    // synchronous.
    effect(_, { dispatch, getOriginalState }) {
      // The welcome screen logs out, too. If nobody was signed in, the visitor stays the same one for analytics.
      if (getOriginalState().auth.isLoggedIn) TrackingServiceInstance.reset()
      // A toast may offer the last customer's photos.
      Toast.hideAll()
      // The tagging and product APIs keep their caches through a logout.
      customerCaches.forEach(api => dispatch(api.util.resetApiState()))
      // The slow store holds only this customer's habits and photos.
      slowStore.clear().catch(() => undefined)
    },
  })
  return { store, persister: persistChanges(store, reducers) }
}

// The app doesn't use `persister` at present.
export const { store: mainStore, persister } = startStore()
provideStore(mainStore)
