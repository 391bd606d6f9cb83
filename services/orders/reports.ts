import { labHoursOf, reportDueAt } from '../laboratory/reportTime'
import type { Item } from '../pricing/items'
import type { Order, OrderStatus } from './order'
import { planVisits } from './visits'

type ItemRecord = Item['record']
type TestRecord = Exclude<ItemRecord, { is_package: true }>

const ALL_READY: OrderStatus[] = ['completed', 'reports_ready_payment_not_completed']
const SOME_READY: OrderStatus[] = ['partial_reports_ready', 'partial_reports_ready_payment_not_completed']

/** A checkup's tests, or the test itself. */
export const testsIn = (item: ItemRecord): TestRecord[] => (item.is_package ? item.tests : [item])

export const testsOf = ({ patients }: Order) => patients.flatMap(({ items }) => items).flatMap(testsIn)

/** The tests that have their report. The quickest tests of all patients come first. */
export function readyTests(order: Order): Set<TestRecord> {
  const tests = testsOf(order).sort((one, other) => labHoursOf(one) - labHoursOf(other))
  if (ALL_READY.includes(order.status)) return new Set(tests)
  return new Set(SOME_READY.includes(order.status) ? tests.slice(0, order.readyReports ?? 1) : [])
}

/** When the report on an item of a patient is due: some hours after the last visit that takes a sample for it. */
export function dueTimes(order: Order) {
  const { visits, reached } = order
  const { shares } = planVisits(order)
  const [firstVisit = 0] = visits
  const delay = (reached.delivering_sample_to_lab ?? firstVisit) - firstVisit

  return (patient: number, item: ItemRecord): number | undefined => {
    const takings = (shares[patient]?.collection_details ?? []).filter(taking =>
      item.is_package
        ? taking.master_package_ids.includes(item.master_package_id)
        : taking.master_test_ids.includes(item.master_test_id),
    )
    const visit = visits[(takings.at(-1)?.sequence ?? 1) - 1] ?? visits.at(-1)
    return visit === undefined ? undefined : reportDueAt([item], visit + delay)
  }
}
