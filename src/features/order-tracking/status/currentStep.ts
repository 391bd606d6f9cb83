import type { OrderPatient, OrderRecord, OrderStatus } from '@/core/api/orderRecords'
import { lookUp } from '@/core/plainObjects'

/** What tells of the current step: a card of its own, or how far the patients' reports are, under a title. */
export type CurrentCard =
  | { card: 'orderPlaced' | 'collectionScheduled' | 'tervoOnTheWay' | 'deliveringSampleToLab' }
  | { card: 'processing' | 'someReportsReady' | 'reportsReady' | 'orderCancelled' | 'refundInitiated' }
  | { card: 'reports'; headerName: string }

type Step = CurrentCard & {
  /** Without one it is the waiting sign. */
  icon?: 'completed' | 'byFirstPatient'
}

/** A step is `plain` where the tracker keeps the times of the reports to itself, and `timed` where it tells them. */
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
  // A panel of their own tells of these two.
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
  // What it shows goes by the payment.
  cancelled: {},
}

/** Where the collapsed view shows another step than the whole road does. */
const COLLAPSED: Partial<Record<OrderStatus, Steps>> = {
  partial_reports_ready_payment_not_completed: { plain: { card: 'reports', headerName: 'your sample' } },
  reports_ready_payment_not_completed: { timed: { card: 'reports', headerName: 'Reports are ready' } },
  completed: { timed: { card: 'reports', headerName: 'Reports are ready' } },
}

export type CurrentStep = { shown: CurrentCard; icon?: 'waitingIcon' | 'completedIcon' }

type Options = { showReportTat: boolean; isCollapsed?: boolean }

/** Nothing for a status that has no card in this view, or that the app doesn't know. */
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
