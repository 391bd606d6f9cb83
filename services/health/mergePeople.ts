import type { Customer } from '../data/customer'
import type { CompanyState } from '../state'
import { moveRecords } from './healthFile'

/** Orders and health records of merged members go to the profile that remains: a member, or the customer. */
export function movePeoplesRecords(
  { orderBook }: CompanyState,
  customer: Customer,
  merge: { master_member?: number; merge_members: number[] },
) {
  const self = customer.members.find(({ relationship }) => relationship === 'self')?.id
  const remaining = merge.master_member ?? self
  const personOf = (memberId?: number) =>
    memberId === undefined || memberId === self ? customer.id : memberId
  moveRecords(customer, { from: merge.merge_members.map(personOf), to: personOf(remaining) })
  for (const order of orderBook.ofCustomer(customer.mobileNumber))
    for (const patient of order.patients)
      if (patient.memberId && merge.merge_members.includes(patient.memberId)) patient.memberId = remaining
}
