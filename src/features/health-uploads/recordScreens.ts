import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { SelfNote } from '@/core/api/healthRecords'

declare module '@/core/navigation/routes' {
  interface Routes {
    /** A report of the company's own laboratories. */
    KezReportPdfScreen: { record: { name?: string; report_url?: string } }
    /** Finds out how far an uploaded report is, and shows it. */
    HealthProfileLoadingScreen: {
      report_id: RecordId
      customer?: CustomerRelation
      shouldShowDigitalByDefault: boolean
    }
    HealthProfileSelfNoteScreen:
      | { edit?: boolean; notesData?: SelfNote; customerRelationId?: RecordId; customer?: CustomerRelation }
      | undefined
    /** Pictures one below the other, or a PDF. */
    HealthProfilePrescriptionScreen: { assets: { type?: string; url?: string }[]; title?: string }
  }
}
