/*
 * Expands the compact sample tables into the shape of the service's answer, once, when the module
 * loads. Names tie everything together: trends, remarks, bookmarks, conditions and profiles all
 * refer to a parameter by its name, and idOf turns the name into an id. Each name must therefore
 * be unique and spelt the same everywhere.
 */
import type { ImportantInvestigationsResponse } from '@/core/api/health/healthProfileRecords'
import {
  OWN_SAMPLE_VALUE,
  SAMPLE_GROUPS,
  SAMPLE_REMARKS,
  SAMPLE_TRENDS,
} from '@/features/health-profile/member-page/snapshot/sample/sampleValues'

/**
 * The ids count up from here in table order: Haemoglobin is 1001, and the last of the 44 rows is
 * 1044.
 */
const FIRST_ID = 1001
/**
 * Stands on each value except the one from OWN_SAMPLE_VALUE, which has null here and a lab name
 * instead.
 */
const UPLOADED_REPORT_ID = 501

/**
 * The position in this list makes the id, so a row inserted in the middle shifts the ids of all
 * later rows.
 */
const names = SAMPLE_GROUPS.flatMap(({ rows }) => rows.map(([name]) => name))
/**
 * A name that isn't in the tables raises no error: indexOf gives -1, and the id becomes 1000,
 * which belongs to no parameter.
 */
const idOf = (name: string) => FIRST_ID + names.indexOf(name)

/** "7,240" is 7240, and "2-3" cells are 2. */
const toNumber = (text: string) => parseFloat(text.replace(',', ''))

const investigations = SAMPLE_GROUPS.flatMap(group =>
  group.rows.map(([name, value, unit, range, above, below]) => {
    const id = idOf(name)
    // A missing unit alone isn't enough: the cholesterol ratio has none, but its range "3.3 - 4.4"
    // has a hyphen and so counts as numbers. A normal word must not contain a hyphen.
    const isInWords = unit === '' && !range.includes('-')
    // An open side becomes undefined: "- 200" gives no min and a max of "200", and "40 -" gives a
    // min of "40" and no max.
    const [min, max] = isInWords ? [] : range.split('-').map(bound => bound.trim() || undefined)

    function abnormalityOf(measured: string) {
      // A word is either exactly the normal one or counts as too high, so "Trace" against
      // "Negative" is upper_abnormal.
      if (isInWords) return measured === range ? 'normal' : 'upper_abnormal'
      // The bounds themselves are normal. With "70 - 100", a glucose of 100 is normal and 101 is
      // too high.
      if (max && toNumber(measured) > toNumber(max)) return 'upper_abnormal'
      return min && toNumber(measured) < toNumber(min) ? 'lower_abnormal' : 'normal'
    }

    // The same id serves as the investigation id and as the mapping id that bookmarks, conditions
    // and profiles refer to. A parameter without a trend gets a single point from its group's day
    // and its own value. Trends start with the newest value, so age 0 is the one that gets the
    // remark.
    return {
      master_investigation_detail: {
        investigation_id: id,
        investigation_name: name,
        investigation_method_mapping_id: id,
        method: group.method,
        profile_name: group.name,
        department_name: group.department,
        result_type: isInWords ? 'textual' : value.includes('-') ? 'semi_quantitative' : 'numeric',
        unit,
        reference_range: {
          reference_label: isInWords ? 'textual' : 'range',
          normal_range: { min_value: min, max_value: max, result_value: isInWords ? range : undefined },
        },
        reference_range_interpretation: {
          abnormal_high: above && `A value above the range can come with ${above}.`,
          abnormal_low: below && `A value below the range can come with ${below}.`,
          within_range: 'A value within the range is what is expected of a healthy person.',
        },
      },
      investigation_data_points: (SAMPLE_TRENDS[name] ?? [[group.day, value]]).map(
        ([day, measured], age) => ({
          id: `sample-${id}-${day}`,
          investigation_value: measured,
          reported_at: `${day}T06:30:00Z`,
          is_abnormal: abnormalityOf(measured) !== 'normal',
          abnormality: abnormalityOf(measured),
          lab_name: name === OWN_SAMPLE_VALUE ? 'Velzin Labs' : '',
          system_external_report_id: name === OWN_SAMPLE_VALUE ? null : UPLOADED_REPORT_ID,
          interpretation_notes: '',
          medical_remarks_text: (age === 0 && SAMPLE_REMARKS[name]) || '',
        }),
      ),
    }
  }),
)

/** Sample values that a member without values can look at. */
export const sampleSnapshotData: ImportantInvestigationsResponse = {
  investigations,
  bookmarks: ['Haemoglobin', 'HbA1c', 'Vitamin D (25-OH)'].map(name => ({
    investigation_method_mapping_id: idOf(name),
  })),
  health_conditions: {
    health_tags: [
      { id: 4, name: 'Diabetes' },
      { id: 9, name: 'High Cholesterol' },
    ],
    health_tag_investigation_method_mapping_id_mapping: {
      4: ['Glucose - Fasting', 'HbA1c', 'Creatinine', 'Triglycerides'].map(idOf),
      9: ['Total Cholesterol', 'LDL Cholesterol', 'HDL Cholesterol', 'Triglycerides'].map(idOf),
    },
  },
  profiles: SAMPLE_GROUPS.map(({ name, rows }) => ({
    profile_name: name,
    investigations: rows.map(([parameter]) => ({
      master_investigation_method_mapping_id: idOf(parameter),
    })),
  })),
  pathologist_details: [],
}
