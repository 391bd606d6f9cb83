import { useAppSelector } from '@/core/store/state'
import type { ItemType } from '@/features/cart/cartItemsSlices'
import { selectIsInCart } from '@/features/cart/cartSelectors'

/** Reads one item only, so that a change of the cart redraws no other card. */
export const useIsInCart = (type: ItemType, cartId: string, memberId?: string): boolean =>
  useAppSelector(state => selectIsInCart(state, type, cartId, memberId))
