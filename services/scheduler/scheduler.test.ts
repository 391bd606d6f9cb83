/*
 * Tests the scheduler through its HTTP interface, against a company started afresh for each test
 * with a clock that the test controls. The helpers cover a customer's path: `plan` asks for visits
 * and slots, `free` picks the slots with people left, and `lock` reserves one slot for each visit.
 * The instant visit has its own route, `bookNow`, but is locked through the same address.
 */
import { type Company, startCompany } from '../company'
import { HUBS, type Position } from '../data/cities'
import { KNOWN_NUMBERS, POSITIONS } from '../data/knownCustomers'
import { ask } from '../testing/ask'

const HOUR_MS = 60 * 60 * 1000
/**
 * The requests send ids as strings, while the answers hold numbers, such as 40 for "40".
 */
const TESTS = { blood: '40', fasting: '30', afterMeal: '31', dayOfUrine: '103', stone: '105', semen: '205' }
const DIABETES_CHECKUP = '6202'
const HOME = POSITIONS.bengaluru

let now: number
let company: Company
beforeEach(async () => {
  // It is ten past two at night in India, hours before the first slot of the day at 06:00. The
  // company reads `now` at each call, so a test can move time by assigning to it.
  now = Date.parse('2026-03-02T02:10:20+05:30')
  company = await startCompany({ now: () => now })
})
afterEach(() => company.close())

const post = (path: string, json: object) => ask(company.settings.SCHEDULER + path, { json })
const hub = (name: string) => HUBS.find(each => each.name === name)!
const withTests = (...master_test_ids: string[]) => [{ identifier: '2001', master_test_ids }]
/**
 * Slot times come without a zone and are in UTC, hence the added "Z". 09:00 in India is written as
 * 03:30.
 */
const momentOf = (slot: any) => Date.parse(`${slot.slot_datetime}Z`)
/**
 * Slots are nested by day and then by time. Full ones are part of the answer, with an empty list
 * of people, and are dropped here.
 */
const free = (days: object): any[] =>
  Object.values(days)
    .flatMap(day => Object.values<any>(day))
    .filter(slot => slot.available_tervos.length > 0)

const plan = async (order_details: unknown[], request_date = '2026-03-03', place: Position = HOME) =>
  (await post('/task/slots/multiple', { ...place, request_date, order_details })).json

const bookNow = async (place: Position) =>
  (await post('/task/public/book-now', { ...place, order_details: [], cut_off_eta_in_seconds: 3600 })).json
    .book_now_data

/**
 * The position in the list becomes the number of the visit, so the slots must be given in the
 * order of the visits.
 */
const lock = (slots: any[], on_demand_slot = false) =>
  post('/task/lock/slot/multiple', {
    ...HOME,
    mobile_number: KNOWN_NUMBERS.returning,
    on_demand_slot,
    requested_collection_slots: slots.map(({ slot_datetime }, index) => ({
      slot_datetime,
      collection_sequence: index + 1,
      slot_duration: 10,
      skills: ['BLOOD'],
    })),
  })

// The columns after the patients are the number of visits, whether slots are selected
// automatically, and whether the order goes to manual collection. The null among the patients
// checks that an empty entry does no harm.
test.each([
  ['a fasting test', withTests(TESTS.blood, TESTS.fasting), 1, false, false],
  ['a test after a meal', withTests(TESTS.blood, TESTS.afterMeal), 1, false, false],
  ['both', withTests(TESTS.fasting, TESTS.afterMeal), 2, true, false],
  [
    'both inside a checkup',
    [null, { identifier: '1', master_package_ids: [DIABETES_CHECKUP] }],
    2,
    true,
    false,
  ],
  ['a day of urine', withTests(TESTS.dayOfUrine), 2, false, false],
  ['all three', withTests(TESTS.fasting, TESTS.afterMeal, TESTS.dayOfUrine), 3, false, false],
  ['a stone', withTests(TESTS.stone), 1, false, true],
  ['semen', withTests(TESTS.blood, TESTS.semen), 1, false, true],
])('the plan for %s', async (_name, patients, collection_count, auto_select_slots, isByPhone) => {
  expect((await plan(patients)).configuration).toEqual({
    collection_count,
    auto_select_slots,
    override_to_manual_collection: isByPhone,
  })
})

test('each patient takes part in the visits that their own items need', async () => {
  const { cds_order_mapping, cds_collections } = await plan([
    { identifier: 'a', master_test_ids: [TESTS.blood], master_package_ids: [DIABETES_CHECKUP] },
    { identifier: 'b', master_test_ids: [TESTS.dayOfUrine] },
  ])
  // Patient a has no part in bringing the can and so starts with visit 2. The checkup appears in
  // both visits because it has fasting and after-meal samples, but the blood test only in the main
  // one.
  expect(cds_order_mapping[0].collection_details).toMatchObject([
    { sequence: 2, master_test_ids: [40], master_package_ids: [6202], pre_requisites: [{ icon: 'fasting' }] },
    { sequence: 3, master_test_ids: [], master_package_ids: [6202], pre_requisites: [{ icon: 'meal' }] },
  ])
  expect(cds_order_mapping[1].collection_details).toMatchObject([
    { sequence: 1, master_test_ids: [], needs_drop: true },
    { sequence: 2, master_test_ids: [103], needs_drop: false, pre_requisites: [] },
  ])
  // The main visit serves both patients: 5 + 2 × 5 = 15 minutes. The last serves one, 5 + 5 = 10,
  // and bringing the can takes 5.
  expect(cds_collections).toEqual([
    { sequence: 1, skills: ['DROP'], slot_duration: 5 },
    { sequence: 2, skills: ['BLOOD', 'PICKUP'], slot_duration: 15 },
    { sequence: 3, skills: ['BLOOD'], slot_duration: 10 },
  ])
})

