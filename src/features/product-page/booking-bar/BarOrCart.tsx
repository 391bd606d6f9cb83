import type { ReactNode } from 'react'
import { CartBarSpace } from '@/features/cart/bar/CartBarSpace'
import { CartBottomSectionWrapper } from '@/features/cart/bar/CartBottomSectionWrapper'
import { CartBottomSheet } from '@/features/cart/sheet/CartBottomSheet'
import type { ProductRoute } from '@/features/product-page/productRouteParams'
import type { SheetHandle } from '@/ui/sheets/useSheetHandle'

export type CartSheetProps = SheetHandle & { route: ProductRoute }

type BarOrCartProps = { isProductPartOfCart: boolean; sheet: CartSheetProps; children: ReactNode }

/** A booking bar gives way to the cart's bar once the product is in the cart, unless it books for one member. */
export function BarOrCart({ isProductPartOfCart, sheet, children }: BarOrCartProps) {
  const { route, openBottomSheet, closeBottomSheet } = sheet
  return (
    <>
      {isProductPartOfCart && !route.params?.memberId ? (
        <>
          <CartBarSpace />
          <CartBottomSectionWrapper
            route={route}
            openBottomSheet={openBottomSheet}
            closeBottomSheet={closeBottomSheet}
          />
        </>
      ) : (
        children
      )}
      <CartBottomSheet {...sheet} />
    </>
  )
}
