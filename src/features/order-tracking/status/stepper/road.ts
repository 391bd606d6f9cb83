import type { OrderRecord, OrderStatus } from '@/core/api/orderRecords'
import { lookUp } from '@/core/plainObjects'
import { currentStep, isPaid, type CurrentStep } from '@/features/order-tracking/status/currentStep'
import { cancelTime, stepTime } from '@/features/order-tracking/status/orderTimes'

type DoneStep = { heading: string; label: string; time: string }

/** An order's steps: those that are done, the current one, and the names of those to come. */
type Road = { done: DoneStep[]; current?: CurrentStep; coming: string[] }

type Milestone = (order: OrderRecord) => DoneStep

const placed: Milestone = ({ created_on }) => ({
  heading: 'Order placed',
  label: 'Order placed at',
  time: stepTime(created_on),
})
const confirmed: Milestone = ({ collection_time }) => ({
  heading: 'Order Confirmed',
  label: 'Collection slot',
  time: stepTime(collection_time?.[0]?.confirmed_collection_time),
})
const collected =
  (label: string): Milestone =>
  ({ collection_time }) => ({
    heading: 'Sample collected',
    label,
    time: stepTime(collection_time?.[0]?.sample_collected_at),
  })
const delivered: Milestone = ({ sample_delivered_on }) => ({
  heading: 'Sample delivered to lab',
  label: 'Delivered to lab on',
  time: stepTime(sample_delivered_on),
})
const cancelled: Milestone = ({ cancelled_on }) => ({
  heading: 'Order cancelled',
  label: 'Order cancelled at',
  time: cancelTime(cancelled_on),
})

type Stretch = { done: Milestone[]; coming: string[] }

const TO_THE_LAB: Partial<Record<OrderStatus, Stretch>> = {
  initiated: { done: [], coming: ['Sample collection', 'Delivering sample to lab', 'Processing sample'] },
  confirmed: { done: [placed], coming: ['Delivering sample to lab', 'Processing sample'] },
  collection_in_process: { done: [placed], coming: ['Delivering sample to lab', 'Processing sample'] },
  delivering_sample_to_lab: { done: [placed, collected('Collected on')], coming: ['Processing Sample'] },
}

const IN_THE_LAB: Stretch = { done: [placed, confirmed, collected('On')], coming: [] }
/** Used if the tracker shows when reports are due. */
const IN_THE_LAB_TIMED: Stretch = { done: [placed, collected('Collected on'), delivered], coming: [] }

/** Empty for a status that has none. */
export function roadOf(order: OrderRecord, showReportTat: boolean): Road {
  const current = currentStep(order, { showReportTat })
  const passed = (milestones: Milestone[]) => milestones.map(milestone => milestone(order))
  if (order.status === 'cancelled') {
    const hadSlot = Boolean(order.collection_time?.[0]?.confirmed_collection_time)
    return { done: passed(hadSlot && isPaid(order) ? [placed, cancelled] : [placed]), current, coming: [] }
  }
  if (!current) return { done: [], coming: [] }
  const inTheLab = showReportTat ? IN_THE_LAB_TIMED : IN_THE_LAB
  const { done, coming } = lookUp(TO_THE_LAB, order.status ?? '') ?? inTheLab
  return { done: passed(done), current, coming }
}
