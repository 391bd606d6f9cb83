/*
 * Checks the rules that decide whether reports count as ready, how a customer reaches them and
 * which city an order belongs to. Small builders make tests, packages and patients, and tables
 * then run the same checks over them. The first table asks three questions of one item, since the
 * answers may differ.
 */
import type { OrderPatient, OrderRecord, OrderTest } from '@/core/api/orderRecords'
import {
  cityCodeOf,
  getPatientAllReportReadyFlag,
  hasSomeReports,
  isItemReady,
  wayToReports,
} from '@/features/order-tracking/status/reports/readiness'

const single = (is_report_ready: boolean): OrderTest => ({ is_report_ready })
/**
 * The package's own flag comes first, then one flag for each member, so the two can contradict
 * each other.
 */
const checkup = (is_report_ready: boolean, ...members: boolean[]): OrderTest => ({
  is_package: true,
  is_report_ready,
  tests: members.map(isReady => ({ is_report_ready: isReady })),
})
const patient = (...tests: OrderTest[]): OrderPatient => ({ tests: { tests } })

// For checkup(true, true, false) the package's flag makes the item ready, the open member keeps
// the patient from being complete, and the ready one is enough for "some". Without members,
// every() holds for the empty list, but some() finds nothing.
test.each([
  ['a test that is ready', single(true), { isItem: true, isAll: true, isSome: true }],
  ['a test that is not', single(false), { isItem: false, isAll: false, isSome: false }],
  [
    'a package that is ahead of a member',
    checkup(true, true, false),
    { isItem: true, isAll: false, isSome: true },
  ],
  ['a package behind its members', checkup(false, true, true), { isItem: true, isAll: true, isSome: true }],
  [
    'a package with one member ready',
    checkup(false, false, true),
    { isItem: false, isAll: false, isSome: true },
  ],
  ['a package without members', { is_package: true }, { isItem: true, isAll: true, isSome: false }],
])('%s', (_name, item, expected) => {
  const person = patient(item)
  expect({
    isItem: isItemReady(item),
    isAll: getPatientAllReportReadyFlag(person),
    isSome: hasSomeReports(person),
  }).toEqual(expected)
})

const PAID = { paymentStatus: 'paid', paymentLink: 'https://pay' }
const DUE = { paymentStatus: 'pending', paymentLink: 'https://pay' }
/**
 * One test of two is ready, which is enough to open the file.
 */
const READY = { ...patient(single(true), single(false)), reportURL: 'https://report' }
const LOCKED = 'partial_reports_ready_payment_not_completed'

// In the row with nothing ready, the later spread replaces the tests but keeps reportURL, so only
// readiness can cause the undefined. The first locked row has a KeZ report and still leads to
// payment, because the lock is checked before the kind of report.
test.each([
  ['paid', 'completed', PAID, READY, 'pdf'],
  [
    'paid, with an interactive report',
    'completed',
    PAID,
    { ...READY, is_kez_report: true },
    'pdfAndKezReport',
  ],
  ['paid, but nothing ready', 'completed', PAID, { ...READY, ...patient(single(false)) }, undefined],
  ['paid, but without a file', 'completed', PAID, { ...READY, reportURL: undefined }, undefined],
  ['not paid', 'completed', DUE, READY, undefined],
  ['without a payment', 'completed', undefined, READY, undefined],
  ['locked', LOCKED, DUE, { ...READY, is_kez_report: true }, 'payment'],
  ['locked, nothing ready for this patient', LOCKED, DUE, patient(single(false)), undefined],
  ['locked without a way to pay', LOCKED, undefined, READY, undefined],
])('the way to the reports of an order that is %s', (_name, status, payment, person, expected) => {
  // Without a payment the field stays undefined instead of becoming a list with undefined in it.
  const order: OrderRecord = { id: 1, customer_details: {}, status, paymentMetadata: payment && [payment] }
  expect(wayToReports(order, person)).toBe(expected)
})

// Three letters are needed, so "ab12345" falls back to BLR; the case of the letters is kept.
test.each([
  ['BLR7204118', 'BLR'],
  ['mum12', 'mum'],
  ['ab12345', 'BLR'],
  [7204118, 'BLR'],
])('%s is an order of %s', (id, city) => {
  expect(cityCodeOf(id)).toBe(city)
})
