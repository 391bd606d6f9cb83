/*
 * Drives the self test screen against a pretended server and checks which times it accepts, when
 * it sends a reading, and what it does after a refused or lost answer. `open` shows the screen and
 * holds back each request until the test calls `answer`, which settles the oldest one first. So a
 * test must answer in the order in which the app asks, lookups included. The message on screen and
 * the mocks are shared between tests, so both are reset before each one.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { Toast, useShownToast } from '@/core/messages/toast'
import { atClockTime } from '@/features/health-uploads/self-test/readings'
import { SelfTestScreen } from '@/features/health-uploads/self-test/SelfTestScreen'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { broadcast, openRoutes, showScreen } from '@/testing/showScreen'
import { Text } from '@/ui/text/Text'

jest.mock('@/analytics/EventBroadcaster')

beforeEach(() => {
  Toast.hide()
  jest.clearAllMocks()
})

// Without AM or PM, an hour from 1 to 12 could mean two times, so '12:15' and '07:30' give
// `undefined`, while '00:15' and '13:00' can be read in one way only. Minutes need two digits:
// '7.30 PM' passes, but '7.5 PM' and '9:5 AM' don't.
test.each([
  ['9:05 am', '09:05'],
  ['12:00 AM', '00:00'],
  ['12:30 pm', '12:30'],
  ['11:59 PM', '23:59'],
  ['7.30 PM', '19:30'],
  ['7 PM', '19:00'],
  ['12am', '00:00'],
  ['7:30 p.m.', '19:30'],
  ['13:00 PM', undefined],
  ['7.5 PM', undefined],
  ['19.30', '19:30'],
  ['9:5 AM', undefined],
  ['21:05', '21:05'],
  ['13:00', '13:00'],
  ['00:15', '00:15'],
  ['12:15', undefined],
  ['07:30', undefined],
  ['24:00', undefined],
  ['19', undefined],
  ['730 PM', undefined],
  ['', undefined],
])('%s', (text, expected) => {
  // Months count from zero, so this is 5 March. '11:59 PM' is later than the 14:07 given here and
  // still lands on the same day: `atClockTime` doesn't turn down a time that is to come.
  const time = atClockTime(new Date(2026, 2, 5, 14, 7), text)
  // `time &&` lets a text that was turned down reach the comparison as `undefined`, instead of
  // failing on the method call.
  expect(time && time.toTimeString().slice(0, 5)).toBe(expected)
  if (time) expect(time.toDateString()).toBe('Thu Mar 05 2026')
})

const customer = { id: 2004, name: 'Lakshmi Raghavan' }

/** Each save waits until the test answers it. */
async function open() {
  // Requests that wait for an answer, oldest first.
  const held: ((answer: Answer) => void)[] = []
  const sent = pretendServer(() => new Promise(resolve => held.push(resolve)))
  // The hooks work only inside the navigator, so this wrapper reads the route there. It also
  // prints the current message as text, so that `getByText` can find it.
  const Shown = () => {
    const screenProps = { route: useRoute(), navigation: useNavigation() } as ComponentProps<
      typeof SelfTestScreen
    >
    return (
      <>
        <SelfTestScreen {...screenProps} />
        <Text>{useShownToast()?.text1}</Text>
      </>
    )
  }
  await showScreen(<Shown />, {
    name: 'HealthProfileSelfTestScreen',
    params: { customer },
    leadsTo: ['HealthProfilePage'],
  })
  // `answer(500)` settles the oldest request with `[500]`. If no request waits, nothing happens.
  return { sent, answer: (...answer: [number, unknown?]) => act(async () => held.shift()?.(answer)) }
}

const type = (label: string, text: string) => fireEventAsync.changeText(screen.getByLabelText(label), text)
const press = (name: string | RegExp, role = 'button') =>
  fireEventAsync.press(screen.getByRole(role, { name }))

test('a refused reading stays to be corrected, and a stored one shows among the records', async () => {
  const { sent, answer } = await open()
  await press('Blood Pressure', 'tab')
  await type('Systolic Value', '128')
  await press('Save')
  // The diastolic value is still missing, so no request may leave.
  expect(sent).toEqual([])

  await type('Time', '12:00 am')
  await type('Diastolic Value', '82')
  await press('Save')
  // The first save has no answer yet. A second press must not send the reading again.
  await press('Save')
  expect(sent).toHaveLength(1)
  // Midnight must come out as hour 00, not 12. The pattern ends after the milliseconds, so the
  // moment carries no time zone.
  expect(sent[0]?.body).toEqual({
    customer_relation_id: 2004,
    recorded_at: expect.stringMatching(/^\d{4}-\d\d-\d\dT00:00:\d\d\.\d{3}$/),
    systolic_value: '128',
    diastolic_value: '82',
  })
  // A refusal means that nothing was stored. So the next save looks for no earlier try, and the
  // 201 below answers its POST.
  await answer(400, { value: ['improbable'] })
  expect(screen.getByText('Something went wrong, please try again')).toBeTruthy()

  await press('Save')
  await answer(201, {})
  expect(openRoutes()).toEqual([{ name: 'HealthProfilePage', params: { customer, recordView: true } }])
  const outcomes = broadcast(EventNames.selfTestValueAdded)
  expect(outcomes).toMatchObject([
    { status: 'Failed', value: { systolic_value: '128', diastolic_value: '82' } },
    { status: 'Success', value: sent[1]?.body },
  ])
})

