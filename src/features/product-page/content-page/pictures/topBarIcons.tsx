/*
 * Makes the top bar's cart icon with the shared `sign` helper.
 */
import { sign } from '@/ui/pictures/Sign'

export const CartIcon = sign('cart')
