/*
 * Runs the choosing rules on small hand-built states, without a store or a request, and compares
 * most outcomes as a short text of slot names and the open collection. The states come from the
 * same two steps as a real load: the scheduler's plan sets the number of collections, then the
 * first day is shown with the confirmed slots that are still offered. Follow-up slots sit nested
 * inside the fixture slots, so choosing one is enough to give the next collection its days. The
 * last tests cover how a plan is read at the load and afterwards.
 */
import type { MultipleSlotsResponse, SchedulerSlot } from '@/core/api/slotRecords'
import { daysFrom } from '@/features/slots/selectableDays'
import { convertRawSlotsToSlots, slotsIn } from '@/features/slots/slotGroups'
import { processMetaData } from '@/features/slots/state/processMetaData'
import * as rules from '@/features/slots/state/slotRules'
import { initialSlotState, selectedSlotsOf, type SlotState } from '@/features/slots/state/slotState'
import { aSlot, nameOf } from '@/testing/offeredSlots'

const NOBODY = { available_tervos: [] }
const THIRDS = [aSlot('08T03'), aSlot('08T04')]
/**
 * A name is the day in January 2030 followed by the time. The only slot on the 6th has nobody
 * free, so a collection after 05T03 finds that day booked out and its first usable slot on the
 * 7th.
 */
const SECONDS = [aSlot('06T03', THIRDS, NOBODY), aSlot('07T03', THIRDS), aSlot('07T04', THIRDS)]
const WHOLE_CHAIN = aSlot('05T03', SECONDS)
/**
 * Leads to a second slot, but the only third one has nobody free, so a chain from here can't be
 * completed.
 */
const BROKEN_CHAIN = aSlot('05T04', [aSlot('06T05', [aSlot('09T03', undefined, NOBODY)])])
const OFFER = { book_now_slot: aSlot('05T01'), eta_in_minutes: 12.5 }

function loaded(collection_count: number, { cached = [] as string[], isAutomatic = false } = {}) {
  const configuration = { collection_count, auto_select_slots: isAutomatic }
  const day = {
    selectableDays: daysFrom('2030-01-05', 3),
    selectedDateIndex: 0,
    slots: convertRawSlotsToSlots([WHOLE_CHAIN, BROKEN_CHAIN])!,
  }
  // The plan has to come first. It replaces the collections with unloaded ones, and restoring
  // reads their number to decide whether the cached slots still fit.
  const planned = processMetaData(initialSlotState, { configuration }, true)
  return rules.restoreCachedSlots(
    planned,
    day,
    cached.map(name => aSlot(name)),
  )
}

/**
 * A dash stands for a collection without a slot that counts, which includes one whose day is
 * loading or has failed. A chosen instant slot gives a single name, however many collections there
 * are.
 */
const chosen = (state: SlotState) => selectedSlotsOf(state).map(slot => nameOf(slot) ?? '-')
const outline = (state: SlotState) => `${chosen(state).join(' ')}, open ${state.currentCollection}`
const withFirst = (slot: SchedulerSlot, isAutomatic = false) =>
  rules.selectSlot(loaded(3, { isAutomatic }), 1, slot)
const inSecond = () => rules.openNextCollection(withFirst(WHOLE_CHAIN), 1)
const settled = () => loaded(3, { cached: ['05T03', '07T04', '08T04'] })

// "Open" is one past the last collection only if every cached slot came back. With 07T09 gone,
// 08T04 isn't tried either, because it has to follow a second slot. Two cached slots for three
// collections restore nothing, not even the first.
test.each([
  ['one collection takes the day’s first slot', 1, [], '05T03, open 1'],
  ['several begin with nothing', 3, [], '- - -, open 1'],
  ['one confirmed slot comes back', 1, ['05T04'], '05T04, open 2'],
  ['one that is gone gives way to the first', 1, ['05T09'], '05T03, open 1'],
  ['three come back', 3, ['05T03', '07T04', '08T04'], '05T03 07T04 08T04, open 4'],
  ['they come back up to the first that is gone', 3, ['05T03', '07T09', '08T04'], '05T03 - -, open 1'],
  ['none comes back when the plan has changed', 3, ['05T03', '07T04'], '- - -, open 1'],
])('after the load %s', (_case, count, cached, expected) =>
  expect(outline(loaded(count, { cached }))).toBe(expected),
)

