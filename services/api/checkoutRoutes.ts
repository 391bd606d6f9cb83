/*
 * Turns a priced form into an order, either by a checkout that must match an earlier estimate or
 * directly. Both routes find the customer by the token, read the form and price it anew with
 * `priceSummary`, then hand the result to `place`. There the holds are released, the profile
 * learns from the order, and the order book takes the order. A checkout ends as confirmed when
 * nothing is to be paid, and otherwise as queued with the details for payment; a direct order is
 * just initiated. Customers, holds and orders live in the shared state, so refusals should come
 * before `place` begins to change them.
 */
import { findHub } from '../data/cities'
import type { Customer } from '../data/customer'
import { indianDate } from '../data/indianTime'
import { fullNameOf, isNamed, memberOrdered, personOf } from '../health/people'
import { type Order, type PatientOrder, TIME_TO_PAY_MS } from '../orders/order'
import { paymentFor } from '../payments/paymentFor'
import { type OrderForm, readDirectOrderForm, readSummaryForm } from '../pricing/orderForm'
import type { priceOrder } from '../pricing/priceOrder'
import { priceSummary } from '../pricing/priceSummary'
import type { Hold } from '../scheduler/slotBook'
import { type CompanyRequest, Refusal, type Route } from '../server/exchange'
import { anyText, optional, readForm, text } from '../server/fields'
import type { CompanyState } from '../state'
import { nextId } from '../storage/books'
import { changeProfile } from './customerRoutes'

/** Ids of requests are long, so customers can't tell from their own how many there are. */
const FIRST_REQUEST = 7_300_000

