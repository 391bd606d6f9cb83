/*
 * Drives the whole rescheduling sheet against a pretended scheduler and checks what the customer
 * sees, which days are asked for and what the owner and analytics receive. Each test that needs
 * slots fills `days` before it calls `show`; the server looks its answers up there and notes each
 * requested day in `asked`. The clock stands at `NOW`, so 'Today' is the fifth in India although
 * it is still the fourth in UTC. Slot times are written in UTC and shown five and a half hours
 * later: 03:30 appears as 09:00 AM.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import * as snackbar from '@/core/messages/snackbar'
import { BookSlot } from '@/features/order-tracking/changes/reschedule/BookSlot'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { broadcast, showScreen } from '@/testing/showScreen'
import { AppButton } from '@/ui/buttons/AppButton'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/analytics/mixpanelEvents')
jest.mock('@/analytics/pageVisits')

/** In India it is half past one at night on Saturday, the fifth. */
const NOW = Date.parse('2030-01-04T20:00:00Z')
/**
 * `show` uses this unless a test passes its own address. The coordinates matter most: without them
 * no slots are asked for.
 */
const ADDRESS = { latitude: 12.97, longitude: 77.64, autofill_location: 'Indiranagar' }

const morning = (slot_datetime: string) => ({ slot_datetime, is_morning_slot: true, available_tervos: [7] })
/**
 * A slot with nobody available counts as no slot at all, so a day made up of these is treated as
 * having nothing left.
 */
const full = (slot_datetime: string) => ({ ...morning(slot_datetime), available_tervos: [] })
/**
 * Builds the scheduler's form, an object keyed by position: two slots become { '0': first, '1':
 * second }. Without arguments the result is empty, which is a good answer for a day without slots.
 */
const dayOf = (...slots: object[]): Answer => [200, { result: Object.fromEntries(Object.entries(slots)) }]

/** The scheduler's answer for each day. For all other days it has nothing. */
let days: Record<string, Answer | Promise<Answer>> = {}
/**
 * Days of the month in the order of the requests, such as ['05', '06'].
 */
let asked: string[]
const onConfirm = jest.fn()
const onClose = jest.fn()

beforeAll(loadSheets)
// `days` isn't emptied here, so it keeps what the test before has set.
beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(Date, 'now').mockReturnValue(NOW)
  asked = []
  pretendServer(({ address }) => {
    // Requests other than those for slots get a city code, which the report on the first slot
    // carries.
    if (!address.includes('/task/public/available/slot/')) return [200, { city_code: 'BLR' }]
    // Cuts a date such as 2030-01-05 down to '05', the form in which `days` is keyed.
    const day = new URL(address).searchParams.get('request_date')?.slice(8) ?? ''
    asked.push(day)
    // `in` tells two cases apart: a missing key means a day without slots, while a key set to
    // undefined passes undefined on and stands for a server that can't be reached.
    return day in days ? days[day] : dayOf()
  })
})

/**
 * The extra props come last, so a test can replace the address or the callbacks.
 */
const picker = (props: ComponentProps<typeof BookSlot>) => (
  <BookSlot
    selectedAddress={ADDRESS}
    onConfirm={onConfirm}
    onClose={onClose}
    renderButtonPanel={(confirm, isDisabled) => (
      <AppButton label="Reschedule" disabled={isDisabled} onPress={confirm} />
    )}
    {...props}
  />
)
const show = (props: ComponentProps<typeof BookSlot> = {}) =>
  showScreen(picker(props), { name: 'OrderTracker' })

const choose = (name: string) => fireEventAsync.press(screen.getByRole('radio', { name }))
const press = (name: string) => fireEventAsync.press(screen.getByRole('button', { name }))
const button = () => screen.findByRole('button', { name: 'Reschedule' })
const texts = () => screen.getByLabelText('Book Collection Slot')

