/*
 * Derives the reports from the orders on every call and stores none of them. What the customer
 * changed is kept apart in the health file, under the patient's id.
 */
import type { Customer } from '../data/customer'
import { indianWallClock } from '../data/indianTime'
import type { CompanyState } from '../state'
import type { Paper } from './healthFile'
import { personOf } from './people'

/** A customer's reports from our own laboratories: one for each patient of each order that is done and paid. */
export function laboratoryReports({ orderBook }: CompanyState, customer: Customer): Paper[] {
  return orderBook
    .ofCustomer(customer.mobileNumber)
    .filter(order => order.status === 'completed' && order.isPaid)
    .flatMap(order =>
      order.patients.flatMap(patient => {
        // The kept changes are spread last below, so that a moved or bookmarked report overrides
        // the derived person and the default mark.
        const { isDeleted, ...change } = customer.health.laboratoryReports[patient.id] ?? {}
        if (isDeleted) return []
        return {
          id: patient.id,
          kind: 'report' as const,
          personId: personOf(customer, patient),
          at: indianWallClock(order.reached.completed ?? order.changedAt),
          isBookmarked: false,
          files: [],
          ordered: { order, patient },
          ...change,
        }
      }),
    )
}
