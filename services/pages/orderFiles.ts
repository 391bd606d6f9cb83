import { sayDayAndTime } from '../data/indianTime'
import type { Order, PatientOrder } from '../orders/order'
import { resultsOf } from '../orders/results'
import { pdf } from './pdf'

const headOf = (title: string, order: Order, patient: PatientOrder) => [
  { text: 'Velzin', size: 20, isBold: true },
  { text: title, size: 15, isBold: true },
  { text: `${patient.name}, ${patient.gender}, ${patient.age}` },
  { text: `Order ${order.id} of ${sayDayAndTime(order.placedAt)}` },
]
const GAP = { text: '' }

/** A patient's results as a file. */
export const reportFile = (order: Order, patient: PatientOrder) =>
  pdf([
    ...headOf('Report', order, patient),
    ...resultsOf(order, patient).flatMap(({ test, results, others }) => [
      GAP,
      { text: test, isBold: true },
      ...results.map(({ name, written, unit, usual }) => ({
        text: `${name}: ${written} ${unit} (usual: ${usual})`,
      })),
      ...others.map(name => ({ text: `${name}: as expected` })),
    ]),
    GAP,
    { text: 'These results are invented: nobody was tested.' },
  ])

/** What a patient's tests cost. */
export const invoiceFile = (order: Order, patient: PatientOrder) =>
  pdf([
    ...headOf('Invoice', order, patient),
    GAP,
    ...patient.items.map(({ name, test_price }) => ({ text: `${name}: ₹${test_price}` })),
    GAP,
    { text: `Paid for the whole order: ₹${order.totalRupees}`, isBold: true },
  ])
