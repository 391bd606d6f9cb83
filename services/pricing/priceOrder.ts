import type { Books } from '../books'
import { bestCoupon, tryCode } from './coupons'
import { checkupItem, splitDuplicates, testItem } from './items'
import type { OrderForm } from './orderForm'

const COLLECTION_RUPEES = 100
const FREE_COLLECTION_ABOVE_RUPEES = 499

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

function pricePatient(patient: OrderForm['patients'][number], city: string) {
  const { kept, duplicates } = splitDuplicates([
    ...patient.test_list.map(id => testItem(id, city)),
    ...patient.panel_list.map(id => checkupItem(id, city)),
  ])
  return {
    patientIdClient: patient.patient_id_client,
    patientName: patient.patient_name,
    patientAge: patient.age,
    patientGender: patient.gender?.toLowerCase(),
    tests: { tests: kept, duplicateTests: duplicates },
  }
}

function collectionCharge(itemsRupees: number) {
  const isWaived = itemsRupees > FREE_COLLECTION_ABOVE_RUPEES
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

/** What an order costs, whoever asks: the cart, the summary or the checkout. */
export function priceOrder(order: OrderForm, { customers }: Books) {
  const patients = order.patients.map(patient => pricePatient(patient, order.city_code))
  const items = patients.flatMap(({ tests }) => tests.tests)
  const listRupees = sum(items.map(item => item.mrp_price))
  const itemsRupees = sum(items.map(item => item.test_price))

  const purchase = { itemsRupees, isNewCustomer: !customers[order.customer_number]?.appOrderCount }
  const voucher = order.voucher_code === undefined ? undefined : tryCode(order.voucher_code, purchase)
  const couponRupees = voucher?.discount ?? 0
  const charges = items.length > 0 ? [collectionCharge(itemsRupees)] : []
  const chargesRupees = sum(charges.map(charge => (charge.is_strike_off ? 0 : charge.amount)))

  return {
    sub_total: listRupees,
    mrp_discount: listRupees - itemsRupees,
    total_discount: listRupees - itemsRupees + couponRupees,
    total_price: itemsRupees - couponRupees + chargesRupees,
    direct_charges_with_strike_off: charges,
    voucher_details: voucher,
    best_coupon: bestCoupon(purchase) ?? null,
    order_details: patients,
  }
}
