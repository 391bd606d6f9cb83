/*
 * Works out the full price of an order: each patient's items are looked up and cleared of
 * duplicates, then the kept items of all patients are added up, and charges and coupon follow from
 * that one sum. The limits for free collection and for coupons therefore apply to the whole order
 * and not to a patient. Items taken out as duplicates are reported but not paid for. An item that
 * can't be priced throws, so no partial price comes back.
 */
import { withZone } from '../data/indianTime'
import { reportDueAt } from '../laboratory/reportTime'
import type { Books } from '../storage/books'
import { bestCoupon, type Purchase, tryCode } from './coupons'
import { checkupItem, type Item, splitDuplicates, testItem } from './items'
import type { OrderForm } from './orderForm'

const COLLECTION_RUPEES = 100
/**
 * The comparison is strict: an order of ₹499 still pays for the collection, one of ₹500 doesn't.
 */
const FREE_COLLECTION_ABOVE_RUPEES = 499

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

type FormPatient = OrderForm['patients'][number]

/**
 * Without a collection time, or without items, there is no due time to show.
 */
const dueText = (items: Item['record'][], collectedAt?: number) =>
  collectedAt === undefined || items.length === 0 ? undefined : withZone(reportDueAt(items, collectedAt))

function pricePatient(patient: FormPatient, city: string, collectedAt?: number) {
  // Tests and checkups go in together, so that a test which a checkup of the same patient covers
  // is found.
  const { kept, duplicates } = splitDuplicates([
    ...patient.test_list.map(id => testItem(id, city)),
    ...patient.panel_list.map(id => checkupItem(id, city)),
  ])
  return {
    patientIdClient: patient.patient_id_client,
    patientName: patient.patient_name,
    patientAge: patient.age,
    patientGender: patient.gender?.toLowerCase(),
    tat: dueText(kept, collectedAt),
    tests: {
      tests: kept.map(item => ({ ...item, tat: dueText([item], collectedAt) })),
      duplicateTests: duplicates,
      textPrescription: patient.textual_prescription || undefined,
    },
  }
}

function collectionCharge(itemsRupees: number) {
  const isWaived = itemsRupees > FREE_COLLECTION_ABOVE_RUPEES
  // The smallest sum that waives the charge is ₹500, hence the 1: at ₹450 the customer is told to
  // add ₹50.
  const missingRupees = FREE_COLLECTION_ABOVE_RUPEES + 1 - itemsRupees
  return {
    reason: 'Collection Charges',
    amount: COLLECTION_RUPEES,
    is_strike_off: isWaived,
    description: isWaived
      ? { text: 'Free on orders above {0}', boldTextArray: [`₹${FREE_COLLECTION_ABOVE_RUPEES}`] }
      : {
          text: 'Add tests for {0} more to get {1}',
          boldTextArray: [`₹${missingRupees}`, 'free collection'],
        },
  }
}

/**
 * An empty order shows no charge at all, while a waived one stays in the list, struck off.
 */
const chargesFor = (itemsRupees: number) => (itemsRupees > 0 ? [collectionCharge(itemsRupees)] : [])

/** The charges that come on top of these items. */
export const chargesRupeesFor = (itemsRupees: number) =>
  sum(chargesFor(itemsRupees).map(charge => (charge.is_strike_off ? 0 : charge.amount)))

/** The facts about these items that coupons depend on. */
export const purchaseOf = (itemsRupees: number, mobileNumber: string, { customers }: Books): Purchase => ({
  itemsRupees,
  chargesRupees: chargesRupeesFor(itemsRupees),
  isNewCustomer: !customers[mobileNumber]?.appOrderCount,
})

/** The price of an order. It is the same for the cart, the summary and the checkout. */
export function priceOrder(order: OrderForm, books: Books, collectedAt?: number) {
  const patients = order.patients.map(patient => pricePatient(patient, order.city_code, collectedAt))
  const items = patients.flatMap(({ tests }) => tests.tests)
  const listRupees = sum(items.map(item => item.mrp_price))
  const itemsRupees = sum(items.map(item => item.test_price))

  // Charges depend on the sum before the coupon, so a coupon that takes an order below the limit
  // doesn't bring them back.
  const purchase = purchaseOf(itemsRupees, order.customer_number, books)
  const voucher = order.voucher_code === undefined ? undefined : tryCode(order.voucher_code, purchase)
  const couponRupees = voucher?.discount ?? 0

  // For a list price of ₹1000, items at ₹600 and HLVUXJ07, the coupon saves ₹90 and collection is
  // free: total_discount is 400 + 90 = 490 and total_price is 600 - 90 + 0 = 510.
  return {
    sub_total: listRupees,
    mrp_discount: listRupees - itemsRupees,
    total_discount: listRupees - itemsRupees + couponRupees,
    total_price: itemsRupees - couponRupees + purchase.chargesRupees,
    direct_charges_with_strike_off: chargesFor(itemsRupees),
    voucher_details: voucher,
    best_coupon: bestCoupon(purchase) ?? null,
    order_details: patients,
  }
}
