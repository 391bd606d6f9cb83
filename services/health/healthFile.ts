import type { Order, PatientOrder } from '../orders/order'
import type { ExtractedValue } from './extractedValues'
import type { SampleFile } from './sampleFiles'

/** A file as its customer sent it. */
export type Upload = {
  /** The name that it is kept by. */
  key: string
  name: string
  type: string
  /** For a file of the data set, what to draw in place of a sent file. */
  sample?: SampleFile
}

type Common = {
  id: number
  /**
   * The person it belongs to: a family member's id, or the customer's own. Missing if that is somebody outside the
   * family.
   */
  personId?: number
  /** The time on the clock, without a zone: "2026-03-02T09:30:00.000". */
  at: string
  isBookmarked: boolean
}

/** A report or a prescription. Its customer may turn one into the other. */
export type Paper = Common & {
  kind: 'report' | 'prescription'
  files: Upload[]
  /** The order that the report is about. Only reports of our own laboratories have one. */
  ordered?: { order: Order; patient: PatientOrder }
  /** An uploaded report has this second number in requests about the reading of its values. */
  readingId?: number
  /** The time at which the reading of its values ends. */
  readAt?: number
  outcome?: 'processing' | 'complete' | 'failed'
  /** The values in it. They are there once its reading has ended well. */
  values?: ExtractedValue[]
  failureReason?: 'not_report' | 'pii_mismatch' | 'processing_error'
  /** The report names another person than the one it was uploaded for. */
  namesOther?: boolean
  labName?: string
  /** The customer's answer whether it is a report. */
  isReport?: boolean
  doctorName?: string
  notes?: string
  conditions?: unknown[]
}

export type Note = Common & { kind: 'note'; title: string; html: string; photos: Upload[] }

export type SugarKind = 'FBS' | 'RBS' | 'PPBS'
export type Reading = Common &
  (
    | { kind: 'blood-sugar'; value: number; sugarKind: SugarKind }
    | { kind: 'blood-pressure'; systolic: number; diastolic: number }
  )

export type HealthRecord = Paper | Note | Reading

/** The customer's changes to a report of our own. Everything else is in its order. */
export type ReportChange = Partial<
  Pick<Paper, 'personId' | 'kind' | 'isBookmarked' | 'doctorName'> & { isDeleted: true }
>

export type HealthForm = {
  physique: { height?: string; weight?: string } | null
  activity_level: string | null
  smoking_activity: string | null
  medicine_allergies: string | null
  other_allergies: string | null
}

type Disease = { id: number; personId: number; disease: string; is_custom_note: boolean }

/** A health condition that somebody chose. The field names are those of the wire. */
export type Condition = {
  master_tag_id: number
  parent_path: number[]
  is_potential_tag: boolean
  name: string
  is_family: boolean
}

/** The health profile's facts about a person. The health form has words and units of its own, so it is kept apart. */
export type HealthAccount = {
  /** Of family members; the customer's own is in the profile. */
  email?: string
  lifestyle: {
    physique?: { height?: string; weight?: number; BMI?: number; waist_size?: string }
    smoking_activity?: string
    drinking_activity?: string
    activity_level?: string
    blood_type?: string
  }
  health_conditions: Condition[]
  family_conditions: Condition[]
}

/** All that a customer keeps with us about the family's health. */
export type HealthFile = {
  records: HealthRecord[]
  /** By the number of the patient's order. */
  laboratoryReports: Record<string, ReportChange>
  /** Of family members; the customer's own is in the profile. */
  forms: Record<string, HealthForm>
  diseases: Disease[]
  /** Health profiles, by person. */
  accounts: Record<string, HealthAccount>
  /** By person, the numbers of the parameters that are marked. */
  bookmarks: Record<string, number[]>
}
