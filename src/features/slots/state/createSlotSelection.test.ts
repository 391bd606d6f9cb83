/*
 * Plays whole visits to the slot screen, from the scan for a first day to the lock, against a
 * booking store and a pretended scheduler. `aScreen` builds both, and `at` makes further
 * selections on the same store, as when the screen is opened anew or for another address. A test
 * usually begins a visit with `open`, calls operations, waits with `atRest`, and then looks at the
 * state, the cart, the requests or the events. The clock stands still at `NOW` and toasts are
 * silenced unless a test changes that.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { SchedulerSlot } from '@/core/api/slotRecords'
import type { SlotPageConfig } from '@/core/config/documents/selectSlotsPageConfig'
import { updateLocationState } from '@/core/location/locationSlice'
import { toastAlertMessage, useShownSnackbar } from '@/core/messages/snackbar'
import { Toast, useShownToast } from '@/core/messages/toast'
import { updateHoldEnd } from '@/features/cart/newCartSlice'
import { selectAreSlotsHeld } from '@/features/cart/slots/heldSlots'
import { slotsIn } from '@/features/slots/slotGroups'
import { createSlotSelection } from '@/features/slots/state/createSlotSelection'
import { selectedSlotsOf } from '@/features/slots/state/slotState'
import { listenToServices, told, whenSent } from '@/testing/analyticsServices'
import { afterLeads, aPatient, bookingStore, releasesIn, VITAMIN_D } from '@/testing/bookingStore'
import { aSlot, byDay, nameOf } from '@/testing/offeredSlots'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

/** Half past one at night in India, on the fifth. */
const NOW = Date.parse('2030-01-04T20:00:00Z')
const HUB = { id: 11, name: 'Indiranagar', city: 'Bengaluru', city_code: 'BLR' }
/**
 * Twelve minutes after `NOW`. The fraction in the estimate is there on purpose: the state is
 * expected to show 12 whole minutes.
 */
const INSTANT = { book_now_slot: { slot_datetime: '2030-01-04T20:12:00' }, eta_in_minutes: 12.4 }
const THREE_VISITS = { configuration: { collection_count: 3, auto_select_slots: true } }
/**
 * A slot brings along those that can follow it: 05T03 leads to 05T05, and that to 06T03. One
 * answer is therefore enough to fill three collections. The name 05T03 stands for 03:30 UTC on the
 * fifth, 09:00 AM in India.
 */
const CHAIN = aSlot('05T03', [aSlot('05T05', [aSlot('06T03')])])

/**
 * The server reads this object at each request, so a test can change slots or faults midway and
 * the next answer follows.
 */
type Scheduler = {
  slots?: SchedulerSlot[]
  /** The plan of collections that comes with each day; with one, the screen is in multiple mode. */
  plan?: object
  /** Answers in place of a day's slots, by the day of the month; 'book-now' stands for the instant slot. */
  faults?: Record<string, Answer | Promise<Answer>>
  /**
   * The answer to a lock waits for this promise. If it yields 'lost', the request gets no answer.
   */
  lock?: Promise<unknown>
}

/**
 * `daysAsked` lists the requested days in order as two digits, and `locks` the bodies of the lock
 * requests. Both are shared by every selection made through `at`, so they count over all screens
 * of a test.
 */
