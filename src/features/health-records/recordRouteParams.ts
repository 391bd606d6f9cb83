import type { HealthRecord } from '@/core/api/health/healthRecords'
import type { RouteName } from '@/core/navigation/routeNames'

/** A stored record from a list, or a record that an order or a web page has put together. */
export type ViewedRecord = Partial<HealthRecord> & {
  name?: string
  /** "reports", "prescriptions", "invoices" or "others". */
  type?: string
  hideEdit?: boolean
}

type RecordViewParams = {
  record: ViewedRecord
  /** If true, iPhones show the file itself instead of the company's page around it. */
  enableNewFlow?: boolean
  /** The screen that the record's editor opens when it is done. */
  onEditSuccessScreen?: RouteName
}

/** The editor passes all its parameters on to the next screen. */
type RecordEditParams = Partial<RecordViewParams> & { successScreen?: RouteName }

declare module '@/core/navigation/routes' {
  interface Routes {
    HealthProfileRecordView: undefined
    HealthRecords: { tab?: string; from?: RouteName; record?: unknown } | undefined
    RecordView: RecordViewParams
    /** A report of the company's own laboratories. */
    KezReportPdfScreen: { record?: { name?: string | null; report_url?: string | null } }
    /** Pictures one below the other, or a PDF. */
    HealthProfilePrescriptionScreen: { assets?: { type?: string; url?: string }[]; title?: string }
    RecordEdit: RecordEditParams
    /** "report" or "prescription". */
    RecordAdd: { type?: string } | undefined
    HealthProfile: { previousScreen?: RouteName } | undefined
    HealthProfileEdit: undefined
  }
}
