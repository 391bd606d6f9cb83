import { StyleSheet, View } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import type { RecordId } from '@/core/api/customerRecords'
import type { OrderRecord } from '@/core/api/orderRecords'
import { StatusCard } from '@/features/order-tracking/status/cards/StatusCard'
import { TrackerCard } from '@/features/order-tracking/status/cards/TrackerCard'
import { StatusColors } from '@/features/order-tracking/status/colors'
import { currentStep } from '@/features/order-tracking/status/currentStep'
import { stepIcons } from '@/features/order-tracking/status/pictures/stepIcons'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

export type CollapsedStatusProps = {
  order: OrderRecord
  /** Whether the customer is told when each report is due. */
  showReportTat: boolean
  toggleExpanded: () => void
  /** The request, as the route names it. */
  id: RecordId
  openReschedulePicker: () => void
  /** Offers another slot before the order is cancelled. */
  openRetentionPicker: () => void
  goToHealthRecords: () => void
  /** Asks for the page on which the customer rates the visit. */
  fetchTervoRating: () => Promise<string | undefined>
}

/** Only the current step, and a button that shows the others. */
export function CollapsedStatus(props: CollapsedStatusProps) {
  const { order, showReportTat } = props
  const current = currentStep(order, { showReportTat, isCollapsed: true })

  function openPicker(open: () => void, event: string) {
    requestAnimationFrame(open)
    MixpanelInstanceEvent(event, {})
  }

  return (
    <>
      {current && (
        <TrackerCard
          icon={current.icon && stepIcons[current.icon]}
          shouldHideTrakline={order.status === 'cancelled'}
          trackerLineColor={StatusColors.lineAhead}
        >
          <View style={styles.step}>
            <StatusCard
              shown={current.shown}
              order={order}
              id={props.id}
              isCollapsed
              onCancelOrder={() => openPicker(props.openRetentionPicker, 'Clicked on cancel order')}
              onRescheduleOrder={() => openPicker(props.openReschedulePicker, 'Clicked on reschedule order')}
              goToHealthRecords={props.goToHealthRecords}
              fetchTervoRating={props.fetchTervoRating}
            />
          </View>
        </TrackerCard>
      )}
      <BasePressable hitSlop={8} onPress={props.toggleExpanded}>
        <TrackerCard icon={stepIcons.detailsIcon} shouldHideTrakline>
          <View style={styles.all}>
            <Text style={styles.allText}>See all Details</Text>
            <ChevronDown size={20} />
          </View>
        </TrackerCard>
      </BasePressable>
    </>
  )
}

const styles = StyleSheet.create({
  step: { paddingBottom: 20 },
  all: { flexDirection: 'row', gap: 4, paddingBottom: 12 },
  allText: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
})
