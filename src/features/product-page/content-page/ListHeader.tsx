/*
 * Stacks what comes before the tabs into one list header: the first fold, the requisites, the
 * things to consider and, when enabled, a band of trust markers. Everything is taken from
 * `productData`, and gaps are filled with empty objects and arrays, so the first three parts are
 * rendered even without data. Each layout passes the header's height on to the list through a
 * layout state.
 */
import { useLayoutState } from '@shopify/flash-list'
import { StyleSheet, View } from 'react-native'
import { VEIL_ABOVE } from '@/features/product-page/content-page/tabs/TabBar'
import { ProductPageFirstFold } from '@/features/product-page/first-fold/ProductPageFirstFold'
import type { ProductPageData } from '@/features/product-page/productPageData'
import { Requisites } from '@/features/product-page/requisites/Requisites'
import { ThingsToConsider } from '@/features/product-page/requisites/ThingsToConsider'
import { TrustMarkers } from '@/features/product-page/requisites/TrustMarkers'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

type ListHeaderProps = Pick<ProductPageData, 'productData'> & {
  type?: string
  scrollToTestIncluded: () => void
}

/** The part of the page above the tabs. */
export function ListHeader({ type, productData, scrollToTestIncluded }: ListHeaderProps) {
  const product = productData?.productInformation ?? {}
  const trustMarkers = productData?.secondaryData?.trustMarkers
  // The list doesn't notice when its header changes height, and would look for the rows at their old places. This state
  // tells it.
  const [, tellList] = useLayoutState(0)
  // An enabled band is the last child and ends flush with the header's lower edge. If
  // `trustMarkers` is missing or not enabled, `withoutBand` puts H(20) of padding there instead.
  return (
    <View
      style={[styles.header, !trustMarkers?.enabled && styles.withoutBand]}
      onLayout={({ nativeEvent }) => tellList(nativeEvent.layout.height)}
    >
      <ProductPageFirstFold
        type={type}
        offersData={productData?.couponCard ?? []}
        productData={product}
        scrollToTestIncluded={scrollToTestIncluded}
      />
      <Requisites requisites={product.requisites ?? []} />
      <ThingsToConsider thingsToConsider={product.thingsToConsider ?? []} />
      {trustMarkers?.enabled && <TrustMarkers trustMarkers={trustMarkers.content} />}
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    marginBottom: VEIL_ABOVE,
    paddingTop: H(16),
    paddingHorizontal: H(20),
    backgroundColor: Colors.grey05,
  },
  withoutBand: { paddingBottom: H(20) },
})
