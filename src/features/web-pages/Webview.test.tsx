/*
 * Drives the link browser without a real web view: a mock that renders nothing takes its place,
 * and the tests call the props that the browser last gave it. Page reports go in through
 * `onPageChange` and addresses through `shouldLoad`. The checks look at the bars, the close
 * callback and the links opened outside.
 */
import { act, screen, userEvent } from '@testing-library/react-native'
import type { ScreenProps } from '@/core/navigation/routes'
import type { WebviewParams } from '@/features/web-pages/webPageRouteParams'
import { Webview } from '@/features/web-pages/Webview'
import { links } from '@/platform/device/other-apps/links'
import { WebView } from '@/platform/views/web-pages/webView'
import { showScreen } from '@/testing/showScreen'

jest.mock('@/platform/views/web-pages/webView', () => ({ WebView: jest.fn(() => null) }))

const LINK = 'https://bank.test:8443/pay?order=5'
const PAID = 'https://velzin.test/order?id=5&token=t'

async function openBrowser(params: WebviewParams) {
  // `Webview` reads only `route` from its props, so the cast can leave out the navigation.
  const props = { route: { params } } as unknown as ScreenProps<'WebView'>
  await showScreen(<Webview {...props} />, { name: 'WebView' })
  // Looked up again at each call, because every render passes new handlers and a kept one would
  // belong to an earlier render.
  const page = () => jest.mocked(WebView).mock.lastCall![0]
  const arriveAt = (url: string) =>
    act(async () => page().onPageChange?.({ url, canGoBack: true, canGoForward: false }))
  return { arriveAt, page }
}

test('the browser closes once, when it has arrived at exactly the address of success', async () => {
  const closeWebView = jest.fn()
  const { arriveAt } = await openBrowser({ link: LINK, successPaymentURL: PAID, closeWebView })
  // One differs by a last slash, one by an added parameter and one by its case, and none of them
  // counts as arrival.
  for (const near of [LINK, `${PAID}/`, `${PAID}&from=bank`, PAID.toUpperCase()]) await arriveAt(near)
  expect(closeWebView).not.toHaveBeenCalled()
  // The page is reported when it begins to load, and again when it has loaded.
  await arriveAt(PAID)
  await arriveAt(PAID)
  // Cancel runs the same `close`, so the count of one also covers a press after the browser closed
  // by itself.
  await userEvent.press(screen.getByRole('button', { name: 'Cancel' }))
  expect(closeWebView).toHaveBeenCalledTimes(1)
})

test('its bars tell where one is and what is possible', async () => {
  const { arriveAt } = await openBrowser({ link: LINK, cancelText: 'Done' })
  expect(screen.getByRole('button', { name: 'Back' })).toBeDisabled()
  await arriveAt(LINK)
  expect(screen.getByText('bank.test:8443')).toBeVisible()
  expect(screen.getByRole('button', { name: 'Back' })).toBeEnabled()
  expect(screen.getByRole('button', { name: 'Forward' })).toBeDisabled()
  await arriveAt('about:blank')
  expect(screen.queryByText('bank.test:8443')).toBeNull()
})

test('a download that the page has made opens its first page outside, and then itself', async () => {
  jest.spyOn(links, 'canOpen').mockResolvedValue(true)
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  const { page } = await openBrowser({ link: LINK })
  expect(page().shouldLoad?.('https://bank.test/next')).toBe(true)
  await act(async () => expect(page().shouldLoad?.('blob:https://bank.test/5')).toBe(false))
  expect(open.mock.calls).toEqual([[LINK], ['blob:https://bank.test/5']])
})

test('a payment app opens beside the page, where the customer has it', async () => {
  jest.spyOn(links, 'canOpen').mockImplementation(async url => url.startsWith('phonepe:'))
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  // If the method is still spied on from the test before, `spyOn` gives back that same spy with
  // its old calls.
  open.mockClear()
  const { page } = await openBrowser({ link: LINK })
  for (const address of ['paytmmp://upi/pay?am=5', 'phonepe://upi/pay?am=5'])
    await act(async () => expect(page().shouldLoad?.(address)).toBe(false))
  expect(open.mock.calls).toEqual([['phonepe://upi/pay?am=5']])
})
