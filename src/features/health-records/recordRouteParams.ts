import type { HealthRecord } from '@/core/api/health/healthRecords'
import type { RouteName } from '@/core/navigation/routeNames'

/** A stored record as its list opens it, or one that an order or a web page put together. */
export type ViewedRecord = Partial<HealthRecord> & {
  name?: string
  /** "reports", "prescriptions", "invoices" or "others". */
  type?: string
  hideEdit?: boolean
}

type RecordViewParams = {
  record: ViewedRecord
  /** iPhones show the file itself instead of the company's page around it. */
  enableNewFlow?: boolean
  /** Where the record's editor leads when it is done. */
  onEditSuccessScreen?: RouteName
}

/** The editor hands all that it was given on to the screen that follows. */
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
