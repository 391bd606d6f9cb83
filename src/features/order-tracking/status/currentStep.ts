import type { OrderPatient, OrderRecord, OrderStatus } from '@/core/api/orderRecords'
import { lookUp } from '@/core/plainObjects'

/** The content for the current step: a card of its own, or the state of the patients' reports, under a title. */
export type CurrentCard =
  | { card: 'orderPlaced' | 'collectionScheduled' | 'tervoOnTheWay' | 'deliveringSampleToLab' }
  | { card: 'processing' | 'someReportsReady' | 'reportsReady' | 'orderCancelled' | 'refundInitiated' }
  | { card: 'reports'; headerName: string }

type Step = CurrentCard & {
  /** Without an icon, the waiting sign shows. */
  icon?: 'completed' | 'byFirstPatient'
}

/** The tracker uses `timed` if it shows when the reports are due, and `plain` if it doesn't. */
type Steps = { plain?: Step; timed?: Step }

const always = (step: Step): Steps => ({ plain: step, timed: step })
const processing: Step = { card: 'processing' }
const reportsUnderWay: Step = {
  card: 'reports',
  headerName: 'Processing your sample',
  icon: 'byFirstPatient',
}
const allReports: Step = { card: 'reports', headerName: 'Reports are ready', icon: 'byFirstPatient' }

const STEPS: Record<OrderStatus, Steps> = {
  initiated: always({ card: 'orderPlaced' }),
  // These two have a panel of their own.
  scheduling: {},
  queued: {},
  confirmed: always({ card: 'collectionScheduled' }),
  collection_in_process: always({ card: 'tervoOnTheWay' }),
  delivering_sample_to_lab: always({ card: 'deliveringSampleToLab' }),
  sample_collected: { plain: processing, timed: reportsUnderWay },
  sample_received_in_lab: { timed: reportsUnderWay },
  payment_initiated: { plain: processing },
  payment_completed: { plain: processing },
  partial_reports_ready: { plain: { card: 'someReportsReady' }, timed: reportsUnderWay },
  partial_reports_ready_payment_not_completed: {
    plain: { card: 'reports', headerName: 'Processing your sample' },
    timed: reportsUnderWay,
  },
  reports_ready_payment_not_completed: {
    plain: { card: 'reports', headerName: 'Reports are ready', icon: 'completed' },
    timed: allReports,
  },
  completed: { plain: { card: 'reportsReady', icon: 'completed' }, timed: allReports },
  // This depends on the payment: see `cancelledStep`.
  cancelled: {},
}

/** In these statuses the collapsed view shows another step than the full view. */
const COLLAPSED: Partial<Record<OrderStatus, Steps>> = {
  partial_reports_ready_payment_not_completed: { plain: { card: 'reports', headerName: 'your sample' } },
  reports_ready_payment_not_completed: { timed: { card: 'reports', headerName: 'Reports are ready' } },
  completed: { timed: { card: 'reports', headerName: 'Reports are ready' } },
}

export type CurrentStep = { shown: CurrentCard; icon?: 'waitingIcon' | 'completedIcon' }

type Options = { showReportTat: boolean; isCollapsed?: boolean }

/** undefined if the status has no card in this view, or if the app doesn't know it. */
export function currentStep(order: OrderRecord, options: Options): CurrentStep | undefined {
  const step =
    order.status === 'cancelled' ? cancelledStep(order, options) : stepOf(order.status ?? '', options)
  return step && { shown: step, icon: iconOf(step, order.patient_information) }
}

export const isPaid = (order: OrderRecord) => order.paymentMetadata?.[0]?.paymentStatus === 'paid'

function cancelledStep(order: OrderRecord, { isCollapsed }: Options): Step | undefined {
  if (isPaid(order)) return { card: 'refundInitiated' }
  const wasDue = order.paymentMetadata?.[0]?.paymentStatus === 'pending'
  return isCollapsed || wasDue ? { card: 'orderCancelled' } : undefined
}

function stepOf(status: string, { showReportTat, isCollapsed }: Options): Step | undefined {
  const variant = showReportTat ? 'timed' : 'plain'
  return (isCollapsed && lookUp(COLLAPSED, status)?.[variant]) || lookUp(STEPS, status)?.[variant]
}

function iconOf({ icon }: Step, patients: OrderPatient[] = []): CurrentStep['icon'] {
  if (icon !== 'byFirstPatient') return icon === 'completed' ? 'completedIcon' : 'waitingIcon'
  const [first] = patients
  if (!first) return undefined
  return first.tests?.tests?.some(test => test.is_report_ready) ? 'completedIcon' : 'waitingIcon'
}
