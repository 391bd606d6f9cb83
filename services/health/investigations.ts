/*
 * Puts together everything that the app shows about one member's measured values. investigationsOf
 * groups the values by parameter, and the small record functions turn each group into a
 * description, with the range of its newest value, and a list of points. Conditions, bookmarks and
 * profiles are cut down to the parameters that were measured, and refer to them by mapping id.
 * Pathologists and reports come only from values of our own laboratories. It reads the state and
 * changes nothing.
 */
import type { Customer } from '../data/customer'
import { withoutZone } from '../data/indianTime'
import { meaningOf, remarkOn } from '../laboratory/meanings'
import { boundsIn, type Parameter, PARAMETERS } from '../laboratory/parameters'
import { pathologistFor } from '../laboratory/pathologists'
import type { Result } from '../laboratory/sample'
import type { CompanyState } from '../state'
import { HEALTH_TAGS } from './healthTags'
import { type MeasuredValue, measuredValues } from './measuredValues'
import { filesOf } from './paperRecords'

/** Each method of measuring a parameter has a number of its own. Bookmarks, conditions and profiles use it. */
export const mappingIdOf = (parameterId: number) => 2000 + parameterId

/** All methods of measuring a parameter share the number of the first one. */
const sharedNumberOf = ({ id, name, profile }: Parameter) =>
  PARAMETERS.find(other => other.name === name && other.profile === profile)?.id ?? id

/**
 * A parameter in words gets the expected wording as its range, one in numbers gets its bounds and
 * the text they were read from.
 */
function rangeRecord({ parameter, usual }: Result) {
  if (parameter.kind === 'text') {
    // The laboratory expects either spelling.
    const result_value = usual === 'Nil' ? 'Nil|nil' : usual
    return { reference_label: 'textual', normal_range: { result_value } }
  }
  const { low, high } = boundsIn(usual)
  return {
    reference_label: 'range',
    normal_range: { min_value: low, max_value: high, reference_range_text: usual },
  }
}

/** The newest value decides which range is usual for the person. */
function parameterRecord(newest: Result) {
  const { parameter, unit } = newest
  const meaning = meaningOf(parameter)
  return {
    investigation_id: sharedNumberOf(parameter),
    investigation_name: parameter.name,
    investigation_method_mapping_id: mappingIdOf(parameter.id),
    method: parameter.method,
    profile_name: parameter.profile,
    unit,
    reference_range: rangeRecord(newest),
    reference_range_interpretation: {
      abnormal_high: meaning?.high || undefined,
      within_range: meaning?.usual || undefined,
      abnormal_low: meaning?.low || undefined,
    },
  }
}

/** A value of our own laboratories leads to its report. A value from an upload leads to its row there. */
function originRecord({ id, result, report }: MeasuredValue) {
  // Whether the report has an order decides which ids are filled. The other half is null, so the
  // app can tell the two origins apart.
  const { ordered, readingId, labName = '' } = report
  return {
    lab_name: ordered ? 'Velzin Labs' : labName,
    vz_report_id: ordered ? report.id : null,
    order_id: ordered ? ordered.order.id : null,
    approved_by: ordered ? pathologistFor(result.parameter).id : null,
    system_external_report_id: ordered ? null : readingId,
    system_external_investigation_result_id: ordered ? null : id,
  }
}

function pointRecord(value: MeasuredValue) {
  // A finding in words has the abnormality "abnormal": it gives is_abnormal true beside an empty
  // direction.
  const { written, abnormality } = value.result
  return {
    id: value.id,
    investigation_value: written,
    reported_at: `${withoutZone(value.at)}Z`,
    is_abnormal: abnormality !== 'normal',
    // A finding in words is neither high nor low.
    abnormality: abnormality === 'abnormal' ? '' : abnormality,
    ...originRecord(value),
    interpretation_notes: '',
    medical_remarks_text: value.report.ordered ? remarkOn(value.result) : '',
  }
}

/** Every value of a member, and the groups to show them in. Without values all lists are empty. */
export function investigationsOf(state: CompanyState, customer: Customer, personId: number) {
  const values = measuredValues(state, customer, personId)
  const groups = PARAMETERS.flatMap(parameter => {
    // Parameters are compared as objects, so a result has to carry the very object from
    // PARAMETERS; a copy would fall out of every group. The filter keeps the order of the values,
    // newest first, which is why the first point is the newest.
    const points = values.filter(({ result }) => result.parameter === parameter)
    const [newest] = points
    return newest ? { parameter, newest: newest.result, points } : []
  })
  const parameters = groups.map(({ parameter }) => parameter)
  // Turns parameter ids into mapping ids, so 171 becomes 2171 if it was measured and is left out
  // if not. The result follows the order of PARAMETERS, not that of the ids given. The default
  // covers members without bookmarks.
  const measured = (ids: number[] = []) =>
    parameters.filter(({ id }) => ids.includes(id)).map(({ id }) => mappingIdOf(id))

  const { bookmarks, accounts } = customer.health
  // A member without a health account has no conditions.
  const chosen = accounts[personId]?.health_conditions.map(({ master_tag_id: id }) => id) ?? []
  // From here on a tag's parameters are mapping ids. A condition of which nothing was measured is
  // dropped, since it would have no values to show.
  const conditions = HEALTH_TAGS.filter(({ id }) => chosen.includes(id))
    .map(tag => ({ ...tag, parameters: measured(tag.parameters) }))
    .filter(tag => tag.parameters.length > 0)
  const profiles = [...new Set(parameters.map(({ profile }) => profile))]
  const own = values.filter(({ report }) => report.ordered)
  const pathologists = [...new Set(own.map(({ result }) => pathologistFor(result.parameter)))]
  // The values of one report share one object, so the set keeps each report once.
  const reports = [...new Set(own.map(({ report }) => report))]

  return {
    investigations: groups.map(({ newest, points }) => ({
      master_investigation_detail: parameterRecord(newest),
      investigation_data_points: points.map(pointRecord),
    })),
    bookmarks: measured(bookmarks[personId]).map(id => ({ investigation_method_mapping_id: id })),
    health_conditions: {
      health_tags: conditions.map(({ id, name }) => ({ id, name })),
      health_tag_investigation_method_mapping_id_mapping: Object.fromEntries(
        conditions.map(tag => [tag.id, tag.parameters]),
      ),
    },
    profiles: profiles.map(name => ({
      profile_name: name,
      investigations: parameters
        .filter(({ profile }) => profile === name)
        .map(({ id }) => ({ master_investigation_method_mapping_id: mappingIdOf(id) })),
    })),
    pathologist_details: pathologists.map(({ id, name, qualification }) => ({
      system_user_id: id,
      name,
      qualification,
    })),
    vz_reports: reports.map(report => {
      // A report with an order has exactly one file, whose address is made anew from the order and
      // the patient.
      const [file] = filesOf(state, report)
      return { id: report.id, file_name: file?.name, report_url: file?.url }
    }),
  }
}
