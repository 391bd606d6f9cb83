import { StyleSheet, View } from 'react-native'
import { BUTTON_HEIGHT, buttonRowWidth } from '@/features/active-orders/cards/cardLayout'
import { OrderWords } from '@/features/active-orders/cards/OrderWords'
import type { ActiveOrderCardItem } from '@/features/active-orders/orderItems'
import type { CardState } from '@/features/active-orders/orderStates'
import { deliveringSampleToLab } from '@/features/active-orders/pictures/deliveringSampleToLab'
import { orderPlaced } from '@/features/active-orders/pictures/orderPlaced'
import { paymentPending } from '@/features/active-orders/pictures/paymentPending'
import { processingOrder } from '@/features/active-orders/pictures/processingOrder'
import { reportsReady } from '@/features/active-orders/pictures/reportsReady'
import { slotConfirmed } from '@/features/active-orders/pictures/slotConfirmed'
import { tervoOnTheWay } from '@/features/active-orders/pictures/tervoOnTheWay'
import { unpaidReports } from '@/features/active-orders/pictures/unpaidReports'
import { TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { AnimationPlayer } from '@/platform/views/motion/animationPlayer'
import { KitAppButton } from '@/ui/kit/KitAppButton'
import { H, V } from '@/ui/scale'

type OrdinaryState = Exclude<CardState, 'reportsReadyWithKez'>

const STATES: Record<OrdinaryState, { title: string; animation: object }> = {
  orderPlaced: { title: 'Order Placed', animation: orderPlaced },
  queued: { title: 'Payment Pending', animation: paymentPending },
  slotConfirmed: { title: 'Slot confirmed', animation: slotConfirmed },
  tervoOnTheWay: { title: 'Tervo on the way', animation: tervoOnTheWay },
  deliveringSampleToLab: { title: 'Delivering sample to lab', animation: deliveringSampleToLab },
  processingOrder: { title: 'Processing order', animation: processingOrder },
  partialReportsAvailable: { title: 'Processing order', animation: processingOrder },
  reportsReady: { title: 'Reports ready', animation: reportsReady },
  reportsReadPaymentNotDone: { title: 'Reports ready', animation: unpaidReports },
}

/** The state of an order in a moving picture and in words, and a link to its page. */
export function OrderStanding({ item, status }: { item: ActiveOrderCardItem; status: OrdinaryState }) {
  const { title, animation } = STATES[status]
  return (
    <View style={styles.row}>
      <AnimationPlayer document={animation} loop style={styles.picture} />
      <View style={styles.words}>
        <OrderWords title={title} item={item} />
        <View style={[styles.button, { width: buttonRowWidth(item.buttonText) }]}>
          <KitAppButton
            type="secondary"
            size="extraSmall"
            fluid
            label={item.buttonText}
            onPress={() => item.onPress()}
          />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: H(8) },
  picture: { width: H(80), height: H(80) },
  words: { width: H(170) * TEXT_GROWTH, flexShrink: 1 },
  button: { height: BUTTON_HEIGHT, marginTop: V(5) },
})
