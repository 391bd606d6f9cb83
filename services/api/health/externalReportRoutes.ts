/*
 * Takes in reports of other laboratories and lets customers check the values read from them. An
 * upload becomes a paper in the health records, and startReading adds the fields of its reading,
 * among them the readingId by which all later requests name the report. The app asks for the
 * report again until its status is complete, and only then gets the values. Confirming the report
 * or a single value changes the stored objects directly, and isSynced marks the values that are
 * accepted.
 */
import type { Customer } from '../../data/customer'
import { indianWallClock } from '../../data/indianTime'
import { parameterOf } from '../../health/extractedValues'
import type { Paper } from '../../health/healthFile'
import { statusOf } from '../../health/paperRecords'
import { personWith } from '../../health/people'
import { recordsOf } from '../../health/records'
import { extractedRecords, startReading } from '../../health/uploadedReports'
import { keepPages, uploadAddress } from '../../health/uploads'
import { created, Refusal, type Route } from '../../server/exchange'
import { anyText, count, flag, optional, readBody, readForm, type Rule } from '../../server/fields'
import type { CompanyState } from '../../state'
import { nextId } from '../../storage/books'
import { customerOf } from '../caller'

const host = 'API_HOST'

/** Values are typed as text, and a service may send them back as numbers. */
const written: Rule<string> = value => anyText(typeof value === 'number' ? String(value) : value).trim()

/** The app shows the first complaint about a value. */
function refuseBadValue(value: string, isAmount: boolean) {
  // The first complaint that applies is the one sent. For amounts "1,250.5" passes, while "12.",
  // ".5" and "-3" are refused. Other kinds of value accept any text that isn't empty.
  const complaint =
    value === ''
      ? 'Please enter a value.'
      : isAmount && !/^\d[\d,]*(\.\d+)?$/.test(value) && 'Please enter a number, such as 12.5.'
  if (complaint) throw new Refusal(400, { value: [complaint] })
}

/** Reports of other laboratories, which customers upload and look through. */
export function externalReportRoutes(state: CompanyState): Route[] {
  function findReport(customer: Customer, id: string): Paper {
    // Reports of the company's own orders are passed over, so they can't be changed here. The
    // search goes by readingId, not by the id of the paper.
    const found = recordsOf(state, customer).find(
      (record): record is Paper =>
        record.kind === 'report' && !record.ordered && String(record.readingId) === id,
    )
    if (!found) throw new Refusal(404, { error: `There is no report ${id}.` })
    return found
  }

  return [
    {
      host,
      method: 'POST',
      path: '/report/external_report/',
      respond(request) {
        const customer = customerOf(state, request)
        const { customer_relation_id: memberId } = readForm(request, { customer_relation_id: count })
        const personId = personWith(customer, memberId)
        const files = keepPages(state, request)
        // The paper gets two ids: its own, and the readingId from startReading. The answer must
        // give the second, because findReport knows no other.
        const report: Paper = {
          id: nextId(state.books),
          kind: 'report',
          personId,
          at: indianWallClock(state.now()),
          isBookmarked: false,
          files,
          ...startReading(state, customer, personId, files),
        }
        customer.health.records.push(report)
        return created({ report_id: report.readingId })
      },
    },
    {
      host,
      method: 'GET',
      path: '/report/external_report/:/',
      respond(request, id = '') {
        const customer = customerOf(state, request)
        const report = findReport(customer, id)
        // The status is worked out from the clock at each request, so it can move on without
        // anything being written here.
        const status = statusOf(report, state.now())
        return {
          data: {
            id: report.readingId,
            status,
            assets: report.files.map(file => ({ asset_type: file.type, link: uploadAddress(state, file) })),
            investigation_results:
              status === 'complete' ? extractedRecords(customer, report, state.now()) : [],
          },
        }
      },
    },
    {
      host,
      method: 'PATCH',
      path: '/report/external_report/:/',
      respond(request, id = '') {
        const report = findReport(customerOf(state, request), id)
        // The customer's answer is kept whether it is yes or no, but only a yes releases the
        // values of a report in another name. Values with a flagReason stay out even then.
        report.isReport = readBody(request, { report_parsing_feedback: flag }).report_parsing_feedback
        // If a report bears another name, its values wait until the customer has confirmed it.
        if (report.namesOther && report.isReport)
          for (const value of report.values ?? []) value.isSynced = value.flagReason === undefined
        return { report_parsing_feedback: report.isReport }
      },
    },
    {
      host,
      method: 'PATCH',
      path: '/report/external_report/:/investigations/:/',
      respond(request, reportId = '', valueId = '') {
        const customer = customerOf(state, request)
        // A report without any values also ends in the 404 below.
        const value = findReport(customer, reportId).values?.find(({ id }) => String(id) === valueId)
        if (!value) throw new Refusal(404, { error: `The report has no value ${valueId}.` })
        const sent = readBody(request, {
          is_user_verified: flag,
          investigation_value: written,
          // The app spells it like this.
          cusotmer_relation_id: optional(count),
          user_flag_reason: optional(anyText),
        })
        // The person found isn't used: the value stays in its report, whichever member is named.
        if (sent.cusotmer_relation_id !== undefined) personWith(customer, sent.cusotmer_relation_id)
        // isSynced and flagReason change together. An accepted value loses its reason. A rejected
        // one gets the reason sent, or an empty text, which still counts as flagged because the
        // check above compares with undefined. Only an accepted value has to pass refuseBadValue,
        // and a rejected one keeps its old text.
        if (sent.is_user_verified) {
          refuseBadValue(sent.investigation_value, parameterOf(value).kind === 'amount')
          Object.assign(value, { written: sent.investigation_value, isSynced: true, flagReason: undefined })
        } else Object.assign(value, { isSynced: false, flagReason: sent.user_flag_reason ?? '' })
        return {}
      },
    },
  ]
}
