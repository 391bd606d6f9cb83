import { releaseSlots } from '@/core/orders/unLockSlotsAction'
import type { AppThunk } from '@/core/store/state'
import { recordsOf, setCartCheckups, setCartTests } from '@/features/cart/cartItemsSlices'
import { withoutIds } from '@/features/cart/idLists'
import { updateLead } from '@/features/cart/lead/updateLead'
import type { CartItemIds } from '@/features/cart/newCartSlice'
import { resetState, updateCart } from '@/features/cart/newCartSlice'
import type { SentOrder } from '@/features/cart/order/sentOrderSlice'
import { orderSettled } from '@/features/cart/order/sentOrderSlice'

/** The cart gets a refused order's slots back. If it has chosen others, the scheduler does. */
export const takeBackRefusedOrder =
  ({ slots }: SentOrder): AppThunk =>
  (dispatch, getState) => {
    dispatch(orderSettled())
    if (slots !== getState().newCart.slotDetails) releaseSlots(slots)
  }

/** Empties the cart but for what the customer has added since the order was sent. */
export const removeOrderedItems =
  (ordered: CartItemIds): AppThunk =>
  (dispatch, getState) => {
    const { newCart, cartTests, cartCheckups } = getState()
    const testIds = withoutIds(newCart.testIds, ordered.testIds)
    const checkupIds = withoutIds(newCart.checkupIds, ordered.checkupIds)
    dispatch(resetState())
    if (testIds.length + checkupIds.length === 0) return
    dispatch(setCartTests(recordsOf(testIds, cartTests.entities)))
    dispatch(setCartCheckups(recordsOf(checkupIds, cartCheckups.entities)))
    dispatch(updateCart({ testIds, checkupIds }))
    dispatch(updateLead())
  }
