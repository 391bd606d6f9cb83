/** @jest-environment node */
import { asOrderRecord, ORDER_STATUSES, type OrderRecord } from '@/core/api/orderRecords'
import { type Company, startCompany } from '../company'
import { withoutZone } from '../data/indianTime'
import { KNOWN_NUMBERS } from '../data/knownCustomers'
import { ask, bearer } from '../testing/ask'
import type { Order } from './order'

const MINUTE_MS = 60_000
const MEERAS = 'BLR7204118'
const ITS_VISIT = Date.parse('2026-03-03T07:30:00+05:30')

/**
 * The company reads this through the function it is given, so a test moves time just by assigning.
 * Each test begins 22 hours before ITS_VISIT.
 */
let now: number
let company: Company
beforeEach(async () => {
  now = Date.parse('2026-03-02T09:30:00+05:30')
  company = await startCompany({ now: () => now })
})
afterEach(() => company.close())

/**
 * Gives the book's own object, not a copy, so a test can hold it and watch its fields change with
 * each request.
 */
const orderNamed = (id: string) => company.orders.all().find(order => order.id === id)!

const askFor = ({ id, uuid }: Pick<Order, 'id' | 'uuid'>) =>
  ask(`${company.settings.API_HOST_V4}/order/details/?oms_request_id=${id}&token=${uuid}`, {
    headers: bearer(company.signIn(KNOWN_NUMBERS.returning).access),
  })
const details = async (order: Order): Promise<OrderRecord> => (await askFor(order)).json.data

const patch = (path: string, { id, uuid }: Order, fields: object) =>
  ask(`${company.settings.API_HOST}/order/${path}/`, {
    method: 'PATCH',
    json: { request_id: id, token: uuid, ...fields },
  })
const reschedule = (order: Order, startsAt: number) =>
  patch('reschedule', order, { requested_slot_time: withoutZone(startsAt), reschedule_reason: 'Moved' })
const cancel = (order: Order) =>
  patch('cancel', order, {
    cancellation_explanation: 'I booked by mistake',
    cancellation_reason: 'Cancelled',
  })

describe('an order’s record', () => {
  test('is whole in each status, and says nothing that the app can’t read', async () => {
    const order = orderNamed('HYD7290105')
    for (const status of ORDER_STATUSES) {
      company.orderDesk.setStatus(order, status)
      const record = await details(order)
      // The record has to come back from asOrderRecord just as it went in. The trip through JSON
      // drops keys that are undefined, which a reply can't contain.
      expect(JSON.parse(JSON.stringify(asOrderRecord(record)))).toEqual(record)
      expect(record).toMatchObject({ id: order.id, status, patient_information: [{}, {}] })
    }
  })

  test('tells of a visit to come, and of no other, once the order is put back', async () => {
    const order = orderNamed('BLR7101834')
    company.orders.change(order, { feedback: { stars: 4, words: '' } })
    // Going back to confirmed makes planAgain move the visit on by whole days until it lies ahead.
    // A visit at 08:00 on 1 March would be 25.5 hours late by now, which rounds up to 2 days:
    // 08:00 on 3 March, or 02:30 UTC. The later moments leave `reached`, so sample_collected_at is
    // missing.
    company.orderDesk.setStatus(order, 'confirmed')
    expect((await details(order)).collection_time).toEqual([
      {
        preferred_collection_time: '2026-03-03T02:30:00Z',
        confirmed_collection_time: '2026-03-03T02:30:00Z',
      },
    ])
    expect(order.feedback).toBeUndefined()
  })

  test('says the same of the payment as its status', async () => {
    const order = orderNamed(MEERAS)
    const payment = async () => {
      const { status, paymentMetadata } = await details(order)
      return [status, paymentMetadata?.[0]?.paymentStatus]
    }
    // setStatus also sets isPaid to suit the status, so the test doesn't have to. Further down,
    // setPaid works the other way and takes the status back.
    company.orderDesk.setStatus(order, 'payment_initiated')
    expect(await payment()).toEqual(['payment_initiated', 'pending'])
    company.orderDesk.step(order)
    expect(await payment()).toEqual(['payment_completed', 'paid'])
    company.orderDesk.setPaid(order, false)
    expect(await payment()).toEqual(['payment_initiated', 'pending'])
  })

  test('is for its own token only', async () => {
    const [one, other] = [orderNamed(MEERAS), orderNamed('BLR7101834')]
    // A real id with another order's token gets the same 404 as an unknown id.
    expect((await askFor({ id: one.id, uuid: other.uuid })).status).toBe(404)
  })
})

