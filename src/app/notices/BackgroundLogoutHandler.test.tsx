import { act, render } from '@testing-library/react-native'
import { useEffect, useImperativeHandle } from 'react'
import { BackgroundLogoutHandler } from '@/app/notices/BackgroundLogoutHandler'
import { network } from '@/platform/device/network'
import type { WebViewProps } from '@/platform/views/web-pages/webView.types'

const mockScripts: string[] = []

/** A page that loads as soon as it is drawn, and again whenever a script reloads it. */
function MockWebView({ ref, onLoadEnd, url }: WebViewProps) {
  useImperativeHandle<unknown, unknown>(ref, () => ({
    clearCache() {},
    runScript(script: string) {
      mockScripts.push(script)
      if (script.includes('location.reload()')) onLoadEnd?.({ url })
    },
  }))
  useEffect(() => onLoadEnd?.({ url }))
  return null
}
jest.mock('@/platform/views/web-pages/webView', () => ({
  WebView: (props: WebViewProps) => <MockWebView {...props} />,
}))

test('who signs out without a connection is forgotten by the website when it is back, once', () => {
  let isOnline = false
  let tellConnection = () => {}
  jest.spyOn(network, 'isConnected').mockImplementation(() => isOnline)
  jest.spyOn(network, 'onChange').mockImplementation(listener => {
    tellConnection = () => listener(isOnline)
    return () => {}
  })
  render(<BackgroundLogoutHandler isLoggedOut />)
  expect(mockScripts).toEqual([])

  isOnline = true
  act(() => tellConnection())
  expect(mockScripts).toEqual([expect.stringContaining('localStorage.clear()')])
})
