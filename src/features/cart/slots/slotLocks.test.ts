/*
 * Checks how chosen slots become held ones, and that held slots are given back when the cart no
 * longer wants them. The tests run the real actions on a store and replace only the server, whose
 * answers to locks wait until a test hands them out. That makes it possible to change the cart
 * while a lock is open, or to answer two locks in reverse order. Results are read from three
 * places: the cart's `slotDetails`, the outcome of the lock, and the releases and leads among the
 * sent requests.
 */
import type { UnknownAction } from '@reduxjs/toolkit'
import type { SlotList } from '@/core/api/slotRecords'
import { logoutUser } from '@/core/auth/authSlice'
import { readApiError } from '@/core/http/apiError'
import { unLockSlotsAction } from '@/core/orders/unLockSlotsAction'
import type { AppDispatch } from '@/core/store/state'
import { addCartAddress, resetState, updateBookedSlotDetails } from '@/features/cart/newCartSlice'
import { addSlotDetailsAndUpdateLead } from '@/features/cart/slots/addSlotDetailsAndUpdateLead'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'
import { keepSlotsForOrder } from '@/features/cart/slots/leftSlots'
import { lockSlotsAction } from '@/features/cart/slots/lockSlotsAction'
import { afterLeads, bookingStore, HELD_SLOT, leadsIn, releasesIn } from '@/testing/bookingStore'
import { restartedStore } from '@/testing/freshStore'
import type { Answer } from '@/testing/pretendedServer'
import { pretendServer } from '@/testing/pretendedServer'

/**
 * A time without a token or an id is a choice, not a held slot. It shares its time with
 * `HELD_SLOT`, so that one can be the answer to it.
 */
const EIGHT = { slot_datetime: HELD_SLOT.slot_datetime }
/**
 * The time is in UTC: 03:30 plus 5:30 hours is the "09:00 AM" that the leads below contain.
 */
const NINE = { slot_datetime: '2030-01-07T03:30:00' }
/**
 * The extra fields show that a locked slot is stored whole, not only the fields that the cart
 * reads.
 */
const HELD_AT_NINE = { ...NINE, slot_id: 42, token: 'lock-42', hub_details: { id: 1 }, tervo: 7 }

const lock = (...timeslots: SlotList) =>
  lockSlotsAction({ lat: 12.9, long: 77.5, timeslots, mobileNumber: '9876543210', isInstantSlot: false })

/** The scheduler answers each lock only when it is told to. */
function withScheduler(slots: SlotList = []) {
  const store = bookingStore()
  store.dispatch(updateBookedSlotDetails(slots))
  // One entry for each lock request, in the order of arrival: number 0 belongs to the first lock
  // of a test.
  const waiting: ((answer: Answer) => void)[] = []
  // Locks stay open until `answerLock` is called; releases, leads and all other requests succeed
  // at once.
  const sent = pretendServer(({ method, address }) =>
    method === 'POST' && address.includes('/lock/')
      ? new Promise(resolve => waiting.push(resolve))
      : [200, {}],
  )
  // The first wait lets the request arrive, as there is nothing to answer before that. The second
  // lets the store deal with the answer before the test goes on. A number without a request is
  // passed over silently.
  async function answerLock(number: number, answer: Answer) {
    await afterLeads()
    waiting[number]?.(answer)
    await afterLeads()
  }
  return { ...store, sent, answerLock, slotDetails: () => store.getState().newCart.slotDetails }
}

/**
 * Turns a rejection into a readable error and a success into undefined, so a lock that wrongly
 * succeeds fails the expectation.
 */
const failureOf = (outcome: { unwrap(): Promise<unknown> }) =>
  outcome.unwrap().then(() => undefined, readApiError)

// Held means at least one slot, and a token and an id on each. One gap is enough to make the whole
// list count as not held, and so is a token without its id.
test.each<[string, SlotList, boolean]>([
  ['none', [], false],
  ['a choice', [EIGHT], false],
  ['a lock', [HELD_SLOT, HELD_AT_NINE], true],
  ['a lock and a gap', [HELD_SLOT, undefined], false],
  ['a token alone', [{ ...EIGHT, token: 't' }], false],
])('slots are held: %s', (_name, slots, areHeld) =>
  expect(selectAreSlotsHeld(withScheduler(slots).getState())).toBe(areHeld),
)

