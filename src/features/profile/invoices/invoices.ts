import type { HealthRecord } from '@/core/api/health/healthRecords'
import { getAllRecords } from '@/core/api/health/healthRecordsApi'
import { formatRecordTime } from '@/core/dates/recordDates'

/** The date is the service's label, such as a month. */
export type InvoiceGroup = { date: string; invoices: HealthRecord[] }

/** In the order that the service gives. */
export async function loadInvoices(): Promise<InvoiceGroup[]> {
  const { result } = await getAllRecords()
  if (!result?.invoices) throw new Error('The records came without invoices')
  return Object.entries(result.invoices).map(([date, invoices]) => ({ date, invoices }))
}

/** The file's own name, or one such as "File_05.03.2024_Dr. Rao". */
export const invoiceNameOf = (invoice: HealthRecord, label: string): string =>
  invoice.file_name ||
  [label, formatRecordTime(invoice.created_at, 'DD.MM.YYYY'), invoice.doctor_name].filter(Boolean).join('_')
