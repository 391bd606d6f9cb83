/*
 * Puts the product page together: a top bar, the list of sections and a bar or cart sheet at the
 * bottom, or a placeholder while `productDetails` is missing. Product data flows down as props.
 * The one state that two children share is `isNameGone`, an observable handed to both the list and
 * the top bar, which subscribes to it. The cart sheet's props are built once here and go to
 * whichever bottom part is drawn.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePageVisit } from '@/analytics/usePageVisit'
import { RouteNames } from '@/core/navigation/routeNames'
import { createObservable } from '@/core/observable'
import { AssistedNeedHelpFAB } from '@/features/assisted-purchase/AssistedNeedHelpFAB'
import { useAssistedPurchaseConfig } from '@/features/assisted-purchase/useAssistedPurchaseConfig'
import { barHeight } from '@/features/cart/bar/BarPanel'
import { useCoupon } from '@/features/cart/bar/useCoupon'
import { CartBottomSheet } from '@/features/cart/sheet/CartBottomSheet'
import { useHasBookingBar } from '@/features/product-page/booking-bar/bookingBar'
import { NewProductPageBottomSection } from '@/features/product-page/booking-bar/NewProductPageBottomSection'
import { DynamicComponentList } from '@/features/product-page/content-page/DynamicComponentList'
import { ProductTopBar } from '@/features/product-page/content-page/ProductTopBar'
import { PAGE_NAME, PageKinds } from '@/features/product-page/pageEvents'
import type { ProductPageData } from '@/features/product-page/productPageData'
import { ProductPlaceholder } from '@/features/product-page/ProductPlaceholder'
import type { ProductRoute } from '@/features/product-page/productRouteParams'
import { useCartActions } from '@/features/product-page/useCartActions'
import { Colors } from '@/ui/kit/colors'
import { useNewOrderFunnelBottomSheets } from '@/ui/sheets/useNewOrderFunnelBottomSheets'

type NewProductPageProps = { route: ProductRoute; productDetails?: ProductPageData }

/** The layout for a document with content of its own. */
export function NewProductPage({ route, productDetails }: NewProductPageProps) {
  usePageVisit(PAGE_NAME)
  // An empty product lets the hooks below run without data. Hooks must be called in the same order
  // on every render, so the check for `productDetails` waits until the markup.
  const product = productDetails?.productData?.productInformation ?? {}
  const cartActions = useCartActions(route, product, PageKinds.content)
  const { cartBottomSheetProps } = useNewOrderFunnelBottomSheets()
  const bottomSheetProps = { ...cartBottomSheetProps, route }
  const hasBookingBar = useHasBookingBar()
  // The initializer creates one observable for the page's lifetime. A new one per render would cut
  // off its subscribers. Changes to its value don't render this page again, just the components
  // that subscribe.
  const [isNameGone] = useState(() => createObservable(false))
  // `||` passes over 0 as well as a missing price: a strike-off price of 0 and a consumer price of
  // 450 give 450. With neither price the result is falsy, and the cart sheet replaces the booking
  // section below.
  const totalTestsPrice = product.strikeOffPrice || product.consumerPrice
  const { isAssistedPurchaseEnabled } = useAssistedPurchaseConfig()
  // Lifts the help button above the bar, which a coupon makes higher.
  const couponRoom = useCoupon() ? barHeight(true) - barHeight(false) : 0

  // The help button stands outside the check for data, so it also appears over the placeholder,
  // then without a heading. Its two offsets add up: for a product in the cart and a coupon that
  // makes the bar 24 higher, it is 16 + 24 = 40.
  return (
    <View style={styles.page}>
      {productDetails ? (
        <>
          <ProductTopBar
            product={product}
            isNameGone={isNameGone}
            pageWebUrl={productDetails.config?.pageWebUrl}
            openBottomSheet={cartBottomSheetProps.openBottomSheet}
          />
          <DynamicComponentList
            type={route.params?.type}
            productPageData={productDetails}
            isNameGone={isNameGone}
          />
          {hasBookingBar && totalTestsPrice ? (
            <NewProductPageBottomSection
              {...cartActions}
              totalTestsPrice={totalTestsPrice}
              consumerPrice={product.consumerPrice}
              route={route}
              bottomSheetProps={bottomSheetProps}
            />
          ) : (
            <CartBottomSheet {...bottomSheetProps} />
          )}
        </>
      ) : (
        <ProductPlaceholder />
      )}
      {isAssistedPurchaseEnabled && (
        <AssistedNeedHelpFAB
          pageType={RouteNames.NEW_PRODUCT_PAGE}
          heading={product.heading}
          positionYOffset={(cartActions.isProductPartOfCart ? 16 : 0) + couponRoom}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } })
