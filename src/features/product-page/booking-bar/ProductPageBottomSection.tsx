/*
 * Joins the price, the saving tag and the booking button into one bar and hands it to BarOrCart,
 * which decides whether it or the cart's bar is drawn. The button's label and handler come from
 * buttonOf, as in the content page's bar, so the two layouts book in the same way.
 */
import { discountPercentage } from '@/core/catalogue/catalogueProduct'
import { HopeComponent } from '@/features/cart/bar/CouponStrip'
import { CustomBottomSection } from '@/features/cart/bar/CustomBottomSection'
import { SavingTag } from '@/features/cart/bar/SavingTag'
import { BarOrCart } from '@/features/product-page/booking-bar/BarOrCart'
import { buttonOf, type BookingBarProps } from '@/features/product-page/booking-bar/bookingBar'
import { PriceBlock } from '@/features/product-page/booking-bar/PriceBlock'
import { AppButton } from '@/ui/buttons/AppButton'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/useNewOrderFunnelBottomSheets'

/** The fixed layout's booking bar, with a cart sheet of its own. */
export function ProductPageBottomSection(props: BookingBarProps) {
  const { route, isProductPartOfCart, totalTestsPrice, consumerPrice } = props
  // The hook supplies the sheet's handle. The page's route is added after the spread below, so it
  // wins over any route among the hook's props.
  const { cartBottomSheetProps } = useNewOrderFunnelBottomSheets()
  return (
    <BarOrCart isProductPartOfCart={isProductPartOfCart} sheet={{ ...cartBottomSheetProps, route }}>
      <HopeComponent />
      <CustomBottomSection
        paddingHorizontal={16}
        leftSection={
          <>
            <PriceBlock totalTestsPrice={totalTestsPrice} consumerPrice={consumerPrice} />
            <SavingTag percent={discountPercentage(totalTestsPrice, consumerPrice)} />
          </>
        }
        rightSection={<AppButton type="primary" size="small" {...buttonOf(props)} />}
      />
    </BarOrCart>
  )
}
