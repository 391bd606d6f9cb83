import { ActivityIndicator, StyleSheet, View } from 'react-native'
import type { ProductPageData } from '@/features/product-page/productPageData'
import { system } from '@/platform/device/system'
import { Colors } from '@/ui/kit/colors'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { moderateVerticalScale as V } from '@/ui/scale'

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

/** What stands below the last section. Until it is due it keeps room, so that any row can scroll to the top. */
export function ListFooter({ isDue, config, productName }: ListFooterProps) {
  if (!isDue) return <View style={styles.room} />
  return (
    <View style={styles.footer}>
      <ProductPageBottomFold sections={config?.mWeb?.sections ?? []} productName={productName} />
      <PaymentAndRefundPolicy reviewedBy={config?.reviewedBy ?? {}} />
    </View>
  )
}

const styles = StyleSheet.create({
  room: { height: system.windowSize().height },
  footer: { paddingBottom: 200 },
  spinner: { margin: V(16) },
})