test('a lock gives the held slots back first, and keeps all that the scheduler says of the new ones', async () => {
  const { dispatch, sent, answerLock, slotDetails } = withScheduler([HELD_SLOT])
  const outcome = dispatch(lock(NINE))
  await afterLeads()
  // The old slots leave the cart as soon as the lock starts, not when it is answered.
  expect(slotDetails()).toBeUndefined()
  await answerLock(0, [200, { result: [HELD_AT_NINE] }])
  expect(await outcome.unwrap()).toEqual({ result: [HELD_AT_NINE] })
  expect(slotDetails()).toEqual([HELD_AT_NINE])
  // The PATCH is the release and must go out before the POST that locks. Otherwise the scheduler
  // could count the customer's own old slot as taken.
  expect(sent.map(({ method }) => method)).toEqual(['PATCH', 'POST'])
  expect(releasesIn(sent)).toEqual([['lock-41']])
})

// The last case returns two slots for two times, so the count is right, and it is the missing
// token that makes the answer invalid.
test.each<[string, Answer, object]>([
  ['a slot that is gone', [404, {}], { status: 404 }],
  ['no answer', undefined, { code: 'ERR_NETWORK' }],
  ['a slot without its token', [200, { result: [HELD_SLOT, NINE] }], { code: 'ERR_BAD_RESPONSE' }],
])('%s fails the lock', async (_name, answer, failure) => {
  const { dispatch, answerLock, slotDetails } = withScheduler([HELD_SLOT])
  const outcome = dispatch(lock(EIGHT, NINE))
  await answerLock(0, answer)
  expect(await failureOf(outcome)).toMatchObject(failure)
  // A failed lock doesn't bring back the earlier slot, which was released before the request.
  expect(slotDetails()).toBeUndefined()
})

// Two visits are requested, so answers with 0 or 1 slots are too short. The lock then releases
// what it got and fails with the same 404 as a slot that is gone.
test.each<[string, object[]]>([
  ['none', []],
  ['one', [HELD_AT_NINE]],
])(
  'the scheduler holds %s of two slots: the held ones are given back, and the slot counts as taken',
  async (_name, result) => {
    const { dispatch, sent, answerLock, slotDetails } = withScheduler()
    const outcome = dispatch(lock(EIGHT, NINE))
    await answerLock(0, [200, { result }])
    expect(await failureOf(outcome)).toMatchObject({ status: 404 })
    expect(slotDetails()).toBeUndefined()
    // Flattened, so that the expectation holds for no slots whether or not an empty release is
    // sent.
    expect(releasesIn(sent).flat()).toEqual(result.map(() => 'lock-42'))
  },
)

test('a collection without a slot is skipped in the lead and the release, and keeps its place in the lock', async () => {
  const { dispatch, sent, answerLock } = withScheduler()
  // Nothing is held yet, so the cart stores both entries, with the gap, and the lock below starts
  // by releasing these.
  dispatch(addSlotDetailsAndUpdateLead([undefined, NINE]))
  void dispatch(lock(undefined, NINE))
  await answerLock(0, [400, {}])
  const [release, request] = sent
  // The gap leaves no entry in the release, but in the lock it still takes sequence 1, so the
  // chosen time stays with the second visit.
  expect(release?.body).toEqual([{ is_available: true }])
  expect(request?.body).toMatchObject({
    requested_collection_slots: [{ collection_sequence: 1 }, { ...NINE, collection_sequence: 2 }],
  })
  expect(leadsIn(sent)[0]?.slot_details).toContain('"selectedTime":[{"time":"09:00 AM","period":"morning"}]')
})

test('slots that were held when the app was closed are given back at the next start, once', async () => {
  const { sent } = withScheduler([HELD_SLOT])
  // The new store starts without slots; only the note in the device's storage outlives the old
  // one. This start reads the note, releases its slots and deletes it, so the next start finds
  // nothing.
  expect(restartedStore().getState().newCart.slotDetails).toEqual([])
  restartedStore()
  await afterLeads()
  expect(releasesIn(sent)).toEqual([['lock-41']])
})

