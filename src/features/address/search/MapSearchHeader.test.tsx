/*
 * Drives the search header by typing and pressing, against a pretended places server and with
 * mocked analytics and toasts. Each test starts from a newly rendered header and moves a fake
 * clock, so that typing pauses and late answers fall in a fixed order.
 */
import { NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { MapSearchHeader } from '@/features/address/search/MapSearchHeader'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { lightTheme } from '@/ui/theme'

jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/core/messages/snackbar')

/**
 * Far longer than the typing pause, so a slow answer is still on its way when the next action
 * comes.
 */
const SLOW_MS = 2_000
const details = (name: string) => ({
  name,
  formatted_address: name,
  geometry: { location: { lat: 12, lng: 77 } },
})
/**
 * The name serves as the id too, so the server can build the details of a pressed row from its
 * place_id alone.
 */
const prediction = (name: string) => ({
  place_id: name,
  description: `${name}, Bengaluru`,
  terms: [{ value: name }],
})

/** Finds a road and a lane for any text. A text that begins with "slow" is answered late. */
async function answer(query: URLSearchParams): Promise<Answer> {
  // A search carries `input`, a details request `place_id`. Both pass the same "slow" test, so the
  // details of "slow Road" come late as well.
  const [input, id] = [query.get('input'), query.get('place_id')]
  if ((input ?? id)?.startsWith('slow')) await new Promise(resolve => setTimeout(resolve, SLOW_MS))
  if (id) return [200, id === 'gone Road' ? { status: 'NOT_FOUND' } : { status: 'OK', result: details(id) }]
  if (input === 'broken') return [500]
  return [
    200,
    {
      status: 'OK',
      predictions: input === 'none' ? [] : [prediction(`${input} Road`), prediction(`${input} Lane`)],
    },
  ]
}

const locationFromSearch = jest.fn()
let sent: ReturnType<typeof pretendServer>

const field = () => screen.getByPlaceholderText('Search for area, locality, street name...')
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
/**
 * The default of 350 ms outlasts the pause of 300 ms, so the search has been sent when this
 * returns.
 */
async function type(text: string, thenMs = 350) {
  fireEvent.changeText(field(), text)
  await pass(thenMs)
}
async function press(name: string | RegExp) {
  fireEvent.press(screen.getByRole('button', { name }))
  await pass(50)
}

// The fake clock comes before the render, so that it governs the timers the header starts.
beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  sent = pretendServer(({ address }) => answer(new URL(address).searchParams))
  render(
    <NavigationContainer theme={lightTheme}>
      <MapSearchHeader locationFromSearch={locationFromSearch} />
    </NavigationContainer>,
  )
})

test('it asks from the second letter on, and asks and reports once the typing pauses', async () => {
  await type('a')
  // One millisecond short of the pause: "ab" is replaced before it is asked or reported. The "a"
  // before it was reported, but is too short to be asked.
  await type('ab', 299)
  expect(sent).toEqual([])
  await type('abc')
  expect(sent.map(({ address }) => new URL(address).searchParams.get('input'))).toEqual(['abc'])
  const reported = jest.mocked(EventBroadcaster).mock.calls.map(([event]) => event.eventParameters)
  expect(reported).toEqual([{ query: 'a' }, { query: 'abc' }])
  expect(screen.getByText('abc Lane, Bengaluru')).toBeVisible()
  expect(screen.getAllByTestId('dotted-line')).toHaveLength(1)
})

test('a slow answer doesn’t replace a newer one, nor fill a cleared list', async () => {
  await type('slow')
  // "slow" is asked at 300 ms and answered at 2300. "quick" is typed at 350, and the wait ends at
  // 2350, so the late answer has had its chance to replace the newer one.
  await type('quick', SLOW_MS)
  expect(screen.getByText('quick Road')).toBeVisible()

  await type('slower')
  await press('Clear search')
  await pass(SLOW_MS)
  expect(field()).toHaveDisplayValue('')
  expect(screen.queryByText(/Road/)).toBeNull()
})

test('of two rows pressed one after the other the last is handed over, and the list empties', async () => {
  await type('slow', 350 + SLOW_MS)
  await press(/slow Road/)
  await press(/slow Lane/)
  await pass(SLOW_MS)
  // Comparing the whole list of calls also proves that the first row was never handed over.
  expect(locationFromSearch.mock.calls).toEqual([[prediction('slow Lane'), details('slow Lane')]])
  expect(screen.queryByText('slow Road')).toBeNull()
})

test('a row whose details fail says so, and can be pressed again', async () => {
  await type('gone')
  await press(/gone Road/)
  expect(locationFromSearch).not.toHaveBeenCalled()
  expect(toastAlertMessage).toHaveBeenCalledWith("Couldn't update address")
  expect(screen.getByText('gone Road')).toBeVisible()
})

// "none" is a successful answer with an empty list, while "broken" is a server error. The two must
// not share a text.
test.each([
  ['none', 'Can’t find exact matches for your search. Try using another search term.'],
  ['broken', /didn’t work/],
])('the search "%s" says %s', async (text, words) => {
  await type(text)
  expect(screen.getByText(words)).toBeVisible()
})
