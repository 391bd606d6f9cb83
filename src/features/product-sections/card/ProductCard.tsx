import type { CatalogueProduct, ProductType } from '@/core/catalogue/catalogueProduct'
import { cartIdOf } from '@/features/cart/cartRecords'
import { useIsInCart } from '@/features/cart/useIsInCart'
import {
  ADD_TO_CART,
  REMOVE_FROM_CART,
  type ProductCardItem,
} from '@/features/product-sections/card/productCardItem'
import { ProductPageTestCardWidget } from '@/features/product-sections/card/ProductPageTestCardWidget'
import { TestCardWidget } from '@/features/product-sections/card/TestCardWidget'
import { Bin } from '@/ui/pictures/signs'

/** A card with the id under which the cart holds its product. */
export type CartCardItem = Omit<ProductCardItem, 'activeButton'> & {
  type: ProductType
  cartId: string
  /** If this is set, the card is for this patient of the cart alone. */
  memberId?: string
}

type Presses = Pick<ProductCardItem, 'onTogglePress' | 'onViewDetailsPress'>

export const cardItemOf = (product: CatalogueProduct, presses: Presses): CartCardItem => ({
  ...product,
  ...presses,
  cartId: cartIdOf(product.type, product),
  noDetails: !product.hasProductPage,
  activeButtonText: ADD_TO_CART,
  inActiveButtonText: REMOVE_FROM_CART,
  InaActiveButtonIcon: Bin,
})

/** Reads the cart itself, so that only the cards of a changed product are redrawn. */
export function ProductCard({ item, isNarrow }: { item: CartCardItem; isNarrow?: boolean }) {
  const isProductInGlobalCart = useIsInCart(item.type, item.cartId, item.memberId)
  const Card = isNarrow ? ProductPageTestCardWidget : TestCardWidget
  return <Card {...item} activeButton={!isProductInGlobalCart} />
}
