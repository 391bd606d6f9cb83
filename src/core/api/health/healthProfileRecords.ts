import { asAmount, asId } from '@/core/api/customerRecords'
import type { Read } from '@/core/readers'
import {
  asBoolean,
  asList,
  asNumber,
  asRecord,
  asText,
  asWholeList,
  asWholeMap,
  orNull,
  required,
} from '@/core/readers'

// Laboratory values

/** The person who approved a value. */
const asPathologist = asRecord({ system_user_id: required(asId), name: asText, qualification: asText })
type Pathologist = Read<typeof asPathologist>

const asDataPoint = asRecord({
  id: asId,
  /** As it was reported: "1,234", "-2", "Negative". */
  investigation_value: asAmount,
  /** UTC. */
  reported_at: asText,
  is_abnormal: asBoolean,
  /** "normal", "upper_abnormal", "lower_abnormal" or empty. */
  abnormality: orNull(asText),
  lab_name: orNull(asText),
  /** The uploaded report that the value was read from, and its row there. */
  system_external_report_id: orNull(asId),
  system_external_investigation_result_id: orNull(asId),
  /** The report of the company's own laboratories that holds the value, and the report's order. */
  vz_report_id: orNull(asId),
  order_id: orNull(asId),
  approved_by: orNull(asId),
  interpretation_notes: orNull(asText),
  medical_remarks_text: orNull(asText),
})
/** One measured value. */
export type InvestigationDataPoint = Read<typeof asDataPoint> & {
  /** Added by `serializeData`. */
  pathologist_details?: Pathologist
}

/** Always a text, so that 0 counts as a limit, too. */
const asLimit = (value: unknown) => asAmount(value)?.toString()

const asRange = asRecord({
  /** Without one there is no limit on that side. */
  min_value: orNull(asLimit),
  max_value: orNull(asLimit),
  reference_range_text: orNull(asText),
  /** The normal result in words. */
  result_value: orNull(asText),
})
export type NormalRange = Read<typeof asRange>

export const asInvestigationDetail = asRecord({
  investigation_id: asId,
  investigation_name: asText,
  /** A number for this parameter and this method together. Bookmarks, conditions and profiles use it. */
  investigation_method_mapping_id: asNumber,
  method: orNull(asText),
  profile_name: orNull(asText),
  unit: orNull(asText),
  /** "range" for numbers, "textual" for words. */
  reference_range: orNull(asRecord({ reference_label: orNull(asText), normal_range: orNull(asRange) })),
  reference_range_interpretation: orNull(
    asRecord({
      abnormal_high: orNull(asText),
      abnormal_low: orNull(asText),
      within_range: orNull(asText),
    }),
  ),
})

const asInvestigationEntry = asRecord({
  master_investigation_detail: required(asInvestigationDetail),
  /** Newest first. */
  investigation_data_points: asList(asDataPoint),
})
/** A parameter with all its measured values. */
export type InvestigationEntry = Omit<Read<typeof asInvestigationEntry>, 'investigation_data_points'> & {
  investigation_data_points?: InvestigationDataPoint[]
  /** Set by `serializeData`. */
  is_bookmarked?: boolean
  /** The section in which its card stands. */
  sectionTitle?: string
}

/** Parameters under a title: the bookmarks, a health condition, a profile. */
export type SnapshotSection = { title: string; data: InvestigationEntry[] }

/** A report of the company's own laboratories. */
const asOwnReport = asRecord({ id: required(asId), file_name: orNull(asText), report_url: orNull(asText) })
export type OwnReport = Read<typeof asOwnReport>

const asMappingId = asRecord({ investigation_method_mapping_id: required(asNumber) })
const asHealthTag = asRecord({ id: required(asNumber), name: asText })

/** The sections need all four parts. If one is missing, the whole answer counts as missing. */
export const asImportantInvestigations = asRecord({
  investigations: required(asWholeList(asInvestigationEntry)),
  bookmarks: required(asList(asMappingId)),
  health_conditions: required(
    asRecord({
      /** The parameters that matter for each condition, by the condition's id. */
      health_tag_investigation_method_mapping_id_mapping: required(asWholeMap(asList(asNumber))),
      health_tags: asList(asHealthTag),
    }),
  ),
  profiles: required(
    asWholeList(
      asRecord({
        profile_name: asText,
        investigations: required(
          asList(asRecord({ master_investigation_method_mapping_id: required(asNumber) })),
        ),
      }),
    ),
  ),
  pathologist_details: required(asList(asPathologist)),
  vz_reports: asList(asOwnReport),
})
export type ImportantInvestigationsResponse = Read<typeof asImportantInvestigations>

// Health conditions

const asChildTag = asRecord({ id: required(asId), name: asText })
const asMasterHealthTag = asRecord({
  id: required(asId),
  name: asText,
  child_tags: orNull(asList(asChildTag)),
})
/** A condition that can be chosen, with finer ones under it. */
export type MasterHealthTag = Read<typeof asMasterHealthTag>

export const asMasterHealthTags = asRecord({ results: required(asList(asMasterHealthTag)) })

const asHealthConditionTag = asRecord({
  /** The id of a master tag, or of a finer one under it. */
  master_tag_id: required(asId),
  /** [1, 2]. A finer tag has its master tag's id as a third entry. */
  parent_path: asList(asId),
  is_potential_tag: asBoolean,
  name: asText,
  /** The condition runs in the family. The member may not have it. */
  is_family: asBoolean,
})
/** A condition that was chosen. */
export type HealthConditionTag = Read<typeof asHealthConditionTag>

// A member's health profile

const asLifestyle = asRecord({
  physique: orNull(
    asRecord({
      /** Feet and inches: "5.10" is 5 ft 10 in. */
      height: orNull(asAmount),
      weight: orNull(asAmount),
      waist_size: orNull(asAmount),
      BMI: orNull(asAmount),
    }),
  ),
  smoking_activity: orNull(asText),
  drinking_activity: orNull(asText),
  activity_level: orNull(asText),
  blood_type: orNull(asText),
})

const asPersonalDetails = asRecord({
  name: asText,
  dob: orNull(asText),
  /** "m", "f" or another code. */
  gender: orNull(asText),
  mobile_number: orNull(asText),
  /** "self" is the customer. */
  relationship: orNull(asText),
})

export const asHealthProfileAccount = asRecord({
  customer_relation: orNull(asPersonalDetails),
  email: orNull(asText),
  health_profile: orNull(asLifestyle),
  health_conditions: orNull(asList(asHealthConditionTag)),
  family_conditions: orNull(asList(asHealthConditionTag)),
})
export type HealthProfileAccount = Read<typeof asHealthProfileAccount>