test('every free slot leads through all visits, keeps their gaps, and can be locked', async () => {
  const answer = await plan(withTests(TESTS.fasting, TESTS.afterMeal, TESTS.dayOfUrine))
  const drops = free(answer.restructured)
  expect(drops.length).toBeGreaterThan(25)
  for (const drop of drops) {
    const pickups = free(drop.next_available_slots)
    // Pickups come in order of time, so if the first is a day or more after the drop, the rest are
    // too.
    expect(momentOf(pickups[0]) - momentOf(drop)).toBeGreaterThanOrEqual(24 * HOUR_MS)
    for (const pickup of pickups)
      expect(momentOf(free(pickup.next_available_slots)[0]) - momentOf(pickup)).toBe(2 * HOUR_MS)
  }
  // Each slot repeats all later visits that may follow it, so the answer grows quickly with more
  // times. This keeps a limit on it.
  expect(JSON.stringify(answer).length).toBeLessThan(250_000)

  const [pickup] = free(drops[0].next_available_slots)
  expect((await lock([drops[0], pickup, free(pickup.next_available_slots)[0]])).json.result).toHaveLength(3)
})

test('a slot that was booked away is refused, and the one two hours before it is no longer offered', async () => {
  const slots = async () => free((await plan(withTests(TESTS.fasting, TESTS.afterMeal))).restructured)
  const nine = { slot_datetime: '2026-03-03T03:30:00' }
  expect(await slots()).toContainEqual(expect.objectContaining(nine))

  // 11:00 in India is 05:30 in UTC, the second slot of the lock below.
  const json = { hub: 'Indiranagar', date: '2026-03-03', time: '11:00' }
  await ask(`${company.controlPage}slots/book-away`, { json })
  // The slot at nine is still free, but one refused slot refuses the whole request.
  expect((await lock([nine, { slot_datetime: '2026-03-03T05:30:00' }])).status).toBe(404)
  // Nine o'clock has people left, yet it counts as full, since the after-meal visit would have to
  // start at eleven.
  expect(await slots()).not.toContainEqual(expect.objectContaining(nine))
})

// Full days count from the midnight at which today began. With today on 2 March, three of them
// cover 2 to 4 March, and 5 March is the first with room. 12 March lies within the 14 bookable
// days, so Kengeri has no slot because it is full.
test.each([
  ['Electronic City', '2026-03-04', false],
  ['Electronic City', '2026-03-05', true],
  ['Kengeri', '2026-03-12', false],
])('%s on %s has a free slot: %s', async (name, date, hasOne) => {
  expect(free((await plan(withTests(TESTS.blood), date, hub(name))).restructured).length > 0).toBe(hasOne)
})

describe('the instant visit', () => {
  test('takes longer the farther it is, and is offered only near a hub of Bengaluru with people to spare', async () => {
    // A degree of latitude is about 111 km, so this moves the place north by roughly the given
    // distance.
    const northOfTown = (km: number) => ({
      ...hub('Yelahanka'),
      latitude: hub('Yelahanka').latitude + km / 111,
    })
    const [near, farther] = [await bookNow(northOfTown(1)), await bookNow(northOfTown(8))]
    // At 4 minutes a kilometre, 7 km more add about 28 minutes. The limit of 20 leaves room for
    // rounding.
    expect(farther.eta_in_minutes).toBeGreaterThan(near.eta_in_minutes + 20)
    // Kengeri belongs to Bengaluru but is full, and the last two places lie in other cities. At 15
    // km the way would take 12 + 4 × 15 = 72 minutes, more than the hour that `bookNow` allows.
    for (const place of [northOfTown(15), hub('Kengeri'), POSITIONS.noida, POSITIONS.jaipur])
      expect(await bookNow(place)).toBeNull()
  })

  test('is locked on demand only, and until its time has come', async () => {
    const { book_now_slot: slot } = await bookNow(HOME)
    // The instant time lies before 06:00, so it is not among the regular slots and an ordinary
    // lock can't find it.
    expect((await lock([slot])).status).toBe(404)
    expect((await lock([slot], true)).json.result).toMatchObject([{ slot_datetime: slot.slot_datetime }])
    // The offer was for less than an hour ahead, so its time has now passed.
    now += HOUR_MS
    expect((await lock([slot], true)).status).toBe(404)
  })
})
