import { TESTS } from '../catalogue/products'
import type { Order, PatientOrder } from '../orders/order'
import { readyTests, testsIn } from '../orders/reports'
import { findParameter, type Parameter } from './parameters'
import { examine, type Result } from './sample'

export type TestResults = {
  test: string
  masterId: number
  results: Result[]
}

/** Indices that are reported together with the parameter from which they are worked out. */
const ALONG_WITH: Record<string, string[]> = { 'Mean Cell Volume': ['Mentzer Index', 'Sehgal Index'] }

const testsByMasterId = new Map(TESTS.map(test => [test.masterId, test]))

function parametersOf(masterId: number): Parameter[] {
  const { name = '', measures = [] } = testsByMasterId.get(masterId) ?? {}
  return measures
    .flatMap(measure => [measure, ...(ALONG_WITH[measure] ?? [])])
    .map(measure => findParameter(measure, name))
}

/** When the laboratory reported what a report holds. undefined: nothing yet. */
export const reportedAt = ({ reached }: Order) =>
  reached.completed ??
  reached.reports_ready_payment_not_completed ??
  reached.partial_reports_ready ??
  reached.partial_reports_ready_payment_not_completed

/** When the samples were taken. An order may have been moved on by hand before its visit was due. */
export const sampledAt = ({ reached, visits }: Order) => reached.delivering_sample_to_lab ?? visits[0]

/** The results of a patient's samples so far. Every page, file and list of a report is made of this. */
export function resultsOf(order: Order, patient: PatientOrder): TestResults[] {
  const ready = readyTests(order)
  // Orders of the app say "Male", those that were taken elsewhere "male".
  const gender = patient.gender.toLowerCase()
  const find = examine({ person: patient.name, id: patient.id, gender, age: Number(patient.age) || 35 })
  return patient.items
    .flatMap(testsIn)
    .filter(test => ready.has(test))
    .map(({ name, master_test_id: masterId }) => ({
      test: name,
      masterId,
      results: parametersOf(masterId).map(find),
    }))
}
