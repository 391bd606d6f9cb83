import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import type { ProductRoute } from '@/features/product-page/productRouteParams'
import type { CartActions } from '@/features/product-page/useCartActions'

export type Prices = {
  /** The full price. */
  totalTestsPrice: number
  /** The price that the customer pays. */
  consumerPrice?: number
}

/** A bar must be the last view in a column that fills the screen. It keeps clear of the system's bar by itself. */
export type BookingBarProps = CartActions & Prices & { route: ProductRoute }

export const useHasBookingBar = () =>
  useRemoteConfig().remoteConfig.PRODUCT_DETAIL_CONFIG?.FloatingBookButton?.enable === true

export function buttonOf(bar: BookingBarProps) {
  if (!bar.route.params?.memberId) return { label: 'Add to Cart', onPress: bar.onSubmitButtonPress }
  return {
    label: bar.isProductPartOfCart ? 'Proceed' : 'Add to Cart',
    onPress: bar.isBookedFromProductPageFromMembersCart,
  }
}