test('a time is stored as it was typed, and one that may mean two is asked for again', async () => {
  // Fixes the date and puts 19:30 in the past. With `advanceTimers` the clock still moves on, so
  // awaited work can finish.
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 23, 10, 30), advanceTimers: true })
  const { sent } = await open()
  await press('Blood Pressure', 'tab')
  await type('Systolic Value', '128')
  await type('Diastolic Value', '82')
  const time = screen.getByLabelText('Time')
  for (const text of ['07:30', 'this morning', '']) {
    // Removes the message of the round before, which would otherwise satisfy the check below.
    await act(async () => Toast.hide())
    await type('Time', text)
    await fireEventAsync(time, 'blur')
    // Leaving the field must not change a text that can't be read as one time.
    expect(time.props.value).toBe(text)
    await press('Save')
    expect(screen.getByText('Please write the time like 7:30 AM or 7:30 PM')).toBeTruthy()
  }
  await type('Time', '19:30')
  await fireEventAsync(time, 'blur')
  expect(time.props.value).toBe('7:30 PM')
  await press('Save')
  // The list has one entry, so this also proves that the three saves before sent nothing.
  expect(sent.map(({ body }) => body)).toMatchObject([
    { recorded_at: expect.stringMatching(/^2026-03-05T19:30/) },
  ])
  jest.useRealTimers()
})

test('last evening’s reading isn’t stored as this evening’s', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 9, 0, 30), advanceTimers: true })
  const { sent } = await open()
  await press('Blood Pressure', 'tab')
  await type('Systolic Value', '128')
  await type('Diastolic Value', '82')
  // At 9:00:30 in the morning, 21:30 today is still ahead.
  await type('Time', '9:30 PM')
  await press('Save')
  expect(screen.getByText('This time is still to come')).toBeTruthy()
  // Thirty seconds before the present moment, so just in the past.
  await type('Time', '9:00 AM')
  await press('Save')
  expect(sent).toHaveLength(1)
  jest.useRealTimers()
})

test('a reading whose answer was lost is stored once, and a correction takes its place', async () => {
  const { sent, answer } = await open()
  // Leaves out the lookups, so that only requests that change records are compared.
  const changes = () => sent.filter(({ method }) => method !== 'GET').map(({ method }) => method)
  await press('Blood Pressure', 'tab')
  await type('Systolic Value', '128')
  await type('Diastolic Value', '82')
  await press('Save')
  await answer(500)
  const { recorded_at: timestamp } = sent[0]!.body as { recorded_at: string }
  // The server turns out to have stored the first try, under the moment that it was sent with.
  const records = { timeline: [], vitals: [{ id: 1, vital: 'blood-pressure', timestamp }] }

  // The list can't be fetched either, so the app can't tell if the reading is stored.
  await press('Save')
  await answer(500)
  expect(changes()).toEqual(['POST'])

  // A refused correction leaves the reading that is stored.
  await type('Systolic Value', '1380')
  await press('Save')
  // The lookup finds the first try. Then the correction is refused, and the save ends before it
  // gets to the deletion.
  await answer(200, records)
  await answer(400, { systolic_value: ['improbable'] })
  expect(changes()).toEqual(['POST', 'POST'])

  await type('Systolic Value', '138')
  await press('Save')
  await answer(200, records)
  // Now the answer to the correction is lost too, so two tries may be stored.
  await answer(500)
  expect(changes()).toEqual(['POST', 'POST', 'POST'])
  const correction = sent.at(-1)!.body as { recorded_at: string }
  // Changes the same `records` object that the next lookups are answered with, so they find both
  // readings.
  records.vitals.push({ id: 2, vital: 'blood-pressure', timestamp: correction.recorded_at })

  await press('Save')
  // One lookup for each of the two lost tries. The correction is found, so it isn't sent again,
  // and the last answer goes to the deletion.
  await answer(200, records)
  await answer(200, records)
  await answer(204)
  expect(changes()).toEqual(['POST', 'POST', 'POST', 'DELETE'])
  const deleted = sent.find(({ method }) => method === 'DELETE')!
  expect(new URL(deleted.address).searchParams.get('recorded_at')).toBe(timestamp)
  // With equal moments, the deletion couldn't tell the old reading from its correction.
  expect(correction.recorded_at).not.toBe(timestamp)
  expect(openRoutes()).toEqual([{ name: 'HealthProfilePage', params: { customer, recordView: true } }])
})