test('a later collection takes its days and slots from the slot before it', () => {
  const second = inSecond()
  expect(second.collections[1]).toMatchObject({
    selectableDays: [{ value: '2030-01-06' }, { value: '2030-01-07' }],
    status: 'loaded',
    slots: undefined,
  })
  expect(slotsIn(rules.changeDate(second, 2, 1).collections[1]?.slots).map(nameOf)).toEqual([
    '07T03',
    '07T04',
  ])
})

test('another slot or day drops the later choices', () => {
  expect(chosen(rules.selectSlot(settled(), 1, BROKEN_CHAIN))).toEqual(['05T04', '-', '-'])
  expect(chosen(rules.changeDate(settled(), 2, 0))).toEqual(['05T03', '-', '-'])
})

// 08T09 is no longer offered, so the load leaves the first collection open while the second keeps
// 07T04. Its index of 1 must survive the opening; building the collection afresh would start it on
// the 6th.
test('a collection that kept its slot opens on that slot’s day', () => {
  const reopened = rules.reopenCollection(loaded(3, { cached: ['05T03', '07T04', '08T09'] }), 1)
  expect(rules.openNextCollection(reopened, 1).collections[1]?.selectedDateIndex).toBe(1)
})

// Compares by identity, since a refusing rule must hand back the very same object and not an equal
// copy. The strip has three days, so index 3 is the first one outside it.
test.each<[string, SlotState, (state: SlotState) => SlotState]>([
  ['the day that is chosen', loaded(1), state => rules.changeDate(state, 1, 0)],
  ['a day outside the strip', loaded(1), state => rules.changeDate(state, 1, 3)],
  ['a day while another loads', rules.changeDate(loaded(1), 1, 1), state => rules.changeDate(state, 1, 2)],
  ['a collection that the order lacks', loaded(1), state => rules.selectSlot(state, 2, WHOLE_CHAIN)],
  ['reopening a collection without a slot', inSecond(), state => rules.reopenCollection(state, 3)],
  ['an instant slot that isn’t offered', loaded(1), rules.selectInstantSlot],
])('%s changes nothing', (_case, state, rule) => expect(rule(state)).toBe(state))

test('automatic filling passes over slots that nobody is free for', () => {
  const filled = rules.autoSelectNextCollections(withFirst(WHOLE_CHAIN, true))
  expect(outline(filled)).toBe('05T03 07T03 08T03, open 4')
  expect(filled.collections[1]?.selectedDateIndex).toBe(1)
})

// Two collections were filled, so the third opens. It is loaded without slots, which means booked
// out, and not still waiting for an answer.
test('where the filling breaks off, that collection opens as booked out', () => {
  const filled = rules.autoSelectNextCollections(withFirst(BROKEN_CHAIN, true))
  expect(outline(filled)).toBe('05T04 06T05 -, open 3')
  expect(filled.collections[2]).toMatchObject({ status: 'loaded', slots: undefined })
})

// In the second row 07T04 is missing from the new answer. The third visit goes with it, as it has
// no slot left to follow, and the count falls from three to one, so collection 2 opens. Pressing
// the time that the app had proposed makes it the customer's own choice, so losing it leaves a gap
// instead of moving on to 05T04.
test.each<[string, SlotState, SchedulerSlot[], string]>([
  ['several visits stay', settled(), [WHOLE_CHAIN], '05T03 07T04 08T04, open 4'],
  ['a lost visit opens', settled(), [aSlot('05T03', SECONDS.slice(0, 2))], '05T03 - -, open 2'],
  ['a choice isn’t replaced', rules.selectSlot(loaded(1), 1, BROKEN_CHAIN), [WHOLE_CHAIN], '-, open 1'],
  ['even the first time', rules.selectSlot(loaded(1), 1, WHOLE_CHAIN), [BROKEN_CHAIN], '-, open 1'],
  ['a proposed time is followed by the next', loaded(1), [BROKEN_CHAIN], '05T04, open 1'],
  ['a day without a choice stays so', rules.changeDate(loaded(1), 1, 1), [WHOLE_CHAIN], '-, open 1'],
])('when a day is asked for again, %s', (_case, before, offered, expected) =>
  expect(outline(rules.renewDay(before, convertRawSlotsToSlots(offered)))).toBe(expected),
)

