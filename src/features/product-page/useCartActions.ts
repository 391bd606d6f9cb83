import { CommonActions, useNavigation, type NavigationState } from '@react-navigation/native'
import { appsFlyerEventNames } from '@/analytics/services/appsFlyer'
import { RouteNames } from '@/core/navigation/routeNames'
import { useAppDispatch, useAppSelector } from '@/core/store/state'
import { currentState } from '@/core/store/storeAccess'
import type { CartItem } from '@/features/cart/cartItemsSlices'
import { productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'
import { selectIsInCart } from '@/features/cart/cartSelectors'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import { reportAddition, sendAnalytics, type PageKind } from '@/features/product-page/pageEvents'
import type { PageProduct } from '@/features/product-page/productPageData'
import type { ProductPageParams, ProductRoute } from '@/features/product-page/productRouteParams'

export type CartActions = ReturnType<typeof useCartActions>

/** How both layouts put their product into the cart: for everybody, or only for the member in the route. */
export function useCartActions(route: ProductRoute, product: PageProduct, pageKind: PageKind) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const { memberId, ...address } = route.params ?? {}
  const shown = cartItemOf(product, address)
  const isProductPartOfCart = useAppSelector(
    state => shown !== undefined && selectIsInCart(state, shown.type, shown.id, memberId),
  )

  function isBookedFromProductPage() {
    const item = cartItemOf(product, address)
    // Asks the store, since the second of two quick taps comes before the page is drawn again.
    if (!item || selectIsInCart(currentState(), item.type, item.id, memberId)) return
    dispatch(toggleCartItem({ item, memberId }))
    reportAddition(item.type, product, pageKind)
  }

  function onSubmitButtonPress() {
    if (!shown) return
    isBookedFromProductPage()
    sendAnalytics(appsFlyerEventNames.productPageBookNow)
  }

  function isBookedFromProductPageFromMembersCart() {
    if (memberId) isBookedFromProductPage()
    navigation.dispatch(backToMembers(memberId))
  }

  return { isProductPartOfCart, onSubmitButtonPress, isBookedFromProductPageFromMembersCart }
}

/**
 * If the public id is missing, the route's id is used. Without an id, the item would get lost when the cart is priced
 * again.
 */
function cartItemOf(product: PageProduct, { type, productId }: ProductPageParams): CartItem | undefined {
  const { id, masterTestId, masterPackageId, velzinTestId, velzinPackageId } = product
  // If the product has no price of its own, the booking bar shows the full price, and the cart must use the same.
  const consumerPrice = product.consumerPrice || product.strikeOffPrice || product.totalTestsPrice
  if (type === 'test' && (masterTestId || id))
    return productTestSerializer({ ...product, consumerPrice, velzinTestId: velzinTestId || productId })
  if (type === 'checkup' && (masterPackageId || id))
    return productCheckupSerializer({
      ...product,
      consumerPrice,
      velzinPackageId: velzinPackageId || productId,
    })
  return undefined
}

/** Replaces this page and the search before it with the members' step, at this member's card. The tabs always stay. */
const backToMembers = (memberId?: string) => (stack: NavigationState) => {
  const below = stack.routes.slice(0, Math.max(stack.index - 1, 1))
  // The router gives the new route its key.
  const routes = [...below, { name: RouteNames.MEMBER_DETAILS, params: { memberId } }] as typeof below
  return CommonActions.reset({ ...stack, index: below.length, routes })
}
