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

/** A note as it stands while its photos are taken. */
export type NoteDraft = {
  title: string
  /** HTML. Spelled so by the services. */
  discriptionText: string
  /** ISO 8601: parameters are plain data. */
  date: string
  is_bookmarked: boolean
  /** A save whose answer hasn't come: the next one first looks for what it stored. */
  lostTry?: { sentAt: string; content: string }
}

declare module '@/core/navigation/routes' {
  interface Routes {
    /** The photos of a report or prescription, before they are uploaded. */
    HealthProfileReportUploadScreen:
      | {
          images?: string[]
          /** They came from the gallery, not from the camera. */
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
      /** Its images came from the gallery. */
      picker?: boolean
      pdf?: PickerResult
      customer?: CustomerRelation
      /** Nothing is uploaded then. */
      report_id?: RecordId
      /** Shows this value of the report. */
      dataPointId?: RecordId
      memberId?: RecordId
      shouldShowDigitalByDefault?: boolean
      /** A link names the member by the id alone. */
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
          /** From the camera, with the draft that it was given. */
          images?: string[]
          data?: NoteDraft
        }
      | undefined
    HealthProfileSelfTestScreen: { customer?: CustomerRelation } | undefined
  }
}
