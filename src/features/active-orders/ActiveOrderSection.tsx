import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { useImperativeHandle } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ActiveOrder } from '@/core/api/customerRecords'
import type { RouteParams } from '@/core/navigation/routes'
import { useAppSelector } from '@/core/store/state'
import { ActiveOrderCard } from '@/features/active-orders/ActiveOrderCard'
import { activeOrderItems } from '@/features/active-orders/orderItems'
import { NoOrders } from '@/features/active-orders/pictures/NoOrders'
import { NoDataFallbackComponent } from '@/features/product-sections/frame/NoDataFallbackComponent'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { Fonts } from '@/ui/kit/fonts'
import { DRAWING_GROWTH, H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type ActiveOrderSectionProps = Pick<SectionProps, 'loading' | 'index' | 'ref'> & {
  /** The section fills a screen of its own. */
  isActiveOrderScreen?: boolean
  /** Loads the orders again. Given on a screen of their own, if the orders may be out of date. */
  onRetry?: () => void
}

/** The state of each of the customer's orders. It doesn't load them: the pages around it do. */
export function ActiveOrderSection(props: ActiveOrderSectionProps) {
  const { loading, ref, isActiveOrderScreen = false, onRetry } = props
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const items = activeOrderItems(
    useAppSelector(state => state.user.activeOrders, areSame),
    navigation,
  )
  // A page tells each section which row is in view. This section doesn't need it.
  useImperativeHandle(ref, () => ({ setRecentViewItem: () => undefined }), [])

  if (items.length === 0 && !isActiveOrderScreen) return <NoDataFallbackComponent />
  if (items.length === 0 && onRetry)
    return <SectionFailed text="We couldn’t load your orders." onRetry={onRetry} />
  if (items.length === 0 && !loading)
    return (
      <View style={styles.none}>
        <NoOrders width={H(200) * DRAWING_GROWTH} />
        <Text style={styles.noneText}>No Active orders</Text>
      </View>
    )
  return (
    <>
      <ActiveOrderCard
        sectionTitle={isActiveOrderScreen ? 'Active Orders  ' : 'My Active Orders'}
        data={items}
        loading={loading}
      />
      {onRetry && (
        <View style={styles.outdated}>
          <SectionFailed text="We couldn’t check for newer orders." onRetry={onRetry} />
        </View>
      )}
    </>
  )
}

/** Compares the content, so that nothing is drawn again after a refresh without news. */
const areSame = (orders: ActiveOrder[], others: ActiveOrder[]) =>
  orders === others || JSON.stringify(orders) === JSON.stringify(others)

const styles = StyleSheet.create({
  // The padding lifts the message somewhat above the middle, where the eye looks for it.
  none: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: V(16), paddingBottom: V(140) },
  outdated: { marginTop: V(24) },
  noneText: { fontFamily: Fonts.montserratSemiBold, fontSize: H(16), lineHeight: H(24) },
})
