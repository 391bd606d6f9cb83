/*
 * Serves the customer's own record: reading it, creating it on first sign-up, and changing its
 * profile, photo and e-mail address. A request is tied to a customer by its token, its fields are
 * checked, and the merged profile replaces the old one in the shared books. After a change of the
 * profile, the customer's own entry in the family is brought into line, so the two don't drift
 * apart. Answers about the whole customer are built by one function, which gives the app the same
 * shape after every change. Placing an order uses `changeProfile` as well, and so obeys the same
 * rules for names and addresses.
 */
import { aCustomer, ageAt, type Customer, type Profile } from '../data/customer'
import { FORM_CHANGES, healthFormRecord, mergedForm } from '../health/forms'
import type { Upload } from '../health/healthFile'
import { keepUploads, uploadAddress } from '../health/uploads'
import { type CompanyRequest, created, Refusal, type Route } from '../server/exchange'
import {
  anyText,
  day,
  flag,
  matching,
  mobileNumber,
  nullable,
  oneOf,
  optional,
  readBody,
  readQuery,
  text,
} from '../server/fields'
import type { CompanyState } from '../state'
import { nextId } from '../storage/books'
import { liveAddresses } from './addressRoutes'
import { customerOf, customerWith } from './caller'
import { memberRecord } from './familyRoutes'

/**
 * Allows letters of any script. The marks `\p{M}` are needed for the vowel signs of Indian
 * scripts, which are not letters to Unicode. Spaces, points, apostrophes and hyphens may follow
 * the first character; digits may not appear.
 */
const NAME = /^[\p{L}\p{M}][\p{L}\p{M} .'’-]*$/u
/**
 * Checks just the shape: one @, no spaces, and a point within the part behind it. Whether the
 * address works is shown by opening the mailed link.
 */
export const email = matching(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'Enter a valid email address.')
const gender = nullable(oneOf('male', 'female', 'other'))

/**
 * A field may be left out, and `gender` and `dob` may also be null, which is not the same as being
 * absent. Creating a customer overrides `first_name` to make it required.
 */
const CHANGES = {
  first_name: optional(text),
  last_name: optional(anyText),
  email: optional(email),
  gender: optional(gender),
  dob: optional(nullable(day)),
  ...FORM_CHANGES,
}

function customerRecord(state: CompanyState, customer: Customer) {
  const { profile, members } = customer
  // The clock is read once, so the ages of the customer and the family are worked out for the same
  // moment.
  const now = state.now()
  return {
    id: customer.id,
    user_id: state.books.uuids[customer.mobileNumber],
    mobile_number: customer.mobileNumber,
    has_onboarded: customer.hasOnboarded,
    ...profile,
    age: ageAt(now, profile.dob),
    photo_url: customer.photo ? uploadAddress(state, customer.photo) : null,
    ...healthFormRecord(customer, customer.id),
    customer_relations: members.map(member => memberRecord(member, now)),
    customer_addresses: liveAddresses(customer),
    order_count_data: { app_order_count: customer.appOrderCount },
  }
}

/** A name is refused with all its faults at once; the app shows them as one line. */
function refuseBadName(name: string) {
  // Each check yields its message or `false`, and the `false` ones are filtered out. The name “1”
  // has two faults, too short and not letters. The upper limit counts surrounding spaces, the
  // lower one doesn't.
  const faults = [
    name.trim().length < 2 && 'The name is too short.',
    name.length > 80 && 'The name is too long.',
    !NAME.test(name.trim()) && 'Please use letters only.',
  ].filter(fault => fault !== false)
  if (faults.length > 0) throw new Refusal(400, { full_name: faults })
}

/** Changes the customer's entry among the family, too. `wantsSelf` adds this entry if it is missing. */
export function changeProfile(
  state: CompanyState,
  customer: Customer,
  changes: Partial<Profile>,
  wantsSelf = false,
) {
  const { first_name: name, email: address } = changes
  if (name !== undefined) refuseBadName(name)
  // The customer's own address in other capitals is not new, so it passes the search below and
  // stays verified.
  const isNewEmail = address !== undefined && !hasEmail(customer, address)
  if (isNewEmail && Object.values(state.books.customers).some(other => hasEmail(other, address)))
    throw new Refusal(400, { email: ['This address belongs to another customer.'] })
  // Both checks come first, so a refused change leaves the profile as it was. The verified flag is
  // spread last and so wins over `changes`: a new address starts unverified.
  customer.profile = mergedForm(customer.profile, {
    ...changes,
    ...(isNewEmail && { is_email_verified: false }),
  })
  keepSelfInStep(state, customer, wantsSelf)
}

export function customerRoutes(state: CompanyState): Route[] {
  const { books, mails, tokens } = state
  return [
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/customer/',
      respond: request => ({ result: customerRecord(state, customerOf(state, request)) }),
    },
    {
      host: 'API_HOST',
      method: 'POST',
      path: '/customer/',
      respond(request) {
        const number = tokens.holder(request)
        const fields = readBody(request, { ...CHANGES, first_name: text })
        // The name is checked before the customer is created, so a bad one leaves no half-made
        // customer in the books.
        refuseBadName(fields.first_name)
        // A second POST finds the existing customer and keeps the id; `nextId` runs only when
        // there is none.
        const customer = (books.customers[number] ??= aCustomer({ id: nextId(books), mobileNumber: number }))
        customer.profile = mergedForm(customer.profile, { ...fields, first_name: fields.first_name.trim() })
        customer.hasOnboarded = true
        // This must follow the new profile, from which it copies. Signing up always wants an own
        // entry, so it is added if missing.
        keepSelfInStep(state, customer, true)
        return created({ result: customerRecord(state, customer) })
      },
    },
    {
      host: 'API_HOST',
      method: 'PATCH',
      path: '/customer/',
      respond(request) {
        const customer = customerOf(state, request)
        // JSON and multipart share this route. A multipart request changes the photo alone and
        // returns before any field is read.
        if (request.parts) {
          customer.photo = sentPhoto(state, request)
          return { result: customerRecord(state, customer) }
        }
        // The flag is taken out of the fields, as it steers the request and must not end up in the
        // profile.
        const { return_self_relation: wantsSelf, ...fields } = readBody(request, {
          ...CHANGES,
          return_self_relation: optional(flag),
        })
        changeProfile(state, customer, fields, wantsSelf)
        return { result: customerRecord(state, customer) }
      },
    },
    {
      host: 'API_HOST',
      method: 'GET',
      path: '/customer/email/',
      respond(request) {
        tokens.holder(request)
        const { mobile_number: number } = readQuery(request, { mobile_number: mobileNumber })
        const { profile } = customerWith(state, number)
        const { is_email_verified, has_unsubscribed_to_emails } = profile
        return { email: masked(profile.email), is_email_verified, has_unsubscribed_to_emails }
      },
    },
    {
      host: 'API_HOST',
      method: 'POST',
      path: '/customer/resend_email_verification/',
      respond(request) {
        const customer = customerOf(state, request)
        if (!hasEmail(customer, readBody(request, { email }).email))
          throw new Refusal(400, { email: ['This is not the address that we know.'] })
        // The stored address is used, not the one sent, which may differ in its capitals.
        mails.send(customer.mobileNumber, customer.profile.email)
        return { message: 'The message is on its way.' }
      },
    },
    {
      host: 'API_HOST',
      method: 'POST',
      path: '/customer/feedback/',
      respond(request) {
        customerOf(state, request)
        readBody(request, { request_id: text, feedback_reason: text, mobile_number: nullable(mobileNumber) })
        return { result: 'accepted' }
      },
    },
  ]
}

