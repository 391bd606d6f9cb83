import { StyleSheet, View } from 'react-native'
import { CollapsedStatus, type CollapsedStatusProps } from '@/features/order-tracking/status/CollapsedStatus'
import { OrderStepper } from '@/features/order-tracking/status/stepper/OrderStepper'
import { useTimeToPay } from '@/features/order-tracking/status/useTimeToPay'
import { WaitingPanel } from '@/features/order-tracking/status/WaitingPanel'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronUp } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export type StatusAreaProps = CollapsedStatusProps & { isExpanded: boolean }

/** The state of an order: all its steps, or a card for the current one. */
export function StatusArea(props: StatusAreaProps) {
  const { order, showReportTat, isExpanded, toggleExpanded } = props
  const timeToPay = useTimeToPay(order)
  if (order.status === 'queued' || order.status === 'scheduling')
    return <WaitingPanel order={order} timeToPay={timeToPay} />
  return (
    <View style={styles.card}>
      {isExpanded ? (
        <>
          <OrderStepper
            order={order}
            showReportTat={showReportTat}
            onCancelOrder={props.openRetentionPicker}
            onRescheduleOrder={props.openReschedulePicker}
            goToHealthRecords={props.goToHealthRecords}
            fetchTervoRating={props.fetchTervoRating}
          />
          <BasePressable onPress={toggleExpanded} customStyle={styles.hide}>
            <Text style={styles.hideText}>Hide Details</Text>
            <ChevronUp size={20} />
          </BasePressable>
        </>
      ) : (
        <CollapsedStatus {...props} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    paddingTop: 16,
    paddingBottom: 8,
    paddingLeft: 4,
    // As much room as the line of steps leaves on the left.
    paddingRight: 12,
    borderRadius: 12,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 12px ${withOpacity(Colors.black, 0.08)}`,
  },
  hide: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 44,
    // The last step ends with the gap to a next one.
    marginTop: -12,
  },
  hideText: { fontFamily: Fonts.manropeBold, fontSize: H(14) },
})
