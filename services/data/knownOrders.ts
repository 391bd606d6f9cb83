/*
 * Turns a compact table of sample orders into full orders whose times fit the present moment.
 * knownOrders finds the customer of each sample, lets newOrderOf work out patients, prices, visits
 * and placing, and opens the order with openOrder. It then replays COURSE from the first visit to
 * fill in when each step was reached, and sets the status of the sample last. Since times are
 * counted from now, a visit and a status in the table must agree with the hours in COURSE.
 */
import {
  type NewOrder,
  openOrder,
  type Order,
  type OrderStatus,
  reach,
  TIME_TO_PAY_MS,
} from '../orders/order'
import { checkupItem, testItem } from '../pricing/items'
import { chargesRupeesFor } from '../pricing/priceOrder'
import { SLOT_MS } from '../scheduler/slotBook'
import { findHub } from './cities'
import { ageAt, type Customer } from './customer'
import { DAY_MS, indianDate, indianMoment } from './indianTime'
import { KNOWN_NUMBERS } from './knownCustomers'

const HOUR_MS = 60 * 60 * 1000

/** The steps of an order of the data set, and the hours between its first visit and each step. */
const COURSE: [status: OrderStatus, hours: number][] = [
  ['confirmed', -47],
  ['collection_in_process', -0.5],
  ['delivering_sample_to_lab', 0.25],
  ['sample_collected', 1.5],
  ['sample_received_in_lab', 2],
  ['partial_reports_ready', 8],
  ['completed', 13],
]

/** On a day counted from today, or so many hours from now. */
type Visit = [day: number, time: string] | number

/**
 * What the table has to say of an order; newOrderOf derives the rest, such as moments, ages and
 * prices.
 */
type Sample = {
  /**
   * A city code of three letters, then digits. The letters choose the city of the prices, and the
   * digits alone go into patient ids and the uuid, so they must differ even between cities.
   */
  id: string
  customer: keyof typeof KNOWN_NUMBERS
  status: OrderStatus
  /**
   * The first one counts: the placing and the steps of COURSE are reckoned from it. The second
   * visit of HYD7290108 changes neither.
   */
  visits: Visit[]
  /**
   * Left out, the order is paid.
   */
  isUnpaid?: boolean
  /** Each family member's tests and checkups, by their master ids. */
  patients: { member: number; tests?: number[]; checkups?: number[]; hasKezReport?: boolean }[]
}

/** One customer's orders, one at each step from placing to reports; the newest first. */
const WHOLE_WAY: Omit<Sample, 'customer'>[] = [
  {
    id: 'HYD7290110',
    status: 'initiated',
    visits: [],
    isUnpaid: true,
    patients: [{ member: 2031, tests: [106] }],
  },
  {
    id: 'HYD7290109',
    status: 'queued',
    visits: [[2, '08:00']],
    isUnpaid: true,
    patients: [{ member: 2032, checkups: [12] }],
  },
  {
    id: 'HYD7290108',
    status: 'confirmed',
    visits: [
      [1, '08:30'],
      [1, '10:30'],
    ],
    patients: [{ member: 2033, tests: [30, 31] }],
  },
  {
    id: 'HYD7290107',
    status: 'collection_in_process',
    visits: [0.5],
    patients: [{ member: 2031, tests: [40, 139] }],
  },
  {
    id: 'HYD7290106',
    status: 'delivering_sample_to_lab',
    visits: [-1],
    patients: [{ member: 2032, tests: [79, 95] }],
  },
  {
    id: 'HYD7290105',
    status: 'sample_received_in_lab',
    visits: [-3],
    patients: [
      { member: 2031, tests: [40] },
      { member: 2033, checkups: [6202] },
    ],
  },
  {
    id: 'HYD7290104',
    status: 'partial_reports_ready',
    visits: [-10],
    patients: [{ member: 2033, tests: [40, 79, 106], checkups: [12] }],
  },
  {
    id: 'HYD7290103',
    status: 'reports_ready_payment_not_completed',
    visits: [[-2, '07:00']],
    isUnpaid: true,
    patients: [{ member: 2032, tests: [40], checkups: [6201] }],
  },
  {
    id: 'HYD7290102',
    status: 'completed',
    visits: [[-9, '07:30']],
    patients: [
      { member: 2031, checkups: [12], hasKezReport: true },
      { member: 2032, tests: [40, 95] },
    ],
  },
  {
    id: 'HYD7290101',
    status: 'completed',
    visits: [[-30, '09:00']],
    patients: [{ member: 2033, checkups: [6201], hasKezReport: true }],
  },
]

