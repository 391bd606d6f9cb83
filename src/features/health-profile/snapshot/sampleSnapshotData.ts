import type { ImportantInvestigationsResponse } from '@/core/api/healthProfileRecords'

/** What a member without values can look at instead. */
export const sampleSnapshotData: ImportantInvestigationsResponse = {
  investigations: [],
  bookmarks: [],
  health_conditions: { health_tag_investigation_method_mapping_id_mapping: {} },
  profiles: [],
  pathologist_details: [],
}
