import { StyleSheet, View } from 'react-native'
import { usePageVisit } from '@/analytics/usePageVisit'
import { RouteNames } from '@/core/navigation/routeNames'
import { ActiveOrderSection } from '@/features/active-orders/ActiveOrderSection'
import { useRefreshedOrders } from '@/features/active-orders/useRefreshedOrders'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'
import { V } from '@/ui/scale'

/** The customer's active orders on a page of their own. */
export function ActiveOrdersScreen() {
  usePageVisit(RouteNames.ACTIVE_ORDERS)
  const missing = useRefreshedOrders()
  return (
    <SafeArea style={styles.screen}>
      <TopNavigationBar showProgress={false} />
      <View style={styles.content}>
        <ActiveOrderSection
          loading={missing !== undefined && !missing.onRetry}
          onRetry={missing?.onRetry}
          index={0}
          isActiveOrderScreen
        />
      </View>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  content: { flex: 1, paddingTop: V(24) },
})
