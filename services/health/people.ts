import { plainName } from '../../src/core/text'
import { ageAt, type Customer } from '../data/customer'
import type { PatientOrder } from '../orders/order'
import { Refusal } from '../server/exchange'
import type { CompanyState } from '../state'
import { mergeAccounts } from './accounts'
import { mergeForms } from './forms'

// A record keeps its person as a family member's id, or as the customer's own id. The family's entry "self" is only
// another name for the customer.

const selfIn = ({ members }: Customer) => members.find(({ relationship }) => relationship === 'self')

/** The person behind a member's id. */
export function personWith(customer: Customer, memberId: number | string): number {
  const member = customer.members.find(({ id }) => String(id) === String(memberId))
  if (!member) throw new Refusal(404, { detail: `There is no family member ${memberId}.` })
  return member === selfIn(customer) ? customer.id : member.id
}

/** The person behind a member's id, or the customer when none is named. */
export const ownerOf = (customer: Customer, memberId?: number) =>
  memberId === undefined ? customer.id : personWith(customer, memberId)

/** The person's id as a member of the family. */
export const memberIdOf = (customer: Customer, personId?: number) =>
  personId === customer.id ? selfIn(customer)?.id : personId

export const fullNameOf = ({ profile }: Customer) => `${profile.first_name} ${profile.last_name}`.trim()

/** The details that the laboratory needs about a person. */
export function detailsOf(customer: Customer, personId: number | undefined, now: number) {
  const member = customer.members.find(({ id }) => id === memberIdOf(customer, personId))
  const { gender, dob } = member ?? customer.profile
  return {
    person: member?.name ?? fullNameOf(customer),
    gender: gender === 'm' || gender === 'male' ? 'male' : 'female',
    age: ageAt(now, dob) ?? 35,
  }
}

/** Orders have a name without its dots and apostrophes. */
export const isNamed = (name: string, ordered: string) => [name, plainName(name)].includes(ordered)

const memberNamed = ({ members }: Customer, ordered: string) =>
  members.find(({ name }) => isNamed(name, ordered))

const startsWith = (ordered: string, name: string) =>
  `${ordered} `.toLowerCase().startsWith(`${plainName(name)} `.toLowerCase())

/** The member who is meant. The id alone isn't enough: customers also type somebody else's name over a member's. */
export const memberOrdered = (customer: Customer, ordered: string, id?: string) =>
  memberNamed(customer, ordered) ??
  customer.members.find(member => String(member.id) === id && startsWith(ordered, member.name))

/** The person who is tested. undefined: somebody outside the family. */
export function personOf(customer: Customer, { memberId, name }: PatientOrder): number | undefined {
  const id = memberId ?? memberNamed(customer, name)?.id
  if (id === undefined) return isNamed(fullNameOf(customer), name) ? customer.id : undefined
  return id === selfIn(customer)?.id ? customer.id : id
}

type Merge = { master_member?: number; merge_members: number[] }

/** Orders, records, health forms and profiles of merged members go to the profile that remains: a member's, or the customer's. */
export function mergePeople({ orderBook }: CompanyState, customer: Customer, merge: Merge) {
  const from = merge.merge_members.map(id => personWith(customer, id))
  const to = merge.master_member === undefined ? customer.id : personWith(customer, merge.master_member)
  const memberId = memberIdOf(customer, to) ?? to
  for (const order of orderBook.ofCustomer(customer.mobileNumber)) {
    const patients = order.patients.map(patient =>
      from.some(id => id === personOf(customer, patient)) ? { ...patient, memberId } : patient,
    )
    if (patients.some((patient, index) => patient !== order.patients[index]))
      orderBook.change(order, { patients })
  }

  const { records, laboratoryReports } = customer.health
  for (const owned of [...records, ...Object.values(laboratoryReports)])
    if (owned.personId !== undefined && from.includes(owned.personId)) owned.personId = to
  for (const id of from) {
    mergeForms(customer, id, to)
    mergeAccounts(customer.health, id, to)
  }
}