/** The returning customer and her family have been tested now and then for two years. */
const EARLIER = (
  [
    [215, [{ member: 2001, tests: [40, 139] }]],
    [238, [{ member: 2004, tests: [79, 139, 6103], hasKezReport: true }]],
    [
      270,
      [
        { member: 2001, tests: [40, 139, 10] },
        { member: 2002, tests: [40, 95], hasKezReport: true },
      ],
    ],
    [325, [{ member: 2001, tests: [40, 139] }]],
    [345, [{ member: 2004, tests: [79, 6103] }]],
    [390, [{ member: 2001, tests: [40] }]],
    [420, [{ member: 2005, tests: [79] }]],
    [455, [{ member: 2001, checkups: [12], hasKezReport: true }]],
    [470, [{ member: 2004, tests: [79, 139, 6103] }]],
    [530, [{ member: 2001, tests: [40, 139] }]],
    [
      590,
      [
        { member: 2002, tests: [95] },
        { member: 2004, tests: [79, 95] },
      ],
    ],
    [640, [{ member: 2001, tests: [40, 139] }]],
    [
      700,
      [
        { member: 2001, tests: [40] },
        { member: 2004, checkups: [6202], hasKezReport: true },
      ],
    ],
  ] satisfies [daysAgo: number, Sample['patients']][]
).map(([daysAgo, patients]): Sample => ({
  id: `BLR${6_970_000 - daysAgo * 1000}`,
  customer: 'returning',
  status: 'completed',
  visits: [[-daysAgo, '07:30']],
  patients,
}))

/**
 * Each customer's orders stand newest first. The ids of EARLIER run from BLR6755000 (215 days ago)
 * down to BLR6270000 (700 days ago), clear of those written out here, as long as no two share a
 * daysAgo.
 */
const SAMPLES: Sample[] = [
  {
    id: 'BLR7204118',
    customer: 'returning',
    status: 'confirmed',
    visits: [[1, '07:30']],
    patients: [
      { member: 2001, tests: [40] },
      { member: 2002, tests: [139] },
    ],
  },
  {
    id: 'BLR7101834',
    customer: 'returning',
    status: 'completed',
    visits: [[-24, '08:00']],
    patients: [{ member: 2004, tests: [79, 95, 6101, 6103], checkups: [6202], hasKezReport: true }],
  },
  {
    id: 'BLR6992075',
    customer: 'returning',
    status: 'completed',
    visits: [[-160, '06:30']],
    patients: [{ member: 2001, checkups: [12], hasKezReport: true }],
  },
  {
    id: 'NOA5500312',
    customer: 'delhi',
    status: 'completed',
    visits: [[-70, '09:00']],
    patients: [{ member: 2011, tests: [40], hasKezReport: true }],
  },
  ...EARLIER,
  ...WHOLE_WAY.map(sample => ({ ...sample, customer: 'ordering' as const })),
]

/**
 * A number is counted from the slot boundary nearest to now, so such a visit starts on or between
 * slots at a round time. A pair is a day in India: [1, "07:30"] is tomorrow at half past seven
 * there, whatever the zone of the server.
 */
const momentOf = (visit: Visit, now: number) =>
  typeof visit === 'number'
    ? Math.round(now / SLOT_MS) * SLOT_MS + visit * HOUR_MS
    : indianMoment(indianDate(now), visit[1], visit[0])

