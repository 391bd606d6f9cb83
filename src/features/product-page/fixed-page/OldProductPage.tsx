/*
 * Puts the fixed product page together: a top bar and the blocks in one scroll view, with the
 * booking bar below it. The product in `result` feeds both the blocks and the cart actions, and
 * those actions are handed on to the booking bar. `Blocks` reads the switches from the remote
 * configuration, combines them with the product's own data, and tells each block whether to show.
 * The top bar sits inside the scroll view and moves with the content, while the booking bar stays
 * in place.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import { appsFlyerEventNames } from '@/analytics/services/appsFlyer'
import type { ProductDetailConfig } from '@/core/config/documents/productDetailConfig'
import { useRemoteConfig } from '@/core/config/RemoteConfigContext'
import { useHasBookingBar } from '@/features/product-page/booking-bar/bookingBar'
import { ProductPageBottomSection } from '@/features/product-page/booking-bar/ProductPageBottomSection'
import { PAGE_TINT } from '@/features/product-page/fixed-page/blockStyles'
import { HeaderParameters } from '@/features/product-page/fixed-page/HeaderParameters'
import { HeaderPreRequisites } from '@/features/product-page/fixed-page/HeaderPreRequisites'
import {
  HeaderAlternate,
  HeaderDescription,
  HeaderTitle,
} from '@/features/product-page/fixed-page/headerTexts'
import { PlainRequisites } from '@/features/product-page/fixed-page/PlainRequisites'
import { SampleRequired } from '@/features/product-page/fixed-page/SampleRequired'
import { TestInclude } from '@/features/product-page/fixed-page/TestInclude'
import { PAGE_NAME, PageKinds, sendAnalytics } from '@/features/product-page/pageEvents'
import type { PageProduct, ProductPageData } from '@/features/product-page/productPageData'
import type { ProductRoute } from '@/features/product-page/productRouteParams'
import { useCartActions } from '@/features/product-page/useCartActions'
import { Topbar } from '@/ui/bars/Topbar'
import { Colors } from '@/ui/kit/colors'
import { SafeArea, useEdgeInset } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'

type OldProductPageProps = { route: ProductRoute; productDetails: ProductPageData }

/** The fixed layout: the same blocks for every product, each with a switch in the configuration. */
export function OldProductPage({ route, productDetails: { result = {} } }: OldProductPageProps) {
  const { type, productId } = route.params ?? {}
  const navigation = useNavigation()
  const actions = useCartActions(route, result, PageKinds.fixed)
  const bottomInset = useEdgeInset('bottom')
  const { consumerPrice } = result
  // `||` and not `??`, so that a price of 0 is passed over like a missing one: 0, 500 and 400 give
  // 500. The outcome is 0 if no price is known, as with a document without `result`, and 0 in turn
  // removes the booking bar.
  const totalTestsPrice = result.totalTestsPrice || result.strikeOffPrice || consumerPrice || 0
  // The hook stands first because `&&` would skip it on some renders if the price came first, and
  // React needs the same hooks on each render.
  const hasBar = useHasBookingBar() && totalTestsPrice !== 0

  // Runs on mount and not on later renders. `void` discards what the call returns, since React
  // would take a returned value for a cleanup function.
  useEffect(() => void GlobalScreenTrackingServiceInstance(PAGE_NAME), [])

  function goBack() {
    navigation.goBack()
    sendAnalytics(appsFlyerEventNames.productPageBackPress)
  }

  // The bottom inset is added to the scrolled content just when no booking bar stands below it.
  return (
    <SafeArea edges={['top']} style={styles.page}>
      <ScrollView
        style={styles.scroller}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, !hasBar && { paddingBottom: bottomInset }]}
      >
        <Topbar
          title={type === 'checkup' ? 'Health Checkups' : 'Test'}
          backAction={goBack}
          supportMessage={`Hi, I have a query related to ${type}  product_id #${productId}`}
        />
        <Blocks product={result} />
      </ScrollView>
      {hasBar && (
        <ProductPageBottomSection
          {...actions}
          route={route}
          totalTestsPrice={totalTestsPrice}
          consumerPrice={consumerPrice}
        />
      )}
    </SafeArea>
  )
}

/**
 * Leaves out the keys of the configuration that begin with `enable`, so `isOn` accepts the names
 * of blocks alone.
 */
type BlockName = Exclude<keyof ProductDetailConfig, `enable${string}`>

function Blocks({ product }: { product: PageProduct }) {
  const config = useRemoteConfig().remoteConfig.PRODUCT_DETAIL_CONFIG
  // Strict comparison: a missing document, a missing entry or a value such as "true" as text
  // leaves the block off.
  const isOn = (block: BlockName) => config?.[block]?.enable === true
  const { genderDescription, sampleRequired, requisite } = product
  // `??` lets an empty `testsMetadata` win over `groupTests`; the second list is used if the first
  // is null or undefined. The names in `groupTests` are plain strings, which `TestInclude` accepts
  // as well.
  const testsList = product.testsMetadata ?? product.groupTests
  // Each of these three flags drives both a block and the gap before it, so a block that is
  // switched off leaves no stray gap.
  const hasSamples = isOn('SampleRequired') && !!sampleRequired
  const hasRequisites = isOn('Requisite') && !!requisite
  const hasTests = isOn('TestInclude') && !!testsList
  // The requisites are split here, with empty entries dropped: "No alcohol||Drink water" becomes
  // two lines, not three.
  return (
    <>
      <View style={styles.panel}>
        <HeaderTitle isVisible={isOn('HeaderTitle')} title={product.packageName || product.testName} />
        <HeaderAlternate isVisible={isOn('HeaderAlternate')} alternative={product.testAlias} />
        <HeaderDescription isVisible={isOn('HeaderDescription')} description={product.description} />
        <HeaderParameters
          isVisible={isOn('HeaderParameters')}
          numberOfParameters={product.numberOfParameters}
          appTatInformation={product.appTatInformation}
        />
      </View>
      <HeaderPreRequisites
        isVisible={isOn('HeaderPreRequisites') && !!genderDescription}
        genderDescription={genderDescription}
        isFastingRequired={product.isFastingRequired}
      />
      {hasSamples && <Gap />}
      <SampleRequired isVisible={hasSamples} sampleRequired={sampleRequired} />
      {hasRequisites && <Gap />}
      <PlainRequisites isVisible={hasRequisites} requisiteInfo={requisite?.split('|').filter(Boolean)} />
      {hasTests && <Gap />}
      <TestInclude isVisible={hasTests} testsList={testsList} />
    </>
  )
}

const Gap = () => <View testID="block-gap" style={styles.gap} />

/**
 * The content is white and the blocks set no background of their own, so the tinted `gap` strips
 * and the tinted `panel` are what separates them.
 */
const styles = StyleSheet.create({
  // Shows behind the status bar, above the white top bar.
  page: { flex: 1, backgroundColor: Colors.white },
  scroller: { backgroundColor: PAGE_TINT },
  content: { backgroundColor: Colors.white },
  panel: { gap: V(14), paddingHorizontal: H(16), paddingVertical: V(24), backgroundColor: PAGE_TINT },
  gap: { height: V(8), backgroundColor: PAGE_TINT },
})
