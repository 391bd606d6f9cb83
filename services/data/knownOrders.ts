import { type NewOrder, openOrder, type Order, type OrderStatus, reach } from '../orders/order'
import { checkupItem, testItem } from '../pricing/items'
import { findHub } from './cities'
import type { Customer } from './customer'
import { ageAt } from './customer'
import { indianDate, indianMoment } from './indianTime'
import { KNOWN_NUMBERS } from './knownCustomers'

const HOUR_MS = 60 * 60 * 1000

/** What happens to a sample order, and how long after its visit. */
const COURSE: [status: OrderStatus, hours: number][] = [
  ['confirmed', -47],
  ['collection_in_process', -0.5],
  ['delivering_sample_to_lab', 0.25],
  ['sample_collected', 1.5],
  ['sample_received_in_lab', 2],
  ['partial_reports_ready', 8],
  ['completed', 13],
]

type Sample = {
  id: string
  customer: keyof typeof KNOWN_NUMBERS
  status: OrderStatus
  /** Whole days from today. */
  day: number
  time: string
  /** By family member, the master ids of what they get. */
  patients: { member: number; tests?: number[]; checkups?: number[]; hasKezReport?: boolean }[]
}

const SAMPLES: Sample[] = [
  {
    id: 'BLR7204118',
    customer: 'returning',
    status: 'confirmed',
    day: 1,
    time: '07:30',
    patients: [
      { member: 2001, tests: [40] },
      { member: 2002, tests: [139] },
    ],
  },
  {
    id: 'BLR7101834',
    customer: 'returning',
    status: 'completed',
    day: -24,
    time: '08:00',
    patients: [{ member: 2004, tests: [79, 95, 6101, 6103], checkups: [6202], hasKezReport: true }],
  },
  {
    id: 'BLR6992075',
    customer: 'returning',
    status: 'completed',
    day: -160,
    time: '06:30',
    patients: [{ member: 2001, checkups: [12], hasKezReport: true }],
  },
  {
    id: 'NOA5500312',
    customer: 'delhi',
    status: 'completed',
    day: -70,
    time: '09:00',
    patients: [{ member: 2011, tests: [40], hasKezReport: true }],
  },
]

function newOrderOf(sample: Sample, { members, addresses, mobileNumber }: Customer, now: number): NewOrder {
  const { id, status, day, time, patients } = sample
  const city = id.slice(0, 3)
  const visit = indianMoment(indianDate(now), time, day)
  const ordered = patients.map(({ member: memberId, tests = [], checkups = [], hasKezReport }, index) => {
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
  return {
    id,
    mobileNumber,
    status,
    placedAt: visit - 2 * 24 * 60 * 60 * 1000,
    patients: ordered,
    address: addresses[0],
    hubId: addresses[0] && findHub(addresses[0])?.id,
    visits: [visit],
    totalRupees: ordered.flatMap(({ items }) => items).reduce((sum, item) => sum + item.test_price, 0),
    isPaid: true,
    isSample: true,
  }
}

/** The orders of the data set, as they stand today. Each keeps its token. */
export function knownOrders(customers: Record<string, Customer>, now: number): Order[] {
  return SAMPLES.flatMap(sample => {
    const customer = customers[KNOWN_NUMBERS[sample.customer]]
    if (!customer) return []
    const order = openOrder(newOrderOf(sample, customer, now), now)
    const [visit = now] = order.visits
    order.reached = {}
    for (const [status, hours] of COURSE) {
      if (visit + hours * HOUR_MS > now) break
      reach(order, status, visit + hours * HOUR_MS)
    }
    reach(order, sample.status, order.reached[sample.status] ?? now)
    return { ...order, uuid: `5f0c8b1e-0000-4000-8000-${sample.id.slice(3).padStart(12, '0')}` }
  })
}
