import { type Customer, type Profile } from '../data/customer'
import type { Order, PatientOrder } from '../orders/order'
import { Refusal } from '../server/exchange'
import type { CompanyState } from '../state'
import type { HealthAccount } from './accounts'
import type { ExtractedValue } from './extractedValues'
import { laboratoryReports } from './laboratoryReports'
import type { Sample } from './samples'

/** A file as its customer sent it. */
export type Upload = {
  /** The name that it is kept by. */
  key: string
  name: string
  type: string
  /** Of the data set: nobody sent it. */
  sample?: Sample
}

type Common = {
  id: number
  /** Whose it is: a family member's id, or the customer's own. Missing on reports of somebody outside the family. */
  personId?: number
  /** The time on the clock, without a zone: "2026-03-02T09:30:00.000". */
  at: string
  isBookmarked: boolean
}

/** A report or a prescription. Its customer may make the one of the other. */
export type Paper = Common & {
  kind: 'report' | 'prescription'
  files: Upload[]
  /** Of our own laboratories: what it reports on. */
  ordered?: { order: Order; patient: PatientOrder }
  /** An uploaded report has another number where its values are read. */
  readingId?: number
  /** When its reading ends. */
  readAt?: number
  outcome?: 'processing' | 'complete' | 'failed'
  /** What was read out of it, as soon as its reading has ended well. */
  values?: ExtractedValue[]
  failureReason?: 'not_report' | 'pii_mismatch' | 'processing_error'
  /** It names somebody else than the person it was uploaded for. */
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

/** What a customer has changed about a report of our own: everything else is in its order. */
type ReportChange = Partial<
  Pick<Paper, 'personId' | 'kind' | 'isBookmarked' | 'doctorName'> & { isDeleted: true }
>

export type HealthForm = Pick<
  Profile,
  'physique' | 'activity_level' | 'smoking_activity' | 'medicine_allergies' | 'other_allergies'
>

type Disease = { id: number; personId: number; disease: string; is_custom_note: boolean }

/** All that a customer keeps with us about the health of the family. */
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

/** All records, newest first. Those of people who have left the family aren't shown. */
export function recordsOf(state: CompanyState, customer: Customer): HealthRecord[] {
  const people = [customer.id, ...customer.members.map(({ id }) => id)]
  return [...laboratoryReports(state, customer), ...customer.health.records]
    .filter(({ personId }) => personId === undefined || people.includes(personId))
    .sort((one, other) => other.at.localeCompare(one.at) || other.id - one.id)
}

type OfKind<Kind, Each = HealthRecord> = Each extends { kind: infer Known }
  ? Kind extends Known
    ? Each
    : never
  : never

/** What the customer has under this number, if it is of the right kind. */
export function findRecord<Kind extends HealthRecord['kind']>(
  state: CompanyState,
  customer: Customer,
  id: number | string,
  kinds: Kind[],
) {
  const found = recordsOf(state, customer).find(record => String(record.id) === String(id))
  if (!found || !kinds.some(kind => kind === found.kind))
    throw new Refusal(404, { detail: `There is no record ${id}.` })
  return found as OfKind<Kind>
}

export function changePaper({ health }: Customer, paper: Paper, change: Omit<ReportChange, 'isDeleted'>) {
  if (paper.ordered) health.laboratoryReports[paper.id] = { ...health.laboratoryReports[paper.id], ...change }
  else Object.assign(paper, change)
}

export function deleteRecord({ health }: Customer, record: HealthRecord) {
  if ('ordered' in record && record.ordered) health.laboratoryReports[record.id] = { isDeleted: true }
  else health.records = health.records.filter(({ id }) => id !== record.id)
}
