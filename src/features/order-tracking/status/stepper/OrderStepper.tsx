/*
 * Draws an order's steps from top to bottom: those done, the current one and those to come. roadOf
 * sorts them into these groups, and this component only gives them cards, signs and line colours.
 * The current step is drawn by StatusCard, which also receives the actions passed in by the
 * parent. If roadOf finds no steps, nothing is drawn.
 */
import { StyleSheet, View } from 'react-native'
import type { OrderRecord } from '@/core/api/orderRecords'
import { StatusCard, type StatusActions } from '@/features/order-tracking/status/cards/StatusCard'
import { TrackerCard } from '@/features/order-tracking/status/cards/TrackerCard'
import { StatusColors } from '@/features/order-tracking/status/colors'
import { stepIcons } from '@/features/order-tracking/status/pictures/stepIcons'
import { roadOf } from '@/features/order-tracking/status/stepper/road'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type OrderStepperProps = StatusActions & { order: OrderRecord; showReportTat: boolean }

/** All steps of the order. */
export function OrderStepper({ order, showReportTat, ...actions }: OrderStepperProps) {
  // The headings and names serve as React keys below, so they have to be unique within their
  // group.
  const { done, current, coming } = roadOf(order, showReportTat)
  // The line is hidden at the end of the road: under the current card if nothing is coming,
  // otherwise under the last coming one. For a confirmed order with two steps ahead, only the
  // second of these hides it. The current step may have no icon, and then undefined is passed on.
  return (
    <>
      {done.map(({ heading, label, time }) => (
        <TrackerCard key={heading} icon={stepIcons.prevIcon}>
          <View style={styles.step}>
            <Text style={styles.heading}>{heading}</Text>
            <Text style={styles.time}>
              {label} {time}
            </Text>
          </View>
        </TrackerCard>
      ))}
      {current && (
        <TrackerCard
          icon={current.icon && stepIcons[current.icon]}
          shouldHideTrakline={coming.length === 0}
          trackerLineColor={StatusColors.lineAhead}
        >
          <View style={styles.step}>
            <StatusCard shown={current.shown} order={order} id={order.id} {...actions} />
          </View>
        </TrackerCard>
      )}
      {coming.map((name, index) => (
        <TrackerCard
          key={name}
          icon={stepIcons.nextIcon}
          shouldHideTrakline={index === coming.length - 1}
          trackerLineColor={StatusColors.lineAhead}
        >
          <View style={styles.step}>
            <Text style={[styles.heading, styles.coming]}>{name}</Text>
          </View>
        </TrackerCard>
      ))}
    </>
  )
}

/**
 * The padding belongs to the step's content, so it also sets the distance between one card and the
 * next.
 */
const styles = StyleSheet.create({
  step: { paddingBottom: 20 },
  heading: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  coming: { fontFamily: Fonts.manropeBold, color: Colors.slate },
  time: { fontFamily: Fonts.manropeMedium, fontSize: H(12), lineHeight: H(18), color: Colors.slate },
})
