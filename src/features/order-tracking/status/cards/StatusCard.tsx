/*
 * Maps the card name chosen by currentStep to the component that draws it. Each case passes on
 * just what its component needs from the order and the actions, so the cards stay unaware of how
 * the step was found. Names without a case of their own are messages.
 */
import type { RecordId } from '@/core/api/customerRecords'
import type { OrderRecord } from '@/core/api/orderRecords'
import { DeliveringSampleToLab } from '@/features/order-tracking/status/cards/DeliveringSampleToLab'
import { MessageCard } from '@/features/order-tracking/status/cards/MessageCard'
import { OrderCancelled } from '@/features/order-tracking/status/cards/OrderCancelled'
import { OrderPlaced } from '@/features/order-tracking/status/cards/OrderPlaced'
import { ScheduledVisit } from '@/features/order-tracking/status/cards/ScheduledVisit'
import { TervoOnTheWay } from '@/features/order-tracking/status/cards/TervoOnTheWay'
import type { CurrentCard } from '@/features/order-tracking/status/currentStep'
import { ProcessingYourSample } from '@/features/order-tracking/status/reports/ProcessingYourSample'

/** The functions behind the cards' buttons. */
export type StatusActions = {
  onCancelOrder: () => void
  onRescheduleOrder: () => void
  goToHealthRecords?: () => void
  /** Asks for the page on which the customer rates the visit. */
  fetchTervoRating: () => Promise<string | undefined>
}

/**
 * Carries the actions along with the data, so the scheduled visit can receive everything in one
 * spread.
 */
type StatusCardProps = StatusActions & {
  shown: CurrentCard
  order: OrderRecord
  /** The request, as support knows it. */
  id: RecordId
  /**
   * Matters to the cancelled card and the message cards; the others look the same in both views.
   */
  isCollapsed?: boolean
}

/** Shows an order's current step. */
export function StatusCard(props: StatusCardProps) {
  const { shown, order, isCollapsed } = props
  // Switching on the name also narrows the type, which is why headerName can be read in the
  // reports case alone.
  switch (shown.card) {
    case 'orderPlaced':
      return <OrderPlaced />
    case 'collectionScheduled':
      // Takes the order, the ID and the two order handlers from the props, and ignores the rest.
      return <ScheduledVisit {...props} />
    case 'tervoOnTheWay':
      return <TervoOnTheWay order={order} />
    case 'deliveringSampleToLab':
      return (
        <DeliveringSampleToLab
          feedbackLink={order.tervoDetails?.tervoFeedbackLink}
          orderData={order.patient_information}
          fetchTervoRating={props.fetchTervoRating}
        />
      )
    case 'reports':
      return <ProcessingYourSample order={order} headerName={shown.headerName} />
    case 'orderCancelled':
      return <OrderCancelled order={order} isCollapsed={isCollapsed} />
    // Four names remain here: processing, someReportsReady, reportsReady and refundInitiated. They
    // must match the keys of the message table, so a new card name needs either a case above or a
    // message there, or the types no longer fit.
    default:
      return (
        <MessageCard
          message={shown.card}
          isCollapsed={isCollapsed}
          goToHealthRecords={props.goToHealthRecords}
        />
      )
  }
}