// Both spellings of the present time, with and without the Z, must count as the same UTC moment.
test.each(['2030-01-05T03:30:00', '2030-01-05T03:30:00Z'])(
  'a visit at %s is moved to another time, which goes on as the scheduler wrote it',
  async initialSlot => {
    days = { '05': dayOf(morning('2030-01-05T04:30:00'), morning('2030-01-05T03:30:00')) }
    await show({ initialSlot, isReschedule: true, orderId: 'BLR1' })
    // The present slot is selected at first, and moving an order to the time it already has is not
    // allowed.
    expect(await button()).toBeDisabled()
    // The scheduler named 04:30 before 03:30, so this also proves that the times are sorted.
    expect(texts()).toHaveTextContent(/Today.*Tomorrow.*Monday.*Morning09:00 AM10:00 AM/)
    expect(screen.getByRole('radio', { name: '09:00 AM' })).toBeChecked()

    await choose('10:00 AM')
    expect(await button()).toBeEnabled()
    await press('Reschedule')
    // `slot_datetime` stays exactly as received, and `local_datetime` is the full form added to
    // it. The 0 beside it is the index of today.
    const slot = { slot_datetime: '2030-01-05T04:30:00', local_datetime: '2030-01-05T04:30:00.000Z' }
    expect(onConfirm.mock.calls).toMatchObject([[slot, 0]])
    expect(jest.mocked(MixpanelInstanceEvent).mock.calls).toEqual([
      ['selected slot', { selected_slot: '10:00 AM' }],
      ['Order Rescheduled', { slot_selected: '2030-01-05T04:30:00', oms_request_id: 'BLR1' }],
      ['Confirm order CTA'],
    ])
  },
)

// The evening slot comes first in the answer, yet the morning one is selected because it is
// earlier.
test('without a present slot the first one is selected, on each day', async () => {
  days = {
    '05': dayOf(
      { ...morning('2030-01-05T12:30:00'), is_morning_slot: false },
      morning('2030-01-05T03:30:00'),
    ),
    '06': dayOf(morning('2030-01-06T04:00:00')),
  }
  await show()
  expect(await button()).toBeEnabled()
  expect(screen.getByRole('radio', { name: '09:00 AM' })).toBeChecked()
  await choose('06:00 PM')
  expect(screen.getByRole('radio', { name: '09:00 AM' })).not.toBeChecked()
  await choose('Tomorrow 06 JAN')
  // 04:00 UTC on the sixth is 09:30 AM. The new day selects its own first slot and drops the
  // evening choice made for today.
  expect(await screen.findByRole('radio', { name: '09:30 AM' })).toBeChecked()
  // The last report still names today's 09:00 AM, so the change to tomorrow has sent no further
  // one.
  expect(broadcast('First slot available').at(-1)).toMatchObject({ Slot: '09:00 AM', city_code: 'BLR' })
})

// Each row gives the answers, the days that may be asked for, the text of the sheet and the number
// of messages. An empty today moves on to tomorrow and the row of days then starts at the sixth;
// an empty tomorrow doesn't lead to a third request, and neither does a failure.
test.each<[string, typeof days, string[], RegExp, number]>([
  [
    'today has nothing left',
    { '05': dayOf(full('2030-01-05T03:30:00')), '06': dayOf(morning('2030-01-06T03:30:00')) },
    ['05', '06'],
    /JAN06Tomorrow.*JAN12Saturday.*Morning/,
    0,
  ],
  ['nor has tomorrow', {}, ['05', '06'], /JAN06Tomorrow.*No slots available/, 0],
  ['the scheduler is asked too often', { '05': [429] }, ['05'], /Today.*Something went wrong/, 1],
  ['it can’t be reached', { '05': undefined }, ['05'], /Today.*Something went wrong/, 0],
  ['it has a fault', { '05': [503] }, ['05'], /Today.*Something went wrong/, 0],
  [
    'it refuses',
    { '05': [400] },
    ['05'],
    /^Your location is currently unserviceable.*Select another location$/,
    0,
  ],
])('%s', async (_name, offered, expectedDays, shown, messageCount) => {
  const tell = jest.spyOn(snackbar, 'toastAlertMessage').mockImplementation()
  days = offered
  await show()
  // Waits for one of the possible final states, so that the checks below don't run while slots are
  // still loading.
  await screen.findByText(/^(Morning|No slots available|Select another location|Try Again)$/)
  expect(texts()).toHaveTextContent(shown)
  expect(asked).toEqual(expectedDays)
  expect(tell).toHaveBeenCalledTimes(messageCount)
})