test.each<[string, UnknownAction]>([
  ['another address', addCartAddress({ address: { id: 2 } })],
  ['a reset', resetState()],
  ['a logout', logoutUser()],
])('%s gives the held slots back, unless an order went out with them', async (_name, step) => {
  const { dispatch, sent } = withScheduler([HELD_SLOT])
  dispatch(step)
  // A second held slot goes into the cart after the step. `keepSlotsForOrder` deletes its note, so
  // the last reset has nothing to release, and 'lock-42' must not appear.
  dispatch(updateBookedSlotDetails([HELD_AT_NINE]))
  keepSlotsForOrder()
  dispatch(resetState())
  await afterLeads()
  expect(releasesIn(sent)).toEqual([['lock-41']])
})

// A choice without any time makes the lead fall back to the slots in the cart, so it still names
// the held slot's 08:00 AM.
test.each<[string, SlotList, string]>([
  ['another time', [NINE], '09:00 AM'],
  ['no time, on another day,', [undefined], '08:00 AM'],
])(
  'if %s is chosen, the held slot stays until the next lock, and the lead knows',
  async (_name, choice, told) => {
    const { dispatch, sent, slotDetails } = withScheduler([HELD_SLOT])
    dispatch(addSlotDetailsAndUpdateLead(choice))
    await afterLeads()
    expect(slotDetails()).toEqual([HELD_SLOT])
    expect(releasesIn(sent)).toEqual([])
    expect(leadsIn(sent).map(({ slot_details }) => slot_details)).toEqual([expect.stringContaining(told)])
    void dispatch(lock(NINE))
    await afterLeads()
    expect(releasesIn(sent)).toEqual([['lock-41']])
  },
)

describe('a lock that is under way', () => {
  // The last column is the cart after the step. A late answer must not alter it, whether the step
  // left no list, an empty one or a new choice.
  test.each<[string, (dispatch: AppDispatch) => unknown, SlotList | undefined]>([
    ['a release', dispatch => dispatch(unLockSlotsAction()), undefined],
    ['another address', dispatch => dispatch(addCartAddress({ address: { id: 2 } })), undefined],
    ['another choice', dispatch => dispatch(addSlotDetailsAndUpdateLead([NINE])), [NINE]],
    ['a reset', dispatch => dispatch(resetState()), []],
    ['a logout', dispatch => dispatch(logoutUser()), []],
  ])('is dropped after %s, and gives its slots back', async (_name, step, after) => {
    const { dispatch, sent, answerLock, slotDetails } = withScheduler()
    const outcome = dispatch(lock(EIGHT))
    await afterLeads()
    step(dispatch)
    await answerLock(0, [200, { result: [HELD_SLOT] }])
    expect(await failureOf(outcome)).toMatchObject({ code: 'ERR_CANCELED' })
    expect(slotDetails()).toEqual(after)
    // The answer comes after the cart stopped wanting it, so the lock itself has to release the
    // slot: no note of it was ever stored.
    expect(releasesIn(sent)).toEqual([['lock-41']])
  })

  // Choosing the same time again doesn't replace the wanted lock, so its answer is still accepted.
  test('outlasts the same choice', async () => {
    const { dispatch, answerLock, slotDetails } = withScheduler()
    void dispatch(lock(EIGHT))
    await afterLeads()
    dispatch(addSlotDetailsAndUpdateLead([EIGHT]))
    await answerLock(0, [200, { result: [HELD_SLOT] }])
    expect(slotDetails()).toEqual([HELD_SLOT])
  })

  // Only a late success has slots to release, and they are the older lock's own. In both cases the
  // slot of the newer lock stays in the cart and is not released.
  test.each<[string, Answer, string[][]]>([
    ['succeeds', [200, { result: [HELD_SLOT] }], [['lock-41']]],
    ['fails', [404, {}], []],
  ])('leaves a newer one alone when it %s late', async (_name, answer, releases) => {
    const { dispatch, sent, answerLock, slotDetails } = withScheduler()
    const older = dispatch(lock(EIGHT))
    void dispatch(lock(NINE))
    // Number 1 is the newer lock; it is answered first on purpose.
    await answerLock(1, [200, { result: [HELD_AT_NINE] }])
    await answerLock(0, answer)
    expect(await failureOf(older)).toBeDefined()
    expect(slotDetails()).toEqual([HELD_AT_NINE])
    expect(releasesIn(sent)).toEqual(releases)
  })
})
