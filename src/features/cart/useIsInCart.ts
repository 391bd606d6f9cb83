import { useAppSelector } from '@/core/store/state'
import type { ItemType } from '@/features/cart/cartItemsSlices'
import { selectIsInCart } from '@/features/cart/cartSelectors'

/** One answer for one card, so that a change of the cart redraws no other. */
export const useIsInCart = (type: ItemType, cartId: string, memberId?: string): boolean =>
  useAppSelector(state => selectIsInCart(state, type, cartId, memberId))
