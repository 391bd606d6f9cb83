/*
 * Shows a carousel of other products whose buttons put them into the cart and take them out again.
 * cardOf maps a product to what its card shows, and toggle turns a tap into a cart record,
 * dispatches it and reports the outcome as an event. The route supplies the page's name for the
 * event and, if the page is open for one member, that member's id.
 */
import { useRoute } from '@react-navigation/native'
import { StyleSheet } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { useAppDispatch } from '@/core/store/state'
import { cartIdOf, productCheckupSerializer, productTestSerializer } from '@/features/cart/cartRecords'
import { toggleCartItem } from '@/features/cart/toggleCartItem'
import type {
  BookedProduct,
  BookedProductsData,
} from '@/features/product-page/bottom-fold/asBottomFoldSection'
import type { ProductRoute } from '@/features/product-page/productRouteParams'
import type { CartCardItem } from '@/features/product-sections/card/ProductCard'
import { ADD_TO_CART, REMOVE_FROM_CART } from '@/features/product-sections/card/productCardItem'
import { BannerCarousel } from '@/features/product-sections/carousel/BannerCarousel'
import { V } from '@/ui/scale'

export function UserBookedProductCarousel({ data }: { data?: BookedProductsData }) {
  const dispatch = useAppDispatch()
  const { name: from, params } = useRoute<ProductRoute>()
  const memberId = params?.memberId

  function toggle(product: BookedProduct, index: number) {
    const { price, title, id, type } = product
    // Only tests and checkups have a serializer here, so a tap on another type ends without a
    // dispatch or an event.
    if (type !== 'test' && type !== 'checkup') return
    const item = type === 'test' ? productTestSerializer(product) : productCheckupSerializer(product)
    // The choice of event rests on what toggleCartItem reports, not on what the card showed at the
    // tap.
    const onChanged = (wasAdded: boolean) =>
      sendToAllServices(wasAdded ? EventNames.productAddToCart : EventNames.productRemoveFromCart, {
        productPrice: price,
        productName: title,
        productId: id,
        productType: type,
        index,
        from,
      })
    dispatch(toggleCartItem({ item, memberId, onChanged }))
  }

  return (
    <BannerCarousel
      type="normal"
      productPage
      SectionTitle="Users also booked"
      testCardWidgetData={(data?.products ?? []).map((product, index) => ({
        ...cardOf(product),
        memberId,
        // The index counts from 0 and goes into the event as the product's place.
        onTogglePress: () => toggle(product, index),
      }))}
      extraStylesParentContainer={styles.carousel}
    />
  )
}

function cardOf(product: BookedProduct): Omit<CartCardItem, 'onTogglePress'> {
  // The card gets one of two types, so whatever isn't a checkup is drawn as a test. The comparison
  // with `product.type` below tells a real test from the rest.
  const type = product.type === 'checkup' ? 'checkup' : 'test'
  // The reader has set this to the first price that is neither missing nor 0.
  const price = product.consumerPrice
  // A discount of 0 counts as none. With prices of 300 and 600 and a discount of 50, the card gets
  // a `price` of 600 and a `discountedPrice` of 300. Without the discount both are 300.
  const discounted = Boolean(product.discount)
  return {
    type,
    // A product that is neither a test nor a checkup can't be in the cart.
    cartId: type === product.type ? cartIdOf(type, product) : '',
    title: product.name,
    price: discounted ? (product.strikeOffPrice ?? price) : price,
    discounted,
    discountedPrice: price,
    discountPercentage: product.discount,
    activeButtonText: ADD_TO_CART,
    inActiveButtonText: REMOVE_FROM_CART,
  }
}

const styles = StyleSheet.create({ carousel: { paddingVertical: V(24) } })
