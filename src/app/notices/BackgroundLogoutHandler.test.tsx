/*
 * Checks what a logout removes from the phone, and when. Jest replaces the web view, the kept
 * files and the native stores with fakes that record their calls. Each test draws
 * `BackgroundLogoutHandler` through `signOut`, which waits until the stores are cleared, and then
 * looks at the recorded calls, the scripts or the drawn view. The recordings belong to the whole
 * module, so they are emptied before each test.
 */
import { act, render, screen } from '@testing-library/react-native'
import { useEffect, useImperativeHandle } from 'react'
import { NativeModules } from 'react-native'
import { BackgroundLogoutHandler } from '@/app/notices/BackgroundLogoutHandler'
import { network } from '@/platform/device/network'
import { system } from '@/platform/device/system'
import type { WebViewProps } from '@/platform/views/web-pages/webView.types'

const mockScripts: string[] = []
const mockClearStore = jest.fn(async () => {})

/** A page that loads as soon as it is drawn, and again whenever a script reloads it. */
function MockWebView({ ref, onLoadEnd, url }: WebViewProps) {
  useImperativeHandle<unknown, unknown>(ref, () => ({
    clearCache() {},
    runScript(script: string) {
      mockScripts.push(script)
      // Reports the load before `runScript` returns. The handler must have marked the page as
      // cleared by then, or it would run the script again without end.
      if (script.includes('location.reload()')) onLoadEnd?.({ url })
    },
  }))
  useEffect(() => onLoadEnd?.({ url }))
  return null
}
jest.mock('@/platform/views/web-pages/webView', () => ({
  WebView: (props: WebViewProps) => <MockWebView {...props} />,
}))

const mockDropCopies = jest.fn(async () => {})
// The inner arrow looks up `mockDropCopies` only when it is called, because Jest moves this mock
// above the constant.
jest.mock('@/platform/device/files/keptCopies', () => ({ keptCopies: { clear: () => mockDropCopies() } }))

jest.mock('expo', () => ({
  requireOptionalNativeModule: (name: string) => (name === 'WebData' ? { clear: mockClearStore } : null),
}))
const clearCookies = jest.fn((done: () => void) => done())
NativeModules.Networking.clearCookies = clearCookies

async function signOut() {
  render(<BackgroundLogoutHandler isLoggedOut />)
  // Lets the promise of `webData.clear()` settle, since the pages are drawn only after it.
  await act(async () => {})
}

beforeEach(() => {
  // Emptied in place, because `MockWebView` keeps writing to this same array.
  mockScripts.length = 0
  jest.clearAllMocks()
})

test.each([
  ['ios', 'everything that web pages left', mockClearStore],
  ['android', 'the cookies that no page can reach', clearCookies],
  ['android', 'what web pages stored', mockClearStore],
] as const)('%s drops %s at once, also without a connection', async (os, _what, clear) => {
  jest.replaceProperty(system, 'os', os)
  jest.spyOn(network, 'isConnected').mockReturnValue(false)
  await signOut()
  expect(clear).toHaveBeenCalledTimes(1)
})

test('the last customer’s files go at once, and those that came later before the next one', async () => {
  await signOut()
  expect(mockDropCopies).toHaveBeenCalledTimes(1)
  screen.rerender(<BackgroundLogoutHandler isLoggedOut={false} />)
  // The rerender removes the cleaner, and its effect clears the files once more on the way out: 1
  // + 1 = 2.
  expect(mockDropCopies).toHaveBeenCalledTimes(2)
})

test('the pages are made, as only displayed views are on iPhones, but nobody sees or touches them', async () => {
  await signOut()
  expect(screen.root).not.toHaveStyle({ display: 'none' })
  expect(screen.root).toHaveStyle({ opacity: 0 })
  expect(screen.root).toHaveProp('pointerEvents', 'none')
})

test('after a logout without a connection, the website forgets the customer once the connection is back', async () => {
  let isOnline = false
  let tellConnection = () => {}
  jest.spyOn(network, 'isConnected').mockImplementation(() => isOnline)
  jest.spyOn(network, 'onChange').mockImplementation(listener => {
    tellConnection = () => listener(isOnline)
    return () => {}
  })
  await signOut()
  expect(mockScripts).toEqual([])

  isOnline = true
  act(() => tellConnection())
  // One entry, though the page has loaded twice: the load after the reload must not run the script
  // again.
  expect(mockScripts).toEqual([expect.stringContaining('localStorage.clear()')])
})