/** The form with a photo has nothing else in it. */
function sentPhoto(state: CompanyState, request: CompanyRequest): Upload {
  // A plain text field has no `type`, so it makes the form fail like a file that is no picture.
  // The test comes before `keepUploads`, so that nothing is kept from a refused form.
  const isPicture = request.parts?.every(part => 'type' in part && part.type.startsWith('image/'))
  const [photo] = isPicture ? keepUploads(state, request, 'profile_image') : []
  if (!photo) throw new Refusal(400, { profile_image: ['Please choose a picture.'] })
  return photo
}

/**
 * Compares without regard to case, so Meera@ and meera@ count as one address. A missing address is
 * compared as empty text.
 */
const hasEmail = ({ profile }: Customer, address = '') =>
  profile.email.toLowerCase() === address.toLowerCase()

const masked = (address: string) => address.replace(/^(.)[^@]*/, '$1•••')

/** The customer's own entry among the family says what the profile says. */
function keepSelfInStep({ books }: CompanyState, customer: Customer, isWanted: boolean) {
  const { members, profile, mobileNumber: number } = customer
  // The profile spells the gender out while family entries use a letter. A null gender skips the
  // lookup and stays null.
  const letter = { male: 'm', female: 'f', other: 'o' } as const
  const details = {
    name: `${profile.first_name} ${profile.last_name}`.trim(),
    gender: profile.gender && letter[profile.gender],
    dob: profile.dob,
  }
  const self = members.find(({ relationship }) => relationship === 'self')
  // The entry is changed in place and so keeps its id, to which orders may refer. A new one goes
  // to the front, since the customer is expected first in the family.
  if (self) Object.assign(self, details)
  else if (isWanted)
    members.unshift({ id: nextId(books), ...details, relationship: 'self', mobile_number: number })
}
