import { MIXPANEL_EVENTS_CONSTANTS } from '@/analytics/mixpanelEvents'
import type { ActiveOrder } from '@/core/api/customerRecords'
import { formatTimeToIST, timeValue } from '@/core/dates/dateTimeUtils'

/** The statuses in which an order has a card. A cancelled order has none: its tracker shows that. */
export const ACTIVE_ORDER_STATUSES = [
  'initiated',
  'queued',
  'confirmed',
  'collection_in_process',
  'sample_collected',
  'delivering_sample_to_lab',
  'sample_received_in_lab',
  'partial_reports_ready',
  'partial_reports_ready_payment_not_completed',
  'reports_ready_payment_not_completed',
  'completed',
] as const
type ActiveOrderStatus = (typeof ACTIVE_ORDER_STATUSES)[number]

/** The looks that a card can have. */
export const ActiveOrderCardState = {
  OrderPlaced: 'orderPlaced',
  Queued: 'queued',
  SlotConfirmed: 'slotConfirmed',
  TervoOnTheWay: 'tervoOnTheWay',
  DeliveringSampleToLab: 'deliveringSampleToLab',
  ProcessingOrder: 'processingOrder',
  PartialReportsAvailable: 'partialReportsAvailable',
  ReportsReady: 'reportsReady',
  ReportsReadyWithKez: 'reportsReadyWithKez',
  ReportsReadPaymentNotDone: 'reportsReadPaymentNotDone',
} as const
export type CardState = (typeof ActiveOrderCardState)[keyof typeof ActiveOrderCardState]

const { ORDER_STATUS } = MIXPANEL_EVENTS_CONSTANTS

type OrderState = {
  card: CardState
  description: string
  /** Goes into the description's placeholder. */
  boldText?: string | ((order: ActiveOrder) => string | undefined)
  buttonText: string
  /** The state's name for analytics. */
  reportedAs: (typeof ORDER_STATUS)[keyof typeof ORDER_STATUS]
  /** The button's name for analytics, if it isn't the button's text. */
  reportedButton?: string
}

const delivering: OrderState = {
  card: ActiveOrderCardState.DeliveringSampleToLab,
  description: 'We will notify you once the reports are ready.',
  buttonText: 'Order Details',
  reportedAs: ORDER_STATUS.SAMPLE_DELIVERED,
}

const partlyReady: OrderState = {
  card: ActiveOrderCardState.PartialReportsAvailable,
  description: 'Some of your reports are available.',
  buttonText: 'View Reports',
  reportedAs: ORDER_STATUS.PARTIAL_REPORTS_READY,
}

/** Some names for analytics differ from the customer's texts. Don't correct them: analytics' reports depend on them. */
export const ORDER_STATES: Record<ActiveOrderStatus, OrderState> = {
  initiated: {
    card: ActiveOrderCardState.OrderPlaced,
    description: 'Our lab team will get in touch with you {0}',
    boldText: 'shortly.',
    buttonText: 'Order Details',
    reportedAs: ORDER_STATUS.ORDER_PLACED,
  },
  queued: {
    card: ActiveOrderCardState.Queued,
    description: 'Complete your payment to confirm the order.',
    buttonText: 'Pay Now',
    reportedAs: ORDER_STATUS.QUEUED,
  },
  confirmed: {
    card: ActiveOrderCardState.SlotConfirmed,
    description: 'We will reach your doorstep by {0}',
    boldText: collectionTimeOf,
    buttonText: 'Order Details',
    reportedAs: ORDER_STATUS.COLLECTION_SCHEDULED,
  },
  collection_in_process: {
    card: ActiveOrderCardState.TervoOnTheWay,
    description: 'We will reach your doorstep by {0}',
    boldText: collectionTimeOf,
    buttonText: 'Order Details',
    reportedAs: ORDER_STATUS.TERVO_ON_THE_WAY,
  },
  sample_collected: delivering,
  delivering_sample_to_lab: delivering,
  sample_received_in_lab: {
    card: ActiveOrderCardState.ProcessingOrder,
    description: 'We will notify you once the reports are ready.',
    buttonText: 'Order Details',
    reportedAs: ORDER_STATUS.PAYMENT_INITIATED,
  },
  partial_reports_ready: partlyReady,
  partial_reports_ready_payment_not_completed: partlyReady,
  reports_ready_payment_not_completed: {
    card: ActiveOrderCardState.ReportsReadPaymentNotDone,
    description: 'Your final reports are available now. {0}',
    boldText: 'Pay now to view the reports.',
    buttonText: 'Pay Now',
    reportedAs: ORDER_STATUS.REPORTS_READY,
  },
  completed: {
    card: ActiveOrderCardState.ReportsReady,
    description: 'Your final reports are {0}',
    boldText: 'available now.',
    buttonText: 'View Reports ',
    reportedAs: ORDER_STATUS.REPORTS_READY,
    reportedButton: 'View Details',
  },
}

function collectionTimeOf({ collection_time }: ActiveOrder) {
  const time = collection_time?.[0]?.confirmed_collection_time
  if (!time || Number.isNaN(timeValue(time))) return undefined
  return formatTimeToIST(time, 'ddd, DD MMM | hh:mm A') ?? undefined
}
