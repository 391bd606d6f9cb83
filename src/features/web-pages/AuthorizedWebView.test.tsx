import { act, fireEventAsync, screen, userEvent } from '@testing-library/react-native'
import { userLogin } from '@/core/auth/authSlice'
import { navigationRef } from '@/core/navigation/navigationRef'
import { settings } from '@/core/settings'
import { updateUser } from '@/core/user/userSlice'
import { AuthorizedWebView } from '@/features/web-pages/AuthorizedWebView'
import { freshStore } from '@/testing/freshStore'
import { openRoutes, showScreen } from '@/testing/showScreen'

// The library's own code runs here, so that the page's events mean what they mean on an iPhone.
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ __esModule: true, default: {} }))

const ORDER = `${settings.WEB}/order`

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const happens = (event: string, details?: object) =>
  fireEventAsync(screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNCWebView')[0]!, event, {
    nativeEvent: { url: ORDER, canGoBack: false, canGoForward: false, ...details },
    persist() {},
    isDefaultPrevented: () => false,
  })

const wayBack = () => screen.queryByRole('button', { name: 'Back' })
const press = (name: string) =>
  userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByRole('button', { name }))
const afterAWhile = () => act(async () => jest.advanceTimersByTime(3_000))

test('a customer who waits at a white page can leave it, until the page has come', async () => {
  const store = freshStore()
  await store.dispatch(userLogin({ access: 'a', refresh: 'r' }))
  store.dispatch(updateUser({ mobile_number: '9000000002' }))
  await showScreen(<AuthorizedWebView url={ORDER} page="tracking" webViewKey="order" />, {
    name: 'TrackingPageWebView',
    leadsTo: ['HomeContainer', 'HealthProfileIntroScreen'],
    store,
  })
  await happens('loadingStart', { loading: true })
  expect(wayBack()).toBeNull()
  await afterAWhile()
  expect(wayBack()).toBeVisible()

  // A page that failed says so, and has a way back of its own. The next try begins white again.
  await happens('loadingError', { domain: 'NSURLErrorDomain', code: -1009, description: 'Offline' })
  expect(wayBack()).toBeNull()
  await press('Try again')
  await afterAWhile()
  expect(wayBack()).toBeVisible()
  await happens('loadingFinish', { loading: false })
  expect(wayBack()).toBeNull()

  // Loaded again when the customer returns to it, the page stays in view meanwhile.
  await act(async () => navigationRef.navigate('HealthProfileIntroScreen'))
  await act(async () => navigationRef.goBack())
  await afterAWhile()
  expect(wayBack()).toBeNull()
  // What a failing server sent is no page to look at.
  await happens('httpError', { statusCode: 502 })
  await happens('loadingFinish', { loading: false })
  await act(async () => navigationRef.navigate('HealthProfileIntroScreen'))
  await act(async () => navigationRef.goBack())
  await afterAWhile()
  expect(wayBack()).toBeVisible()
  await happens('loadingFinish', { loading: false })
  expect(wayBack()).toBeNull()
  // An iPhone ends hidden pages when it needs their memory.
  await happens('contentProcessDidTerminate')
  await afterAWhile()
  await press('Back')
  expect(openRoutes()).toEqual([{ name: 'HomeContainer' }])
})
