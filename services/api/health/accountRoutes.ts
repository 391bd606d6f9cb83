/*
 * Serves the health profiles of a family by joining two stores: the member in the family list, and
 * the account in customer.health.accounts, which is filed under a person id. personWith leads from
 * the member to that id. If it is the customer's own id, a changed name, birth date, gender or
 * email also goes to the profile. Accounts are replaced by new objects and never changed in place,
 * because people without one share emptyAccount. The routes that write answer with accountRecord,
 * which reads the state after the change.
 */
import { type Customer, type Member, type Profile, RELATIONSHIPS } from '../../data/customer'
import { emptyAccount } from '../../health/accounts'
import type { Condition } from '../../health/healthFile'
import { HEALTH_TAGS, MASTER_TAGS } from '../../health/healthTags'
import { fullNameOf, personWith } from '../../health/people'
import { type CompanyRequest, created, Refusal, type Route } from '../../server/exchange'
import {
  count,
  day,
  flag,
  listOf,
  mobileNumber,
  number,
  oneOf,
  optional,
  readBody,
  readFields,
  text,
} from '../../server/fields'
import type { CompanyState } from '../../state'
import { customerOf } from '../caller'
import { changeProfile, email } from '../customerRoutes'
import { addMember, memberRecord } from '../familyRoutes'

const host = 'API_HOST'

/**
 * Requests, members and profiles each write a gender their own way: "Male" is stored as "m" in the
 * member and as "male" in the profile.
 */
const GENDERS = { Male: 'm', Female: 'f', other: 'o' } as const
const GENDERS_OF_PROFILES = { m: 'male', f: 'female', o: 'other' } as const
const gender = (value: unknown) => GENDERS[oneOf('Male', 'Female', 'other')(value)]

/** The fields that every new member needs. */
const IDENTITY = { name: text, dob: day, gender }

/**
 * Everything is optional here because a change may send only some of the fields; a new member must
 * also pass IDENTITY.
 */
const MEMBER = {
  name: optional(text),
  dob: optional(day),
  gender: optional(gender),
  relationship: optional(oneOf(...RELATIONSHIPS)),
  mobile_number: optional(mobileNumber),
}

const LIFESTYLE = {
  physique: optional(value =>
    readFields(value, {
      height: optional(text),
      weight: optional(number),
      BMI: optional(number),
      waist_size: optional(text),
    }),
  ),
  smoking_activity: optional(text),
  drinking_activity: optional(text),
  activity_level: optional(text),
  blood_type: optional(text),
}

/**
 * The tag must be one of HEALTH_TAGS, while the ids in parent_path are only checked to be counts.
 */
const conditions = listOf((value): Condition =>
  readFields(value, {
    master_tag_id: oneOf(...HEALTH_TAGS.map(({ id }) => id)),
    parent_path: listOf(count),
    is_potential_tag: flag,
    name: text,
    is_family: flag,
  }),
)

/** The editor shows only the texts under "email" and "error". */
function withWords<Answer>(answer: () => Answer): Answer {
  try {
    // The answer has to run inside the try, which is why routes pass a function. It must also be
    // synchronous, since the rejection of a returned promise would not be caught here.
    return answer()
  } catch (error) {
    // Only a 400 is taken to list complaints by field. Other errors, such as the 404 of
    // findMember, pass through unchanged.
    if (!(error instanceof Refusal) || error.status !== 400) throw error
    const complaints = error.body as Record<string, string[]>
    // The first complaint of the first field is repeated under "error": { name: ["A"], dob: ["B"]
    // } gets the error "A".
    throw new Refusal(400, { ...complaints, error: Object.values(complaints).flat()[0] })
  }
}

/** The profile has the name in two parts. */
function partsOf(name: string, { last_name }: Profile) {
  // With the last name "Rao", "Asha Rao" splits into "Asha" and "Rao", while "Asha Mehta" goes
  // whole into the first name. The leading space makes sure that only a whole last word matches.
  const ending = ` ${last_name}`
  return last_name && name.endsWith(ending)
    ? { first_name: name.slice(0, -ending.length), last_name }
    : { first_name: name, last_name: '' }
}

