/*
 * Draws the end of the page below the last section: a bottom fold and a refund policy. Both come
 * from dynamic imports, whose callbacks go to `lazyComponent` together with a spinner. Neither is
 * mounted while `isDue` is false, so the caller decides when they are first rendered.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { END_ROOM } from '@/features/product-page/content-page/listRows'
import type { ProductPageData } from '@/features/product-page/productPageData'
import { Colors } from '@/ui/kit/colors'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { V } from '@/ui/scale'

const Spinner = () => (
  <ActivityIndicator aria-label="Loading" color={Colors.green140} style={styles.spinner} />
)

const ProductPageBottomFold = lazyComponent(
  async () =>
    (await import('@/features/product-page/bottom-fold/ProductPageBottomFold')).ProductPageBottomFold,
  Spinner,
)
const PaymentAndRefundPolicy = lazyComponent(
  async () =>
    (await import('@/features/product-page/bottom-fold/PaymentAndRefundPolicy')).PaymentAndRefundPolicy,
  Spinner,
)

type ListFooterProps = Pick<ProductPageData, 'config'> & { isDue: boolean; productName?: string }

/** The content below the last section. Until `isDue` it is empty space. */
export function ListFooter({ isDue, config, productName }: ListFooterProps) {
  // The same style serves both states, so the footer is at least END_ROOM high before and after,
  // and content that arrives late can't make it shorter.
  if (!isDue) return <View style={styles.footer} />
  return (
    <View style={styles.footer}>
      <ProductPageBottomFold sections={config?.mWeb?.sections ?? []} productName={productName} />
      <PaymentAndRefundPolicy reviewedBy={config?.reviewedBy ?? {}} />
    </View>
  )
}

const styles = StyleSheet.create({
  footer: { minHeight: END_ROOM, paddingBottom: 200 },
  spinner: { margin: V(16) },
})
