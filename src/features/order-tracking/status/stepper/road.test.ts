/*
 * Checks the order's road as a reader would see it, one line of text per step, and the sign and
 * card of the current step when expanded or collapsed. anOrder supplies a complete order whose
 * fields a case may replace. lines and told turn the results into strings, so the tables can list
 * whole roads.
 */
import type { OrderRecord } from '@/core/api/orderRecords'
import { currentStep, type CurrentStep } from '@/features/order-tracking/status/currentStep'
import { roadOf } from '@/features/order-tracking/status/stepper/road'

/**
 * The times carry no zone; the expected texts are 5 hours 30 minutes later, so 02:00 is shown as
 * 07:30 AM.
 */
const VISIT = { confirmed_collection_time: '2026-01-04T02:00:00', sample_collected_at: '2026-01-04T02:10:00' }

const anOrder = (status: string, fields: Partial<OrderRecord> = {}): OrderRecord => ({
  id: 'BLR1',
  customer_details: {},
  status,
  created_on: '2026-01-03T04:12:00',
  cancelled_on: '2026-01-03T05:12:00',
  sample_delivered_on: '2026-01-04T05:30:00',
  collection_time: [VISIT],
  patient_information: [{ tests: { tests: [{ is_report_ready: false }] } }],
  ...fields,
})

/**
 * Cards with a header are told by that header, the others by the card's name. No step gives
 * undefined, which lines drops.
 */
const told = (step: CurrentStep | undefined) =>
  step && `${step.icon}: ${'headerName' in step.shown ? step.shown.headerName : step.shown.card}`

function lines(order: OrderRecord, showReportTat: boolean) {
  const { done, current, coming } = roadOf(order, showReportTat)
  const steps = [
    ...done.map(({ heading, label, time }) => `${heading}, ${label} ${time}`),
    told(current),
    ...coming,
  ]
  // Non-breaking spaces become plain ones, so that the expected strings can be typed normally; a
  // missing step adds no line.
  return steps.flatMap(step => step?.replaceAll('\u00a0', ' ') ?? [])
}

const PLACED = 'Order placed, Order placed at Sat, 3rd Jan  |  09:42 AM'

// The same status can give two roads: with the times of reports, sample_collected gains the
// delivery to the lab and loses the confirmed slot. Statuses without a road give an empty list.
test.each([
  [
    'confirmed',
    true,
    [PLACED, 'waitingIcon: collectionScheduled', 'Delivering sample to lab', 'Processing sample'],
  ],
  [
    'delivering_sample_to_lab',
    false,
    [
      PLACED,
      'Sample collected, Collected on Sun, 4th Jan  |  07:40 AM',
      'waitingIcon: deliveringSampleToLab',
      'Processing Sample',
    ],
  ],
  [
    'sample_collected',
    false,
    [
      PLACED,
      'Order Confirmed, Collection slot Sun, 4th Jan  |  07:30 AM',
      'Sample collected, On Sun, 4th Jan  |  07:40 AM',
      'waitingIcon: processing',
    ],
  ],
  [
    'sample_collected',
    true,
    [
      PLACED,
      'Sample collected, Collected on Sun, 4th Jan  |  07:40 AM',
      'Sample delivered to lab, Delivered to lab on Sun, 4th Jan  |  11:00 AM',
      'waitingIcon: Processing your sample',
    ],
  ],
  ['sample_received_in_lab', false, []],
  ['payment_completed', true, []],
  ['a status of tomorrow', true, []],
])('the road of %s, with the times of reports: %s', (status, showReportTat, expected) => {
  expect(lines(anOrder(status), showReportTat)).toEqual(expected)
})

// "soon" can't be read as a date. The step stays on the road, and its time becomes an empty
// string.
test('a time that is none is left out', () => {
  expect(roadOf(anOrder('confirmed', { created_on: 'soon' }), false).done[0]?.time).toBe('')
})

/**
 * The spacing differs from PLACED, with two spaces after the comma and one on each side of the
 * bar, and it is compared exactly.
 */
const CANCELLED = 'Order cancelled, Order cancelled at Sat,  3rd Jan | 10:42 AM'
const paid = { paymentMetadata: [{ paymentStatus: 'paid' }] }

// Without a slot, the paid order has no line for the cancellation itself. Without a payment, the
// road has no current step, yet the collapsed view still shows orderCancelled.
test.each([
  ['paid, with a slot', paid, [PLACED, CANCELLED, 'waitingIcon: refundInitiated'], 'refundInitiated'],
  [
    'paid, without a slot',
    { ...paid, collection_time: [] },
    [PLACED, 'waitingIcon: refundInitiated'],
    'refundInitiated',
  ],
  [
    'not paid',
    { paymentMetadata: [{ paymentStatus: 'pending' }] },
    [PLACED, 'waitingIcon: orderCancelled'],
    'orderCancelled',
  ],
  ['without a payment', {}, [PLACED], 'orderCancelled'],
])('a cancelled order, %s', (_name, fields, road, collapsedCard) => {
  const order = anOrder('cancelled', fields)
  expect(lines(order, false)).toEqual(road)
  expect(currentStep(order, { showReportTat: false, isCollapsed: true })?.shown.card).toBe(collapsedCard)
})

const PARTLY_LOCKED = 'partial_reports_ready_payment_not_completed'
const READY = { tests: { tests: [{ is_report_ready: true }] } }
/**
 * The package has no ready flag of its own, although its only test is ready; the expanded step of
 * a completed order still shows the waiting sign.
 */
const WAITING = { tests: { tests: [{ is_package: true, tests: [{ is_report_ready: true }] }] } }

// The last two columns are the expanded and the collapsed view, which may differ in sign or
// header. With no patients, the expanded step has no icon, hence the word "undefined" in the
// expected text.
test.each([
  [PARTLY_LOCKED, false, [READY], 'waitingIcon: Processing your sample', 'waitingIcon: your sample'],
  [
    PARTLY_LOCKED,
    true,
    [READY],
    'completedIcon: Processing your sample',
    'completedIcon: Processing your sample',
  ],
  ['completed', false, [READY], 'completedIcon: reportsReady', 'completedIcon: reportsReady'],
  ['completed', true, [READY], 'completedIcon: Reports are ready', 'waitingIcon: Reports are ready'],
  ['completed', true, [WAITING, READY], 'waitingIcon: Reports are ready', 'waitingIcon: Reports are ready'],
  ['completed', true, [], 'undefined: Reports are ready', 'waitingIcon: Reports are ready'],
])('%s, with the times of reports: %s', (status, showReportTat, patient_information, expanded, collapsed) => {
  const order = anOrder(status, { patient_information })
  expect(told(currentStep(order, { showReportTat }))).toBe(expanded)
  expect(told(currentStep(order, { showReportTat, isCollapsed: true }))).toBe(collapsed)
})
