import type { AppThunk } from '@/core/store/state'
import type { CartItem } from '@/features/cart/cartItemsSlices'
import { addCartCheckup, addCartTest } from '@/features/cart/cartItemsSlices'
import { changeCart } from '@/features/cart/cartOperations'
import { selectIsInCart } from '@/features/cart/cartSelectors'
import { renewPrices } from '@/features/cart/repricing/reconcileData'

let areCardsOld = false
/** Call this when products may stay on screen with old prices. From then on, the cart is priced again after each of them. */
export const doubtShownPrices = () => void (areCardsOld = true)

type Toggle = {
  item: CartItem
  /** The patient for whom the screen was opened. Without one, the change is for everybody in the cart. */
  memberId?: string
  /** Called in the next frame, after the toast and the lead, to send the screen's own events. */
  onChanged?: (wasAdded: boolean) => void
}

/** A tap on a product's button: adds the item, or removes it when it is there. */
export const toggleCartItem =
  ({ item, memberId, onChanged }: Toggle): AppThunk =>
  (dispatch, getState) => {
    const isAdding = !selectIsInCart(getState(), item.type, item.id, memberId)
    dispatch(changeCart(isAdding ? 'add' : 'remove', item, memberId))
    if (isAdding) dispatch(item.type === 'test' ? addCartTest(item) : addCartCheckup(item))
    if (isAdding && areCardsOld) dispatch(renewPrices())
    if (onChanged) requestAnimationFrame(() => onChanged(isAdding))
  }
