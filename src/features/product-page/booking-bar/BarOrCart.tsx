import type { ReactNode } from 'react'
import { CartBarSpace } from '@/features/cart/bar/CartBarSpace'
import { CartBottomSectionWrapper } from '@/features/cart/bar/CartBottomSectionWrapper'
import { CartBottomSheet } from '@/features/cart/sheet/CartBottomSheet'
import type { ProductRoute } from '@/features/product-page/productRouteParams'
import type { SheetHandle } from '@/ui/sheets/useSheetHandle'

export type CartSheetProps = SheetHandle & { route: ProductRoute }

type BarOrCartProps = { isProductPartOfCart: boolean; sheet: CartSheetProps; children: ReactNode }

/**
 * When the product is in the cart, the cart's bar replaces the booking bar. If the page books for one member, the
 * booking bar stays.
 */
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