export function checkoutRoutes(state: CompanyState): Route[] {
  const { books, orderBook, slotBook, tokens, now } = state

  // The token yields a mobile number, which is the key of the customers. Somebody can be signed in
  // without being a customer yet, and is refused here.
  function callerOf(request: CompanyRequest): Customer {
    const customer = books.customers[tokens.holder(request)]
    if (!customer) throw new Refusal(400, { type: 'customer', error: 'We do not know your name yet.' })
    return customer
  }

  function patientOrder(patient: Priced['order_details'][number], customer: Customer): PatientOrder {
    const { patientIdClient, patientName = '', patientAge = '', patientGender = '', tests } = patient
    // Drops `tat` from each item, so it is part of the estimate but not of the stored order.
    const items = tests.tests.map(({ tat: _, ...item }) => item)
    // `memberId` stays undefined when the name and id fit nobody in the family; the order is taken
    // all the same.
    return {
      id: nextId(books),
      memberId: memberOrdered(customer, patientName, patientIdClient)?.id,
      name: patientName,
      age: patientAge,
      gender: patientGender,
      items,
      notes: tests.textPrescription,
      // The results of a single test hardly need more than a page.
      hasKezReport: items.some(item => item.is_package),
    }
  }

  /** Keeps what the company didn't know yet, for the next order. The app itself saves the details of the others. */
  function learnFrom(customer: Customer, form: OrderForm, patients: PatientOrder[]) {
    const { profile, doctors } = customer
    const self = patients.find(patient => personOf(customer, patient) === customer.id)
    if (self) {
      // Only the age is known, so the birth date becomes the first of January of a computed year:
      // 41 in 2030 gives 1989-01-01. The year is that of the Indian date, which changes before the
      // UTC one.
      const birthYear = Number(indianDate(now()).slice(0, 4)) - Number(self.age)
      // Any text but these three words gives undefined, and the gender then stays null instead of
      // holding a value the profile has no place for.
      const gender = (['male', 'female', 'other'] as const).find(each => each === self.gender)
      // A name is completed only while there is no last name and the ordered name says something
      // else. The whole name then goes into `first_name`, as it can't be split reliably.
      const isCompleted = !profile.last_name && !isNamed(fullNameOf(customer), self.name)
      // What the profile already says wins over the order. `wantsSelf` is left out, so an existing
      // family entry follows but none is added.
      changeProfile(state, customer, {
        ...(isCompleted && { first_name: self.name }),
        dob: profile.dob ?? (self.age ? `${birthYear}-01-01` : null),
        gender: profile.gender ?? gender ?? null,
      })
    }
    const { doctor_name: name, doctor_number: number = '' } = form
    // Doctors are told apart by their exact name, so a known name with a new number changes
    // nothing. A number without exactly ten digits is kept as empty text.
    if (name && !doctors.some(doctor => doctor.name === name))
      doctors.push({ id: nextId(books), name, mobile_number: /^\d{10}$/.test(number) ? number : '' })
  }

  function place(customer: Customer, form: OrderForm, priced: Priced, more: More): Order {
    const { addressId, holds, status } = more
    const address = customer.addresses.find(({ id }) => String(id) === addressId)
    // This check stands before the count, the holds and the ids are touched, so an order without
    // an address leaves no trace. The search covers just the customer's own addresses, and a
    // missing id matches none.
    if (!address) throw new Refusal(400, { type: 'order', error: 'The order has no address.' })
    const isFree = priced.total_price === 0
    customer.appOrderCount += 1
    holds.forEach(({ slotId, token }) => slotBook.release(slotId, token))
    const patients = priced.order_details
      .filter(({ tests }) => tests.tests.length > 0)
      .map(patient => patientOrder(patient, customer))
    // Patients are matched to the family before this line, while the profile still says what it
    // said before the order.
    learnFrom(customer, form, patients)
    // The id joins text, not numbers: BLR and a next id of 12 give BLR7300012. Without a hold the
    // hub is found from the address and there are no visits. A coupon with an error is not
    // recorded, and only a queued order can expire.
    return orderBook.place({
      id: form.city_code + String(FIRST_REQUEST + nextId(books)),
      mobileNumber: customer.mobileNumber,
      status,
      patients,
      address,
      hubId: holds[0]?.hubId ?? findHub(address)?.id,
      visits: holds.map(({ startsAt }) => startsAt),
      doctorName: form.doctor_name,
      couponCode: priced.voucher_details?.error_message ? undefined : form.voucher_code,
      totalRupees: priced.total_price,
      isPaid: isFree,
      expiresAt: status === 'queued' ? now() + TIME_TO_PAY_MS : undefined,
    })
  }

  const answer = ({ id, uuid, status }: Order) => ({ oms_request_id: id, token: uuid, status })

  return [
    {
      host: 'API_HOST_V2',
      method: 'POST',
      path: '/order/customer/estimation/checkout/',
      respond(request) {
        const customer = callerOf(request)
        const form = readSummaryForm(request, customer.mobileNumber)
        const sent = readForm(request, { estimation_token: text, 'address.id': optional(anyText) })
        // Pricing again keeps the client from setting the sum. The new token equals the one sent
        // only if the order is still what the customer was shown.
        const { holds, priced } = priceSummary(form, state)
        if (priced.estimation_token !== sent.estimation_token)
          throw new Refusal(400, { type: 'prices', error: 'The price has changed since it was shown.' })
        // An estimate without slots is allowed, so its token can match here; a checkout still
        // needs a time.
        if (holds.length === 0) throw new Refusal(400, { type: 'slot', error: 'No slot is held.' })
        const status = priced.total_price === 0 ? 'confirmed' : 'queued'
        const order = place(customer, form, priced, { addressId: sent['address.id'], holds, status })
        // A free order is already paid, so the spread gets `false` and adds nothing to the answer.
        return { ...answer(order), ...(!order.isPaid && paymentFor(state, order)) }
      },
    },
    {
      host: 'API_HOST_V2',
      method: 'POST',
      path: '/order/customer/direct/',
      respond(request) {
        const customer = callerOf(request)
        const form = readDirectOrderForm(request, customer.mobileNumber)
        const { customer_address_id: addressId } = readForm(request, { customer_address_id: text })
        const { holds, priced } = priceSummary(form, state)
        // No token is compared here, and `holds` may be empty. The status `initiated` also means
        // no time to pay and no payment details.
        return answer(place(customer, form, priced, { addressId, holds, status: 'initiated' }))
      },
    },
  ]
}

type Priced = ReturnType<typeof priceOrder>
type More = { addressId?: string; holds: Hold[]; status: 'initiated' | 'queued' | 'confirmed' }
