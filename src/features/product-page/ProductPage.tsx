import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { NewProductPage } from '@/features/product-page/content-page/NewProductPage'
import { OldProductPage } from '@/features/product-page/fixed-page/OldProductPage'
import { PAGE_NAME, PageKinds } from '@/features/product-page/pageEvents'
import { EmptyProductPage, ProductPlaceholder } from '@/features/product-page/ProductPlaceholder'
import type { ProductRoute } from '@/features/product-page/productRouteParams'
import { useProductDocument } from '@/features/product-page/useProductDocument'
import { Colors } from '@/ui/kit/colors'

/** Every test and checkup opens here, in the layout that its document asks for. */
export function ProductPage({ route }: { route: ProductRoute }) {
  return (
    <View style={styles.page}>
      {/* A link may give the open page another product: the key makes it a new page. */}
      <OneProduct key={`${route.params?.type}/${route.params?.productId}`} route={route} />
    </View>
  )
}

function OneProduct({ route }: { route: ProductRoute }) {
  const { type, productId } = route.params ?? {}
  const { productDetails, isLoading, isHidden } = useProductDocument({ type, productId })
  const version = productDetails?.version

  useEffect(() => {
    sendToAllServices(EventNames.productPageVisit, {
      pageName: PAGE_NAME,
      af_content_id: productId,
      af_content_type: version === 'v2' ? PageKinds.content : PageKinds.fixed,
    })
  }, [productId, version])

  if (isHidden) return <EmptyProductPage />
  if (isLoading) return <ProductPlaceholder />
  if (productDetails?.version === 'v1')
    return <OldProductPage route={route} productDetails={productDetails} />
  if (version === 'v2') return <NewProductPage route={route} productDetails={productDetails} />
  return <EmptyProductPage />
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } })
