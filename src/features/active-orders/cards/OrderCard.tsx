import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { CARD_FRAME, CARD_PANEL } from '@/features/active-orders/cards/cardLayout'
import { KezReportOffer } from '@/features/active-orders/cards/KezReportOffer'
import { OrderStanding } from '@/features/active-orders/cards/OrderStanding'
import type { ActiveOrderCardItem } from '@/features/active-orders/orderItems'
import { ActiveOrderCardState } from '@/features/active-orders/orderStates'
import { TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { H } from '@/ui/scale'

/** A panel in a thin frame that shines from green to orange. */
export const OrderCard = ({ item }: { item: ActiveOrderCardItem }) => (
  // On iOS a gradient cuts off its own shadow.
  <View testID="order-card" style={styles.shadow}>
    <LinearGradient
      colors={[Colors.green100, Colors.orange100]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.frame}
    >
      <View style={styles.panel}>
        <View style={styles.content}>
          {item.status === ActiveOrderCardState.ReportsReadyWithKez ? (
            <KezReportOffer item={item} />
          ) : (
            <OrderStanding item={item} status={item.status} />
          )}
        </View>
      </View>
    </LinearGradient>
  </View>
)

const radius = H(16)

const styles = StyleSheet.create({
  shadow: {
    alignSelf: 'center',
    borderRadius: radius,
    boxShadow: `0px 2px 8px ${withOpacity(Colors.black, 0.08)}`,
  },
  frame: { ...CARD_FRAME, alignItems: 'center', justifyContent: 'center', borderRadius: radius },
  panel: {
    ...CARD_PANEL,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: H(10),
    borderRadius: radius - 1,
    backgroundColor: Colors.white,
  },
  // On a tablet picture and words stay together.
  content: { width: '100%', maxWidth: H(300) * TEXT_GROWTH },
})