/**
 * An order past "queued" is placed two days before its first visit, one that is "initiated" or
 * "queued" is placed now. So a confirmed visit may lie at most tomorrow: [1, "08:30"] was placed
 * yesterday at 08:30, while a later day could put the placing in the future.
 */
function newOrderOf(sample: Sample, { members, addresses, mobileNumber }: Customer, now: number): NewOrder {
  const { id, status, isUnpaid = false, patients } = sample
  const city = id.slice(0, 3)
  const visits = sample.visits.map(visit => momentOf(visit, now))
  // Stands in when there are no visits, as for HYD7290110, so that the sum for placedAt has a
  // number to start from.
  const [firstVisit = now] = visits
  // Patient ids append a digit to those of the order: the first patient of HYD7290107 is 72901071.
  // That leaves room for nine patients before ids could run into those of the next order.
  const ordered = patients.map(({ member: memberId, tests = [], checkups = [], hasKezReport }, index) => {
    // Searched among the members of the sample's own customer. An id from another family isn't an
    // error here, but leaves name and age empty.
    const member = members.find(each => each.id === memberId)
    return {
      id: Number(id.slice(3)) * 10 + index + 1,
      memberId,
      name: member?.name ?? '',
      age: String(ageAt(now, member?.dob ?? null) ?? ''),
      gender: member?.gender === 'm' ? 'male' : 'female',
      items: [...tests.map(test => testItem(test, city)), ...checkups.map(one => checkupItem(one, city))].map(
        item => item.record,
      ),
      hasKezReport: hasKezReport ?? false,
    }
  })
  // Sums over all patients, because the charges depend on the amount of the whole order.
  const itemsRupees = ordered.flatMap(({ items }) => items).reduce((sum, item) => sum + item.test_price, 0)
  return {
    id,
    mobileNumber,
    status,
    placedAt: status === 'initiated' || status === 'queued' ? now : firstVisit - 2 * DAY_MS,
    patients: ordered,
    address: addresses[0],
    hubId: addresses[0] && findHub(addresses[0])?.id,
    visits,
    totalRupees: itemsRupees + chargesRupeesFor(itemsRupees),
    isPaid: !isUnpaid,
    expiresAt: status === 'queued' ? now + TIME_TO_PAY_MS : undefined,
    readyReports: 2,
    isSample: true,
  }
}

/** The orders of the data set, as they stand today. Each keeps its token. */
export function knownOrders(customers: Record<string, Customer>, now: number): Order[] {
  // flatMap lets a sample whose customer isn't among the given ones vanish without leaving a gap.
  return SAMPLES.flatMap(sample => {
    const customer = customers[KNOWN_NUMBERS[sample.customer]]
    if (!customer) return []
    const order = openOrder(newOrderOf(sample, customer, now), now)
    const { status, visits, placedAt } = order
    // Without a visit each step falls at Infinity, which is later than now, so the loop reaches
    // none.
    const [visit = Infinity] = visits
    // Starts from nothing, so that the times of the steps come from the replay and not from the
    // opening a moment ago.
    order.reached = {}
    for (const [step, hours] of COURSE) {
      const at = visit + hours * HOUR_MS
      // Only steps that are due by now count, and none is dated before the placing. With a visit
      // an hour ago, "delivering_sample_to_lab" was due 45 minutes ago and is reached, while
      // "sample_collected" lies half an hour ahead.
      if (at <= now) reach(order, step, Math.max(at, placedAt))
    }
    // Comes after the loop so that the sample's status has the last word. A step that the loop
    // reached keeps its time. Others get now: those that COURSE lacks, such as "queued", and one
    // that rounding to the nearest slot has pushed slightly ahead, as can happen to the collection
    // of HYD7290107.
    reach(order, status, order.reached[status] ?? now)
    // Made from the digits of the id, so it is the same at each start: HYD7290110 ends in
    // 000007290110.
    return { ...order, uuid: `5f0c8b1e-0000-4000-8000-${sample.id.slice(3).padStart(12, '0')}` }
  })
}
