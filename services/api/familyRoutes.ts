/*
 * Keeps the family list of a customer and merges members who are the same person. Every route gets
 * the customer from customerOf and changes that object directly. A merge calls mergePeople at
 * once, but the merged members stay in the list until endsAt has passed. No timer removes them:
 * familyRecord does it when it is next called, so even the GET route changes state. The health
 * profiles use addMember and memberRecord too, and so share this list.
 */
import { ageAt, type Customer, type Member, RELATIONSHIPS } from '../data/customer'
import { mergePeople } from '../health/people'
import { created, empty, type CompanyRequest, Refusal, type Route } from '../server/exchange'
import {
  count,
  day,
  flag,
  listOf,
  mobileNumber,
  nullable,
  oneOf,
  optional,
  readBody,
  text,
} from '../server/fields'
import type { CompanyState } from '../state'
import { nextId } from '../storage/books'
import { customerOf } from './caller'

/** A merge takes this long. Until it ends, the app marks its members. */
const MERGE_MS = 20_000

const FIELDS = {
  name: text,
  relationship: oneOf(...RELATIONSHIPS),
  gender: nullable(oneOf('m', 'f', 'o')),
  dob: nullable(day),
}

/**
 * The id is left to addMember, and the mobile number may be missing.
 */
type NewMember = Omit<Member, 'id' | 'mobile_number'> & Partial<Member>

/**
 * The isOld mark never reaches the app; where it is set, the answer has no age.
 */
export const memberRecord = ({ isOld, ...member }: Member, now: number) => ({
  ...member,
  ...(!isOld && { age: ageAt(now, member.dob) }),
})

function familyRecord(customer: Customer, now: number) {
  // The ended ids must be collected before the next line forgets their merges, or those members
  // would stay in the list for good. A merge started at 1,000 ends at 21,000: a call at 20,999
  // still lists its members, and one at 21,000 removes them.
  const ended = customer.merges.filter(({ endsAt }) => endsAt <= now).flatMap(merge => merge.merge_members)
  customer.merges = customer.merges.filter(({ endsAt }) => endsAt > now)
  customer.members = customer.members.filter(({ id }) => !ended.includes(id))
  return {
    members: customer.members.map(member => memberRecord(member, now)),
    member_groups: customer.duplicates,
    member_groups_under_merge: customer.merges.map(({ master_member, master_customer, merge_members }) => ({
      master_member: master_member ?? master_customer,
      merge_members,
    })),
  }
}

const refuse = (complaint: string) => new Refusal(400, { members: [complaint] })

/**
 * Ids come as text from paths and queries and as numbers from bodies, so both sides are compared
 * as text.
 */
function memberOf(customer: Customer, id: string | number) {
  const member = customer.members.find(each => String(each.id) === String(id))
  if (!member) throw refuse(`There is no family member ${id}.`)
  return member
}

/**
 * The parameter may be repeated, as in members=4&members=7. One unknown id refuses the whole
 * request before the caller changes anything.
 */
function membersInQuery(customer: Customer, { query }: CompanyRequest) {
  const ids = new URLSearchParams(query).getAll('members')
  if (ids.length === 0) throw refuse('This field is required.')
  return ids.map(id => memberOf(customer, id).id)
}

/** Puts the new member right behind the customer, where the app looks for the newest. */
export function addMember({ books }: CompanyState, { members }: Customer, fields: NewMember): Member {
  // The order matters: the fields may replace the null number, but the id comes last so that
  // nothing in them can replace it.
  const member = { mobile_number: null, ...fields, id: nextId(books) }
  // [self, A] becomes [self, new, A]. If the list is empty or starts with anybody else, the new
  // member goes to the front.
  members.splice(members[0]?.relationship === 'self' ? 1 : 0, 0, member)
  return member
}

