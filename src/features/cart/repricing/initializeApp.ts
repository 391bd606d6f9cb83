import { reconcileData } from '@/features/cart/repricing/reconcileData'

/** All that the cart needs when a city becomes known, at the start and at each change. */
export const initializeApp = (cityCode: string) => reconcileData(cityCode)