test('one known customer has an order in each state that Home shows, and none beyond its ten cards', async () => {
  const { access } = company.signIn(KNOWN_NUMBERS.ordering)
  const { json } = await ask(`${company.settings.API_HOST_V2}/customer/orders/`, { headers: bearer(access) })
  // A completed order shows as true if it has a single patient with is_kez_report, and as false
  // otherwise. This tells the two completed cards at the end of the list apart.
  const cards = json.data.map(({ status, patient_information: [first, ...others] }: any) =>
    status === 'completed' ? others.length === 0 && first.is_kez_report : status,
  )
  expect(cards).toEqual([
    'initiated',
    'queued',
    'confirmed',
    'collection_in_process',
    'delivering_sample_to_lab',
    'sample_received_in_lab',
    'partial_reports_ready',
    'reports_ready_payment_not_completed',
    false,
    true,
  ])
})

describe('a new order', () => {
  // Copies a known order under a new id. openOrder keeps the copied token and placedAt but empties
  // `reached`. isSample must be false, or goOn would only renew the time to pay instead of taking
  // a step.
  const place = (fields: Partial<Order>) =>
    company.orders.place({ ...orderNamed(MEERAS), id: 'BLR1', isSample: false, isMoving: true, ...fields })

  /** All that the customer sees of the order until nothing more happens. */
  async function follow(order: Order) {
    const seen: string[] = []
    // Time goes on by half a minute a round, and the loop ends after eight rounds in a row without
    // a change, which is four minutes. A step that takes longer than that to come would go unseen.
    for (let quiet = 0; quiet < 8;) {
      now += MINUTE_MS / 2
      const { changedAt } = order
      company.orderDesk.goOn()
      quiet = order.changedAt === changedAt ? quiet + 1 : 0
      if (quiet > 0) continue
      const { patient_information: patients = [] } = await details(order)
      // Counts items, not single tests: a checkup adds 1, once all of its tests are ready.
      const ready = patients.flatMap(({ tests }) => tests?.tests ?? []).filter(test => test.is_report_ready)
      seen.push(`${order.status} ${ready.length}`)
    }
    return seen
  }

  test('that was paid comes to its reports test by test', async () => {
    const order = place({ status: 'queued', isPaid: false, expiresAt: now + 2 * MINUTE_MS })
    // Moves the order from queued to confirmed and clears expiresAt, so the deadline in two
    // minutes no longer matters. follow starts afterwards, so confirmed isn't in its list.
    company.orders.markPaid(order)
    const confirmedAt = now
    expect(await follow(order)).toEqual([
      'collection_in_process 0',
      'delivering_sample_to_lab 0',
      'sample_collected 0',
      'sample_received_in_lab 0',
      'partial_reports_ready 1',
      'completed 2',
    ])
    expect(order.reached.collection_in_process).toBe(confirmedAt + 3 * MINUTE_MS)
  })

  test('that is never paid runs out', async () => {
    const order = place({ status: 'queued', isPaid: false, expiresAt: now + 2 * MINUTE_MS })
    expect((await details(order)).auto_cancellation_details?.order_expiry).toBe(120)
    expect(await follow(order)).toEqual(['cancelled 0'])
    // follow stops eight quiet rounds after the last change, so the order was cancelled four
    // minutes before the present `now`.
    expect(order.reached.cancelled).toBe(now - 8 * (MINUTE_MS / 2))
  })

  test('without slot and payment gets a visit, and locked reports until it is paid', async () => {
    // With no visit to start from, reach adds one as soon as the order is confirmed.
    const order = place({ status: 'initiated', isPaid: false, visits: [] })
    expect((await follow(order)).slice(0, 2)).toEqual(['scheduling 0', 'confirmed 0'])
    expect(order).toMatchObject({
      status: 'reports_ready_payment_not_completed',
      visits: [expect.any(Number)],
    })
    // The reports are ready, but the status holds the link back until markPaid turns it into
    // completed.
    expect((await details(order)).patient_information?.[0]?.reportURL).toBeUndefined()
    company.orders.markPaid(order)
    expect(order.status).toBe('completed')
    expect((await details(order)).patient_information?.[0]?.reportURL).toMatch(/^http/)
  })
})

test('reports are due some hours after the visit that takes their sample', async () => {
  const { collection_time: visits = [], patient_information } = await details(orderNamed('HYD7290108'))
  const hoursFrom = (visit: number, test: number) => {
    const due = patient_information?.[0]?.tests?.tests?.[test]?.tat ?? ''
    return (Date.parse(due) - Date.parse(visits[visit]?.confirmed_collection_time ?? '')) / (60 * MINUTE_MS)
  }
  // Each test counts from its own visit. With visits two hours apart, a second test counted from
  // the first visit would give 7 here.
  expect([hoursFrom(0, 0), hoursFrom(1, 1)]).toEqual([9, 9])
})

