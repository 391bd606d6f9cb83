import { render, screen } from '@testing-library/react-native'
import { WebView as LibraryWebView } from 'react-native-webview'
import { WebView } from './webView'

jest.mock('react-native-webview', () => ({ WebView: () => null }))

test.each([
  ['an iPhone’s page', { isTopFrame: true }, false],
  ['Android’s page, which names no frame', {}, false],
  ['a frame inside the page', { isTopFrame: false }, true],
])('an address that the screen refuses, asked for by %s', (_who, frame, loads) => {
  render(<WebView url="https://site.test" shouldLoad={url => url.startsWith('https:')} />)
  const { onShouldStartLoadWithRequest: ask } = screen.UNSAFE_getByType(LibraryWebView).props
  expect(ask({ ...frame, url: 'file:///data/report.pdf' })).toBe(loads)
  expect(ask({ ...frame, url: 'https://site.test/terms' })).toBe(true)
})
