import type { Store } from '@reduxjs/toolkit'
import { PENDING } from '@/core/store/requestStatus'
import type { RootState } from '@/core/store/state'
import { didItemsGotRemoved } from '@/features/cart/cartSelectors'

/**
 * Waits for the prices of an address's city. Resolves to true if that city offers everything in the cart. If the prices
 * can't be fetched, it also resolves to true, since the order summary asks for them again.
 */
export const isCartKept = (store: Pick<Store<RootState>, 'getState' | 'subscribe'>) =>
  new Promise<boolean>(resolve => {
    const stop = store.subscribe(look)
    function look() {
      const state = store.getState()
      if (state.newCart.loadingStatus === PENDING) return
      stop()
      // What the same city has stopped offering is told later.
      resolve(!didItemsGotRemoved(state) || Boolean(state.newCart.removedItems.isSameCity))
    }
    look()
  })
