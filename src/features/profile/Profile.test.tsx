/*
 * Opens the account screen for a logged-in customer and checks what it fetches, how refused
 * requests look and what Help opens. `openProfile` prepares store and server, waits until the
 * fetched name is visible and returns the handles that tests change afterwards. Refusals are
 * decided per path at each request, so a test can let a retry succeed by flipping a flag.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { EventNames } from '@/analytics/eventNames'
import { logoutUser, userLogin } from '@/core/auth/authSlice'
import { Toast, useShownToast } from '@/core/messages/toast'
import { updateUser } from '@/core/user/userSlice'
import { Profile } from '@/features/profile/Profile'
import { links } from '@/platform/device/other-apps/links'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type SentRequest } from '@/testing/pretendedServer'
import { broadcast, showScreen } from '@/testing/showScreen'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { Text } from '@/ui/text/Text'

jest.mock('@/analytics/EventBroadcaster')

const NUMBERS = ['9811111111', '9822222222']
/**
 * Kept in alphabetical order, because the paths sent are sorted before the comparison.
 */
const EVERYTHING = [
  '/customer/',
  '/customer/address/',
  '/customer/doctors/',
  '/customer/relation/',
  '/health_record/details/',
]

/**
 * Puts the current toast's first line on the screen, where a test can read it.
 */
const ToastText = () => <Text testID="toast">{useShownToast()?.text1}</Text>

beforeAll(loadSheets)
// The toast is kept outside the rendered screen, so one test's message could show up in the next.
afterEach(Toast.hide)

/**
 * Cuts the version prefix: '/api/v1/customer/' becomes '/customer/'.
 */
const pathOf = ({ address }: SentRequest) => new URL(address).pathname.replace(/^\/api\/v\d/, '')

async function openProfile(refuses: (path: string) => boolean = () => false) {
  const store = freshStore()
  // One object for both sides: the server spreads it into every answer, and tests put it into the
  // store. Changing its field changes the customer on both.
  const number = { mobile_number: NUMBERS[0]! }
  const sent = pretendServer(request => {
    if (refuses(pathOf(request))) return [500]
    return [200, { result: { ...number, first_name: 'Asha' }, members: [], data: [] }]
  })
  // The login has to precede the screen, which fetches nothing for a customer who is logged out.
  await store.dispatch(userLogin({ access: 'a', refresh: 'r' } as Parameters<typeof userLogin>[0]))
  store.dispatch(updateUser(number))
  await showScreen([<Profile key="profile" />, <ToastText key="toast" />], { name: 'Profile', store })
  await waitFor(() => expect(screen.getByText('Asha')).toBeVisible())
  return { store, sent, number }
}

test('all is fetched with the screen; another number asks for its own, and a logout for nothing', async () => {
  const { store, sent, number } = await openProfile()
  expect(sent.map(pathOf).sort()).toEqual(EVERYTHING)

  // Emptied in place, since the pretended server keeps adding to this same array.
  sent.splice(0)
  number.mobile_number = NUMBERS[1]!
  await act(async () => void store.dispatch(updateUser(number)))
  // Another number brings three requests, not the five that come with the screen.
  await waitFor(() => expect(sent).toHaveLength(3))
  expect(sent.find(({ address }) => address.includes('doctors'))?.address).toContain(NUMBERS[1])

  sent.splice(0)
  await act(async () => void store.dispatch(logoutUser()))
  expect(sent).toEqual([])
})

test('a family that can’t be fetched has a message, and doesn’t look like an empty one', async () => {
  // Read anew at each request, so clearing it later lets 'Try again' succeed.
  let isRefused = true
  await openProfile(path => isRefused && path === '/customer/relation/')
  await waitFor(() => expect(screen.getByTestId('toast')).toHaveTextContent('Unable to fetch family members'))
  await fireEventAsync.press(screen.getByText('Family and Friends'))
  expect(screen.getByText('We couldn’t load your family.')).toBeVisible()
  expect(screen.queryByRole('button', { name: /^Edit / })).toBeNull()
  isRefused = false
  await fireEventAsync.press(screen.getByText('Try again'))
  expect(await screen.findByRole('button', { name: 'Edit Asha' })).toBeVisible()
  expect(screen.queryByText('Try again')).toBeNull()
})

test('doctors who can’t be fetched don’t look like an empty list', async () => {
  let isRefused = true
  await openProfile(path => isRefused && path === '/customer/doctors/')
  await fireEventAsync.press(screen.getByText('Doctors'))
  expect(await screen.findByText('We couldn’t load your doctors.')).toBeVisible()
  isRefused = false
  await fireEventAsync.press(screen.getByText('Try again'))
  await waitFor(() => expect(screen.queryByText('We couldn’t load your doctors.')).toBeNull())
})

test('help is a chat that begins with the name', async () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue(undefined)
  await openProfile()
  await fireEventAsync.press(screen.getByText('Help'))
  // The greeting is compared in its encoded form: %2C is the comma and %20 a blank.
  expect(open.mock.lastCall?.[0]).toMatch(/text=Hi%2C%20this%20is%20Asha$/)
  expect(broadcast(EventNames.supportClicked)).toEqual([{ pageName: 'Profile' }])
})
