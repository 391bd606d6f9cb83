import { createHash } from 'node:crypto'
import { withZone } from '../data/indianTime'
import type { CompanyState } from '../state'
import type { Order, PatientOrder } from './order'
import { dueTimes, readyTests } from './reports'
import { staffFor } from './staff'

const momentOrNone = (at: number | undefined) => (at === undefined ? undefined : withZone(at))

/** Opens one document of an order, and nothing else of it. */
export const documentToken = ({ uuid }: Order, patient: PatientOrder) =>
  createHash('sha256').update(`${uuid} ${patient.id}`).digest('hex').slice(0, 24)

/** An order as the app's tracker reads it. What isn't known yet is left out. */
export function orderRecord(state: CompanyState, order: Order) {
  const { id, uuid, status, patients, address, visits, reached, totalRupees, isPaid } = order
  const isConfirmed = reached.confirmed !== undefined
  const isLocked = status.endsWith('_payment_not_completed')
  const ready = readyTests(order)
  const dueAt = dueTimes(order)

  const patientRecord = (patient: PatientOrder, position: number) => {
    const tests = patient.items.map(item => ({
      name: item.name,
      test_price: item.test_price,
      is_package: item.is_package,
      is_report_ready: item.is_package ? item.tests.every(test => ready.has(test)) : ready.has(item),
      tat: momentOrNone(dueAt(position, item)),
      tests: item.is_package
        ? item.tests.map(test => ({
            test: test.master_test_id,
            name: test.name,
            is_report_ready: ready.has(test),
          }))
        : undefined,
    }))
    const hasReport = patient.items
      .flatMap(item => (item.is_package ? item.tests : item))
      .some(test => ready.has(test))
    return {
      id: patient.id,
      patientId: patient.memberId,
      patientName: patient.name,
      patientAge: patient.age,
      patientGender: patient.gender,
      reportURL:
        hasReport && !isLocked
          ? `${state.siteOrigin}/reports/${patient.id}.pdf?token=${documentToken(order, patient)}`
          : undefined,
      is_kez_report: patient.hasKezReport,
      tests: { tests, textPrescription: patient.notes },
      invoice: invoiceRecord(order, patient),
    }
  }

  return {
    id,
    uuid,
    status,
    source: 'patient_app',
    customer_details: { customer_number: order.mobileNumber },
    address: address
      ? [
          {
            latitude: address.latitude,
            longitude: address.longitude,
            address: address.address,
            autofillLocation: address.autofill_location,
            autofill_location: address.autofill_location,
            pincode: address.pincode,
          },
        ]
      : [],
    collection_time: visits.map(visit => ({
      preferred_collection_time: withZone(visit),
      confirmed_collection_time: isConfirmed ? withZone(visit) : undefined,
      sample_collected_at: momentOrNone(reached.delivering_sample_to_lab),
    })),
    created_on: withZone(order.placedAt),
    cancelled_on: momentOrNone(reached.cancelled),
    sample_delivered_on: momentOrNone(reached.sample_collected),
    has_multiple_collections: visits.length > 1,
    tervoDetails: reached.collection_in_process === undefined ? undefined : staffFor(state, order),
    paymentMetadata: [
      { paymentStatus: isPaid ? 'paid' : 'pending', paymentAmount: isPaid ? 0 : totalRupees },
    ],
    auto_cancellation_details: cancellationRecord(order, state.now()),
    patient_information: patients.map(patientRecord),
    total_price: totalRupees,
    invoices: patients.map(patient => invoiceRecord(order, patient)),
  }
}

/** The app takes number and token out of this address, and asks for the file's own. */
const invoiceRecord = (order: Order, patient: PatientOrder) => ({
  publicFileUrl: `https://velzin.example/invoice/${patient.id}?token=${documentToken(order, patient)}`,
  fileName: `Invoice ${patient.id}.pdf`,
})

function cancellationRecord({ expiresAt, totalRupees }: Order, now: number) {
  if (expiresAt === undefined) return undefined
  return {
    order_expiry: Math.max(0, Math.ceil((expiresAt - now) / 1000)),
    tracking_page_message: {
      payment_message: {
        text: 'Pay {0} now, and we keep {1} for you.',
        bold_text_array: [`₹${totalRupees}`, 'your slot'],
      },
      cancellation_message:
        'We cancelled it because no payment came in time. You can book again at any moment.',
    },
  }
}