export function familyRoutes(state: CompanyState): Route[] {
  const { now } = state

  // A group of duplicates goes as soon as one of its members is dropped, since it would otherwise
  // name somebody who is no longer in the list.
  function drop(customer: Customer, ids: number[]) {
    customer.members = customer.members.filter(({ id }) => !ids.includes(id))
    customer.duplicates = customer.duplicates.filter(group => !group.members.some(id => ids.includes(id)))
  }

  return [
    {
      host: 'API_HOST_V2',
      method: 'GET',
      path: '/customer/relation/',
      respond: request => familyRecord(customerOf(state, request), now()),
    },
    {
      host: 'API_HOST',
      method: 'POST',
      path: '/customer/relation/',
      respond(request) {
        const customer = customerOf(state, request)
        const fields = readBody(request, { ...FIELDS, mobile_number: optional(nullable(mobileNumber)) })
        return created(memberRecord(addMember(state, customer, fields), now()))
      },
    },
    {
      host: 'API_HOST',
      method: 'PATCH',
      path: '/customer/relation/:/',
      respond(request, id = '') {
        const customer = customerOf(state, request)
        const member = memberOf(customer, id)
        // is_deleted is taken out here so that it isn't written into the member with the other
        // fields.
        const { is_deleted: isDeleted, ...fields } = readBody(request, {
          name: optional(FIELDS.name),
          relationship: optional(FIELDS.relationship),
          gender: optional(FIELDS.gender),
          dob: optional(FIELDS.dob),
          mobile_number: optional(nullable(mobileNumber)),
          is_deleted: optional(flag),
        })
        Object.assign(member, fields)
        if (isDeleted) drop(customer, [member.id])
        // The member object is still at hand after drop has taken it off the list, so a deletion
        // can answer with its last details.
        return { ...memberRecord(member, now()), is_deleted: isDeleted ?? false }
      },
    },
    {
      host: 'API_HOST',
      method: 'DELETE',
      path: '/customer/relation/',
      respond(request) {
        const customer = customerOf(state, request)
        drop(customer, membersInQuery(customer, request))
        return empty
      },
    },
    {
      host: 'API_HOST',
      method: 'POST',
      path: '/customer/relation/merge/',
      respond(request) {
        const customer = customerOf(state, request)
        const merge = readBody(request, {
          master_member: optional(count),
          master_customer: optional(count),
          merge_members: listOf(count),
          match_algo_version: optional(text),
          is_manual: flag,
        })
        const { master_member, master_customer, merge_members } = merge
        // Exactly one target is allowed: naming both gives two entries and naming neither gives
        // none, and both cases are refused.
        const into = [master_member, master_customer].filter(id => id !== undefined)
        if (into.length !== 1) throw refuse('Name either a member or the customer to merge into.')
        // This check and the ones below come before the first change, so a merge refused by them
        // leaves the family as it was.
        if (master_member !== undefined) memberOf(customer, master_member)
        else if (master_customer !== customer.id) throw refuse(`There is no customer ${master_customer}.`)
        merge_members.forEach(id => memberOf(customer, id))
        // The merged members are removed when the merge ends, so a master among them would
        // disappear as well.
        if (master_member !== undefined && merge_members.includes(master_member))
          throw refuse('A member can’t be merged into itself.')
        mergePeople(state, customer, merge)
        // From here familyRecord reports the merge as running, and it takes the merged members off
        // the list once endsAt is reached.
        customer.merges.push({ master_member, master_customer, merge_members, endsAt: now() + MERGE_MS })
        customer.duplicates = customer.duplicates.filter(
          ({ members }) => !members.some(id => merge_members.includes(id)),
        )
        return familyRecord(customer, now())
      },
    },
    {
      host: 'API_HOST',
      method: 'DELETE',
      path: '/customer/relation/merge/',
      respond(request) {
        const customer = customerOf(state, request)
        const ids = membersInQuery(customer, request)
        // This route sets suggestions aside and removes no members. A group goes only if all its
        // members are named: for the group [3, 4], the ids 3 and 4 remove it, but 3 alone does
        // not.
        customer.duplicates = customer.duplicates.filter(
          ({ members }) => !members.every(id => ids.includes(id)),
        )
        return empty
      },
    },
  ]
}
