import type { ReactElement, Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

export type WebViewHandle = {
  runScript(script: string): void
  reload(): void
  goBack(): void
  goForward(): void
  clearCache(): void
  clearCookies(): Promise<void>
}

export type PageReport = { url: string; title?: string; canGoBack: boolean; canGoForward: boolean }

export type WebViewProps = {
  ref?: Ref<WebViewHandle>
  url: string
  /** Runs before the page's own scripts, in the main frame only. */
  scriptBeforeContent?: string
  onMessage?: (text: string) => void
  /** Asked before a request is loaded; false keeps the page as it is. */
  shouldLoad?: (url: string) => boolean
  onPageChange?: (page: PageReport) => void
  onLoadEnd?: (page: { url: string }) => void
  onLoadFailed?: () => void
  onProcessEnded?: () => void
  renderLoading?: () => ReactElement
  pullToRefresh?: boolean
  swipeNavigation?: boolean
  style?: StyleProp<ViewStyle>
}
