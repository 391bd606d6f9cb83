/*
 * Renders `WebView` around a mock of the library's view, then calls the callbacks that the mock
 * was given, as a phone would. The results are read from the screen's own callbacks, from the
 * properties handed to the library's view, and from the scripts and reloads that reach its handle.
 * Where the phones differ, `system.os` is replaced before rendering. Events are plain objects with
 * only the fields that a case needs, hence the casts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef, useEffect, useImperativeHandle, type Ref } from 'react'
import { Text } from 'react-native'
import { WebView as LibraryWebView, type WebViewMessageEvent } from 'react-native-webview'
import { system } from '@/platform/device/system'
import { WebView } from './webView'
import type { WebViewHandle } from './webView.types'

const mockOpened = jest.fn()
const mockRun = jest.fn()
const mockReload = jest.fn()
function MockLibraryView({ ref }: { ref?: Ref<object> }) {
  useImperativeHandle(ref, () => ({ injectJavaScript: mockRun, reload: mockReload }))
  // With no dependencies it runs once for each mounted view, so its calls count views and not
  // renders.
  useEffect(mockOpened, [])
  return null
}
jest.mock('react-native-webview', () => ({ WebView: (props: object) => <MockLibraryView {...props} /> }))

test.each([
  ['an iPhone’s page', { isTopFrame: true }, false],
  ['Android’s page, which names no frame', {}, false],
  ['a frame inside the page', { isTopFrame: false }, true],
])('an address that the screen refuses, asked for by %s', (_who, frame, loads) => {
  render(<WebView url="https://site.test" shouldLoad={url => url.startsWith('https:')} />)
  // The screen refuses the file address in each case, yet the third one loads: only a frame known
  // to lie inside the page is exempt. An event that doesn't name its frame counts as the page's
  // own.
  const { onShouldStartLoadWithRequest: ask } = screen.UNSAFE_getByType(LibraryWebView).props
  expect(ask({ ...frame, url: 'file:///data/report.pdf' })).toBe(loads)
  expect(ask({ ...frame, url: 'https://site.test/terms' })).toBe(true)
})

test('if a page opens a new window on Android, its address loads in the same view, if the screen allows it', () => {
  jest.replaceProperty(system, 'os', 'android')
  render(<WebView url="https://site.test" shouldLoad={url => !url.startsWith('upi:')} />)
  const open = (targetUrl: string) =>
    screen.UNSAFE_getByType(LibraryWebView).props.onOpenWindow?.({ nativeEvent: { targetUrl } } as never)
  for (const address of ['upi://pay?pa=thief', 'javascript:steal()', 'https://site.test/"terms"'])
    open(address)
  // Three addresses go in and one script comes out. The screen refuses the first. It would allow
  // the second, since it only objects to `upi:`, so `WebView` itself has to hold back an address
  // that is code. In the third the quotes are escaped; otherwise they would end the string early
  // and the rest would run as script.
  expect(mockRun.mock.calls).toEqual([[String.raw`location.assign("https://site.test/\"terms\"")`]])
})

test.each([
  ['ios', 'https://site.test/order?id=5', 'https://site.test'],
  ['ios', 'about:blank', undefined],
  ['android', 'https://site.test', 'https://site.test'],
  ['android', 'null', undefined],
  // An old view gives the whole page's address, even if a frame in the page has spoken.
  ['android', 'https://site.test/order?id=5', undefined],
] as const)('on %s a message from %s counts as one from %s', (os, url, origin) => {
  jest.replaceProperty(system, 'os', os)
  const onMessage = jest.fn()
  render(<WebView url="https://site.test" onMessage={onMessage} />)
  const { onMessage: hear } = screen.UNSAFE_getByType(LibraryWebView).props
  hear?.({ nativeEvent: { data: 'EXIT', url } } as WebViewMessageEvent)
  // The text is passed on in all cases; only the origin may be withheld. The order page's address
  // is cut to its origin on an iPhone, but on Android the same address gives undefined, as it
  // doesn't prove who spoke.
  expect(onMessage).toHaveBeenCalledWith('EXIT', origin)
})

const STRANGER = 'https://evil.test/'
const COMPANY = 'https://company.test/'

// A page stays in view while it asks for another one. That may be a download, or may never answer.
test.each<['android' | 'ios', string, ['start' | 'end', string, boolean][], string[]]>([
  ['android', 'comes', [['start', COMPANY, true]], [COMPANY]],
  ['android', 'gives way to a download', [['end', COMPANY, false]], [STRANGER]],
  ['android', 'is the stranger’s own text', [['start', 'data:text/html,Hello', true]], [STRANGER]],
  ['ios', 'is awaited', [['start', COMPANY, false]], [STRANGER, COMPANY]],
  [
    'ios',
    'is awaited while the page in view adds to its history',
    [
      ['start', COMPANY, false],
      ['end', COMPANY, true],
    ],
    [STRANGER, COMPANY],
  ],
  [
    'ios',
    'comes',
    [
      ['start', COMPANY, false],
      ['end', COMPANY, false],
    ],
    [COMPANY],
  ],
  [
    'ios',
    'comes, never ends loading and asks for another',
    [
      ['start', 'https://slow.test/', false],
      ['start', COMPANY, true],
    ],
    [STRANGER, 'https://slow.test/', COMPANY],
  ],
])('on %s, when the next page %s, it is known which may be in view', (os, _what, events, inView) => {
  jest.replaceProperty(system, 'os', os)
  const onPageChange = jest.fn()
  render(<WebView url={STRANGER} onPageChange={onPageChange} />)
  const view = screen.UNSAFE_getByType(LibraryWebView).props
  // The stranger's page has come and finished loading before each case begins, so it is the one in
  // view.
  const first = [
    ['start', STRANGER, true],
    ['end', STRANGER, false],
  ] as const
  for (const [kind, url, loading] of [...first, ...events]) {
    const nativeEvent = { url, loading }
    act(() => {
      // Each event reaches the view twice, through its own callback and as a change of the
      // navigation state, with the same `loading` flag.
      const tell = kind === 'start' ? view.onLoadStart : view.onLoad
      tell?.({ nativeEvent } as never)
      view.onNavigationStateChange?.(nativeEvent as never)
    })
  }
  // More than one address means that it isn't certain yet which page is shown. On an iPhone a
  // start without `loading` only adds the company's page to the stranger's. An end that still says
  // `loading` settles nothing, and one without it leaves the company's page alone. On Android the
  // start is already enough.
  expect(onPageChange).toHaveBeenLastCalledWith(expect.objectContaining({ inView }))
})

test('a page whose server failed can be asked for again, and is forgotten on another page', () => {
  const handle = createRef<WebViewHandle>()
  render(
    <WebView
      ref={handle}
      url="https://site.test/order"
      renderFailed={retry => <Text onPress={retry}>Failed</Text>}
    />,
  )
  // Looked up anew for each event, since a render may have given the library's view other
  // callbacks.
  const view = () => screen.UNSAFE_getByType(LibraryWebView).props
  const fail = (statusCode: number) =>
    act(() => {
      view().onHttpError?.({ nativeEvent: { statusCode, url: 'https://site.test/order' } } as never)
    })
  const goTo = (url: string) =>
    act(() => {
      view().onNavigationStateChange?.({ url } as never)
    })

  // The page itself explains what it doesn't have.
  fail(404)
  expect(screen.queryByText('Failed')).toBeNull()
  fail(502)
  // News of the same address must not clear the failure: the next line still finds the button to
  // press.
  goTo('https://site.test/order')
  fireEvent.press(screen.getByText('Failed'))
  expect(mockReload).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Failed')).toBeNull()
  fail(502)
  // A reload through the handle has to clear the failure just as the button's `retry` does.
  act(() => handle.current?.reload())
  expect(mockReload).toHaveBeenCalledTimes(2)
  expect(screen.queryByText('Failed')).toBeNull()
  fail(502)
  // Only the path differs here, and that is enough to count as another page.
  goTo('https://site.test/')
  expect(screen.queryByText('Failed')).toBeNull()
})

test('Android can’t use a view again whose process has ended: another one takes its place, without history', () => {
  const onPageChange = jest.fn()
  render(<WebView url="https://site.test" onPageChange={onPageChange} />)
  // The first view has been counted already. Without this the replacement would make it two.
  mockOpened.mockClear()
  act(() => void screen.UNSAFE_getByType(LibraryWebView).props.onRenderProcessGone?.({} as never))
  expect(mockOpened).toHaveBeenCalledTimes(1)
  // The old view's history went with it, so the last report must not offer a way back.
  expect(onPageChange).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: 'https://site.test', canGoBack: false }),
  )
})

test('no page in the app learns where the customer is from Android, which wouldn’t ask her', () => {
  render(<WebView url="https://site.test" />)
  expect(screen.UNSAFE_getByType(LibraryWebView).props.geolocationEnabled).toBe(false)
})

test.each([
  ['android', false],
  ['ios', true],
] as const)('on %s a private page leaves no copy, and other pages their cookies', (os, incognito) => {
  jest.replaceProperty(system, 'os', os)
  render(<WebView url="https://site.test" isPrivate />)
  // On Android the library's `incognito` deletes the cookies of all web views in the app, so there
  // only the cache is switched off. On an iPhone it gives the view a store of its own, which isn't
  // kept.
  expect(screen.UNSAFE_getByType(LibraryWebView).props).toMatchObject({ incognito, cacheEnabled: false })
})