function aScreen(scheduler: Scheduler, config: SlotPageConfig = { noOfDaysSlotsShown: 4 }) {
  const store = bookingStore(aPatient('asha', { name: 'Asha', testIds: [VITAMIN_D.id] }))
  store.dispatch(updateLocationState({ hubDetails: HUB }))
  const daysAsked: string[] = []
  const locks: unknown[] = []
  // The query and the body are merged, so the checks below needn't care which of the two carries a
  // field.
  const sent = pretendServer(async ({ method, address, body }) => {
    const fields = { ...Object.fromEntries(new URL(address).searchParams), ...(body as object) } as {
      request_date?: string
      requested_collection_slots?: object[]
    }
    const { request_date: date, requested_collection_slots: wanted } = fields
    if (address.endsWith('/book-now'))
      return scheduler.faults?.['book-now'] ?? [200, { book_now_data: INSTANT }]
    if (wanted && method === 'POST') {
      // `push` returns the new length, so the first lock gets the token lock-1. The body is noted
      // before the wait, and a lock therefore counts as sent while its answer is still held back.
      const token = `lock-${locks.push(body)}`
      if ((await scheduler.lock) === 'lost') return undefined
      return [200, { result: wanted.map((slot, slot_id) => ({ ...slot, slot_id, token })) }]
    }
    if (!date) return [200, {}]
    const day = date.slice(-2)
    daysAsked.push(day)
    // Asks with `in` because a fault may be present and undefined, which means no answer at all.
    if (scheduler.faults && day in scheduler.faults) return scheduler.faults[day]
    const days = byDay(scheduler.slots ?? [])
    // With a plan the days come together under `restructured`; without one only the requested day
    // comes, and it is undefined if it has no slots.
    return [200, scheduler.plan ? { ...scheduler.plan, restructured: days } : { result: days[date] }]
  })
  // One set of links serves all visits, so calls of `onLocked` add up across the screens of a
  // test.
  const links = {
    config: () => config,
    isMultipleMode: Boolean(scheduler.plan),
    onLocked: jest.fn(),
    handleErrors: jest.fn(),
  }
  const at = (addressId: number) => {
    const selection = createSlotSelection(store, { latitude: 12.9, longitude: 77.6, addressId })
    const state = selection.state.current
    /** Waits until the scheduler has answered all requests. */
    async function atRest() {
      // The first collection's status counts only after a scan that found slots. The loop can't
      // end while an answer this selection awaits is held back; tests that hold one back wait with
      // `whenSent` or give the answer first.
      const isBusy = () =>
        state().scan === 'loading' ||
        state().isCTALoading ||
        (state().scan === 'found' && state().collections[0]?.status === 'loading')
      while (isBusy()) await whenSent()
      // One more round lets through what was sent just as the state came to rest.
      await whenSent()
    }
    const enter = () => selection.beginVisit(links)
    const open = async () => {
      const leave = enter()
      await atRest()
      return leave
    }
    // One entry for each collection, undefined where none is chosen.
    const chosen = () => selectedSlotsOf(state()).map(nameOf)
    return {
      ...selection.operations,
      lookForInstantSlot: selection.lookForInstantSlot,
      state,
      chosen,
      enter,
      open,
      atRest,
    }
  }
  return { ...at(1), ...links, at, store, sent, daysAsked, locks, cart: () => store.getState().newCart }
}

/**
 * Drops the service and the call, which leaves the name and the fields. Looking at one service
 * alone keeps an event that went to several from being counted more than once.
 */
const events = () =>
  told.filter(([service, call]) => service === 'mixpanel' && call === 'track').map(([, , ...event]) => event)

beforeEach(() => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW)
  jest.spyOn(Toast, 'show').mockImplementation(() => undefined)
  listenToServices()
})
// Work still under way must finish before the mocks are restored, or it would run on with the real
// clock and toasts.
afterEach(async () => {
  await afterLeads()
  await whenSent()
  jest.restoreAllMocks()
})

