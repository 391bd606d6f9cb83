import type { Store } from '@reduxjs/toolkit'
import { PENDING } from '@/core/store/requestStatus'
import type { RootState } from '@/core/store/state'
import { didItemsGotRemoved } from '@/features/cart/cartSelectors'

/**
 * Waits for the prices of an address's city, and says whether that city offers all that was in the cart. While the prices
 * can't be had, it counts as kept: the order summary asks for them again.
 */
export const isCartKept = (store: Pick<Store<RootState>, 'getState' | 'subscribe'>) =>
  new Promise<boolean>(resolve => {
    const stop = store.subscribe(look)
    function look() {
      const state = store.getState()
      if (state.newCart.loadingStatus === PENDING) return
      stop()
      resolve(!didItemsGotRemoved(state))
    }
    look()
  })
