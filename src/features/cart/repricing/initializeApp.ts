import { reconcileData } from '@/features/cart/repricing/reconcileData'

/** Updates the cart when a city becomes known, at the start and at each change. */
export const initializeApp = (cityCode: string) => reconcileData(cityCode)
