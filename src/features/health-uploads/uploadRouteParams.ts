import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import type { ExternalInvestigationResult, ExternalReport } from '@/core/api/health/externalReportRecords'
import type { SelfNote } from '@/core/api/health/healthRecords'
import type { PrescriptionFormData } from '@/features/health-uploads/photoRouteParams'
import type { UploadFile } from '@/platform/device/files/formFiles.types'
import type { PickerResult } from '@/platform/device/files/pickers.types'

type ReportParams = {
  reportDetails?: ExternalReport
  customer?: Partial<CustomerRelation>
  report_id?: RecordId
}

/** An unfinished note, while the customer takes photos for it. */
export type NoteDraft = {
  title: string
  /** HTML. The services spell it like this. */
  discriptionText: string
  /** In ISO 8601, since routes can't carry a `Date`. */
  date: string
  is_bookmarked: boolean
  /** A save whose answer was lost. The next save first looks for the note that this one may have stored. */
  lostTry?: { sentAt: string; content: string }
}

declare module '@/core/navigation/routes' {
  interface Routes {
    /** The photos of a report or prescription, before they are uploaded. */
    HealthProfileReportUploadScreen:
      | {
          images?: string[]
          /** The photos came from the gallery, not from the camera. */
          picker?: boolean
          prescription?: boolean
          customer?: CustomerRelation
          formData?: PrescriptionFormData
          from?: string
        }
      | undefined
    /** Photos, or one PDF by its address. */
    HealthProfilePrescriptionUploadScreen:
      | {
          images?: string[]
          pdf?: string
          picker?: boolean
          prescription?: boolean
          customer?: CustomerRelation
          formData?: PrescriptionFormData
          from?: string
        }
      | undefined
    /** Uploads a report, or finds out how far an uploaded one is, and shows it. */
    HealthProfileLoadingScreen: {
      imagesPayload?: { customer_relation_id?: RecordId; files: UploadFile[] }
      /** The photos came from the gallery. */
      picker?: boolean
      pdf?: PickerResult
      customer?: CustomerRelation
      /** The id of an uploaded report. If it is given, nothing is uploaded. */
      report_id?: RecordId
      /** The value of the report that the app shows. */
      dataPointId?: RecordId
      memberId?: RecordId
      shouldShowDigitalByDefault?: boolean
      /** A link has only the member's id. */
      customer_id?: RecordId
    }
    /** An uploaded report that is still being read, or couldn't be. */
    HealthProfileLabReportScreen: ReportParams
    /** An uploaded report with the values read from it. */
    HealthProfileLabReportWithPdfScreen: ReportParams & { shouldShowDigitalByDefault?: boolean }
    HealthProfileReviewParametersScreen: {
      item?: ExternalInvestigationResult
      /** "image" or "pdf". */
      assetType?: string
      imageUrl?: string
      pdfUrl?: string
      pdfNumber?: number
      customer?: Partial<CustomerRelation>
      memberId?: RecordId
    }
    HealthProfileSelfNoteScreen:
      | {
          edit?: boolean
          notesData?: SelfNote
          customerRelationId?: RecordId
          customer?: CustomerRelation
          /** The photos from the camera. It also returns the draft that it was given. */
          images?: string[]
          data?: NoteDraft
        }
      | undefined
    HealthProfileSelfTestScreen: { customer?: CustomerRelation } | undefined
  }
}