describe('the scan', () => {
  test('begins on India’s today, and the strip on the first day with slots', async () => {
    // `NOW` is still the fourth in UTC, so asking for the fifth first shows that India's date is
    // used. The error on the sixth must not stop the scan from reaching the seventh.
    const screen = aScreen({ slots: [aSlot('07T03'), aSlot('07T04')], faults: { '06': [500] } })
    await screen.open()
    expect(screen.daysAsked).toEqual(['05', '06', '07'])
    expect(screen.state().collections[0]?.selectableDays.map(day => day.label.date)).toEqual([
      '07',
      '08',
      '09',
      '10',
    ])
    expect(screen.chosen()).toEqual(['07T03'])
    // A slot that the scan chose by itself is on the screen but not yet in the cart.
    expect(screen.cart().slotDetails).toEqual([])
  })

  // An empty answer and a 404 both say that the day has no slots. After any of the other faults
  // nobody knows, so one such day makes the scan end as failed, though the other three were empty.
  test.each<[Answer, string]>([
    [[200, {}], 'noSlots'],
    [[404], 'noSlots'],
    [[429], 'failed'],
    [[503], 'failed'],
    [undefined, 'failed'],
  ])('that finds nothing, and on one day meets %j, ends as %s', async (fault, scan) => {
    const screen = aScreen({ faults: { '06': fault } })
    await screen.open()
    // A fault on the second day doesn't keep the third and fourth from being asked.
    expect(screen.daysAsked).toHaveLength(4)
    expect(screen.state().scan).toBe(scan)
    expect(events()).toEqual([])
  })

  test('tries no day when none is configured', async () => {
    const screen = aScreen({ slots: [aSlot('05T03')] }, {})
    await screen.open()
    expect([screen.daysAsked, screen.state().scan]).toEqual([[], 'noSlots'])
  })

  test('stops when the screen is left, and doesn’t disturb the next one', async () => {
    // The first request is never answered, which holds the first scan on the fifth until the
    // screen is left.
    const scheduler: Scheduler = { slots: [aSlot('06T03')], faults: { '05': new Promise(() => undefined) } }
    const screen = aScreen(scheduler)
    const leave = screen.enter()
    await whenSent()
    leave()
    scheduler.faults = {}
    await screen.open()
    // The first 05 belongs to the scan that was left and the other two requests to the new one.
    // Had the old scan gone on, there would be more.
    expect(screen.daysAsked).toEqual(['05', '05', '06'])
    expect(screen.chosen()).toEqual(['06T03'])
  })

  test.each([
    [false, [{ sequence: 1 }]],
    [true, []],
  ])('with scheduling by phone %s leaves a patient with the collections %j', async (isByPhone, expected) => {
    // The second entry has neither an identifier nor details, and must do no harm.
    const cds_order_mapping = [{ identifier: 'asha', collection_details: [{ sequence: 1 }] }, {}]
    const screen = aScreen({
      plan: { cds_order_mapping, configuration: { override_to_manual_collection: isByPhone } },
    })
    await screen.open()
    expect(screen.store.getState().patients.entities.asha?.collectionDetails).toEqual(expected)
  })
})

test('a time that she has chosen, but not confirmed, is still chosen when she comes back', async () => {
  const screen = aScreen({ slots: [aSlot('05T03'), aSlot('07T03'), aSlot('07T04')] })
  const leave = await screen.open()
  // The strip begins on the fifth, so index 2 is the seventh.
  screen.handleChangeDate(1, 2)
  await screen.atRest()
  screen.selectSlot(1, aSlot('07T04'))
  leave()
  const anew = screen.at(1)
  await anew.open()
  // The choice outlives the screen without a lock having been sent.
  expect([anew.chosen(), screen.locks]).toEqual([['07T04'], []])
})

test('a day and an instant slot that failed are asked for again, and nothing is chosen', async () => {
  const faults = { '06': [500], 'book-now': [500] } as const
  const scheduler: Scheduler = { slots: [aSlot('05T03'), aSlot('06T03')], faults }
  const screen = aScreen(scheduler)
  await screen.lookForInstantSlot(true)
  await screen.open()
  screen.handleChangeDate(1, 1)
  await screen.atRest()
  expect(screen.state().collections[0]?.status).toBe('failed')

  scheduler.faults = {}
  // One call asks again for both the failed day and the failed instant slot. The instant slot
  // becomes available but isn't selected.
  screen.tryAgain()
  await screen.atRest()
  expect(screen.state().collections[0]).toMatchObject({
    status: 'loaded',
    slots: { Morning: [aSlot('06T03')] },
  })
  expect(screen.state().instantSlot).toMatchObject({ isAvailable: true, isSelected: false })
  // The cart follows the change of day: index 1, with an empty place where the slot would be.
  expect(screen.cart()).toMatchObject({ slotDetails: [undefined], selectedSlotDateIndex: 1 })
})

test('an instant slot that was asked for earlier and comes late is not offered', async () => {
  let answer = (_first: Answer) => {}
  // Keeps the resolver, so that the first request can be answered after the second. The late
  // answer offers a slot, but the newer one, which offered none, must stand.
  const scheduler: Scheduler = { faults: { 'book-now': new Promise(resolve => (answer = resolve)) } }
  const screen = aScreen(scheduler)
  const first = screen.lookForInstantSlot(true)
  await whenSent()
  scheduler.faults = { 'book-now': [200, {}] }
  await screen.lookForInstantSlot(true)
  answer([200, { book_now_data: INSTANT }])
  await first
  expect(screen.state().instantSlot).toMatchObject({ isAvailable: false, isLoading: false })
})

