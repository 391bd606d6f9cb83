import type { AppThunk } from '@/core/store/state'
import type { CartAddress } from '@/features/cart/funnelChoices'
import { updateLead } from '@/features/cart/lead/updateLead'
import { addCartAddress } from '@/features/cart/newCartSlice'

/** An empty record leaves the cart without an address. */
export const selectAddress =
  (address: CartAddress): AppThunk =>
  dispatch => {
    dispatch(addCartAddress({ address }))
    dispatch(updateLead())
  }