test('a day whose slots didn’t come can be asked for again', async () => {
  days = { '05': [503] }
  await show()
  await screen.findByText('Something went wrong')
  days = { '05': dayOf(morning('2030-01-05T03:30:00')) }
  await press('Try Again')
  expect(await screen.findByRole('radio', { name: '09:00 AM' })).toBeVisible()
})

// The answers arrive in the opposite order to the requests: the seventh first, then the sixth. The
// late one must not replace the slots of the day that is now selected.
test('of quick changes of the day only the last shows', async () => {
  const answers: ((answer: Answer) => void)[] = []
  // The promise runs its function at once, so `answers` fills in the order of the calls: 0 is the
  // fifth, 1 the sixth and 2 the seventh.
  const waiting = () => new Promise<Answer>(resolve => answers.push(resolve))
  days = { '05': waiting(), '06': waiting(), '07': waiting() }
  await show({ showButtonPanelWithoutConditions: true })
  // The buttons are there during loading because of the prop, but without a slot there is nothing
  // to confirm.
  expect(await button()).toBeDisabled()
  await choose('Tomorrow 06 JAN')
  await choose('Monday 07 JAN')
  await act(async () => answers[2]?.(dayOf(morning('2030-01-07T05:00:00'))))
  await act(async () => answers[1]?.(dayOf(morning('2030-01-06T03:30:00'))))
  expect(await screen.findByRole('radio', { name: '10:30 AM' })).toBeChecked()
  expect(screen.queryByText('09:00 AM')).toBeNull()
  await press('Back')
  expect(onClose).toHaveBeenCalled()
})

// Both panels show at once here, so one test can press both buttons and see that each calls its
// own callback.
test('an address without a place asks nothing; a slot that was taken asks for another choice', async () => {
  const [openLocationSelector, clearBookingError] = [jest.fn(), jest.fn()]
  await show({
    selectedAddress: {},
    openLocationSelector,
    bookingError: 'Slot booked already',
    clearBookingError,
  })
  await screen.findByText('Slot unavailable')
  await press('Select another location')
  await press('Book another slot')
  for (const told of [openLocationSelector, clearBookingError]) expect(told).toHaveBeenCalledTimes(1)
  expect(asked).toEqual([])
})

test.each([
  ['scheduled', 'Order scheduled', /^Your order has been confirmed/],
  ['initiated', 'Order placed', /^We are open from 6:00 am to 9:45 pm/],
])('an order that arrived as %s is told long enough to be read', async (requestStatus, ...texts) => {
  // Has to come before `show`, so that the timer started after the animation is a fake one.
  jest.useFakeTimers({ now: NOW })
  const onAnimationFinish = jest.fn()
  await show({ formStatus: 'success', requestStatus, onAnimationFinish })
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen()
  // Finds the native animation by its type's name, so that the test can report its end by hand.
  const [animation] = screen.UNSAFE_root.findAll(({ type }) => String(type) === 'LottieAnimationView')
  await act(async () => animation?.props.onAnimationFinish({ nativeEvent: { isCancelled: false } }))
  // The owner hears of the end 1,500 ms after the animation finishes: not at 1,499, and once with
  // the next millisecond.
  await act(async () => void jest.advanceTimersByTime(1_499))
  expect(onAnimationFinish).not.toHaveBeenCalled()
  await act(async () => void jest.advanceTimersByTime(1))
  expect(onAnimationFinish).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