describe('a customer', () => {
  const NOON = Date.parse('2026-03-03T12:00:00+05:30')

  test('moves a visit: the new slot is taken, the old one free', async () => {
    const order = orderNamed(MEERAS)
    expect((await reschedule(order, NOON)).status).toBe(200)
    expect(order.visits).toEqual([NOON])
    expect([company.orders.visitsAt(11, NOON), company.orders.visitsAt(11, ITS_VISIT)]).toEqual([1, 0])

    // 13:00 is the time asked for next. The refusal comes before the order is changed, so noon
    // stays.
    company.slotBook.bookAway('Indiranagar', '2026-03-03', '13:00')
    expect(await reschedule(order, NOON + 60 * MINUTE_MS)).toMatchObject({
      status: 400,
      json: { detail: 'Slot unavailable' },
    })
    expect(order.visits).toEqual([NOON])
  })

  test('moves the first of two visits, and the second keeps its distance', async () => {
    const order = orderNamed('HYD7290108')
    await reschedule(order, NOON)
    expect(order.visits).toEqual([NOON, NOON + 120 * MINUTE_MS])
  })

  test('cancels, and has the money back', async () => {
    const order = orderNamed(MEERAS)
    expect((await cancel({ ...order, uuid: 'guessed' })).status).toBe(404)
    expect((await cancel(order)).status).toBe(200)
    // Cancelling leaves isPaid alone, so a paid order still reads paid. 09:30 in India is 04:00
    // UTC.
    expect(await details(order)).toMatchObject({
      status: 'cancelled',
      cancelled_on: '2026-03-02T04:00:00Z',
      paymentMetadata: [{ paymentStatus: 'paid' }],
    })
    // The order keeps its visits, but visitsAt passes over cancelled orders, so the slot no longer
    // counts.
    expect(company.orders.visitsAt(11, ITS_VISIT)).toBe(0)
    expect((await cancel(order)).status).toBe(400)
  })

  test('changes nothing in the last 45 minutes', async () => {
    const order = orderNamed(MEERAS)
    // The limit itself is already too late: at 06:45 for a 07:30 visit both requests fail, and one
    // millisecond earlier a move goes through.
    now = ITS_VISIT - 45 * MINUTE_MS
    expect((await reschedule(order, NOON)).status).toBe(400)
    expect((await cancel(order)).status).toBe(400)
    now -= 1
    expect((await reschedule(order, NOON)).status).toBe(200)
  })
})

test('the visit’s page names the person who comes, and its rating counts once', async () => {
  const order = orderNamed('HYD7290107')
  const { tervoDetails } = await details(order)
  const visit = async () => (await ask(tervoDetails!.trackingLink!)).json
  expect(await visit()).toContain(tervoDetails!.tervoName)
  const link = `${company.settings.API_HOST}/order/tervo/feebacklink/?oms_request_id=${order.id}`
  // There is no rating link until delivering_sample_to_lab is reached; the step below takes the
  // order there.
  expect((await ask(link)).status).toBe(404)

  company.orderDesk.step(order)
  expect(await visit()).toContain('has been with you')
  const { result } = (await ask(link)).json
  expect(result).toBe((await details(order)).tervoDetails?.tervoFeedbackLink)
  // Sends two ratings in turn. The first one stands, and its words are kept just as typed.
  for (const stars of [4, 1])
    await ask(result, {
      headers: { 'content-type': 'multipart/form-data; boundary=x' },
      body: `--x\r\nContent-Disposition: form-data; name="stars"\r\n\r\n${stars}\r\n--x\r\nContent-Disposition: form-data; name="words"\r\n\r\n<b>\r\n--x--`,
    })
  expect(order.feedback).toEqual({ stars: 4, words: '<b>' })
  const thanks = (await ask(result)).json
  expect(thanks).toContain('Thank you')
  expect(thanks).not.toContain('★')
})

test('an invoice is found by the token in its public link, and its key opens no report', async () => {
  const { invoices = [] } = await details(orderNamed('BLR7101834'))
  const [, number, token] =
    /^https:\/\/.*\/invoice\/(\d+)\?token=(.*)$/.exec(invoices[0]?.publicFileUrl ?? '') ?? []
  const invoice = (key: string) => ask(`${company.settings.API_HOST}/invoice/${number}/?token=${key}`)
  const { invoice_url: address } = (await invoice(token!)).json
  expect((await ask(address)).status).toBe(200)
  // The same key on a report's address is refused, so a key is tied to its kind of document.
  expect((await ask(address.replace('/invoice/', '/report/'))).status).toBe(403)
  expect((await invoice('x')).status).toBe(404)
})