test.each([
  [CHAIN, ['Remaining 2 slots have been auto selected']],
  [aSlot('05T03', [aSlot('05T05')]), []],
])('automatic filling reports success only when it has filled all', async (first, toasts) => {
  const screen = aScreen({ slots: [first], plan: THREE_VISITS })
  await screen.open()
  screen.selectSlot(1, first)
  // With automatic selection, confirming the first collection fills the others. The second chain
  // ends after two of the three visits, so no success is reported.
  screen.confirmSlot(1)
  expect(jest.mocked(Toast.show).mock.calls.map(([{ text1 }]) => text1)).toEqual(toasts)
  // The cart must match the screen after an incomplete filling too.
  expect(screen.cart().slotDetails?.map(nameOf)).toEqual(screen.chosen())
  // The later visits come from the slots inside the first one, so no further day is requested.
  expect(screen.daysAsked).toEqual(['05'])
})

test('the message that asks for a slot goes with the choice of one, and no other message does', async () => {
  jest.mocked(Toast.show).mockRestore()
  function text() {
    const { result, unmount } = renderHook(useShownToast)
    unmount()
    return result.current?.text1
  }
  const screen = aScreen({ slots: [CHAIN, aSlot('06T03')], plan: { configuration: { collection_count: 3 } } })
  await screen.open()
  screen.confirmSlot(1)
  // The request for a slot stays through a change of day and goes only once a slot is chosen.
  screen.handleChangeDate(1, 1)
  await screen.atRest()
  expect(text()).toBe('Please select a slot for the current collection')
  screen.selectSlot(1, aSlot('06T03'))
  expect(text()).toBeUndefined()

  // Choosing again withdraws only the requests for a slot, so an unrelated message stays.
  Toast.show({ type: 'info', text1: 'Prices updated' })
  screen.selectSlot(1, aSlot('06T03'))
  expect(text()).toBe('Prices updated')
  // The shown message outlives the test unless it is hidden here.
  Toast.hide()
})

