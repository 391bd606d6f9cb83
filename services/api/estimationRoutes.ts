/*
 * Answers what an order will cost: the cart estimate, the summary with its address, and the
 * coupons for a set of items. The routes only read the request and shape the answer, while the
 * sums come from the pricing modules and use the shared state. The summary and the coupons need
 * the customer from customerOf; the cart estimate works from its form alone.
 */
import { CITIES } from '../data/cities'
import type { Customer } from '../data/customer'
import { paysBySdk } from '../payments/paymentFor'
import { couponList } from '../pricing/coupons'
import { readOrderForm, readSummaryForm } from '../pricing/orderForm'
import { priceOrder, purchaseOf } from '../pricing/priceOrder'
import { priceSummary } from '../pricing/priceSummary'
import type { CompanyRequest, Route } from '../server/exchange'
import {
  anyText,
  listOf,
  mobileNumber,
  number,
  oneOf,
  optional,
  readBody,
  readFields,
  readForm,
} from '../server/fields'
import type { CompanyState } from '../state'
import { customerOf } from './caller'

/**
 * Each item is reduced to its bare price, so a patient becomes two optional lists of numbers.
 */
const PATIENT = {
  tests: optional(listOf(item => readFields(item, { testPrice: number }).testPrice)),
  packages: optional(listOf(item => readFields(item, { packagePrice: number }).packagePrice)),
}

const VOUCHER_REQUEST = {
  devicePlatform: oneOf('android', 'ios'),
  userNumber: mobileNumber,
  cityCode: optional(oneOf(...CITIES.map(({ city_code }) => city_code))),
  requestValue: number,
  orders: optional(listOf(patient => readFields(patient, PATIENT))),
  userType: oneOf('NEW_USER', 'OLD_USER'),
}

/** The address where the samples will be taken. The app sends the id of a saved one, and the fields of any other. */
function addressRecord({ addresses }: Customer, request: CompanyRequest) {
  const sent = readForm(request, {
    'address.id': optional(anyText),
    'address.label': optional(anyText),
    'address.autofill_location': optional(anyText),
  })
  // Ids are compared as text because the form sends text. Without an address.id nothing matches,
  // and the sent fields are used.
  const saved = addresses.find(({ id }) => String(id) === sent['address.id'])
  // A saved address wins over the sent fields. City and pincode come only from a saved one, and
  // "?? undefined" turns null into undefined, which JSON leaves out.
  return {
    label: saved?.label ?? sent['address.label'],
    labelMetadata: saved?.label_metadata ?? undefined,
    autofillLocation: saved?.autofill_location ?? sent['address.autofill_location'],
    city: saved?.city ?? undefined,
    pincode: saved?.pincode ?? undefined,
  }
}

export const estimationRoutes = (state: CompanyState): Route[] => [
  {
    host: 'API_HOST',
    method: 'POST',
    path: '/order/customer/cart-estimation/',
    respond: request => priceOrder(readOrderForm(request), state.books),
  },
  {
    host: 'API_HOST_V2',
    method: 'POST',
    path: '/order/customer/estimation/',
    respond(request) {
      const customer = customerOf(state, request)
      const address = addressRecord(customer, request)
      const order = readSummaryForm(request, customer.mobileNumber)
      const { priced } = priceSummary(order, state)
      // The address and the flag come after the spread, so they replace fields of the same name in
      // the priced order.
      return { ...priced, address, is_new_payment_flow_enabled: paysBySdk(state, order.city_code) }
    },
  },
  {
    host: 'API_HOST',
    method: 'POST',
    path: '/order/all-vouchers/',
    respond(request) {
      const { mobileNumber: caller } = customerOf(state, request)
      const { orders = [] } = readBody(request, VOUCHER_REQUEST)
      // Patients with tests 300 and 200 and with a package of 1000 give [300, 200, 1000], so the
      // next line makes 1500. Without orders the total is 0.
      const prices = orders.flatMap(({ tests = [], packages = [] }) => [...tests, ...packages])
      const itemsRupees = prices.reduce((total, price) => total + price, 0)
      return couponList(purchaseOf(itemsRupees, caller, state.books))
    },
  },
]
