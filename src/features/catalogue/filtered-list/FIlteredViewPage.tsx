/*
 * Shows the products of a tag or section as a scrolling list under a header, with the cart bar and
 * an optional help button on top. The route's parameters decide both what `useListedProducts`
 * loads and what the header says. They also form the origin that goes with each card and the page
 * visit that is reported. Until products arrive, the same list draws placeholders. The cards and
 * the help button are components of their own, which keeps their redraws apart from the list's.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EventParameters } from '@/analytics/eventParametersNames'
import { GlobalScreenTrackingServiceInstance } from '@/analytics/pageVisits'
import type { CatalogueProduct } from '@/core/catalogue/catalogueProduct'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { AssistedNeedHelpFAB } from '@/features/assisted-purchase/AssistedNeedHelpFAB'
import { useAssistedPurchaseConfig } from '@/features/assisted-purchase/useAssistedPurchaseConfig'
import { CartBarSpace } from '@/features/cart/bar/CartBarSpace'
import { CartBarAndSheet } from '@/features/cart/CartBarAndSheet'
import { getIsCartEmpty } from '@/features/cart/cartSelectors'
import { FilteredViewHeader } from '@/features/catalogue/filtered-list/FilteredViewHeader'
import { SupportChatBanner } from '@/features/catalogue/filtered-list/SupportChatBanner'
import { useListedProducts } from '@/features/catalogue/filtered-list/useListedProducts'
import { CardPlaceholder } from '@/features/product-sections/card/cardParts'
import { ProductCard } from '@/features/product-sections/card/ProductCard'
import { useCardItems } from '@/features/product-sections/card/useCardItems'
import { DockedHeaderList } from '@/platform/views/lists/dockedHeaderList'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'

/**
 * Stands in for the data while `products` is undefined: each null becomes one placeholder row, so
 * three are drawn.
 */
const PLACEHOLDERS = [null, null, null]

/** The products of one tag or one section, on a page of their own. */
export function FIlteredViewPage({ route: { params = {} }, navigation }: ScreenProps<'FilterPage'>) {
  // Without parameters every value is undefined, and the page still renders.
  const { title, description, bannerUrl, sectionKey, tagId } = params
  // Undefined products mean loading. An empty list is a result, and shows the failure text only if
  // there is a `retry` to offer.
  const { products, retry } = useListedProducts(params)
  const origin = { sectionName: sectionKey, sectionTitle: title, tagId, tagName: title }

  // Depends on the single values rather than on `origin`, which is a new object at each render and
  // would report a visit every time. A change of one of them counts as another visit.
  useEffect(() => {
    GlobalScreenTrackingServiceInstance(RouteNames.FILTER_PAGE, {
      sectionName: sectionKey,
      sectionTitle: title,
      tagId,
      tagName: title,
    })
  }, [sectionKey, tagId, title])

  // The index is part of each key because ids can't be relied on alone: all placeholders lack one,
  // and get "undefined-0", "undefined-1" and so on. It also keeps a product that is listed twice
  // apart.
  return (
    <View style={[styles.page, { paddingTop: useEdgeInset('top') }]}>
      <DockedHeaderList
        data={products ?? PLACEHOLDERS}
        keyExtractor={(product, index) => `${product?.id}-${index}`}
        renderItem={({ item: product, index }) => (
          <View style={styles.row}>
            {product ? (
              <ListedProduct product={product} index={index} origin={origin} />
            ) : (
              <CardPlaceholder />
            )}
          </View>
        )}
        ListHeaderComponent={
          <FilteredViewHeader
            title={title}
            subText={description}
            imageURL={bannerUrl}
            loading={!products}
            onBackPress={navigation.goBack}
          />
        }
        ListEmptyComponent={
          retry && (
            <View style={styles.failed}>
              <SectionFailed text="We couldn’t load the products." onRetry={retry} />
            </View>
          )
        }
        ListFooterComponent={
          <View style={styles.end}>
            <SupportChatBanner loading={!products} sectionKey={sectionKey} title={title} />
            <CartBarSpace />
          </View>
        }
        initialNumToRender={4}
        maxToRenderPerBatch={2}
        windowSize={7}
        showsVerticalScrollIndicator={false}
      />
      <CartBarAndSheet />
      <NeedHelp />
    </View>
  )
}

/**
 * The product is never null here, as the list draws placeholders itself.
 */
type ListedProductProps = { product: CatalogueProduct; index: number; origin: EventParameters }

// A component of its own: the list calls `renderItem` again as it scrolls, and each new item would redraw its card.
function ListedProduct({ product, index, origin }: ListedProductProps) {
  // This is a hook, so it needs a component around it and couldn't be called in `renderItem`,
  // which is a plain function.
  const cardItem = useCardItems()
  return <ProductCard item={cardItem(product, index, origin)} />
}

/** Reads the cart itself, so that the list isn't redrawn with it. */
function NeedHelp() {
  const { isAssistedPurchaseEnabled } = useAssistedPurchaseConfig()
  const isCartEmpty = useAppSelector(getIsCartEmpty)
  // Must stay below both hooks, which have to run in the same order at each render, even if the
  // setting changes.
  if (!isAssistedPurchaseEnabled) return null
  return <AssistedNeedHelpFAB pageType={RouteNames.FILTER_PAGE} positionYOffset={isCartEmpty ? -48 : 12} />
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  row: { alignItems: 'center', paddingTop: 24 },
  failed: { paddingTop: 24 },
  end: { paddingTop: 36, paddingBottom: 80 },
})