describe('the lock', () => {
  // The promise runs its function at once, so `answer` is already the resolver when it is
  // returned. Calling it lets the lock succeed.
  function slowLock() {
    let answer = () => undefined as void
    const lock = new Promise<void>(resolve => (answer = resolve))
    const scheduler: Scheduler = { slots: [aSlot('05T03'), aSlot('05T04')], lock }
    return { screen: aScreen(scheduler), scheduler, answer }
  }

  test('lets no press through while it is under way', async () => {
    const { screen, answer } = slowLock()
    await screen.lookForInstantSlot(true)
    await screen.open()
    screen.confirmSlot(1)
    const locking = screen.state()
    screen.confirmSlot(1)
    screen.selectSlot(1, aSlot('05T04'))
    screen.handleChangeDate(1, 1)
    screen.selectInstantSlot()
    // Compares by identity: none of the four presses may even put an equal copy in place of the
    // state.
    expect(screen.state()).toBe(locking)
    answer()
    await screen.atRest()
    expect(screen.locks).toHaveLength(1)
    expect(screen.onLocked).toHaveBeenCalledTimes(1)
  })

  test('opens nothing once the screen was left, but the cart knows all that the summary needs', async () => {
    const { screen, answer } = slowLock()
    const leave = await screen.open()
    screen.confirmSlot(1)
    leave()
    answer()
    await screen.atRest()
    // `onLocked` is skipped for a visit that has ended, but the hold and the collection details
    // reach the cart before that check.
    expect(screen.onLocked).not.toHaveBeenCalled()
    expect(selectAreSlotsHeld(screen.store.getState())).toBe(true)
    expect(screen.cart().collectionMeta).toMatchObject({
      noOfCollections: 1,
      isOverRideToManualCollection: false,
    })
  })

  test('that is answered after the customer has come back shows what she holds', async () => {
    const { screen, scheduler, answer } = slowLock()
    const leave = await screen.open()
    screen.selectSlot(1, aSlot('05T04'))
    screen.confirmSlot(1)
    leave()
    // The scheduler holds the last medic for her already.
    scheduler.slots = [aSlot('05T03')]
    const anew = screen.at(1)
    await anew.open()
    expect(anew.chosen()).toEqual(['05T03'])
    answer()
    await screen.atRest()
    await anew.atRest()
    expect(anew.chosen()).toEqual(['05T04'])
    anew.confirmSlot(1)
    // The only call comes from the new screen. The visit that sent the lock had ended by the time
    // of its answer, and the slot already held needs no second lock.
    expect(screen.onLocked).toHaveBeenCalledTimes(1)
    expect(screen.locks).toHaveLength(1)
  })

  test('takes away the message with which the last one failed', async () => {
    const scheduler: Scheduler = { slots: [aSlot('05T03')], lock: Promise.resolve('lost') }
    const screen = aScreen(scheduler)
    // The links carry only a mock for errors, so it has to show a message itself for the next lock
    // to take away.
    screen.handleErrors.mockImplementation(() => toastAlertMessage('Network Error'))
    await screen.open()
    screen.confirmSlot(1)
    await screen.atRest()
    const { result } = renderHook(useShownSnackbar)
    expect(result.current?.text).toBe('Network Error')
    scheduler.lock = undefined
    await act(async () => screen.confirmSlot(1))
    expect(result.current).toBeUndefined()
    await screen.atRest()
    expect(screen.onLocked).toHaveBeenCalledTimes(1)
  })

  test.each(['after', 'before'])(
    'that fails leaves the choice as it was, also if she left %s the answer, and while its day can’t be had',
    async moment => {
      const slots = [aSlot('05T03'), aSlot('06T03'), aSlot('06T04')]
      const scheduler: Scheduler = { slots, lock: Promise.resolve('lost') }
      const screen = aScreen(scheduler)
      const leave = await screen.open()
      screen.handleChangeDate(1, 1)
      await screen.atRest()
      screen.selectSlot(1, aSlot('06T04'))
      screen.confirmSlot(1)
      if (moment === 'before') leave()
      await screen.atRest()
      // In the 'before' case this is the second call, so leaving twice must do no harm.
      leave()

      scheduler.faults = { '06': [503] }
      const anew = screen.at(1)
      await anew.open()
      // While the sixth can't be loaded, the scan fails rather than falling back to the free slot
      // on the fifth. The remembered choice returns as soon as the day does.
      expect([anew.state().scan, anew.chosen()]).toEqual(['failed', [undefined]])
      scheduler.faults = {}
      anew.tryAgain()
      await anew.atRest()
      expect(anew.chosen()).toEqual(['06T04'])
    },
  )

  test('is found again on its day, for its address alone, and looking gives nothing up', async () => {
    const screen = aScreen({ slots: [aSlot('05T03'), aSlot('07T03'), aSlot('07T04')] })
    const leave = await screen.open()
    screen.handleChangeDate(1, 2)
    await screen.atRest()
    screen.selectSlot(1, aSlot('07T04'))
    screen.confirmSlot(1)
    await screen.atRest()
    leave()

    // Emptied in place, because the server keeps pushing into this same array.
    screen.daysAsked.length = 0
    await screen.open()
    // Only the day of the held slot is requested, yet the strip still begins on the fifth, which
    // leaves the seventh at index 2.
    expect([screen.daysAsked, screen.chosen()]).toEqual([['07'], ['07T04']])
    expect(screen.state().collections[0]?.selectedDateIndex).toBe(2)

    const elsewhere = screen.at(2)
    await elsewhere.open()
    expect(elsewhere.chosen()).toEqual(['05T03'])
    // Looking at another address chooses a slot there but must not release the lock held for the
    // first.
    expect(releasesIn(screen.sent).flat()).not.toContain('lock-1')
  })

  test('takes the instant slot alone, also for three collections', async () => {
    const screen = aScreen({ slots: [CHAIN], plan: THREE_VISITS })
    await screen.lookForInstantSlot(true)
    await screen.open()
    screen.selectInstantSlot()
    screen.confirmSlot(1)
    await screen.atRest()
    // One lock with a single slot, although the plan has three collections. `INSTANT` has no
    // `local_datetime`, so the event carries an empty slot.
    expect(screen.locks).toMatchObject([
      { on_demand_slot: true, requested_collection_slots: [INSTANT.book_now_slot] },
    ])
    expect(events().at(-1)).toMatchObject(['app_confirm_slot_cta_clicked', { slot_selected: '' }])
  })
})