// The new answer puts the 5th in front of the 6th and 7th, so the chosen day moves from index 1 to
// 2. Keeping the old index would show the 6th.
test('when a day is asked for again, a later collection stays on its own day', () => {
  const before = rules.changeDate(inSecond(), 2, 1)
  const offered = convertRawSlotsToSlots([aSlot('05T03', [aSlot('05T09'), ...SECONDS])])
  const { selectableDays = [], selectedDateIndex = 0 } = rules.renewDay(before, offered).collections[1] ?? {}
  expect(selectableDays[selectedDateIndex]?.value).toBe('2030-01-07')
})

// The number is the open collection. A complete choice is looked for first, so it locks wherever
// the button is pressed. With automatic selection the first collection leads to filling instead of
// to the next one.
test.each<[string, SlotState, number]>([
  ['lock', settled(), 3],
  ['fill', withFirst(WHOLE_CHAIN, true), 1],
  ['next', withFirst(WHOLE_CHAIN), 1],
  ['askForCurrentSlot', inSecond(), 2],
  ['askForSlot', loaded(3, { isAutomatic: true }), 1],
  ['askForSlot', rules.changeDate(loaded(1), 1, 1), 1],
])('the button’s step is %s', (step, state, collection) =>
  expect(rules.confirmStep(state, collection)).toBe(step),
)

describe('the instant slot', () => {
  const taken = (state: SlotState) => rules.selectInstantSlot(rules.offerInstantSlot(state, OFFER))

  // Taking the instant slot clears the slots of the collections, yet the lock is the next step
  // even with the second of three open, because the one instant slot is all that is asked for. The
  // 12.5 minutes are rounded to 13.
  test('stands alone for the whole order', () => {
    const state = taken(inSecond())
    expect(chosen(state)).toEqual(['05T01'])
    expect(state.instantSlot.durationInMins).toBe(13)
    expect(rules.confirmStep(state, 2)).toBe('lock')
  })

  // A press on a later collection only gives up the instant slot. The slots before it were cleared
  // when that was taken, so there is nothing for the pressed one to follow and choosing restarts
  // at 1. The new load shows a single dash because no number of collections is passed to it.
  test.each<[string, SlotState, (state: SlotState) => SlotState, string]>([
    ['a chip', loaded(3), state => rules.selectSlot(state, 1, WHOLE_CHAIN), '05T03 - -, open 1'],
    ['another day', loaded(3), state => rules.changeDate(state, 1, 1), '- - -, open 1'],
    [
      'a later collection’s chip',
      inSecond(),
      state => rules.selectSlot(state, 2, SECONDS[1]!),
      '- - -, open 1',
    ],
    ['a later collection’s day', inSecond(), state => rules.changeDate(state, 2, 1), '- - -, open 1'],
    ['a new offer', inSecond(), state => rules.offerInstantSlot(state, OFFER), '- - -, open 1'],
    ['a new load', inSecond(), rules.beginLoad, '-, open 1'],
  ])('is given up for %s', (_case, before, rule, expected) =>
    expect(outline(rule(taken(before)))).toBe(expected),
  )
})

describe('the scheduler’s plan', () => {
  const plan: MultipleSlotsResponse = {
    cds_collections: [{ sequence: 3, skills: ['DROP'] }, { skills: ['ECG'] }, { sequence: 1 }],
    cds_collection_reason: 'A can comes first.',
    configuration: { override_to_manual_collection: true },
  }

  // The highest number is 3, so there are three places. The entry without a number matches none of
  // them, which leaves the second place empty. The three collections from before shrink to one, as
  // the plan gives no count.
  test('puts each collection at its number, and counts one where it names no count', () => {
    const state = processMetaData(loaded(3), plan, true)
    expect(state.collectionInfo).toEqual([{ sequence: 1 }, {}, { sequence: 3, skills: ['DROP'] }])
    expect(state).toMatchObject({ collections: { length: 1 }, isOverRideToManualCollection: true })
  })

  // Only the last argument differs from the test above. Taking over the count here would throw
  // away choices already made.
  test('of another day brings its reason, but leaves the choosing as it is', () => {
    expect(processMetaData(loaded(3), plan, false)).toMatchObject({
      collectionReason: 'A can comes first.',
      collections: { length: 3 },
      isOverRideToManualCollection: false,
    })
  })
})