/** The health profiles of a family, whose members are those of the family list. */
export function accountRoutes(state: CompanyState): Route[] {
  function findMember(customer: Customer, id: string | number): Member {
    const member = customer.members.find(each => String(each.id) === String(id))
    if (!member) throw new Refusal(404, { error: `There is no family member ${id}.` })
    return member
  }

  // The result may be the shared emptyAccount, so callers must copy it and not write into it.
  const accountOf = ({ health }: Customer, personId: number) => health.accounts[personId] ?? emptyAccount

  function accountRecord(customer: Customer, member: Member) {
    const personId = personWith(customer, member.id)
    const { email: address = '', lifestyle, ...chosen } = accountOf(customer, personId)
    // The customer's own email is read from the profile, so it stays right when it is changed
    // outside the health pages. Anybody else's comes from the account, or is empty.
    return {
      customer_relation: memberRecord(member, state.now()),
      email: personId === customer.id ? customer.profile.email : address,
      health_profile: lifestyle,
      ...chosen,
    }
  }

  /** The customer's own details are those of the profile. */
  function changeCustomer(customer: Customer, { name, dob, gender }: Partial<Member>, address?: string) {
    // An unchanged name is left out, so that sending it again doesn't split it anew. Each
    // condition that fails spreads nothing, which keeps missing details from overwriting those of
    // the profile.
    changeProfile(state, customer, {
      ...(name && name !== fullNameOf(customer) && partsOf(name, customer.profile)),
      ...(dob && { dob }),
      ...(gender && { gender: GENDERS_OF_PROFILES[gender] }),
      ...(address && { email: address }),
    })
  }

  function change(request: CompanyRequest, customer: Customer, member: Member) {
    // The three reads come before the first write, so a bad field in any of them leaves member,
    // profile and account untouched.
    const details = readBody(request, MEMBER)
    const { email: address } = readBody(request, { email: optional(email) })
    const lifestyle = readBody(request, LIFESTYLE)
    const personId = personWith(customer, member.id)
    const account = accountOf(customer, personId)
    if (personId === customer.id) changeCustomer(customer, details, address)
    Object.assign(member, details)
    // New lifestyle fields are laid over the stored ones. The spread goes one level deep, so a
    // sent physique replaces the stored one as a whole.
    customer.health.accounts[personId] = {
      ...account,
      ...(address && { email: address }),
      lifestyle: { ...account.lifestyle, ...lifestyle },
    }
  }

  return [
    {
      host,
      method: 'GET',
      path: '/health_profile/master_health_tags/',
      respond(request) {
        state.tokens.holder(request)
        const results = MASTER_TAGS.map(({ id, name, kinds }) => ({
          id,
          name,
          child_tags: kinds.map(kind => ({ id: kind.id, name: kind.name })),
        }))
        return { results }
      },
    },
    {
      host,
      method: 'PATCH',
      path: '/health_profile/account/health_tag/',
      respond(request) {
        const customer = customerOf(state, request)
        // The member id is split off so that "chosen" holds just the two lists of conditions,
        // which then replace those of the account. Both lists are required here, unlike when an
        // account is created.
        const { customer_relation_id: memberId, ...chosen } = readBody(request, {
          customer_relation_id: count,
          health_conditions: conditions,
          family_conditions: conditions,
        })
        const personId = personWith(customer, memberId)
        customer.health.accounts[personId] = { ...accountOf(customer, personId), ...chosen }
        return accountRecord(customer, findMember(customer, memberId))
      },
    },
    {
      host,
      method: 'POST',
      path: '/health_profile/account/',
      respond: request =>
        withWords(() => {
          const customer = customerOf(state, request)
          const identity = readBody(request, IDENTITY)
          const chosen = readBody(request, {
            health_conditions: optional(conditions),
            family_conditions: optional(conditions),
          })
          // Reads everything before it adds anybody.
          readBody(request, { ...MEMBER, ...LIFESTYLE, email: optional(email) })
          // "others" stands until change writes the details of the same request, which may name
          // another relationship.
          const member = addMember(state, customer, { ...identity, relationship: 'others' })
          // The conditions are stored first because change reads only details, email and
          // lifestyle, and builds on the account that it finds.
          customer.health.accounts[member.id] = { ...emptyAccount, ...chosen }
          change(request, customer, member)
          return created(accountRecord(customer, member))
        }),
    },
    {
      host,
      method: 'GET',
      path: '/health_profile/account/:/',
      respond(request, id = '') {
        const customer = customerOf(state, request)
        return accountRecord(customer, findMember(customer, id))
      },
    },
    {
      host,
      method: 'PATCH',
      path: '/health_profile/account/:/',
      respond: (request, id = '') =>
        withWords(() => {
          const customer = customerOf(state, request)
          const member = findMember(customer, id)
          // change writes into this same member object, so the answer below already shows the new
          // details.
          change(request, customer, member)
          return accountRecord(customer, member)
        }),
    },
  ]
}