describe('what is held', () => {
  const TWO_VISITS = { configuration: { collection_count: 2, auto_select_slots: true } }
  const FIRST = aSlot('05T03')
  const LAST_MEDIC = aSlot('05T04', [aSlot('05T06')])
  // The same time with nobody free and nothing to follow it, which is how the scheduler may list a
  // slot once she holds its last medic.
  const FULL = { ...LAST_MEDIC, available_tervos: [], next_available_slots: {} }

  /** She has confirmed these slots, and goes one step back from the summary. */
  async function held(
    scheduler: Scheduler,
    choose = (screen: ReturnType<typeof aScreen>) => screen.selectSlot(1, LAST_MEDIC),
  ) {
    // Changes the test's own object instead of copying it, so the test can go on altering the
    // scheduler afterwards.
    const screen = aScreen(Object.assign(scheduler, { slots: [FIRST, LAST_MEDIC, aSlot('06T03')] }))
    await screen.lookForInstantSlot(true)
    const leave = await screen.open()
    choose(screen)
    // With a plan the first press only fills the second visit, and the next one locks both.
    if (scheduler.plan) screen.confirmSlot(1)
    screen.confirmSlot(1)
    await screen.atRest()
    leave()
    return screen
  }

  const locksAndReleases = ({ sent }: Pick<ReturnType<typeof aScreen>, 'sent'>) =>
    sent.filter(({ address }) => address.includes('/lock/')).map(({ method }) => method)

  test.each<[string, Scheduler, Partial<Scheduler>, string[]]>([
    ['is full by her own hold', {}, { slots: [FIRST, FULL] }, ['05T04']],
    ['is offered no more', {}, { slots: [FIRST] }, ['05T04']],
    ['was the last of its day', {}, { faults: { '05': [404] } }, ['05T04']],
    ['is one of two visits', { plan: TWO_VISITS }, { slots: [FIRST, FULL] }, ['05T04', '05T06']],
    ['was the last for two visits', { plan: TWO_VISITS }, { faults: { '05': [404] } }, ['05T04', '05T06']],
  ])('stays chosen, and leads on without a new lock, when it %s', async (_case, before, after, chosen) => {
    const scheduler = { ...before }
    const screen = await held(scheduler)
    Object.assign(scheduler, after)
    // Forgets the first visit's requests, so that the last expectation sees only what the return
    // to the screen has sent.
    screen.sent.length = 0
    await screen.open()
    expect(screen.chosen()).toEqual(chosen)
    // The held slot is listed among the times although the scheduler no longer offers it;
    // otherwise she couldn't see her own choice.
    expect(slotsIn(screen.state().collections[0]?.slots).map(nameOf)).toContain('05T04')

    // Another day clears the choice, and going back to the first day brings the held slots back,
    // the second visit's included.
    screen.handleChangeDate(1, 1)
    await screen.atRest()
    expect(screen.chosen()[0]).toBeUndefined()
    screen.handleChangeDate(1, 0)
    await screen.atRest()
    expect(screen.chosen()).toEqual(chosen)
    // The number of slots is also the number of the last collection: 1 for a single visit, 2 for
    // two.
    screen.confirmSlot(chosen.length)
    await screen.atRest()
    expect(screen.onLocked).toHaveBeenCalledTimes(2)
    expect(locksAndReleases(screen)).toEqual([])
  })

  test('may be the instant visit, also on a screen that was opened anew', async () => {
    const screen = await held({}, ({ selectInstantSlot }) => selectInstantSlot())
    const instant = nameOf(INSTANT.book_now_slot)
    await screen.open()
    expect(screen.chosen()).toEqual([instant])

    // A new selection has no instant slot in its state, so the held one has to be recovered, and
    // the later request must not undo it.
    const anew = screen.at(1)
    await anew.open()
    await anew.lookForInstantSlot(true)
    expect(anew.chosen()).toEqual([instant])
    expect(anew.state().instantSlot).toMatchObject({
      isAvailable: true,
      isLoading: false,
      durationInMins: 12,
    })
    anew.confirmSlot(1)
    await anew.atRest()
    expect(screen.onLocked).toHaveBeenCalledTimes(2)
    expect(screen.locks).toHaveLength(1)
  })

  test('is not given up for another time while its day can’t be had', async () => {
    const scheduler: Scheduler = {}
    const screen = await held(scheduler)
    scheduler.faults = { '05': [503] }
    await screen.open()
    // The sixth has a free slot, but choosing it would give up the held one. The scan therefore
    // fails with nothing chosen.
    expect([screen.state().scan, screen.chosen()]).toEqual(['failed', [undefined]])
    scheduler.faults = {}
    screen.tryAgain()
    await screen.atRest()
    expect(screen.chosen()).toEqual(['05T04'])
  })

  test.each([
    ['that the order’s price told', 600_000],
    ['that is usual, as the order was never priced', undefined],
  ])('is locked anew once the time has run out %s', async (_name, heldMs) => {
    const screen = await held({})
    if (heldMs) screen.store.dispatch(updateHoldEnd(NOW + heldMs))
    await screen.open()
    // The clock is set exactly to the end of the hold, 600 seconds after `NOW` when the price told
    // it, otherwise 900. At that moment the hold already counts as over, so a second lock is sent.
    jest.mocked(Date.now).mockReturnValue(NOW + (heldMs ?? 900_000))
    screen.confirmSlot(1)
    await screen.atRest()
    expect(screen.locks).toHaveLength(2)
  })
})

