/*
 * Puts together the product's card, the offers and the plan picker, and decides whether a
 * comparison is offered. The config switch and the product type open the feature, and the loaded
 * plans decide about the button. A press hands the product's id to comparePlans, and the picker
 * state from the same hook drives the modal.
 */
import { useRoute } from '@react-navigation/native'
import { View } from 'react-native'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { DEFAULT_CITY_CODE } from '@/core/location/cities'
import { useLocationInfo } from '@/core/location/LocationContext'
import type { Offer } from '@/features/product-page/first-fold/asOffer'
import { ProductPageOffer } from '@/features/product-page/first-fold/ProductPageOffer'
import { ProductPagePrimaryCard } from '@/features/product-page/first-fold/ProductPagePrimaryCard'
import type { ProductInformation } from '@/features/product-page/productPageData'
import type { ProductRoute } from '@/features/product-page/productRouteParams'
import { CheckupComparisonModal } from '@/features/product-sections/comparison/CheckupComparisonModal'
import { findPlan } from '@/features/product-sections/comparison/comparisonPlans'
import { useCheckupComparison } from '@/features/product-sections/comparison/useCheckupComparison'
import { usePlanPicker } from '@/features/product-sections/comparison/usePlanPicker'

type FirstFoldProps = {
  /** The product's type, from the route. Only checkups can be compared, and a test may have a checkup's number. */
  type: string | undefined
  productData: ProductInformation
  /**
   * May be empty, in which case the offers panel is left out altogether.
   */
  offersData: Offer[]
  scrollToTestIncluded: () => void
}

/** The top of the page: the product's card, its offers, and the way to a comparison with another plan. */
export function ProductPageFirstFold({
  type,
  productData,
  offersData,
  scrollToTestIncluded,
}: FirstFoldProps) {
  const { PRODUCT_DETAIL_CONFIG } = useRemoteConfig().remoteConfig
  const { currentLocation } = useLocationInfo()
  // With || an empty city code falls back to the default city as well as a missing one.
  const { comparison } = useCheckupComparison(currentLocation?.city_code || DEFAULT_CITY_CODE)
  const { picker, comparePlans } = usePlanPicker(useRoute<ProductRoute>().params?.memberId)
  // Only a literal true switches the comparison on, so a missing config or switch counts as off.
  const mayCompare = type === 'checkup' && PRODUCT_DETAIL_CONFIG?.checkupComparision?.enable === true

  // The button has one condition more than the modal: this product must be among the plans. Until
  // they are loaded, or if they can't be had, the card shows no button. The id becomes a string
  // because comparePlans is given a list of string ids.
  return (
    <>
      <View>
        <ProductPagePrimaryCard
          product={productData}
          scrollToTestIncluded={scrollToTestIncluded}
          compareButtonVisible={mayCompare && findPlan(comparison, productData.id) !== undefined}
          onComparePress={() => comparePlans([String(productData.id)])}
        />
        {offersData.length > 0 && <ProductPageOffer offersData={offersData} />}
      </View>
      {mayCompare && <CheckupComparisonModal {...picker} />}
    </>
  )
}
