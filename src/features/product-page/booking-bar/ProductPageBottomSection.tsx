import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { CustomBottomSection } from '@/features/cart/bar/CustomBottomSection'
import { HopeComponent } from '@/features/cart/bar/HopeComponent'
import { discountPercentage } from '@/features/catalogue/catalogueProduct'
import { BarOrCart } from '@/features/product-page/booking-bar/BarOrCart'
import { buttonOf, type BookingBarProps } from '@/features/product-page/booking-bar/bookingBar'
import { PriceBlock } from '@/features/product-page/booking-bar/PriceBlock'
import { AppButton } from '@/ui/buttons/AppButton'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { moderateHorizontalScale as H } from '@/ui/scale'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/error/useNewOrderFunnelBottomSheets'
import { Text } from '@/ui/text/Text'

/** The fixed layout's booking bar, with a cart sheet of its own. */
export function ProductPageBottomSection(props: BookingBarProps) {
  const { route, isProductPartOfCart, totalTestsPrice, consumerPrice } = props
  const { cartBottomSheetProps } = useNewOrderFunnelBottomSheets()
  const discount = discountPercentage(totalTestsPrice, consumerPrice)
  return (
    <BarOrCart isProductPartOfCart={isProductPartOfCart} sheet={{ ...cartBottomSheetProps, route }}>
      <HopeComponent />
      <CustomBottomSection
        paddingHorizontal={16}
        leftSection={
          <>
            <PriceBlock totalTestsPrice={totalTestsPrice} consumerPrice={consumerPrice} />
            {discount > 0 && (
              <LinearGradient colors={TAG_COLORS} style={styles.tag}>
                <Text style={styles.discount}>{discount}% Off</Text>
              </LinearGradient>
            )}
          </>
        }
        rightSection={<AppButton type="primary" size="small" {...buttonOf(props)} />}
      />
    </BarOrCart>
  )
}

const TAG_COLORS = [Colors.apricot, Colors.tangerine] as const

const styles = StyleSheet.create({
  tag: { alignSelf: 'flex-start', paddingHorizontal: H(8), paddingVertical: H(1), borderRadius: H(6) },
  discount: { fontFamily: Fonts.manropeBold, fontSize: H(11), lineHeight: H(16), color: Colors.grey140 },
})
