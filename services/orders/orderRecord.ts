/*
 * Turns a stored order into the nested record that the app reads. orderRecord writes the outer
 * fields and leaves address, visits, staff, payment, expiry and patients to helpers that work from
 * the same order. Two things decide most of what shows: the current status, and the moments in
 * `reached`, where skipped statuses count too. A part whose stage hasn't come is undefined and
 * drops out of the JSON.
 */
import type { Address } from '../data/address'
import { withZone } from '../data/indianTime'
import { paymentFor } from '../payments/paymentFor'
import type { CompanyState } from '../state'
import { feedbackAddress, publicInvoiceAddress, reportAddress, visitAddress } from './links'
import type { Order, PatientOrder } from './order'
import { dueTimes, readyTests } from './reports'
import { collectorOf } from './staff'

const momentIfAny = (at: number | undefined) => (at === undefined ? undefined : withZone(at))

/** An order as the app's tracker reads it. Fields that don't apply yet are left out. */
export function orderRecord(state: CompanyState, order: Order) {
  const { id, uuid, status, patients, address, reached, totalRupees, mobileNumber, visits } = order
  // ofCustomer lists the newest first, so the last entry is the customer's oldest order, and that
  // one alone gives newUser. The comparison is by identity: pass the object from the book, since a
  // copy would come out as oldUser.
  const [firstOrder] = state.orderBook.ofCustomer(mobileNumber).slice(-1)
  return {
    id,
    uuid,
    status,
    source: 'patient_app',
    other_source_meta: { user_type: order === firstOrder ? 'newUser' : 'oldUser' },
    customer_details: { customer_number: mobileNumber },
    address: address ? [addressRecord(address)] : [],
    collection_time: collectionTimes(order),
    created_on: withZone(order.placedAt),
    cancelled_on: momentIfAny(reached.cancelled),
    sample_delivered_on: momentIfAny(reached.sample_collected),
    has_multiple_collections: visits.length > 1,
    tervoDetails: reached.collection_in_process && staffRecord(state, order),
    paymentMetadata: [paymentRecord(state, order)],
    auto_cancellation_details: order.expiresAt && expiryRecord(order, order.expiresAt - state.now()),
    patient_information: patientRecords(state, order),
    total_price: totalRupees,
    doctor_details: order.doctorName ? { name: order.doctorName } : undefined,
    invoices: patients.flatMap(patient => invoiceRecord(order, patient) ?? []),
  }
}

/**
 * All visits share one sample_collected_at, because an order keeps a single moment for each
 * status. An order without visits gives an empty list.
 */
export const collectionTimes = ({ visits, reached }: Order) =>
  visits.map(visit => ({
    preferred_collection_time: withZone(visit),
    confirmed_collection_time: reached.confirmed ? withZone(visit) : undefined,
    sample_collected_at: momentIfAny(reached.delivering_sample_to_lab),
  }))

const addressRecord = ({ latitude, longitude, address, autofill_location, pincode }: Address) => ({
  latitude,
  longitude,
  address,
  autofillLocation: autofill_location,
  autofill_location,
  pincode,
})

function staffRecord(state: CompanyState, order: Order) {
  const { name, number } = collectorOf(order)
  return {
    tervoName: name,
    tervoMobileNumber: number,
    trackingLink: visitAddress(state, order),
    tervoFeedbackLink: order.reached.delivering_sample_to_lab && feedbackAddress(state, order),
  }
}

function paymentRecord(state: CompanyState, order: Order) {
  const { isPaid, totalRupees, status } = order
  // An order that cost nothing has nothing to refund.
  const isPaidFor = isPaid && !(status === 'cancelled' && totalRupees === 0)
  // The amount is what is left to pay: an unpaid 900 gives pending and 900, a paid one gives paid
  // and 0, even after cancelling.
  return {
    paymentStatus: isPaidFor ? 'paid' : 'pending',
    paymentAmount: isPaid ? 0 : totalRupees,
    paymentLink: paymentFor(state, order).payment_link,
  }
}

/**
 * Rounds the time left up to whole seconds and stops at 0: 90,500 ms gives 91, and a deadline that
 * has passed gives 0.
 */
const expiryRecord = ({ totalRupees, cancelledBecause }: Order, leftMs: number) => ({
  order_expiry: Math.max(0, Math.ceil(leftMs / 1000)),
  tracking_page_message: {
    payment_message: {
      text: 'Pay {0} in time, and {1} stays yours.',
      bold_text_array: [`₹${totalRupees}`, 'your slot'],
    },
    cancellation_message: cancelledBecause
      ? undefined
      : 'No payment came in time. You can book again whenever you like.',
  },
})

function patientRecords(state: CompanyState, order: Order) {
  // Matches both statuses with this ending. The lock holds back only reportURL; the
  // is_report_ready flags still show what is ready.
  const isLocked = order.status.endsWith('_payment_not_completed')
  const ready = readyTests(order)
  const dueAt = dueTimes(order)

  return order.patients.map((patient, position) => {
    const tests = patient.items.map(item => {
      // A checkup is ready only when each of its tests is. `ready` holds the order's own test
      // objects, so a copied test would not be found in it.
      const members = item.is_package ? item.tests : [item]
      return {
        name: item.name,
        test_price: item.test_price,
        is_package: item.is_package,
        is_report_ready: members.every(test => ready.has(test)),
        tat: momentIfAny(dueAt(position, item)),
        tests: item.is_package
          ? members.map(test => ({
              test: test.master_test_id,
              name: test.name,
              is_report_ready: ready.has(test),
            }))
          : undefined,
      }
    })
    // One finished test inside a checkup is enough for the link, though the checkup itself doesn't
    // count as ready yet.
    const hasReport = tests.some(
      test => test.is_report_ready || test.tests?.some(each => each.is_report_ready),
    )
    return {
      id: patient.id,
      patientId: patient.memberId,
      patientName: patient.name,
      patientAge: patient.age,
      patientGender: patient.gender,
      reportURL: hasReport && !isLocked ? reportAddress(state, order, patient) : undefined,
      is_kez_report: patient.hasKezReport,
      tests: { tests, textPrescription: patient.notes },
      invoice: invoiceRecord(order, patient),
    }
  })
}

/**
 * Unpaid orders give undefined, which the flatMap in orderRecord turns into no entry at all.
 */
const invoiceRecord = (order: Order, patient: PatientOrder) =>
  order.isPaid
    ? { publicFileUrl: publicInvoiceAddress(order, patient), fileName: `Invoice ${patient.id}.pdf` }
    : undefined
