/*
 * Gives a function that turns a catalogue product into the item a card draws, with working
 * buttons. The cart button dispatches a toggle of the product and hands over a callback for the
 * analytics event; the details button sends its event and then opens the product page. Events
 * carry the section, the product, its index and the current route.
 */
import { useNavigation, useRoute, type NavigationProp } from '@react-navigation/native'
import { EventNames, type EventName } from '@/analytics/eventNames'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppDispatch } from '@/core/store/state'
import { toCartItem } from '@/features/cart/cartRecords'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import { cardItemOf } from '@/features/product-sections/card/ProductCard'

/** Makes the cards of products, with the functions of their buttons. `origin` names a card's section, for events. */
export function useCardItems() {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const from = useRoute().name
  const searchVersion = useRemoteConfig().remoteConfig.SEARCH_PAGE_CONFIG?.searchVersion

  return (product: CatalogueProduct, index: number, origin: EventParameters) => {
    const { price, title, id, type } = product
    const about = { productPrice: price, productName: title, productId: id, productType: type, index, from }
    // In `send` these fields come after `origin` and before `more`, so on equal names the later
    // one wins.
    const send = (event: EventName, more?: EventParameters) =>
      sendToAllServices(event, { ...origin, ...about, ...more })
    // Passed as `onChanged` and not called on the press itself. Its argument chooses between the
    // added and the removed event.
    const sendProductCartEvent = (wasAdded: boolean) =>
      send(wasAdded ? EventNames.productAddToCart : EventNames.productRemoveFromCart, {
        isDravikEnabled: searchVersion,
      })
    return cardItemOf(product, {
      onTogglePress: () =>
        dispatch(toggleCartItem({ item: toCartItem(product), onChanged: sendProductCartEvent })),
      onViewDetailsPress() {
        send(EventNames.productPageView)
        // A checkup is opened by its package id, and a product of any other type by its test id.
        const productId = type === 'checkup' ? product.velzinPackageId : product.velzinTestId
        const params = { productId, type, bottomTabHidden: true }
        navigation.navigate(RouteNames.PRODUCT_DETAIL, params, { pop: false })
      },
    })
  }
}