test('every step is reported, in its order', async () => {
  const slots = [aSlot('05T03'), aSlot('06T04')]
  const screen = aScreen({ slots }, { noOfDaysSlotsShown: 4, isMultipleCollectionEnabled: true })
  await screen.open()
  screen.handleChangeDate(1, 1)
  await screen.atRest()
  // Taken from the state because the slot there has its `local_datetime`, which the lock event
  // sends.
  screen.selectSlot(1, screen.state().collections[0]!.slots!.Morning[0]!)
  screen.confirmSlot(1)
  await screen.atRest()

  // The flags arrive under other names than `slotEvents` gives them: `isMultipleCollections`
  // becomes `is_multiple_collection`.
  const flags = {
    is_automatic_slot_selection: false,
    is_no_slots_available_for_all_days: false,
    no_of_collections: 1,
    is_multiple_collection_enabled: true,
    is_multiple_collection: false,
  }
  const slot_details = {
    City: 'Bengaluru',
    'City Code': 'BLR',
    'First available slot': '09:00 AM',
    'First slot available in (minutes)': 450,
    'Hub Name': 'Indiranagar',
    'Hub ID': 11,
    date: 'January 5, 2030',
    slots: [slots[0]],
  }
  const first = { 'First slot available': 450, Slot: '09:00 AM', 'User on slot screen': '01:30 AM', id: 11 }
  // The automatic choice is reported before the two events about loading. Further fields are
  // allowed in an event, but a missing, extra or misplaced event fails the test.
  expect(events()).toMatchObject([
    [
      'app_slot_screen_time_slot_selected_nof',
      { ...flags, slot_details: '5th Jan | 09:00 AM', 'Auto Selected': true },
    ],
    ['nof_slots_loaded', { ...flags, slot_details }],
    ['app_first_slot_available_nof', { ...flags, ...first }],
    [
      'app_slot_screen_date_selected_nof',
      { ...flags, day_widget_number: 2, date: '06', 'Collection Number': 1 },
    ],
    [
      'app_slot_screen_time_slot_selected_nof',
      { slot_details: '6th Jan | 10:00 AM', 'Auto Selected': false },
    ],
    [
      'app_confirm_slot_cta_clicked',
      { ...flags, slot_selected: '2030-01-06T04:30:00.000Z', day_number_selected: 'D1' },
    ],
  ])
})
