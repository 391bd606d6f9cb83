import type { OrderPatient, OrderRecord, OrderTest } from '@/core/api/orderRecords'

const testsOf = (patient: OrderPatient): OrderTest[] => patient.tests?.tests ?? []

/** A package without tests in it counts as complete. */
const hasAllMembers = ({ tests = [] }: OrderTest) => tests.every(member => member.is_report_ready)

export const isItemReady = (item: OrderTest): boolean =>
  Boolean(item.is_report_ready || (item.is_package && hasAllMembers(item)))

/** A package is complete only when its last test is ready, even if the package itself says otherwise. */
export const getPatientAllReportReadyFlag = (patient: OrderPatient): boolean =>
  testsOf(patient).every(item => (item.is_package ? hasAllMembers(item) : item.is_report_ready))

/** One ready test of a package is enough. */
export const hasSomeReports = (patient: OrderPatient): boolean =>
  testsOf(patient).some(
    item => item.is_report_ready || (item.is_package && item.tests?.some(member => member.is_report_ready)),
  )

const LOCKED = ['partial_reports_ready_payment_not_completed', 'reports_ready_payment_not_completed']

/** How the customer gets to a patient's reports. undefined if there is no way yet. */
export function wayToReports(order: OrderRecord, patient: OrderPatient) {
  const { paymentStatus, paymentLink } = order.paymentMetadata?.[0] ?? {}
  if (!hasSomeReports(patient)) return undefined
  if (LOCKED.includes(order.status ?? '')) return paymentLink ? 'payment' : undefined
  if (!patient.reportURL || paymentStatus !== 'paid') return undefined
  return patient.is_kez_report ? 'pdfAndKezReport' : 'pdf'
}

/** The letters before an order's number. Without letters, the order belongs to Bengaluru. */
export const cityCodeOf = (orderId: OrderRecord['id']): string =>
  /^[a-z]{3}/i.exec(String(orderId))?.[0] ?? 'BLR'
